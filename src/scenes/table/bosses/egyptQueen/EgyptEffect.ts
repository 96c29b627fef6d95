// The desert queen's entrance and exit. She is announced, and then a sandstorm hides the change of the background.
import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { FishConfig } from '#core/fish/FishConfig';
import { AudioManager } from '#core/sound/AudioManager';
import { bus } from '#engine/events';
import type { Node } from '#engine/node';
import { resources } from '#engine/resources';
import { BossScreen } from '../../effects/BossScreen';
import type { EffectLayer } from '../../effects/EffectLayer';
import { CENTRE, zIndexLevel5 } from '../../effects/heights';
import { FishLayer } from '../../sea/FishLayer';

const { CHANGE_GAME_BG, CLEAR_ALL_FISH, EGYPT_COMING, EGYPT_APPEAR_APPEAR, EGYPT_LEAVE, EGYPT_LEAVE_ANIMATION } =
  ConstantVals;

const FOLDER = 'game/egyptQueen/';
const COMES = `${FOLDER}boss_EgyptQueen_appear`;
const LEAVES = `${FOLDER}boss_EgyptQueen_leave`;
/** Seconds from the beginning of her banner until the sandstorm comes behind it. */
const STORM_AFTER = 1.4;
/** Seconds from the beginning of her farewell until the next storm comes. */
const LAST_STORM_AFTER = 0.6;
/** Seconds until a storm is thickest. */
const THICKEST = 1.4;

declare module '#engine/events' {
  interface Payloads {
    /** The queen is in the sea, still invisible, and asks for her banner and her storm. `framesLate` is below 0 if she is early. */
    EGYPT_COMING: [fishType: number, fishId: string, framesLate: number];
    /** The storm clears: she can step out of it. */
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
    this.regEvent(EGYPT_COMING, (...queen) => void this.playEgyptQueenBossArrival(...queen));
    this.regEvent(EGYPT_LEAVE, (fishId) => void this.playEgyptQueenBossLeave(fishId));
  }

  /** The other fish leave while the storm is thickest, at a fixed frame of the sea. */
  async playEgyptQueenBossArrival(fishType: number, fishId: string, framesLate: number) {
    const isKnown = () => FishLayer.instance.fishById.has(fishId);
    await this.hub.pause(Math.max(0, -framesLate / FishConfig.FramesPerSecond));
    if (!(await this.alive(resources.load(COMES)))) return void bus.emit(EGYPT_APPEAR_APPEAR, fishId);
    if (!isKnown()) return;
    const prepare = (node: Node) => node.get(BossScreen)!.announce(fishType);
    void this.hub.show(COMES, CENTRE, { z: zIndexLevel5, prepare });
    await this.hub.pause(STORM_AFTER);
    if (!isKnown()) return;
    const storm = this.storm();
    await this.hub.pause(THICKEST);
    if (isKnown()) {
      bus.emit(CLEAR_ALL_FISH, Number.parseInt(fishId, 10));
      bus.emit(CHANGE_GAME_BG, FishConfig.changeGameBg.egyptQueen, fishId);
    }
    await storm;
    bus.emit(EGYPT_APPEAR_APPEAR, fishId);
  }

  async playEgyptQueenBossLeave(fishId: string) {
    if (!(await this.alive(resources.load(LEAVES)))) return void bus.emit(EGYPT_LEAVE_ANIMATION, fishId);
    void this.hub.show(LEAVES, CENTRE, { z: zIndexLevel5 });
    await this.hub.pause(LAST_STORM_AFTER);
    void this.storm();
    await this.hub.pause(THICKEST);
    bus.emit(EGYPT_LEAVE_ANIMATION, fishId);
  }

  /** Resolves when the storm has gone. */
  private storm() {
    AudioManager.instance.playEffect(AudioManager.EGYPT_SOUND_STORM);
    return this.hub.show(`${FOLDER}sandstorm`, CENTRE);
  }
}
