// The ranking during an eight-player match, at the edge of the table: the leaders, the player's own rank, the time left
// and his bullets.

import { timeToClock } from '#core/base/amounts';
import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import type { ChairInfo } from '#core/player/account';
import { GameUtil } from '#core/player/GameUtil';
import { PlayerData } from '#core/player/PlayerData';
import { room } from '#core/player/room';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals as views } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import { AudioManager } from '#core/sound/AudioManager';
import { bring } from '#engine/bring';
import { bus } from '#engine/events';
import type { Node } from '#engine/node';
import type { Picture } from '#engine/picture';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import type { ProgressBar, Tab } from '#ui';
import { prizeRoad } from '../effects/prizeRoad';
import type { ArenaEightWaitResult } from './ArenaEightWaitResult';
import { type Ranking, ranked, rowsOf } from './eightRows';

declare module '#engine/events' {
  interface Payloads {
    EIGHT_LEFT_TIME_OUT: [];
  }
}

export interface RankRow {
  readonly node: Node;
  readonly glow: Node;
  readonly head: Sprite;
  readonly medal: Sprite;
  readonly rank: Label;
  readonly score: Label;
  readonly bullets: ProgressBar;
  readonly arrow: Sprite;
}

/** Pictures of a row: one set for the other players, one for the player himself. */
interface RowLook {
  readonly head: Picture;
  readonly bar: 'blue' | 'gold';
}

const WAIT_RESULT = 'game/eightArena/eightArenaWaitResult';
/** Stands for a time or a rank that is not known. */
const UNKNOWN = -1;
/** The first three ranks are shown as medals. */
const MEDALS = 3;
/** Colours of the time left and of the number of bullets. */
const GREEN = 0x3bd61b;
const YELLOW = 0xd0d61b;
const RED = 0xff0000;
/** Seconds left from which on the time is green. */
const GREEN_TIME = 60;
/** Seconds left from which on it is yellow; below, it is red, and a light warns. */
const YELLOW_TIME = 30;
/** Each of the last seconds has a sound. */
const TICKING = 10;
/** The number of bullets is green above this. */
const GREEN_BULLETS = 200;
/** It is yellow above this, and below red. */
const YELLOW_BULLETS = 100;
/** Bullets at the start of a match, unless the server says otherwise. */
const BUDGET = 300;
/** Seconds between the end and the result, so that the player sees the last moment. */
const RESULT_AFTER = 1;

export class ArenaEightRank extends MyComponent {
  readonly rankNode!: Node;
  readonly scoreNode!: Node;
  readonly rankBtn!: Tab;
  readonly scoreBtn!: Tab;
  readonly rankLeftTimeLabel!: Label;
  readonly scoreLeftTimeLabel!: Label;
  readonly rankEffectNode!: Node;
  readonly scoreEffectNode!: Node;
  /** The player's own rank. */
  readonly scoreLabel!: Label;
  readonly rows!: readonly RankRow[];
  readonly looks!: readonly [others: RowLook, own: RowLook];
  readonly medals!: readonly Picture[];
  readonly upIconList!: readonly [down: Picture, up: Picture, outOfBullets: Picture];
  readonly bulletLabel!: Label;
  readonly rankProgress!: ProgressBar;

  /** End of the match by the server's clock. It is unknown at first, and again after the end. */
  private leftTime = UNKNOWN;
  /** The player's own rank in the ranking before. */
  private lastRank = UNKNOWN;
  private serverResp?: Ranking;
  private waitNode?: ArenaEightWaitResult;
  /** Without bullets, the player waits for the end of the match. */
  private waits = false;

  override start() {
    const { myChairId } = GameUtil.instance;
    this.regCmd(ClientCmd.GAME_MATCH_CHANGE_RANK, (ranking) => this.recvData(ranking));
    this.regCmd(ClientCmd.GAME_MATCH_RESULT, (result) => this.recvResult(result));
    this.regCmd(ClientCmd.GAME_MATCH_ENTER_INFO, (info) => this.recvLeftTime(info));
    this.regEvent(`${ConstantVals.REFRESH_PLAYER_TREASURE}${myChairId}`, (values: ChairInfo) =>
      this.refreshBullet(values),
    );
    this.regEvent(ConstantVals.FORCE_CHANGE_SCORE_BY_CLIENT, (points?: number) => this.recvForceScore(points));
    const ranking = PlayerData.getDataByCmd(ClientCmd.GAME_MATCH_CHANGE_RANK);
    if (ranking) this.recvData(ranking);
    const info = PlayerData.getDataByCmd(ClientCmd.GAME_MATCH_ENTER_INFO);
    if (info) this.recvLeftTime(info);
    this.refreshLeftTime();
    // a player who comes back without bullets waits for the end
    this.refreshBullet(PlayerData.getUserInfoByChairId(myChairId) ?? {});
    this.schedule(this.update1, 1);
    this.scoreBtnListener();
    // the match may be over before the table has loaded
    const result = PlayerData.getDataByCmd(ClientCmd.GAME_MATCH_RESULT);
    if (result) this.recvResult(result);
  }

  private get budget() {
    return PlayerData.getDataByCmd(ClientCmd.GAME_MATCH_INFO)?.bulletCount || BUDGET;
  }

  // ── the ranking ──

  private recvData({ pKMatchIntegralRankItems: ranking }: Answer<ClientCmd.GAME_MATCH_CHANGE_RANK>) {
    this.serverResp = ranking;
    this.showRows();
  }

