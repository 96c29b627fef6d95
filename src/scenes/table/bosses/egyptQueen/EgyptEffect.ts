// The desert queen's entrance and exit: her name, and the sandstorms that she comes and goes in. They hide the change of the
// background. Nobody pays for shots into a storm.
import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { ANNOUNCED, LATE } from '#core/fish/coming';
import { FishConfig } from '#core/fish/FishConfig';
import { fireStops } from '#core/popups/fireStops';
import { AudioManager } from '#core/sound/AudioManager';
import { bus } from '#engine/events';
import { frame } from '#engine/frame';
import type { Node } from '#engine/node';
import { announceFish } from '../../effects/announceFish';
import { BossScreen } from '../../effects/BossScreen';
import type { EffectLayer } from '../../effects/EffectLayer';
import { CENTRE, zIndexLevel5 } from '../../effects/heights';
import { FishLayer } from '../../sea/FishLayer';
import { Spotlight } from '../../sea/Spotlight';
import { THICKEST } from './sand';

const { CHANGE_GAME_BG, EGYPT_COMING, EGYPT_APPEAR_APPEAR, EGYPT_LEAVE, EGYPT_LEAVE_ANIMATION } = ConstantVals;

const FOLDER = 'game/egyptQueen/';
/** The sand that blows before her is this high on the stage: above her. */
const BEFORE_HER = 1000;

declare module '#engine/events' {
  interface Payloads {
    /** The queen is in the sea, still a shadow, and asks for her banner and her storm. `framesLate` is below 0 if she is early. */
    EGYPT_COMING: [fishType: number, fishId: string, framesLate: number];
    /** The storm is thickest: it blows the shadow off her. */
    EGYPT_APPEAR_APPEAR: [fishId: string];
    /** Her time is over, and she asks for a storm to leave in. */
    EGYPT_LEAVE: [fishId: string];
    /** That storm is thickest: she can disappear. */
    EGYPT_LEAVE_ANIMATION: [fishId: string];
  }
}

export class EgyptEffect extends MyComponent {
  constructor(private readonly hub: EffectLayer) {
    super();
  }

  override start() {
    this.regEvent(EGYPT_COMING, (_, ...queen) => void this.playEgyptQueenBossArrival(...queen));
    this.regEvent(EGYPT_LEAVE, (fishId) => void this.playEgyptQueenBossLeave(fishId));
  }

  /**
   * The other fish leave while the storm is thickest, at a fixed frame of the sea. So the storm has to come on time,
   * even if the banner is dropped.
   */
  async playEgyptQueenBossArrival(fishId: string, framesLate: number) {
    const isKnown = () => FishLayer.instance.fishById.has(fishId);
    await this.hub.pause(Math.max(0, -framesLate / FishConfig.FramesPerSecond));
    if (isKnown()) this.announce(fishId);
    await this.hub.pause(ANNOUNCED - THICKEST);
    if (isKnown()) {
      bus.emit(CHANGE_GAME_BG, FishConfig.changeGameBg.egyptQueen, fishId);
      await this.storm(Spotlight.instance?.node);
    }
    bus.emit(EGYPT_APPEAR_APPEAR, fishId);
  }

  /** Says who is coming and what she pays, unless she has gone when the banner gets its turn. */
  private announce(fishId: string) {
    const { hub } = this;
    const ends = frame.time + ANNOUNCED;
    const show = () => {
      const fish = hub.isValid && FishLayer.instance.fishById.get(fishId);
      if (!fish) return undefined;
      const prepare = (node: Node) => node.get(BossScreen)!.announce(fish.iFishType);
      const within = ends - frame.time;
      return hub.show(`${FOLDER}boss_EgyptQueen_appear`, CENTRE, { z: zIndexLevel5, prepare, within });
    };
    void announceFish(fishId, show, { patience: LATE, isOfStage: true });
  }

  async playEgyptQueenBossLeave(fishId: string) {
    bus.emit(CHANGE_GAME_BG, FishConfig.changeGameBg.egyptQueenLeave, null, false);
    await this.storm();
    bus.emit(EGYPT_LEAVE_ANIMATION, fishId);
  }

  /** Resolves when the sandstorm is thickest. */
  private storm(into = this.hub.weatherNode) {
    AudioManager.instance.playEffect(AudioManager.EGYPT_SOUND_STORM);
    const prepare = (storm: Node) => fireStops.hold(storm, { isPlain: true });
    void this.hub.show(`${FOLDER}sandstorm`, CENTRE, { into, prepare });
    void this.hub.show(`${FOLDER}sandBefore`, CENTRE, { into, z: BEFORE_HER });
    return this.hub.pause(THICKEST);
  }
}
