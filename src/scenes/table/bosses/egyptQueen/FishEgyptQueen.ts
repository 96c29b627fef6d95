// The desert queen in the sea. At first only her shadow stands there, above her name, until her sandstorm blows it off. She can't be hit
// before that.

import { ConstantVals } from '#core/base/ConstantVals';
import { ANNOUNCED } from '#core/fish/coming';
import { deathSounds } from '#core/fish/deathSounds';
import { FishConfig } from '#core/fish/FishConfig';
import { isOwn } from '#core/player/GameUtil';
import { AudioManager } from '#core/sound/AudioManager';
import { backIn, backOut, sineIn, sineOut } from '#engine/ease';
import { bus } from '#engine/events';
import { lerp } from '#engine/geometry';
import {
  call,
  delay,
  during,
  fadeIn,
  fadeOut,
  leave,
  moveBy,
  parallel,
  repeat,
  scaleTo,
  sequence,
} from '#engine/motion';
import { Node } from '#engine/node';
import { glow, livingIn, moving, rays, spin } from '#ui';
import { FrameComponent } from '../../FrameComponent';
import { shareOf } from '../../rank';
import { standAboveName } from '../../sea/banners';
import { end } from '../../sea/deaths';
import { Fish } from '../../sea/Fish';
import { FishLayer } from '../../sea/FishLayer';
import { FishTrack } from '../../sea/FishTrack';
import { FishUtil } from '../../sea/FishUtil';
import { lightBehind, putBehind, subdue } from '../../sea/fireworks';
import { Spotlight } from '../../sea/Spotlight';
import { shedTreasures } from './treasures';

const { CHANGE_GAME_BG, EGYPT_COMING, EGYPT_APPEAR_APPEAR, EGYPT_LEAVE, EGYPT_LEAVE_ANIMATION, SHAKE_BG } =
  ConstantVals;
const { egyptQueen, egyptQueenLeave } = FishConfig.changeGameBg;

/** A player who sits down so many frames after she has come sees no entrance. */
const LONG_HERE = 100;
/** How far the light behind her reaches. */
const LIGHT = 330;
/** Seconds in which her shadow appears, and until it opens its eyes. */
const LOOMS = 0.3;
const LOOKS_UP = 0.6;
/** Her pupils, from the middle of her figure. */
const EYES = [
  [-38, 76],
  [2, 76],
] as const;
/** Red, green and blue of her shadow: so dark that only its outline is seen. */
const SHADOW = [28, 18, 64];
/** Seconds in which the storm blows it off, and until she can be hit. */
const CLEARS = 0.4;
const RISES = 0.8;
/** Seconds for which she then shows off, and keeps the stage. */
const BOASTS = 0.6;
/** Seconds from the catch until she has gone. */
export const DIES = 2.2;
/** Seconds of them in which she trembles until her treasures burst out. Then the player's laughs, and a neighbour's falls apart so quickly. */
const TREMBLES = 1.3;
const FALLS_APART = 0.4;
/** For the player's own wheel she waits so many seconds longer at most: she goes over to it. */
const WAITS = 2;
/** When nobody has caught her: seconds in which she is gone, and how far up that is. */
const SOARS = { seconds: 1, by: 720 };

export class FishEgyptQueen extends Fish {
  private isRisen = false;
  /** They glow in her shadow. */
  private readonly eyes = new Node();

  override subStart() {
    const id = this.getFishId();
    const late = FrameComponent.getInstance().getClientFrame() - this.fishData.iActFrame;
    bus.on(EGYPT_APPEAR_APPEAR, (fishId) => fishId === id && this.egyptAppear(), this);
    bus.on(EGYPT_LEAVE_ANIMATION, (fishId) => fishId === id && this.egyptLeave(), this);
    if (late > LONG_HERE) {
      bus.emit(CHANGE_GAME_BG, egyptQueen, id);
      return this.egyptAppear(true);
    }
    this.fishNode.active = false;
    if (!bus.offer(EGYPT_COMING, this.fishData.iFishType, id, late)) return this.egyptAppear();
    this.scheduleOnce(() => this.loom(), Math.max(0, -late / FishConfig.FramesPerSecond));
  }

  override makesEntrance() {
    return true;
  }

  override checkAttack() {
    return this.isRisen && !this.isDie;
  }

