// Handles the server's messages about world bosses: the count-down for the whole room, the health that all players
// reduce together, and the list of winners at the end.

import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { BossWarning, FishConfig } from '#core/fish/FishConfig';
import { secondsLeft } from '#core/player/countDown';
import { GameTypeId, room } from '#core/player/room';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { turns } from '#core/popups/turns';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import { AudioManager } from '#core/sound/AudioManager';
import { bring } from '#engine/bring';
import { bus } from '#engine/events';
import type { Node } from '#engine/node';
import { resources } from '#engine/resources';
import { badgeAt } from '../../effects/badges';
import type { EffectLayer } from '../../effects/EffectLayer';
import { CENTRE, zIndexLevel0, zIndexLevel1, zIndexLevel2 } from '../../effects/heights';
import { fishNamePath } from '../../sea/CatchReplies';
import { Fish } from '../../sea/Fish';
import { FishLayer } from '../../sea/FishLayer';
import { FishUtil } from '../../sea/FishUtil';
import { SeatLayer } from '../../seats/SeatLayer';
import type { Arrival, BossCountDown } from './BossCountDown';
import type { BossProgressBar } from './BossProgressBar';
import { pirateShip, seaGod } from './species';
import { News, WBossShowUp } from './WBossShowUp';

declare module '#engine/events' {
  interface Payloads {
    W_BOSS_END: [news: News];
    worldBossAppear: [leaves: boolean, kind: number];
    showEnergyAnim: [kind: number, maxHP: number, curHP: number, key: number];
  }
}

type Warning = Answer<ClientCmd.BOSSFISH_OUT_PREWARN>;
type Winners = Answer<ClientCmd.WORLDBOSS_DEATH_ACCOUNT>;

const { REMOVE_BOSS_COUNTDOWN, CHANGE_GAME_BG } = ConstantVals;

/** With fewer seconds until the arrival, there is only time for the alarm. */
const TOO_LATE = 6;
/** Seconds in which a beaten boss sinks. Its banner comes after that. */
export const GOES_DOWN = 2.2;

export class BossWarnings extends MyComponent {
  /** Kind of the last warning (`BossWarning`); -1 before the first one. */
  static warnType = -1;
  /** Chair of the player who has beaten the last world boss; -1 if he is at another table. */
  private killerChair = -1;
  private worldBossDieAwardList?: Winners;

  private get sea() {
    return FishLayer.instance;
  }

  constructor(private readonly hub: EffectLayer) {
    super();
  }

  override onLoad() {
    super.onLoad();
    BossWarnings.warnType = -1;
    this.regEvent(ConstantVals.W_BOSS_END, this.worldBossShowUp);
    this.regEvent('worldBossAppear', this.worldBossAppear);
    this.regEvent('showEnergyAnim', this.showEnergyAnim);
    this.regCmd(ClientCmd.BOSSFISH_OUT_PREWARN, (warning) => this.bossFishOutWarning(warning));
    this.regCmd(ClientCmd.WORLDBOSS_SYNC_HP, (state) => this.syncWorldBossHP(state));
    this.regCmd(ClientCmd.WORLDBOSS_DIE, (death) => this.syncWorldFishDie(death));
    this.regCmd(ClientCmd.WORLDBOSS_DEATH_ACCOUNT, (list) => this.showWorldBossDieAwardList(list));
    this.regEvent('showWorldBossDieAwardList', this.callWinners);
  }

  private readonly callWinners = () => void turns.take(() => this.isValid && this.showWinners());

  /** When the boss was beaten, the list of winners follows its banner. */
  private async worldBossShowUp(news: News) {
    if (news === News.shipComes || news === News.godComes) AudioManager.instance.playEffect(AudioManager.worldBoss_1);
    const prepare = (node: Node) => node.get(WBossShowUp)!.playAnimation(news);
    await this.hub.show('game/world_boss_arrival/world_boss_arrival', CENTRE, { z: zIndexLevel1, prepare });
    if (news === News.shipBeaten || news === News.godBeaten) this.callWinners();
  }

  /** A world boss leaves alive: its last call, the water that closes over it, and a banner. */
  private async worldBossAppear(leaves: boolean, kind: number) {
    AudioManager.instance.playEffect(AudioManager.worldBoss_calls);
    await this.hub.show('game/fish_wboss/appear_disappear', CENTRE, { z: zIndexLevel1 });
    if (leaves) void this.worldBossShowUp(kind ? News.shipLeft : News.godLeft);
  }