  /** The player's own points have changed. Other events of this name have no number. */
  private recvForceScore(points?: number) {
    if (!this.serverResp || typeof points !== 'number') return;
    this.serverResp = ranked(this.serverResp, PlayerData.userId, points);
    this.showRows();
  }

  private showRows() {
    const ownId = PlayerData.userId;
    const shown = rowsOf(this.serverResp ?? [], ownId);
    this.rows.forEach((row, i) => {
      const item = shown[i];
      if (item) this.showRow(row, item, item.uid === ownId);
    });
  }

  private showRow(row: RankRow, { rank, integral, bulletCount }: Ranking[number], isOwn: boolean) {
    const look = this.looks[isOwn ? 1 : 0];
    row.node.active = true;
    row.glow.active = isOwn;
    row.head.picture = look.head;
    row.bullets.filledWith = look.bar;
    row.bullets.progress = bulletCount / this.budget;
    row.score.text = integral;
    row.rank.text = rank;
    if (isOwn) this.scoreLabel.text = rank;
    row.medal.active = rank <= MEDALS;
    row.rank.active = !row.medal.active;
    if (row.medal.active) row.medal.picture = this.medals[rank - 1]!;
    this.showArrow(row.arrow, rank, bulletCount, isOwn);
  }

  private showArrow(arrow: Sprite, rank: number, bullets: number, isOwn: boolean) {
    const [down, up, outOfBullets] = this.upIconList;
    if (!bullets) {
      arrow.place({ active: true }).picture = outOfBullets;
      return;
    }
    if (!isOwn) {
      arrow.active = false;
      return;
    }
    const { lastRank } = this;
    this.lastRank = rank;
    if (lastRank === UNKNOWN) arrow.active = false;
    if (lastRank === UNKNOWN || rank === lastRank) return; // the arrow goes on showing the last change
    const hasFallen = rank > lastRank;
    arrow.place({ active: true }).picture = hasFallen ? down : up;
    AudioManager.instance.playEffect(hasFallen ? AudioManager.ARENA_RANKDOWN : AudioManager.ARENA_RANKUP);
  }

  // ── time ──

  private recvLeftTime({ endTime }: Answer<ClientCmd.GAME_MATCH_ENTER_INFO>) {
    this.leftTime = endTime;
  }

  private update1() {
    if (this.leftTime === UNKNOWN) return;
    this.refreshLeftTime();
    if (this.leftTime > PlayerData.getServerTime()) return;
    this.leftTime = UNKNOWN;
    this.timeIsUp();
  }

  private refreshLeftTime() {
    if (this.leftTime === UNKNOWN) return;
    const seconds = Math.ceil((this.leftTime - PlayerData.getServerTime()) / 1000);
    if (seconds >= 0 && seconds < TICKING) AudioManager.instance.playEffect(AudioManager.ARENA_LEFTTIME);
    for (const label of [this.rankLeftTimeLabel, this.scoreLeftTimeLabel]) {
      label.text = timeToClock(Math.max(0, seconds));
      label.tint = colourOfTime(seconds);
    }
    this.rankEffectNode.active = this.scoreEffectNode.active = seconds < YELLOW_TIME;
  }

  /** The time is up: nothing more is sent to this table. */
  private timeIsUp() {
    GameUtil.instance.netClose = true;
    bus.emit(ConstantVals.EIGHT_LEFT_TIME_OUT);
  }

  // ── bullets ──

  private refreshBullet({ bulletCount }: ChairInfo) {
    if (bulletCount === undefined) return;
    this.bulletLabel.text = bulletCount;
    this.bulletLabel.tint = colourOfBullets(bulletCount);
    this.rankProgress.progress = bulletCount / this.budget;
    if (!bulletCount && this.leftTime !== UNKNOWN && !this.waits) void this.waitForEnd();
  }

  private async waitForEnd() {
    this.waits = true;
    await bring<ArenaEightWaitResult>(WAIT_RESULT, this.node.parent!, {
      isWanted: () => this.isValid && this.leftTime !== UNKNOWN && this.waits,
      prepare: (wait) => {
        this.waitNode = wait;
        wait.init(this.leftTime);
      },
    });
  }

  // ── the end ──

  private recvResult(result: Answer<ClientCmd.GAME_MATCH_RESULT>) {
    room.isExchangingScene = true; // no more banners of tasks
    prizeRoad.stop();
    this.timeIsUp();
    this.waits = false;
    this.waitNode?.node.destroy();
    this.waitNode = undefined;
    this.unschedule(this.update1);
    this.scheduleOnce(() => PopLayerManager.popView(views.ArenaEightResultLayer, result, undefined, 0), RESULT_AFTER);
  }

  // ── tabs ──

  scoreBtnListener() {
    this.choose(true);
  }

  rankBtnListener() {
    this.choose(false);
  }

  private choose(all: boolean) {
    this.rankNode.active = this.scoreBtn.isChecked = all;
    this.scoreNode.active = this.rankBtn.isChecked = !all;
  }
}

function colourOfTime(seconds: number) {
  if (seconds >= GREEN_TIME) return GREEN;
  return seconds >= YELLOW_TIME ? YELLOW : RED;
}

function colourOfBullets(bullets: number) {
  if (bullets > BUDGET || bullets <= YELLOW_BULLETS) return RED;
  return bullets > GREEN_BULLETS ? GREEN : YELLOW;
}
