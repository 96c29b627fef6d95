// The four seats of a table: who sits where, and where each seat is drawn. The player's own seat is always at the
// bottom.
import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { TableConfig } from '#core/fish/TableConfig';
import { ITEM } from '#core/items/ids';
import { tell } from '#core/net/requests';
import type { ChairInfo } from '#core/player/account';
import { secondsLeft } from '#core/player/countDown';
import { GameUtil } from '#core/player/GameUtil';
import { heldBack } from '#core/player/heldBack';
import { LoginManager } from '#core/player/LoginManager';
import { PlayerData } from '#core/player/PlayerData';
import { room } from '#core/player/room';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import { bring } from '#engine/bring';
import type { Component } from '#engine/component';
import { bus } from '#engine/events';
import type { Node } from '#engine/node';
import { resources } from '#engine/resources';
import { isOwn } from '../sea/caught';
import type { FishLayer } from '../sea/FishLayer';
import { FishUtil } from '../sea/FishUtil';
import type { GatlingRun } from './Gatling';
import { SeatCannon } from './SeatCannon';
import type { SeatPanel } from './SeatPanel';

declare module '#engine/events' {
  interface Payloads {
    /** Another player has left the table. */
    seatLeft: [chair: number];
    /** Whoever sat there has left, or has come back after his connection was lost: his games are over. */
    seatCleared: [chair: number];
    PLAYER_SIT_DOWN: [isTurned: boolean];
    /** The player is back at his table, with a new `myChairInfo`. Spare: a lost connection leads to the hall at present. */
    RECONNECT_GAME_SUCCESS: [];
    [seat: `REFRESH_PLAYER_TREASURE${number}`]: [values: ChairInfo];
    SIT_DOWN_SYNC_FRAME: [];
    [seat: `LAZY_SWITCH_TO_GATLING${number}`]: [];
    [seat: `FREE_BULLET_FINISHED${number}`]: [];
  }
}

export type Seat = Answer<ClientCmd.GAME_SIT_DOWN>;
/** The balance panel of a seat; which one depends on the room. */
type Panel = Component & Pick<SeatPanel, 'chairId' | 'initPlayerPanel'>;

/** A player who sits down sees another seat's free gun only if it stays for more than so many seconds. */
const WORTH_JOINING = 5;

/** Scale of the cannons at the upper seats: turned round, and a little smaller. */
const ACROSS = -0.9;

export class SeatLayer extends MyComponent {
  /** The signs of the empty seats, by place on the screen. */
  readonly waitLayers!: readonly Node[];
  /** Where the balance panels are. */
  readonly purses!: Node;
  readonly fishLayer!: FishLayer;
  /** All players at the table, by user id. */
  playersInfo = new Map<number, Seat>();
  /** The table is turned round, so that the player's own seat is at the bottom. */
  isNeedReverse = false;
  private cannons: SeatCannon[] = [];
  private playerArray: Panel[] = [];

  override start() {
    if (room.checkEightArena()) for (const node of this.waitLayers) node.active = false;
    this.regCmd(ClientCmd.GAME_SIT_DOWN_OTHER, (seat) => this.addSeat(seat));
    this.regCmd(ClientCmd.GAME_LEAVE_ROOM_OTHER, ({ chairid, userId }) => this.otherLeaveRoom(chairid, userId));
    if (!room.checkEnergyGame()) {
      this.regCmd(ClientCmd.GAMESERVER_FISHCHANGE_CANNON, changeCannon);
      this.regCmd(ClientCmd.GAMESERVER_FISHCHANGE_CANNON_OTHER, changeCannon);
    }
    this.regCmd(ClientCmd.GAMESERVER_OTHER_CHANGE_CANNON_SKIN, ({ chairId, skinId }) => {
      const seat = this.getPlayerInfo(chairId);
      if (seat) seat.cannonSkin = skinId;
    });
    this.regCmd(ClientCmd.WORLDBOSS_SYNC_PLAYERAWARD, ({ uid, treasure }) => {
      const chair = this.getChairIdByUserId(uid);
      if (chair < 0 || isOwn(chair) || !treasure) return;
      bus.emit(`${ConstantVals.REFRESH_PLAYER_TREASURE}${chair}`, { gold: treasure.score });
    });
    this.regCmd(ClientCmd.ENTERROOM_SYNC_FREEBULLET, ({ freeBullets }) => freeBullets && this.joinGatling(freeBullets));
    this.regEvent(ConstantVals.SWITCH_TO_GATLING, this.switchToGatling);
    this.regEvent(ConstantVals.GAME_NET_CUTDOWN, this.netCut);
    this.regEvent(ConstantVals.RECONNECT_GAME_SUCCESS, () => this.sitDownResp(GameUtil.instance.myChairInfo!));
  }