  /** Her shadow stands against the light. */
  private loom() {
    if (this.isDie || this.fishNode.active) return;
    this.emerge(LOOMS);
    this.light(0);
    const eyes = EYES.map(([x, y]) => glow(24, '150,255,230', 1).at(x, y, { scale: [1, 0] }));
    for (const eye of eyes) this.eyes.put(eye).run(sequence(delay(LOOKS_UP), scaleTo(0.25, 1, 1, backOut)));
    this.fishNode.put(this.eyes);
    const beams = moving(rays(LIGHT, 16, '#fff2a0 #ffc23d #ff7a3a', 0.95), spin(14));
    const light = new Node().add(glow(LIGHT * 0.75, '255,206,90', 0.9), beams).place({ scale: 0.5, opacity: 0 });
    const shines = parallel(fadeIn(LOOMS), scaleTo(LOOKS_UP, 1, 1, sineOut));
    light.run(sequence(shines, delay(ANNOUNCED), fadeOut(CLEARS), leave()));
    putBehind(this, [light]);
    standAboveName(this, ANNOUNCED); // then her bar comes, and her cobra stays below it
    Spotlight.instance?.enter(this.node);
  }

  /** From 0 for a shadow to 1 for herself. */
  private light(part: number) {
    const colour = SHADOW.reduce((sum, channel) => (sum << 8) | Math.round(lerp(channel, 255, part)), 0);
    livingIn(this.fishNode, (it) => it.dye?.(colour));
  }

  private emerge(seconds: number) {
    this.fishNode.active = true;
    this.node.opacity = 0;
    this.node.run(fadeIn(seconds));
  }

  private egyptAppear(isSeenLate = false) {
    if (this.isDie || this.isRisen) return;
    FishLayer.instance.playBossBgm(AudioManager.EGYPT_SOUND_QUEENBGM);
    if (!this.fishNode.active) this.emerge(CLEARS);
    if (!isSeenLate) Spotlight.instance?.enter(this.node);
    this.eyes.run(sequence(fadeOut(CLEARS), leave()));
    this.node.run(during(CLEARS, () => (part) => this.light(part)));
    livingIn(this.fishNode, (it) => it.triumph?.(RISES + BOASTS));
    const risen = () => {
      this.isRisen = true;
      this.scheduleOnce(() => !this.isDie && Spotlight.instance?.leave(this.node), BOASTS);
    };
    this.scheduleOnce(risen, RISES);
  }

  /** If she is caught before she was visible, her death is not shown either. */
  override deadAnimation(chairId: number) {
    this.showLockCircle(false);
    this.node.get(FishTrack)?.pause();
    if (!this.fishNode.active) return FishUtil.removeFish(this.node);
    const isMine = isOwn(chairId);
    for (const sound of [deathSounds[this.fishData.iFishType], AudioManager.EGYPT_QUEEN_DEAD]) {
      AudioManager.instance.playEffect(sound, shareOf(isMine));
    }
    livingIn(this.fishNode, (it) => it.writhe?.());
    if (!isMine) subdue(this, shareOf(isMine), 1);
    lightBehind(this, LIGHT, DIES);
    shedTreasures(this.node, { after: TREMBLES, until: DIES, share: shareOf(isMine) });
    const trembles = repeat(Math.round(TREMBLES / 0.1), sequence(moveBy(0.05, 7, 0), moveBy(0.05, -7, 0)));
    const fallsApart = scaleTo(FALLS_APART, 0, 0, backIn); // in her own colours: if she faded, one would see through her
    const shake = call(() => bus.emit(SHAKE_BG));
    const laughs = call(() => livingIn(this.fishNode, (it) => [it.glare?.(), it.triumph?.()])); // as she will at her wheel
    if (isMine) end(this, trembles, laughs, delay(DIES - TREMBLES), shake, delay(WAITS), fallsApart);
    else end(this, trembles, fallsApart, delay(DIES - TREMBLES - FALLS_APART), shake);
  }

  /** She soars out of the picture while her storm rises. */
  override leave() {
    this.isRisen = false;
    this.node.get(FishTrack)?.pause();
    this.node.run(moveBy(SOARS.seconds, 0, SOARS.by, sineIn));
    if (!bus.offer(EGYPT_LEAVE, this.getFishId())) this.egyptLeave();
  }

  private egyptLeave() {
    bus.emit(CHANGE_GAME_BG, egyptQueenLeave, null, false);
    FishUtil.removeFish(this.node);
  }
}
