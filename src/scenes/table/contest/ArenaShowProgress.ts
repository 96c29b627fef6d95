// The progress of a contest, at the right edge of the table: points, bullets, and a sign with the next goal, which comes down to
// the points as they grow. The first goal is the prize of the contest, and after that one rank after the other.

import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { TableConfig } from '#core/fish/TableConfig';
import type { ChairInfo } from '#core/player/account';
import { GameUtil } from '#core/player/GameUtil';
import { PlayerData } from '#core/player/PlayerData';
import { ClientCmd } from '#core/proto/ClientCmd';
import { Goals } from '#core/proto/enums';
import type { Answer } from '#core/proto/messages';
import { AudioManager } from '#core/sound/AudioManager';
import { audio } from '#engine/audio';
import type { Animation } from '#engine/clips';
import { easeIn } from '#engine/ease';
import { bus } from '#engine/events';
import { call, curveTo, delay, fadeOut, fadeTo, moveBy, parallel, scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Picture } from '#engine/picture';
import { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import { STEP, stepsIn } from '#features/arena/countingSteps';
import { type ProgressBar, text } from '#ui';
import { FishUtil } from '../sea/FishUtil';

type Begin = Answer<ClientCmd.GAME_ARENA_INTEGRAL_AWARD>;
type Taken = Answer<ClientCmd.GAME_ARENA_TAKE_INTEGRAL_AWARD>;
type Items = Readonly<Record<string, number>>;

/** By how much the counter of points grows in each step. */
const POINTS_A_STEP = 6;
/** Where a gain appears, from the points. */
const GAIN = { x: -30, y: 30 };
/** y of the sign without points, and how far it comes down until the goal is reached. */
const AWARD_SIGN = { from: 153, way: 250 };
const RANK_SIGN = { from: 100, way: 200 };
/** An alarm sounds from here down to the last bullet. */
const FEW_BULLETS = 30;
/** Stands for the alarm's number while it does not sound. */
const SILENT = -1;
/** Seconds in which the prize flies from the panel to the middle of the sea. */
const PRIZE_FLIES = 1;
/** Seconds in which it grows and fades there. */
const PRIZE_FADES = 0.5;
/** Seconds from then until the balance shows it. */
const PRIZE_COUNTED_AFTER = 5;
/** How high the bow of its flight bends. */
const FLIGHT_HEIGHT = 400;

const { RESERVE_ITEM_ADD, RESERVE_ITEM_SUB, REFRESH_PLAYER_TREASURE, COLLECT_DIAMOND } = ConstantVals;

export class ArenaShowProgress extends MyComponent {
  readonly goldNode!: Node;
  readonly goldLabel!: Label;
  readonly bulletLabel!: Label;
  readonly bulletProgress!: ProgressBar;
  /** The sign with the next goal: its points, and what the player gets there. */
  readonly progressNode!: Node;
  readonly progress!: Label;
  readonly awardNode!: Node;
  readonly awardLabel!: Label;
  readonly rankNode!: Sprite;
  readonly rankSpriteFrameList!: readonly Picture[];
  /** Flashes with every gain. */
  readonly awardGlow!: Animation;
  /** Flashes when a prize is won, and then keeps glowing. */
  readonly light!: Animation;

  private serverData!: Begin;
  private points = 0;
  private maxBullet = 1;
  /** The alarm for few bullets, as the sound system numbers it. */
  private loadedMusic = SILENT;
  private _waitAnimation = false;
  private showAddNode?: Label;
  private readonly countStep = (elapsed: number) => this.count(elapsed);

  /** Called before the panel is on the screen. */
  begin(message: Begin) {
    this.serverData = { ...message };
    this.progress.text = message.integral;
  }

  override start() {
    const { myChairId } = GameUtil.instance;
    this.regEvent(`${REFRESH_PLAYER_TREASURE}${myChairId}`, (values: ChairInfo) => this.refresh(values));
    this.refresh(PlayerData.getUserInfoByChairId(myChairId) ?? {}, true);
    this.regCmd(ClientCmd.GAME_ARENA_TAKE_INTEGRAL_AWARD, (taken) => this.recvTake(taken));
    // the panel always shows all points, including those that are still flying
    this.regEvent(RESERVE_ITEM_ADD, () => this.refresh({ integral: this.points }));
    this.regEvent(RESERVE_ITEM_SUB, ({ integralAdd }: Items) => integralAdd && this.refresh({ integral: this.points }));
    const budget = PlayerData.getDataByCmd(ClientCmd.QUERY_MATCH_INFO)?.bulletCount;
    if (budget) this.maxBullet = budget;
  }

  override onDestroy() {
    this.warn(false);
    super.onDestroy();
  }

  /** The counter stands still while the chef's sign flies to it. */
  waitAnimation() {
    this._waitAnimation = true;
  }

  continueAnimation() {
    this.playLight();
    this._waitAnimation = false;
  }

  refresh({ integral, bulletCount }: ChairInfo = {}, initial = false) {
    if (integral !== undefined) {
      if (!this._waitAnimation) this.showPoints(integral, initial);
      this.points = integral;
      if (this._waitAnimation) return;
    }
    if (bulletCount !== undefined) this.showBullets(bulletCount);
    if (this.serverData.isAward === Goals.oneAhead) this.showAward();
    else this.showNextRank();
  }

  // ── points ──

  private showPoints(points: number, initial: boolean) {
    const shown = Number(this.goldLabel.text);
    if (initial || shown >= points) {
      this.unschedule(this.countStep);
      this.goldLabel.text = initial ? points : this.points;
      return;
    }
    this.showGain(points - shown);
    this.awardGlow.play();
    this.goldLabel.stop();
    this.goldLabel.text = this.points;
    this.goldLabel.run(sequence(scaleTo(0.2, 1.2), scaleTo(0.2, 1)));
    this.schedule(this.countStep, STEP);
  }

  private count(elapsed: number) {
    if (this._waitAnimation) return;
    const next = Number(this.goldLabel.text) + POINTS_A_STEP * stepsIn(elapsed);
    if (next >= this.points) this.unschedule(this.countStep);
    this.goldLabel.text = Math.min(next, this.points);
  }

  private showGain(points: number) {
    const place = this.node.parent;
    if (!place) return;
    this.showAddNode ??= place.put(text('', 28, { style: 'white', colour: '#f7ff00', maxWidth: 90 }));
    const label = this.showAddNode;
    label.stop();
    label.text = `+${points}`;
    const { x, y } = place.toLocal(this.goldNode.toWorld(0, 0));
    label.at(x + GAIN.x, y + GAIN.y, { opacity: 255 });
    label.run(parallel(moveBy(3, 0, 10), sequence(delay(0.5), fadeOut(0.5))));
  }

  // ── bullets ──

  private showBullets(count: number) {
    this.bulletLabel.text = count;
    this.bulletProgress.progress = count / this.maxBullet;
    if (count <= 0) this.warn(false);
    else if (count <= FEW_BULLETS) this.warn(true);
  }

  private warn(on: boolean) {
    if (on && this.loadedMusic === SILENT && AudioManager.instance.effectOpen) {
      this.loadedMusic = audio.playEffect(AudioManager.ARENA_BULLET_WARM, { loop: true });
    }
    if (on || this.loadedMusic === SILENT) return;
    audio.stopEffect(this.loadedMusic);
    this.loadedMusic = SILENT;
  }

  // ── the next goal ──

  private showAward() {
    const { integral: needed, award } = this.serverData;
    this.awardNode.active = true;
    this.rankNode.active = false;
    this.awardLabel.text = `x${award?.count ?? 0}`;
    this.approach(needed, AWARD_SIGN);
  }

  /** Shows the nearest rank above the player's points, if there is one. */
  private showNextRank() {
    const ranks = bandsOfRanks();
    const above = ranks.filter(({ integral }) => integral >= this.points);
    const needed = Math.min(...above.map(({ integral }) => integral));
    const index = ranks.findIndex(({ integral }) => integral === needed);
    this.progressNode.active = index >= 0;
    this.awardNode.active = false;
    this.awardLabel.text = '';
    if (index < 0) return;
    this.rankNode.active = true;
    this.rankNode.picture = this.rankSpriteFrameList[index] ?? this.rankSpriteFrameList.at(-1)!;
    this.progress.text = needed;
    this.approach(needed, RANK_SIGN);
  }

  private approach(needed: number, { from, way }: typeof AWARD_SIGN) {
    this.progressNode.y = from - way * (needed > 0 ? Math.min(1, this.points / needed) : 0);
  }

  // ── the prize ──

  private recvTake(taken: Taken) {
    const { chairId, addItems, treasureUpdate } = taken;
    if (chairId !== GameUtil.instance.myChairId) return;
    const items = Object.fromEntries(addItems.map(({ id, count }) => [id, count]));
    bus.emit(RESERVE_ITEM_ADD, items);
    this.serverData.isAward = Goals.allReached;
    if (treasureUpdate) PlayerData.decode({ ...treasureUpdate, isSelf: 1 });
    this.playDiamond(chairId, items);
  }

  private playDiamond(chair: number, items: Items) {
    const flying = this.copyOfAward();
    this.refresh();
    this.playLight();
    const place = this.node.parent!;
    const middle = { x: 0, y: 0 };
    const bend = [(flying.x + middle.x) / 2, FLIGHT_HEIGHT] as const;
    flying.run(
      sequence(
        curveTo(PRIZE_FLIES, [[flying.x, flying.y], bend, [middle.x, middle.y]], easeIn(1)),
        call(() => AudioManager.instance.playEffect(AudioManager.ARENA_ACHIEVEGOAL)),
        parallel(scaleTo(PRIZE_FADES, 1.5), fadeTo(PRIZE_FADES, 100)),
        call((node) => {
          node.destroy();
          bus.emit(COLLECT_DIAMOND, TableConfig.BULLETS_POS[FishUtil.getRelativeChairId(chair)]!);
        }),
      ),
    );
    place.put(flying);
    // if he leaves before that, the end of the scene releases everything
    this.scheduleOnce(() => bus.emit(RESERVE_ITEM_SUB, items), PRIZE_FLIES + PRIZE_FADES + PRIZE_COUNTED_AFTER);
  }

  /** A copy of the prize's picture, which flies away from the panel. */
  private copyOfAward() {
    const picture = this.awardNode.children[0] as Sprite;
    const place = this.node.parent!;
    const { x, y } = place.toLocal(this.awardNode.toWorld(0, 0));
    return new Sprite(picture.picture, [picture.width, picture.height]).at(x, y);
  }

  private playLight() {
    this.light.play('arenaShowProgressClip1');
    this.light.once('finished', () => this.light.play('arenaShowProgressClip'));
  }
}

/** As the contest's page in the hall has loaded them. */
const bandsOfRanks = () =>
  PlayerData.getMatchData<Answer<ClientCmd.QUERY_MATCH_INFO>>()?.matchRank?.userRankItems ?? [];
