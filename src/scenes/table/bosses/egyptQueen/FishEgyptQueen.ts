// The Egyptian queen in the sea. She is invisible until her sandstorm has come, and can't be hit before she has risen.
import { ConstantVals } from '#core/base/ConstantVals';
import { deathSounds } from '#core/fish/deathSounds';
import { FishConfig } from '#core/fish/FishConfig';
import { AudioManager } from '#core/sound/AudioManager';
import { backOut } from '#engine/ease';
import { bus } from '#engine/events';
import { call, delay, fadeIn, fadeOut, moveBy, parallel, repeat, scaleTo, sequence, tintTo } from '#engine/motion';
import { livingIn } from '#ui';
import { EffectLayer } from '../../effects/EffectLayer';
import { FrameComponent } from '../../FrameComponent';
import { end } from '../../sea/deaths';
import { Fish } from '../../sea/Fish';
import { FishLayer } from '../../sea/FishLayer';
import { FishTrack } from '../../sea/FishTrack';
import { FishUtil } from '../../sea/FishUtil';
import { lightBehind } from '../../sea/fireworks';
import { crumble } from './crumble';
import { playEgyptQueenBossArrival, playEgyptQueenBossLeave } from './sandstorms';

const { CHANGE_GAME_BG, CLEAR_ALL_FISH, SHAKE_BG } = ConstantVals;
const { egyptQueen, egyptQueenLeave } = FishConfig.changeGameBg;

/** A player who sits down so many frames after she has come sees no entrance. */
const LONG_HERE = 100;
/** Seconds in which she rises out of the storm. Then she can be hit. */
const RISES = 1.1;
/** Seconds for which she then shows off. */
const BOASTS = 0.6;
/** Seconds from the catch until she has gone. */
export const DIES = 2.2;
/** Seconds from the catch until she turns to stone. */
const STIFFENS = 0.6;
/** Seconds for which her desert and her music stay after that. */
const DESERT_STAYS = 6;
/** Seconds at the end of her death in which she crumbles. */
const CRUMBLES = 0.9;
/** Her colour when she has turned to stone. */
const STONE = 0xa07838;
/** Her colour as she steps out of the storm. */
const SHADOW = 0x4a2408;
/** Tag of the motion in which she rises. */
const RISING = 1;

export class FishEgyptQueen extends Fish {
  private isRisen = false;

  override subStart() {
    const id = this.getFishId();
    const late = FrameComponent.getInstance().getClientFrame() - this.fishData.iActFrame;
    if (late > LONG_HERE) {
      bus.emit(CHANGE_GAME_BG, egyptQueen, id);
      bus.emit(CLEAR_ALL_FISH, this.fishData.iMainID);
      return this.egyptAppear();
    }
    this.fishNode.active = false;
    void this.follow((hub) => playEgyptQueenBossArrival(hub, this.fishData)).then(() => this.egyptAppear());
  }

  /** A storm on the layer of effects. */
  private async follow(storm: (hub: EffectLayer) => Promise<void>) {
    const hub = FishLayer.instance.effectLayer.get(EffectLayer);
    if (hub) await this.alive(storm(hub));
  }

  override checkAttack() {
    return this.isRisen && !this.isDie;
  }

  private egyptAppear() {
    if (this.isDie || this.isRisen) return;
    FishLayer.instance.playBossBgm(AudioManager.EGYPT_SOUND_QUEENBGM);
    this.fishNode.active = true;
    this.node.place({ scale: 0.8, opacity: 0 });
    this.fishNode.walk((node) => {
      node.tint = SHADOW;
      node.run(tintTo(RISES, 0xffffff));
    });
    const risen = call(() => {
      this.isRisen = true;
      livingIn(this.fishNode, (it) => it.triumph?.(BOASTS));
    });
    this.node.run(parallel(fadeIn(0.4), sequence(scaleTo(RISES, 1, 1, backOut), risen)), RISING);
  }

  /** If she is caught before she was visible, her death is not shown either. */
  override deadAnimation() {
    this.node.get(FishTrack)?.pause();
    this.node.stop(RISING);
    const gone = sequence(
      call(() => bus.emit(SHAKE_BG)),
      delay(DESERT_STAYS),
    );
    if (!this.fishNode.active) return end(this, gone);
    for (const sound of [deathSounds[this.fishData.iFishType], AudioManager.EGYPT_QUEEN_DEAD]) {
      AudioManager.instance.playEffect(sound);
    }
    livingIn(this.fishNode, (it) => it.writhe?.()); // her wings close around her, like a coffin
    lightBehind(this, 330, DIES);
    const trembling = DIES - CRUMBLES;
    this.scheduleOnce(() => this.stiffen(), STIFFENS);
    this.scheduleOnce(() => crumble(this.node, CRUMBLES), trembling);
    const trembles = repeat(Math.floor(trembling / 0.1), sequence(moveBy(0.05, 7, 0), moveBy(0.05, -7, 0)));
    end(this, trembles, fadeOut(CRUMBLES), gone);
  }

  /** She turns to stone. */
  private stiffen() {
    livingIn(this.fishNode, (it) => {
      it.pace = 0;
    });
    this.fishNode.walk((node) => void node.run(tintTo(0.5, STONE)));
  }

  override leave() {
    this.isRisen = false;
    this.node.run(fadeOut(0.8));
    void this.follow(playEgyptQueenBossLeave).then(() => this.egyptLeave());
  }

  private egyptLeave() {
    bus.emit(CHANGE_GAME_BG, egyptQueenLeave, null, false);
    FishUtil.removeFish(this.node);
  }
}
