// Handles the server's messages about world bosses: the count-down for the whole room, the health that all players
// reduce together, what their hits earn, and the list of winners at the end.

import { formatNum } from '#core/base/amounts';
import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { BossWarning, FishConfig } from '#core/fish/FishConfig';
import { secondsLeft } from '#core/player/countDown';
import { GameUtil, isOwn } from '#core/player/GameUtil';
import type { Hold } from '#core/player/heldBack';
import { GameTypeId, room } from '#core/player/room';
import { turns } from '#core/popups/turns';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import { AudioManager } from '#core/sound/AudioManager';
import { bring } from '#engine/bring';
import type { Component } from '#engine/component';
import { bus } from '#engine/events';
import { frame } from '#engine/frame';
import { resources } from '#engine/resources';
import { wordsOf } from '#ui';
import { tellAfterStage } from '../../effects/badges';
import { endReading, readAside } from '../../effects/boardPlaces';
import type { EffectLayer } from '../../effects/EffectLayer';
import { tellBesideBalance, tellHits } from '../../effects/GainNumbers';
import { CENTRE, zIndexLevel1, zIndexLevel2 } from '../../effects/heights';
import { holdCoins } from '../../sea/caught';
import { Fish } from '../../sea/Fish';
import { FishLayer } from '../../sea/FishLayer';
import { FishUtil } from '../../sea/FishUtil';
import { GOLD_COUNTED } from '../../sea/Spotlight';
import { SeatLayer } from '../../seats/SeatLayer';
import { greatWinAlone, sumWith } from '../GreatWin';
import { type BossFishAwardList, isMe, type Winners } from './BossFishAwardList';
import type { BossProgressBar } from './BossProgressBar';
import { pirateShip, seaGod } from './species';
import { News, type WBossShowUp } from './WBossShowUp';

declare module '#engine/events' {
  interface Payloads {
    worldBossShowUp: [news: News];
    W_BOSS_END: [news: News];
    worldBossAppear: [leaves: boolean, kind: number];
    showEnergyAnim: [kind: number, maxHP: number, curHP: number, key: number];
  }
}

type Warning = Answer<ClientCmd.BOSSFISH_OUT_PREWARN>;

const { REMOVE_BOSS_COUNTDOWN, CHANGE_GAME_BG } = ConstantVals;

/** With fewer seconds until the arrival, there is only time for the alarm. */
const TOO_LATE = 6;
/** Seconds in which a beaten boss sinks. What he has paid is told after that. */
export const GOES_DOWN = 2.2;
/** Seconds for which the news of a boss is read, and then the list of winners. */
const READS = { news: 2.2, winners: 4.5 };
/** Seconds after which the list is too old to be shown behind the player's own sum: nobody thinks of him any more, or the next one comes. */
const LIST_FRESH = 8;
/** Seconds between two looks whether the player still has a gun. */
const LOOKS_AGAIN = 0.5;
/** Seconds after which news is too old to be shown. That he is near has to be read before his alarm. */
const FRESH = { news: 4, near: 1 };
/** A board beside the play, which makes room for the next alarm. */
const ASIDE = { isAside: true, giveWay: endReading };

export class BossWarnings extends MyComponent {
  /** Chair of the player who has beaten the last world boss; -1 if he is at another table. */
  private killerChair = -1;
  /** What there is to tell of the winners, beside the sum or the badge of who has beaten him. */
  private worldBossDieAwardList?: Winners;
  /** What the boss has paid for this player's hits: his balance shows it already. */
  private earned = 0;
  /** What this player has won, if he has fired the last shot, until he has been told. */
  private own?: OwnPrize;

  private get sea() {
    return FishLayer.instance;
  }

  constructor(private readonly hub: EffectLayer) {
    super();
  }

  override onLoad() {
    super.onLoad();
    this.regEvent('worldBossShowUp', this.worldBossShowUp);
    this.regEvent(ConstantVals.W_BOSS_END, this.endFight);
    this.regEvent('worldBossAppear', this.worldBossAppear);
    this.regEvent('showEnergyAnim', this.showEnergyAnim);
    this.regCmd(ClientCmd.BOSSFISH_OUT_PREWARN, (warning) => this.bossFishOutWarning(warning));
    this.regCmd(ClientCmd.WORLDBOSS_SYNC_HP, (state) => this.syncWorldBossHP(state));
    this.regCmd(ClientCmd.WORLDBOSS_DIE, (death) => this.syncWorldFishDie(death));
    this.regCmd(ClientCmd.WORLDBOSS_DEATH_ACCOUNT, (list) => this.showWorldBossDieAwardList(list));
    this.regCmd(ClientCmd.WORLDBOSS_SYNC_PLAYERAWARD, (award) => this.paid(award));
    this.regEvent('showWorldBossDieAwardList', () => {
      const wish = { ...ASIDE, waitsFor: 'calm', patience: LIST_FRESH, isPunctual: true } as const;
      if (this.worldBossDieAwardList) void turns.take(() => this.showWinners(), wish);
    });
  }

  /** -1 for who sits at another table. */
  private chairOf(userId: number) {
    return this.sea.seatLayer.get(SeatLayer)?.getChairIdByUserId(userId) ?? -1;
  }