  // ── sitting down ──

  /** The player has sat down. His cannon and his panel appear once they have loaded. */
  sitDownResp(seat: Seat) {
    const { instance } = GameUtil;
    const { chairId } = seat;
    this.isNeedReverse = this.fishLayer.isNeedReverse = chairId > 1;
    instance.mPlayerInfo = seat;
    instance.myChairId = chairId;
    instance.myRelativeChairId = chairId % 2;
    PlayerData.setItemByKey(ITEM.diamond, seat.diamond);
    this.addSeat(seat);
    bus.emit(ConstantVals.SIT_DOWN_SYNC_FRAME);
    bus.emit(ConstantVals.PLAYER_SIT_DOWN, this.isNeedReverse);
    const stones = PlayerData.getItemByKey(ITEM.magicStone);
    if (room.checkEnergyGame() && stones < seat.nowSecondaryCannon) bus.emit(ConstantVals.OPEN_CONVERSIONLAYER);
    tell(ClientCmd.GAMESERVER_NOW_ENTER_ROOM);
  }

  /** Adds a player. If he leaves before his cannon has loaded, it is never shown. */
  private addSeat(seat: Seat) {
    const { userInfo, chairId } = seat;
    if (!userInfo) return;
    // announced twice, or the last player's leaving was not announced
    if (this.getPlayerInfo(chairId)) this.clearSeat(chairId);
    this.playersInfo.set(userInfo.userId, seat);
    void this.placeCannon(seat);
    void this.addPlayer(seat);
  }

  private isHere = (seat: Seat) => this.playersInfo.get(seat.userInfo!.userId) === seat;

  private async placeCannon(seat: Seat) {
    const { chairId } = seat;
    const node = await this.alive(FishUtil.loadCannon());
    const cannon = node?.get(SeatCannon);
    if (!node || !cannon || !this.isHere(seat)) return node?.destroy();
    const place = FishUtil.getRelativeChairId(chairId);
    const { x, y } = TableConfig.getChairPos(place);
    const scale = FishUtil.isAcross(chairId) ? ACROSS : 1;
    this.node.put(node.at(x, y, { name: `battery${chairId}`, scale }));
    this.waitLayers[place]!.active = false;
    this.cannons.push(cannon);
    cannon.initParams(seat);
  }

  private async addPlayer(seat: Seat) {
    const { chairId } = seat;
    const at = TableConfig.PLAYERS_POS[FishUtil.getRelativeChairId(chairId)]!;
    const isWanted = () => this.isHere(seat);
    const panel = await bring<Panel>(panelPath(), this.purses, { at, name: `chairId${chairId}`, isWanted });
    if (!panel) return;
    const isNew = LoginManager.isFirstLogin && isOwn(chairId);
    if (isNew) void this.ask(ClientCmd.USER_PROFILE_DISPLAY, null, { quiet: true });
    panel.initPlayerPanel(chairId, seat);
    this.playerArray.push(panel);
    const values = valuesOf(seat);
    PlayerData.setUserInfoByChairId(chairId, values);
    bus.emit(`${ConstantVals.REFRESH_PLAYER_TREASURE}${chairId}`, values);
  }

  // ── leaving ──

  private otherLeaveRoom(chair: number, userId: number) {
    if (this.getChairIdByUserId(userId) !== chair) return; // another player has taken the seat meanwhile
    this.clearSeat(chair);
    this.waitLayers[FishUtil.getRelativeChairId(chair)]!.active = true;
    bus.emit('seatLeft', chair);
  }

