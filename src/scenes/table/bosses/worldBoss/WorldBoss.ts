// A world boss. All tables of its room see it, and fight it together. The sea god and the pirate ship differ only in
// their room, their music and their pictures.

import { ConstantVals } from '#core/base/ConstantVals';
import { BossWarning, FishConfig } from '#core/fish/FishConfig';
import { type ClientFish, fishIdOf } from '#core/fish/FishDataTransfer';
import { room } from '#core/player/room';
import { fireStops } from '#core/popups/fireStops';
import { AudioManager } from '#core/sound/AudioManager';
import { backOut } from '#engine/ease';
import { bus } from '#engine/events';
import { frame } from '#engine/frame';
import { delay, fadeOut, fadeTo, leave, moveBy, parallel, scaleTo, sequence } from '#engine/motion';
import { Node } from '#engine/node';
import { livingIn, moving, pulse } from '#ui';
import { shield } from '#ui/table';
import { FrameComponent } from '../../FrameComponent';
import { leftOf } from '../../sea/arrivals';
import { Fish } from '../../sea/Fish';
import type { FishLayer } from '../../sea/FishLayer';
import { FishTrack } from '../../sea/FishTrack';
import { type Finale, perform } from '../../sea/finales';
import type { Boss } from '../Boss';
import { BossWarnings, GOES_DOWN } from './BossWarnings';
import { seaGod } from './species';
import { News } from './WBossShowUp';

const { CHANGE_GAME_BG, REMOVE_BOSS_COUNTDOWN, REMOVE_BOSS_PROGRESSBAR, REMOVE_RED_LIGHT_EFFECT } = ConstantVals;
const { seaGodOrPirateShip, seaGodLeave } = FishConfig.changeGameBg;

/** With fewer seconds left on its track, the boss is not shown. */
const TOO_LATE = 5;

/** Seconds for which players can't fire when the boss has sunk. */
const SILENCE = 5;

/** A player who sits down so many frames after the boss has come sees no entrance. */
const LONG_HERE = 4 * FishConfig.FramesPerSecond;

const SHIELD_RADIUS = 175;
/** Its tint when the player's own shot has hit it. */
const HIT_TINT = 0xff0000;

/** How far below its place a new boss starts. */
const DEPTH = 110;
/** Seconds in which it rises to its place. */
export const RISES = 1;
/** Seconds for which it boasts there. */
const BOASTS = 1.4;

export class WorldBoss extends Fish {
  protected shieldNode?: Node;
  /** The death animation. */
  protected readonly finale: Finale = { body: {} };
  private isBelow = false;

  /** The rings of light around the boss. */
  private get rings() {
    return this.node.children.filter(({ name }) => name.startsWith('circleNode'));
  }

  private get isGod() {
    return this.fishData.iFishType === seaGod.type;
  }

  /** Shows effects around a new boss as it rises. */
  protected comesUp() {}

  override subStart() {
    bus.on(`beAttack${this.getFishId()}`, () => this.tint(HIT_TINT), this);
    if (this.fishData.curShield > 0) {
      this.shieldNode = this.node.put(new Node().add(moving(shield(SHIELD_RADIUS), pulse(1.04, 1.6))));
    }
    if (FrameComponent.getInstance().getClientFrame() > this.fishData.iActFrame + LONG_HERE) return;
    this.isBelow = true;
    this.fishNode.y = -DEPTH;
    this.shieldNode?.place({ opacity: 0, scale: 2 });
    for (const ring of this.rings) ring.opacity = 0;
  }

  /** After the track, which shows the boss in the same frame. */
  override lateUpdate() {
    if (!this.isBelow || !this.node.get(FishTrack)?.isAct) return;
    this.isBelow = false;
    this.fishNode.run(moveBy(RISES, 0, DEPTH, backOut));
    this.shieldNode?.run(sequence(delay(RISES), parallel(fadeTo(0.4, 255), scaleTo(0.5, 1, 1, backOut))));
    for (const ring of this.rings) ring.run(sequence(delay(RISES), fadeTo(0.4, 255)));
    this.comesUp();
    frame.after(RISES, () => livingIn(this.fishNode, (it) => it.triumph?.(BOASTS)), this);
  }

  override loseLayer(left: number) {
    super.loseLayer(left);
    const flash = this.node.put(shield(SHIELD_RADIUS));
    flash.run(sequence(parallel(scaleTo(0.4, 1.5), fadeOut(0.4)), leave()));
    if (!left) this.hideShield();
  }

  hideShield() {
    this.updateFishBox();
    this.shieldNode?.destroy();
  }

  /** When the boss has sunk, its banner comes, and nobody can fire for a while. */
  private pauseForEnding() {
    const news = this.isGod ? News.godBeaten : News.shipBeaten;
    frame.after(GOES_DOWN, () => {
      fireStops.hold('worldBoss');
      frame.after(SILENCE, () => fireStops.release('worldBoss'));
      bus.emit(ConstantVals.W_BOSS_END, news);
    });
  }

  override leave() {
    if (BossWarnings.warnType === BossWarning.leaving) bus.emit('worldBossAppear', true, this.isGod ? 0 : 2);
    super.leave();
  }

  override die() {
    AudioManager.instance.playEffect(AudioManager.thunder_fish_dead);
    this.shieldNode?.destroy();
    perform(this, this.finale);
    this.pauseForEnding();
    bus.emit(ConstantVals.WBOSS_BGM_OFF);
    bus.emit(ConstantVals.PLAY_GAME_BG);
  }
}

interface Home {
  readonly type: number;
  readonly Fish?: typeof WorldBoss;
  readonly room: number;
  /** Number of the boss in the event for its health bar. */
  readonly index: number;
  readonly music: string;
  readonly arrive?: (sea: FishLayer) => void;
}

export const worldBoss = ({ type, Fish = WorldBoss, room: home, index, music, arrive }: Home): Boss => ({
  type,
  Fish,
  Part: BossWarnings,
  hasRings: true,

  arrive: (sea, fish) => {
    if (isOver(fish)) return false;
    if (!sea.isPlayWorldBgm) sea.playWBossBgm(music);
    if (room.gameTypeId === home) bus.emit(CHANGE_GAME_BG, seaGodOrPirateShip);
    bus.emit('playRedLightEffect', fishIdOf(fish));
    arrive?.(sea);
    bus.emit('showEnergyAnim', index, fish.maxHP, fish.curHP, fish.iMainID);
    return true;
  },

  farewell: ({ iMainID }) => {
    if (BossWarnings.warnType === BossWarning.leaving) {
      bus.emit(ConstantVals.WBOSS_BGM_OFF);
      bus.emit(ConstantVals.PLAY_GAME_BG);
      bus.emit(`${REMOVE_BOSS_COUNTDOWN}${type}`);
    }
    bus.emit(`${REMOVE_BOSS_PROGRESSBAR}${iMainID}`);
    bus.emit(REMOVE_RED_LIGHT_EFFECT);
    bus.emit(CHANGE_GAME_BG, seaGodLeave);
  },
});

const isOver = (fish: ClientFish) => {
  const end = fish.iActFrame + fish.track.length - TOO_LATE * FishConfig.FramesPerSecond;
  return FrameComponent.getInstance().getClientFrame() >= end || leftOf(fish) <= TOO_LATE;
};
