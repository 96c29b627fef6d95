// Shows what a bomb has hit. A warhead flies to one fish; a nuclear bomb hits all fish and pays one sum for them.
// However a bomb ends, the cannon that dropped it can fire again afterwards.

import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { TableConfig } from '#core/fish/TableConfig';
import type { Hold } from '#core/player/heldBack';
import { ClientCmd } from '#core/proto/ClientCmd';
import { LevelUpSourceType } from '#core/proto/enums';
import type { Answer } from '#core/proto/messages';
import { AudioManager } from '#core/sound/AudioManager';
import { bring } from '#engine/bring';
import { bus } from '#engine/events';
import type { Point } from '#engine/geometry';
import { HEIGHT, WIDTH } from '#engine/stage';
import { CENTRE } from '../effects/heights';
import { BulletLayer } from '../shots/BulletLayer';
import type { NormalBullet } from '../shots/Missile';
import { type CatchReplies, keepBalances } from './CatchReplies';
import { caughtId, holdCoins, isOwn } from './caught';
import type { FishLayer } from './FishLayer';
import { FishUtil } from './FishUtil';

declare module '#engine/events' {
  interface Payloads {
    BOMB_SERVER_MSG: [reply: BombReply];
    LEVEL_UP_MSG_KILL_FISH: [_: number, news: LevelUp];
    NORMAL_BOMB_DELETE: [chairId: number];
  }
}

type BombReply = Answer<ClientCmd.GAMESERVER_BOMB_FISH>;
type NuclearReply = Answer<ClientCmd.GAMESERVER_CATCH_SPE_FISH>;
type LevelUp = Answer<ClientCmd.GAME_SERVER_LEVEL_UP>;

const MISSILE = 'game/table/normalBullet';

/** Seconds from the explosion of a nuclear bomb until its sum is shown. */
const SUM_AFTER = 1;

export class BombResults extends MyComponent {
  /** The player's own bombs that are still falling. */
  private readonly falling = new Set<BombReply | NuclearReply>();
  /** Levels that the player has reached by these bombs. They are shown once all bombs have exploded. */
  private levels: LevelUp[] = [];
  /** Winnings of each bomb, kept out of the shown balance until it has exploded. */
  private readonly wins = new WeakMap<BombReply | NuclearReply, Hold>();

  constructor(
    private readonly sea: FishLayer,
    private readonly catches: CatchReplies,
  ) {
    super();
  }

  override onLoad() {
    super.onLoad();
    this.regEvent(ConstantVals.FINISH_NORMAL_BOMB, this.boomFish);
    this.regEvent(ConstantVals.FINISH_NORMAL_BOMB_OTHER, this.boomFish);
    this.regEvent(ConstantVals.FINISH_BOMB, this.nuclearFalls);
    this.regEvent(ConstantVals.BOMB_END, this.bigBoomFish);
    this.regCmd(ClientCmd.GAMESERVER_CATCH_SPE_FISH_OTHER, (reply) => this.otherNuclear(reply));
    this.regCmd(ClientCmd.GAME_SERVER_LEVEL_UP, (news) => {
      if (news.sourceType !== LevelUpSourceType.Normal_FishDie) this.levels.push(news);
    });
    this.regCmd(ClientCmd.BOMBBOSS_NOTIFY_KILLAWARD, (award) => {
      AudioManager.instance.playEffect(AudioManager.warning_notice_boss);
      bus.emit('collectBullet', award);
    });
  }

  private keepBack(reply: BombReply | NuclearReply, won: number) {
    const hold = holdCoins(reply.chairId, won);
    if (hold) this.wins.set(reply, hold);
  }

  /** Tells of levels a frame after their news, which then have reached everybody. */
  override update() {
    if (this.falling.size || !this.levels.length) return;
    const { levels } = this;
    this.levels = [];
    for (const news of levels) bus.emit(ConstantVals.LEVEL_UP_MSG_KILL_FISH, 0, news);
  }

  // ── the warhead ──