  private clearSeat(chair: number) {
    const isOf = ({ chairId }: { chairId: number }) => chairId === chair;
    this.playerArray.find(isOf)?.node.destroy();
    this.cannons.find(isOf)?.node.destroy();
    this.playerArray = this.playerArray.filter((panel) => !isOf(panel));
    this.cannons = this.cannons.filter((cannon) => !isOf(cannon));
    const seat = this.getPlayerInfo(chair);
    if (seat) this.playersInfo.delete(seat.userInfo!.userId);
    bus.off(`${ConstantVals.LAZY_SWITCH_TO_GATLING}${chair}`, undefined, this);
    bus.emit(`${ConstantVals.FREE_BULLET_FINISHED}${chair}`);
    heldBack.releaseAll(chair);
    bus.emit('seatCleared', chair);
  }

  private netCut() {
    for (const { node } of [...this.playerArray, ...this.cannons]) node.destroy();
    for (const { chairId } of this.cannons) bus.emit(`${ConstantVals.FREE_BULLET_FINISHED}${chairId}`);
    this.playerArray = [];
    this.cannons = [];
  }

  // ── free guns ──

  /** A free gun has flown to the seat that has won it. */
  private switchToGatling(chair: number, { freeBullet }: Answer<ClientCmd.KILL_FREEBULLET_FISH>) {
    const cannon = this.cannonOf(chair);
    if (!cannon || !freeBullet) return bus.emit(`${ConstantVals.FREE_BULLET_FINISHED}${chair}`);
    if (cannon.gatling.knows(freeBullet)) return;
    cannon.gatling.switchToGatling(freeBullet);
    cannon.figure.aim = 0;
  }

  /**
   * A free gun that was there before this player sat down. The server may announce it twice, and announce the next one
   * meanwhile.
   */
  private joinGatling(run: GatlingRun) {
    const { chairId, beginTime, durationSecs, gotScore } = run;
    const cannon = this.cannonOf(chairId);
    if (!cannon?.switches.finishedInit) {
      return this.regEventOnce(`${ConstantVals.LAZY_SWITCH_TO_GATLING}${chairId}`, () => void this.joinGatling(run));
    }
    const { gatling } = cannon;
    if (gatling.knows(run) || secondsLeft(beginTime, durationSecs) <= WORTH_JOINING) return;
    gatling.switchToGatling(run);
    bus.emit(ConstantVals.SHOW_GATLING_SCORE_PANEL, chairId, gotScore);
  }

  // ── finding a player or a cannon ──

  cannonOf(chair: number) {
    return this.cannons.find(({ chairId }) => chairId === chair);
  }

  /** The cannon of a seat. */
  cannonNodeOf(chair: number): Node | null {
    return this.cannonOf(chair)?.node ?? null;
  }

  getPlayerInfo(chair: number): Seat | null {
    for (const seat of this.playersInfo.values()) if (seat.chairId === chair) return seat;
    return null;
  }

  /** -1 if the user is not at this table. */
  getChairIdByUserId(userId: number) {
    return this.playersInfo.get(userId)?.chairId ?? -1;
  }
}

const changeCannon = (change: Answer<ClientCmd.GAMESERVER_FISHCHANGE_CANNON>) => {
  if (change.issucc) bus.emit(`${ConstantVals.CHANGE_BATTERY_SCORE}${change.chartid}`, change);
};

/** The balance panel of this room. */
function panelPath() {
  if (room.checkEnergyGame()) return 'game/player_egypt';
  const contest = 'game/arena/arenaPlayer';
  return room.checkArena() && resources.has(contest) ? contest : 'game/player';
}

/** The balances of a player who sits down. */
export function valuesOf({ userInfo, diamond, magicStone, gameServerEnterRoomExt: contest }: Seat): ChairInfo {
  return {
    gold: userInfo?.userScore ?? 0,
    diamond,
    magicStone,
    ...(contest && { integral: contest.integral, bulletCount: contest.bulletCount }),
  };
}