  private worldBossShowUp(news: News) {
    const isNear = news === News.shipComes || news === News.godComes;
    if (isNear) AudioManager.instance.playEffect(AudioManager.worldBoss_1);
    const path = 'game/world_boss_arrival/world_boss_arrival';
    const show = () => this.showBoard<WBossShowUp>(path, (board) => board.playAnimation(news), READS.news);
    return turns.take(show, { ...ASIDE, isPunctual: isNear, patience: isNear ? FRESH.near : FRESH.news });
  }

  private async showBoard<Board extends Component>(path: string, fill: (board: Board) => void, seconds: number) {
    const board = await bring<Board>(path, this.hub.node, { z: zIndexLevel1 });
    if (!board) return;
    fill(board);
    await readAside(board.node, seconds, true);
  }

  /**
   * What this player has won covers the table, like the sum of any other boss, if he has fired the last shot. All others read at once that
   * the boss is beaten, and by whom.
   */
  private async endFight(news: News) {
    const { own } = this;
    if (own) {
      const { type } = news === News.shipBeaten ? pirateShip : seaGod;
      await this.alive(turns.take(() => this.payPrize(own, type), { isOfStage: true }));
      bus.emit('showWorldBossDieAwardList');
    } else if (this.worldBossDieAwardList) {
      const { bossType, bossWiners } = this.worldBossDieAwardList;
      const me = bossWiners.find(isMe);
      if (me) tellBesideBalance(me.addScore, bossType);
      void turns.take(() => this.showWinners(), { ...ASIDE, patience: FRESH.news });
    } else void this.worldBossShowUp(news);
  }

  /**
   * The sum goes on from what his hits have earned. Only the prize for the last one flies from there to his balance; but beside that, the
   * whole sum is told once more: a smaller number would pass for a loss.
   */
  private async payPrize({ sum, lastHit, gold: hold }: OwnPrize, payer: number) {
    this.own = undefined;
    const below = `${wordsOf('worldBoss_lastHit')} +${formatNum(lastHit)}`;
    await greatWinAlone(this.hub, sumWith(payer), sum, { from: sum - lastHit, below });
    turns.countGold(GOLD_COUNTED);
    const look = { payer, hold, isStar: true, isSilent: true };
    bus.emit(ConstantVals.COLLECT_GOLD_TO_BATTERY, CENTRE, GameUtil.instance.myChairId, lastHit, look);
    tellBesideBalance(sum, payer);
  }

  /** The prize for the last shot comes with no news of his hits. */
  private paid({ uid, earned, bossType }: Answer<ClientCmd.WORLDBOSS_SYNC_PLAYERAWARD>) {
    if (!isOwn(this.chairOf(uid))) return;
    if (earned) tellHits(earned, bossType);
    else if (this.own) this.own.gold = holdCoins(GameUtil.instance.myChairId, this.own.lastHit);
    this.earned = earned;
  }

  /** A world boss leaves alive: its last call, the water that closes over it, and a board. */
  private async worldBossAppear(leaves: boolean, kind: number) {
    AudioManager.instance.playEffect(AudioManager.worldBoss_calls);
    await this.hub.announce('game/fish_wboss/appear_disappear', { z: zIndexLevel1 });
    if (leaves) void this.worldBossShowUp(kind ? News.shipLeft : News.godLeft);
  }

  private async showEnergyAnim(kind: number, maxHP: number, curHP: number, key: number) {
    const path = 'game/boss_arrival_warning/bossProgressBar';
    const bar = await bring<BossProgressBar>(path, this.hub.node, { at: CENTRE, z: zIndexLevel2 });
    if (!bar) return;
    bus.emit(`${REMOVE_BOSS_COUNTDOWN}${(kind ? pirateShip : seaGod).type}`); // he is there
    bar.setIcon(kind, key);
    bar.updateProgress(curHP, maxHP);
  }

  private bossFishOutWarning(warning: Warning) {
    console.debug('bossFishOutWarning : ', warning);
    const { fishType } = warning;
    if (fishType === seaGod.type || fishType === pirateShip.type) this.announceWorldBoss(warning);
  }

  private announceWorldBoss(warning: Warning) {
    const { sea } = this;
    const { fishType, warnType } = warning;
    const isGod = fishType === seaGod.type;
    if (room.gameTypeId === (isGod ? GameTypeId.abyss : GameTypeId.treasure)) this.changeSea(warnType);
    this.keepWarning(fishType, warnType);
    // loaded now, so that it is ready when the boss comes
    void FishUtil.loadFish(fishType, room.gameTypeId).then((node) => node?.destroy());
    if (warnType !== BossWarning.arriving && warnType !== BossWarning.soon) return;
    if (!sea.isPlayWorldBgm) sea.playWBossBgm(isGod ? AudioManager.bgm_worldBoss : AudioManager.bgm_worldBoss2);
    const seconds = secondsLeft(warning.warnTimeStamp, warning.warnPreTime);
    if (seconds > 0) this.countDown(warning, seconds); // a player who sits down late finds the boss there already
  }