  private async boomFish(reply: BombReply) {
    const { chairId, fishscore: gold, magicStone, gameServerFishFishState: state } = reply;
    if (isOwn(chairId)) {
      this.falling.add(reply); // the player's balance already leaves out these coins
      bus.emit(ConstantVals.SHOW_FISH_LOCK_CIRCLE);
    } else {
      this.keepBack(reply, state?.fishScore ?? 0);
    }
    bus.emit(`${ConstantVals.REFRESH_PLAYER_TREASURE}${chairId}`, { gold, magicStone });
    const target = state?.catchFishItem;
    const isThere = () => !!target && !!this.sea.getFishByMainID(target.mainId, target.subId);
    const at = TableConfig.BULLETS_POS[FishUtil.getRelativeChairId(chairId)]!;
    const missile =
      isThere() &&
      (await this.alive(bring<NormalBullet>(MISSILE, BulletLayer.instance.node, { at, isWanted: isThere })));
    if (!target || !missile) return this.boomFishAct(reply);
    missile.init(reply, target, (place) => this.isValid && this.boomFishAct(reply, place));
  }

  /** The bomb explodes where it has arrived, or where the fish was last seen: the catch is paid in any case. */
  private boomFishAct(reply: BombReply, arrived?: Point) {
    try {
      this.showHit(reply, arrived);
    } finally {
      this.freeCannon(reply);
    }
  }

  private showHit(reply: BombReply, arrived?: Point) {
    const { chairId, gameServerFishFishState: state } = reply;
    if (!state) return;
    const { mainId = 0, subId = 0 } = state.catchFishItem ?? {};
    const fish = this.sea.getFishByMainID(mainId, subId);
    const place = fish ? { x: fish.x, y: fish.y } : (arrived ?? this.sea.fishPosMap.get(caughtId(state))?.p ?? CENTRE);
    bus.emit(ConstantVals.PLAY_EXPLODE_ANIM, place, 'boom_n3');
    this.catches.handleCatchFish([state], chairId, { from: place });
  }

  /** After a warhead, the player's own cannon fires again. */
  private freeCannon(reply: BombReply) {
    const { chairId } = reply;
    this.wins.get(reply)?.release();
    bus.emit(ConstantVals.NORMAL_BOMB_DELETE, chairId);
    if (!isOwn(chairId)) return;
    bus.emit(ConstantVals.BOMB_SERVER_MSG, reply);
    this.falling.delete(reply);
  }

  // ── the nuclear bomb ──

  /** A nuclear bomb of another seat. Players at the upper seats see the sea turned round, so its place is mirrored. */
  private otherNuclear(reply: NuclearReply) {
    if (reply.bulletId >= 0) return;
    const { bombx, bomby, chairId } = reply;
    const point = FishUtil.isAcross(chairId) ? { x: WIDTH - bombx, y: HEIGHT - bomby } : { x: bombx, y: bomby };
    bus.emit(ConstantVals.FINISH_BOMB, point, { ...reply, bombx: point.x, bomby: point.y });
  }

  private nuclearFalls(_point: Point, reply: NuclearReply) {
    const { chairId, nuclearScore } = reply;
    if (isOwn(chairId)) this.falling.add(reply);
    this.keepBack(reply, nuclearScore);
    keepBalances(reply);
  }

  private bigBoomFish(reply: NuclearReply) {
    const { chairId, nuclearScore, bombx: x, bomby: y, speFishState: first, catchFishItems: others } = reply;
    const hold = this.wins.get(reply);
    const fly = () =>
      bus.emit(ConstantVals.COLLECT_GOLD_TO_BATTERY, { x, y }, chairId, nuclearScore, { multiple: nuclearScore, hold });
    if (isOwn(chairId) && nuclearScore) {
      this.scheduleOnce(() => {
        if (!bus.offer(ConstantVals.PLAY_EXCELLENT, nuclearScore, fly)) fly();
      }, SUM_AFTER);
    } else if (nuclearScore) {
      fly();
    }
    const isListed = first && others.some((state) => caughtId(state) === caughtId(first));
    this.catches.handleCatchFish(first && !isListed ? [first, ...others] : others, chairId, { isBomb: true });
    AudioManager.instance.playEffect(AudioManager.BOOM_FINISH);
    this.falling.delete(reply);
  }
}