  private async showEnergyAnim(kind: number, maxHP: number, curHP: number, key: number) {
    const path = 'game/boss_arrival_warning/bossProgressBar';
    const isWanted = () => this.sea.fishById.has(`${key}_0`);
    const bar = await bring<BossProgressBar>(path, this.hub.node, { at: CENTRE, z: zIndexLevel2, isWanted });
    if (!bar) return;
    bus.emit(`${REMOVE_BOSS_COUNTDOWN}${(kind ? pirateShip : seaGod).type}`); // the count-down is at the same place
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
    // who sits down as he leaves does not see him any more
    const isFelt =
      warnType !== BossWarning.leaving && room.gameTypeId === (isGod ? GameTypeId.abyss : GameTypeId.treasure);
    if (isFelt) {
      bus.emit(CHANGE_GAME_BG, FishConfig.changeGameBg.seaGodOrPirateShip);
    }
    BossWarnings.warnType = warnType;
    // loaded now, so that it is ready when the boss comes
    void FishUtil.loadFish(fishType, room.gameTypeId).then((node) => node?.destroy());
    if (warnType !== BossWarning.arriving && warnType !== BossWarning.soon) return;
    const isEarly = warnType === BossWarning.soon;
    if (!isEarly || !sea.isPlayWorldBgm)
      sea.playWBossBgm(isGod ? AudioManager.bgm_worldBoss : AudioManager.bgm_worldBoss2);
    const seconds = secondsLeft(warning.warnTimeStamp, warning.warnPreTime);
    if (seconds > 0) this.countDown(warning, seconds); // a player who sits down late finds the boss there already
  }

  /** The last warning has a banner, too, or the alarm if the boss is nearly there. */
  private countDown({ fishType, warnType, warnTimeStamp, warnPreTime }: Warning, seconds: number) {
    const isGod = fishType === seaGod.type;
    const isLast = warnType === BossWarning.arriving;
    if (isLast && seconds > TOO_LATE) void this.worldBossShowUp(isGod ? News.godComes : News.shipComes);
    else if (isLast) bus.emit(ConstantVals.PLAY_BOSS_WARNING, fishType);
    const index = (isGod ? 0 : 3) + (isLast ? 0 : 1);
    bus.emit(`${REMOVE_BOSS_COUNTDOWN}${fishType}`); // the count-down of the earlier warning ends
    const arrival = { index, bornTime: warnTimeStamp, lifeTime: warnPreTime, seconds, fishType, isFirst: isLast };
    void this.showBossCountDown(arrival);
  }

  /** Shows the count-down to the arrival. */
  private async showBossCountDown(arrival: Arrival) {
    const path = 'game/boss_arrival_warning/bossCountDown';
    (await bring<BossCountDown>(path, this.hub.node, { at: CENTRE, z: zIndexLevel0 }))?.setContent(arrival);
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
    this.killerChair = this.sea.seatLayer.get(SeatLayer)?.getChairIdByUserId(killerID) ?? -1;
    const boss = this.sea.getFishByMainID(fishID, 0);
    this.sea.fishById.delete(`${fishID}_0`);
    if (boss) {
      this.sea.dieAndRemoveFish(boss, this.killerChair);
    } else {
      bus.emit(ConstantVals.WBOSS_BGM_OFF); // its music has begun with the warning
      bus.emit(ConstantVals.PLAY_GAME_BG);
      void this.worldBossShowUp(fishType === seaGod.type ? News.godBeaten : News.shipBeaten);
    }
    bus.emit(CHANGE_GAME_BG, FishConfig.changeGameBg.seaGodLeave);
    AudioManager.instance.playEffect(AudioManager.worldBoss_won);
    if (fishType === seaGod.type) AudioManager.instance.playEffect(AudioManager.worldBoss_dies);
  }

  private showWorldBossDieAwardList(list: Winners) {
    console.debug('showWorldBossDieAwardList : ', list);
    const [killer] = list.bossWiners;
    if (list.bossType === pirateShip.type && killer && this.killerChair >= 0) {
      const name = fishNamePath(pirateShip.type);
      bus.emit(ConstantVals.SHOW_TURNTABLE1, badgeAt(this.killerChair), killer.addScore, name);
    }
    this.killerChair = -1;
    this.worldBossDieAwardList = list;
  }

  private showWinners() {
    const list = this.worldBossDieAwardList;
    if (!list) return;
    this.worldBossDieAwardList = undefined;
    const view = ViewConstantVals.bossFishAwardList2;
    if (list.bossWiners.length && resources.has(view.path)) PopLayerManager.popView(view, list, undefined, 0);
  }
}

/** A boss whose shield is a node of its own. */
type Shielded = Fish & { hideShield?(): void };
