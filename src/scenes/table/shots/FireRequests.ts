// Tells the server about the player's shots and handles its answers. Until a shot is answered, its cost is remembered
// here, so that the player can't spend the same gold twice.

import { ConstantVals } from '#core/base/ConstantVals';
import { FishConfig } from '#core/fish/FishConfig';
import { TableConfig } from '#core/fish/TableConfig';
import { ITEM } from '#core/items/ids';
import { tell } from '#core/net/requests';
import type { ChairInfo } from '#core/player/account';
import { GameUtil } from '#core/player/GameUtil';
import { LoginManager } from '#core/player/LoginManager';
import { PlayerData } from '#core/player/PlayerData';
import { room } from '#core/player/room';
import { ClientCmd } from '#core/proto/ClientCmd';
import { BulletType } from '#core/proto/enums';
import type { Answer, RequestFields } from '#core/proto/messages';
import { bring } from '#engine/bring';
import type { Component } from '#engine/component';
import { bus } from '#engine/events';
import { frame } from '#engine/frame';
import type { Point } from '#engine/geometry';
import { FishTrack } from '../sea/FishTrack';
import { FishUtil } from '../sea/FishUtil';
import type { BulletLayer } from './BulletLayer';

export type FireAnswer = Answer<ClientCmd.GAMESERVER_FISHFIRE>;
type Shot = RequestFields<ClientCmd.GAMESERVER_FISHFIRE>;

/** The shot is aimed at no particular fish. */
export const NO_FISH = { mainId: -1, subId: -1 };

/** How far above the foot of the cannon the server expects shots to start. */
const MOUTH = 15.4;

/** The component of a drill in flight. */
type Drill = Component & { init(answer: FireAnswer): void };

declare module '#engine/events' {
  interface Payloads {
    FISH_BULLET_FIRE: [drill: FireAnswer];
    RECEIVE_TOTEM_VIRTUAL_BULLET: [shot: FireAnswer];
    RECEIVE_ELECTRICITY_VIRTUAL_BULLET: [shot: FireAnswer];
  }
}

/** Passes on a shot without a visible bullet, the player's own or another seat's. */
function tellVirtual(shot: FireAnswer) {
  const { RECEIVE_TOTEM_VIRTUAL_BULLET, RECEIVE_ELECTRICITY_VIRTUAL_BULLET } = ConstantVals;
  bus.emit(
    shot.bulletType === BulletType.totem ? RECEIVE_TOTEM_VIRTUAL_BULLET : RECEIVE_ELECTRICITY_VIRTUAL_BULLET,
    shot,
  );
}

export class FireRequests {
  /** Number of the next request. */
  private _bulletId = 0;
  /** Prices of shots that the server has not answered yet, by number of the request. */
  private readonly bulletQueue = new Map<number, number>();
  /** Bullets left in a contest. */
  private bulletCount?: number;
  private asksForResult = false;
  /** The server has been asked to fire the player's drill. */
  private drilling = false;

  constructor(private readonly layer: BulletLayer) {}

  get nextId() {
    return this._bulletId;
  }

  /** Reports a shot that is flying already. */
  sendMsgFire(bulletangle: number, fish = NO_FISH, multiple = 1, auto = false) {
    let bulletType = auto ? BulletType.auto : BulletType.normal;
    if (this.layer.isFreeBullet) bulletType = BulletType.free;
    const id = this._bulletId;
    this.bulletQueue.set(id, this.priceOf(multiple));
    if (room.checkArena()) this.countBullet(-1);
    const answered = (answer: FireAnswer | null) => this.receiveFishFire(id, answer);
    this.send({ ...this.from(), bulletangle, ...fish, multiple, bulletType }, answered, () => this.forget(id));
    if (bulletType === BulletType.auto) {
      GameUtil.instance.myChairInfo!.tiyanLeftBullet--;
      bus.emit(ConstantVals.REFRESH_AUTOFIRE);
    }
  }

  /** Fires the drill that the player has won. If the server refuses, the cannon comes back. */
  sendIceBullet(aim: Point) {
    if (this.drilling) return;
    this.drilling = true;
    const failed = () => {
      this.drilling = false;
      bus.emit(ConstantVals.BOMB_BULLET_FIRE, GameUtil.instance.myChairId);
    };
    const bulletangle = FishUtil.getFireDegree(aim, this.layer.origin());
    const answered = async (answer: FireAnswer | null) => {
      if (!answer) return failed();
      await this.createFishBullet(answer);
      this.drilling = false;
    };
    this.send({ ...this.from(), bulletangle, ...NO_FISH, multiple: 1, bulletType: BulletType.drill }, answered, failed);
  }

  /** A shot without a visible bullet: the blow of a hammer, or an electric chain. */
  sendVirtualBullet(bulletType: BulletType, bulletangle = 0) {
    const answered = (answer: FireAnswer | null) => answer && tellVirtual(answer);
    this.send({ bulletx: 0, bullety: 0, bulletangle, ...NO_FISH, multiple: 1, bulletType }, answered);
  }

  private from() {
    const { x, y } = TableConfig.getChairPos(GameUtil.instance.myRelativeChairId);
    return { bulletx: x, bullety: y + MOUTH };
  }