  /** Long before the boss comes, the wave that brings his sea waits until the player has fired his free gun. */
  private changeSea(warnType: number) {
    if (warnType === BossWarning.soon && turns.isGunUp) frame.after(LOOKS_AGAIN, () => this.changeSea(warnType), this);
    else bus.emit(CHANGE_GAME_BG, FishConfig.changeGameBg.seaGodOrPirateShip);
  }

  /** The last warning has a board, too, if there is time; the clock raises the alarm when he is nearly there. */
  private countDown({ fishType, warnType, warnTimeStamp, warnPreTime }: Warning, seconds: number) {
    const isGod = fishType === seaGod.type;
    const isLast = warnType === BossWarning.arriving;
    if (isLast) turns.expectBoss(seconds);
    if (isLast && seconds > TOO_LATE) bus.emit('worldBossShowUp', isGod ? News.godComes : News.shipComes);
    const index = (isGod ? 0 : 3) + (isLast ? 0 : 1); // `Arrival` says what these numbers mean, and `isFirst`
    bus.emit(`${REMOVE_BOSS_COUNTDOWN}${fishType}`); // the count-down of the earlier warning ends
    const arrival = { index, bornTime: warnTimeStamp, lifeTime: warnPreTime, seconds, fishType, isFirst: isLast };
    bus.emit('showBossCountDown', arrival);
  }

  /** Stores the kind of the warning: for the boss in the sea, or for the next one. */
  private keepWarning(fishType: number, warnType: number) {
    const boss = this.sea.fishArray.map((node) => node.get(Fish)!.fishData).find((fish) => fish.iFishType === fishType);
    if (boss) boss.warnType = warnType;
    else this.sea.warnType = warnType;
  }

  private syncWorldBossHP(state: Answer<ClientCmd.WORLDBOSS_SYNC_HP>) {
    const { fishID, curShield, curHP, reduceHP, shieldReduceHP } = state;
    if (!curShield) (this.sea.getFishByMainID(fishID, 0)?.get(Fish) as Shielded | undefined)?.hideShield?.();
    bus.emit(ConstantVals.UPDATE_BOSS_PROGRESSBAR, curHP, undefined, reduceHP, shieldReduceHP, fishID);
  }

  private syncWorldFishDie({ fishID, fishType, killerID }: Answer<ClientCmd.WORLDBOSS_DIE>) {
    bus.emit(`${ConstantVals.REMOVE_BOSS_PROGRESSBAR}${fishID}`);
    bus.emit(`${REMOVE_BOSS_COUNTDOWN}${fishType}`);
    bus.emit(ConstantVals.REMOVE_RED_LIGHT_EFFECT);
    this.killerChair = this.chairOf(killerID);
    const boss = this.sea.getFishByMainID(fishID, 0);
    this.sea.fishById.delete(`${fishID}_0`);
    if (boss) {
      this.sea.dieAndRemoveFish(boss, this.killerChair);
    } else {
      if (isOwn(this.killerChair)) this.killerChair = -1; // without his end, no sum follows: the balance alone shows the prize
      bus.emit(ConstantVals.WBOSS_BGM_OFF); // its music has begun with the warning
      bus.emit(ConstantVals.PLAY_GAME_BG);
      bus.emit(CHANGE_GAME_BG, FishConfig.changeGameBg.seaGodLeave); // otherwise this happens when the boss has sunk
    }
    AudioManager.instance.playEffect(AudioManager.worldBoss_won);
    if (fishType === seaGod.type) AudioManager.instance.playEffect(AudioManager.worldBoss_dies);
  }

  private showWorldBossDieAwardList(list: Winners) {
    console.debug('showWorldBossDieAwardList : ', list);
    const { bossType, bossWiners } = list;
    const [killer] = bossWiners;
    const chair = this.killerChair;
    this.killerChair = -1;
    this.own = undefined;
    if (killer && isOwn(chair)) {
      void resources.load(sumWith(bossType));
      this.own = { sum: killer.addScore, lastHit: killer.addScore - this.earned };
    } else if (killer && chair >= 0) {
      // while the boss sinks, nobody would see it
      tellAfterStage(chair, (at) => bus.emit(ConstantVals.SHOW_TURNTABLE1, at, killer.addScore, null, bossType));
    }
    this.earned = 0; // the next boss has paid nothing yet
    const isMoreToTell = bossWiners.length > (chair >= 0 ? 1 : 0);
    this.worldBossDieAwardList = isMoreToTell ? list : undefined;
  }

  private showWinners() {
    const list = this.worldBossDieAwardList!;
    this.worldBossDieAwardList = undefined;
    const { path } = ViewConstantVals.bossFishAwardList2;
    return this.showBoard<BossFishAwardList>(path, (board) => board.fill(list), READS.winners);
  }
}

/** What the player who has fired the last shot has won from the boss in all, and with that shot. */
interface OwnPrize {
  readonly sum: number;
  readonly lastHit: number;
  /** Keeps the prize for that shot out of his balance until it has flown there. */
  gold?: Hold;
}

/** A boss whose shield is a node of its own. */
type Shielded = Fish & { hideShield?(): void };
