// Handles the server's messages about world bosses: the count-down for the whole room, the health that all players
// reduce together, what their hits earn, and the list of winners at the end.

import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { BossWarning, FishConfig } from '#core/fish/FishConfig';
import { secondsLeft } from '#core/player/countDown';
import { isOwn } from '#core/player/GameUtil';
import { GameTypeId, room } from '#core/player/room';
import { turns } from '#core/popups/turns';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import { AudioManager } from '#core/sound/AudioManager';
import { bring } from '#engine/bring';
import { bus } from '#engine/events';
import { frame } from '#engine/frame';
import { fadeOut, leave, sequence } from '#engine/motion';
import { resources } from '#engine/resources';
import { badgeAt } from '../../effects/badges';
import { boardPlace } from '../../effects/boardPlaces';
import type { EffectLayer } from '../../effects/EffectLayer';
import { tellHits } from '../../effects/GainNumbers';
import { CENTRE, zIndexLevel1, zIndexLevel2 } from '../../effects/heights';
import { Fish } from '../../sea/Fish';
import { FishLayer } from '../../sea/FishLayer';
import { FishUtil } from '../../sea/FishUtil';
import { SeatLayer } from '../../seats/SeatLayer';
import { greatWinAlone, sumWith } from '../GreatWin';
import type { BossFishAwardList, Winners } from './BossFishAwardList';
import type { BossProgressBar } from './BossProgressBar';
import { showEnd } from './boardShows';
import { pirateShip, seaGod } from './species';

declare module '#engine/events' {
  interface Payloads {
    worldBossAppear: [leaves: boolean, kind: number];
    showEnergyAnim: [kind: number, maxHP: number, curHP: number, key: number];
  }
}

type Warning = Answer<ClientCmd.BOSSFISH_OUT_PREWARN>;

const { REMOVE_BOSS_COUNTDOWN, CHANGE_GAME_BG } = ConstantVals;

/** Seconds in which a beaten boss sinks. What he has paid is told after that. */
export const GOES_DOWN = 2.2;
/** Seconds for which the board with all winners is read, and in which it then fades. */
const [READS, FADES] = [4.5, 0.25];
/** Seconds after which it is too old to be shown: another boss may have come. */
const LIST_FRESH = 20;
/** Seconds between two looks whether the player still has a gun. */
const LOOKS_AGAIN = 0.5;
/** Seconds after which the news of a boss is too old to be shown. */
const FRESH = 4;

export class BossWarnings extends MyComponent {
  /** Chair of the player who has beaten the last world boss; -1 if he is at another table. */
  private killerChair = -1;

  private get sea() {
    return FishLayer.instance;
  }

  constructor(private readonly hub: EffectLayer) {
    super();
  }

  override onLoad() {
    super.onLoad();
    this.regEvent('worldBossAppear', this.worldBossAppear);
    this.regEvent('showEnergyAnim', this.showEnergyAnim);
    this.regCmd(ClientCmd.BOSSFISH_OUT_PREWARN, (warning) => this.bossFishOutWarning(warning));
    this.regCmd(ClientCmd.WORLDBOSS_SYNC_HP, (state) => this.syncWorldBossHP(state));
    this.regCmd(ClientCmd.WORLDBOSS_DIE, (death) => this.syncWorldFishDie(death));
    this.regCmd(ClientCmd.WORLDBOSS_DEATH_ACCOUNT, (list) => this.showWorldBossDieAwardList(list));
    this.regCmd(ClientCmd.WORLDBOSS_SYNC_PLAYERAWARD, ({ uid, earned, bossType }) => {
      if (isOwn(this.chairOf(uid))) tellHits(earned, bossType);
    });
  }

  /** -1 for who sits at another table. */
  private chairOf(userId: number) {
    return this.sea.seatLayer.get(SeatLayer)?.getChairIdByUserId(userId) ?? -1;
  }

  /** A world boss leaves alive: its last call, the water that closes over it, and a banner. */
  private async worldBossAppear(leaves: boolean, kind: number) {
    AudioManager.instance.playEffect(AudioManager.worldBoss_calls);
    await this.hub.announce('game/fish_wboss/appear_disappear', { z: zIndexLevel1 });
    if (leaves) void turns.take(() => showEnd(this.hub, kind), { patience: FRESH });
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

  /** At first only a clock tells of him; it raises the alarm when he is nearly there. */
  private countDown({ fishType, warnType, warnTimeStamp, warnPreTime }: Warning, seconds: number) {
    const isGod = fishType === seaGod.type;
    const isLast = warnType === BossWarning.arriving;
    if (isLast) turns.expectBoss(seconds);
    if (isLast) AudioManager.instance.playEffect(AudioManager.worldBoss_1);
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
      bus.emit(ConstantVals.WBOSS_BGM_OFF); // its music has begun with the warning
      bus.emit(ConstantVals.PLAY_GAME_BG);
      bus.emit(CHANGE_GAME_BG, FishConfig.changeGameBg.seaGodLeave); // otherwise this happens when the boss has sunk
    }
    AudioManager.instance.playEffect(AudioManager.worldBoss_won);
    if (fishType === seaGod.type) AudioManager.instance.playEffect(AudioManager.worldBoss_dies);
  }

  private showWorldBossDieAwardList(list: Winners) {
    console.debug('showWorldBossDieAwardList : ', list);
    const [killer] = list.bossWiners;
    const { bossType } = list;
    const isMe = isOwn(this.killerChair);
    if (isMe) void resources.load(sumWith(bossType));
    else if (killer && this.killerChair >= 0) {
      bus.emit(ConstantVals.SHOW_TURNTABLE1, badgeAt(this.killerChair), killer.addScore, null, bossType);
    }
    this.killerChair = -1;
    if (killer) frame.after(GOES_DOWN, () => void this.tellWinners(list, isMe), this);
  }

  /** What this player has won with the last shot covers the table, like the sum of any other boss. Then all read who has won how much. */
  private async tellWinners(list: Winners, isMine: boolean) {
    const { hub } = this;
    const celebrate = () => greatWinAlone(hub, sumWith(list.bossType), list.bossWiners[0]!.addScore);
    if (isMine) await this.alive(turns.take(celebrate, { isOfStage: true }));
    void turns.take(() => this.showWinners(list), { isOfStage: true, isAside: true, patience: LIST_FRESH });
  }

  /** On a free place of the sea, where it covers nobody: everybody fires on. */
  private async showWinners(list: Winners) {
    const path = 'game/boss_arrival_warning/bossFishAwardList2';
    const board = await bring<BossFishAwardList>(path, this.hub.node, { z: zIndexLevel2 });
    if (!board) return;
    board.fill(list);
    board.node.active = false;
    const { x, y } = await boardPlace(board.node);
    if (!board.isValid) return;
    board.node.at(x, y, { active: true });
    await this.hub.pause(READS);
    board.node.run(sequence(fadeOut(FADES), leave()));
  }
}

/** A boss whose shield is a node of its own. */
type Shielded = Fish & { hideShield?(): void };