  private send(shot: Shot, answered: (answer: FireAnswer | null) => void, failed?: () => void) {
    const bulletId = this._bulletId++;
    const heard = (answer: FireAnswer | null) => this.layer.isValid && answered(answer);
    tell(ClientCmd.GAMESERVER_FISHFIRE, { ...shot, bulletId }, heard, failed);
  }

  // ── costs ──

  /** What a shot at so many times the multiple costs: magic stones in the energy room, elsewhere gold. */
  priceOf(multiple: number) {
    const isFree = this.layer.isFreeBullet || room.checkAllPeopleArena() || room.checkEightArena();
    return isFree && !room.checkEnergyGame() ? 0 : multiple * GameUtil.instance.myChairInfo!.nowCannoon;
  }

  /** The cost of all unanswered shots, which the balance does not show yet. */
  getOffsetItem() {
    let cost = 0;
    for (const price of this.bulletQueue.values()) cost += price;
    return room.checkEnergyGame() ? { score: 0, magicStone: cost } : { score: cost, magicStone: 0 };
  }

  /** The shot was refused or lost, and has cost nothing. */
  private forget(id: number) {
    if (this.bulletQueue.delete(id) && this.layer.isValid && room.checkArena()) this.countBullet(1);
  }

  /** Handles the answer to a shot. Answers that come twice or too late are ignored. */
  private receiveFishFire(id: number, answer: FireAnswer | null) {
    if (!answer) {
      this.forget(id);
      return this.layer.input.stop(); // the next shots would be refused, too
    }
    if (!this.bulletQueue.delete(id)) return;
    this.slowDown(answer);
    const { charid, fishscore, magicStone, countedAt } = answer;
    // less the shots on their way
    const bulletCount = answer.bulletCount - (room.checkArena() ? this.bulletQueue.size : 0);
    PlayerData.decode({
      score: fishscore,
      isSelf: 1,
      uid: PlayerData.userId,
      countedAt,
      toolsChange: [{ id: ITEM.magicStone, count: magicStone }],
    });
    bus.emit(`${ConstantVals.REFRESH_PLAYER_TREASURE}${charid}`, { gold: fishscore, bulletCount, magicStone });
    PlayerData.setUserInfoByChairId(charid, { bulletCount, gold: fishscore });
  }

  // ── the other seats ──

  /** Handles a shot of another seat. True if it is a bullet that has to be shown. */
  receiveOtherFire(shot: FireAnswer) {
    switch (shot.bulletType) {
      case BulletType.drill:
        void this.createFishBullet(shot);
        return false;
      case BulletType.electric:
        if (LoginManager.isBackground) LoginManager.electricityFireResp = shot;
        else tellVirtual(shot);
        return false;
      case BulletType.totem:
        tellVirtual(shot);
        return false;
    }
    this.slowDown(shot);
    const { charid, fishscore, bulletCount, magicStone } = shot;
    bus.emit(`${ConstantVals.REFRESH_PLAYER_TREASURE}${charid}`, { gold: fishscore, bulletCount, magicStone });
    return !LoginManager.isBackground;
  }

  /** The app is back: tells the electric chain that another seat has fired meanwhile. */
  readonly tellKept = () => {
    const shot = LoginManager.electricityFireResp;
    LoginManager.electricityFireResp = null;
    if (shot) tellVirtual(shot);
  };

  /** The lock of some players slows its fish down, for everybody at the table. */
  private slowDown({ slows, mainId, subId }: FireAnswer) {
    if (!slows) return;
    const track = this.layer.fishLayer.getFishByMainID(mainId, subId)?.get(FishTrack);
    if (track?.isSwimming) track.slow(FishConfig.SlowTime);
  }

  /** Shows a drill in flight, above the cannons. */
  private async createFishBullet(answer: FireAnswer) {
    const { layer } = this;
    const folder = room.checkOriginalGlacierGame() ? 'ice/bulletFish' : 'table/bulletFish_table';
    const drill = await bring<Drill>(`game/${folder}/firePrefab`, layer.seatLayer.node);
    if (!drill) return;
    drill.init(answer);
    bus.emit(ConstantVals.FISH_BULLET_FIRE, answer);
  }

  // ── contests: shots are counted ──

  recvMyData({ bulletCount }: ChairInfo) {
    if (bulletCount !== undefined) this.bulletCount = bulletCount;
    if (bulletCount) this.asksForResult = false;
  }

  private countBullet(change: number) {
    const { myChairId } = GameUtil.instance;
    const bulletCount = (PlayerData.getUserInfoByChairId(myChairId)?.bulletCount ?? 0) + change;
    PlayerData.setUserInfoByChairId(myChairId, { bulletCount });
    bus.emit(`${ConstantVals.REFRESH_PLAYER_TREASURE}${myChairId}`, { bulletCount });
  }

  /** One of the player's bullets has ended. After the last one, the result of the contest is asked for. */
  checkLeaveRoom() {
    if (this.asksForResult || this.bulletCount !== 0 || this.layer.hasOwnBullet()) return;
    this.asksForResult = true;
    frame.after(0, () => tell(ClientCmd.GAME_ARENA_RESULT), this.layer);
  }
}
