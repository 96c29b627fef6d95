// All bullets at the table. Every shot of the player's own cannon goes one way through this file, top down: it is due, by
// a finger, automatic fire or a skill; `FireGate` lets it pass; it waits in a queue; it is fired, and the server told; it
// flies until it hits a fish. Shots of other seats are shown, too.

import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { TableConfig } from '#core/fish/TableConfig';
import type { ChairInfo } from '#core/player/account';
import { GameUtil } from '#core/player/GameUtil';
import { PlayerData } from '#core/player/PlayerData';
import { room } from '#core/player/room';
import { fireStops, type StopOwner } from '#core/popups/fireStops';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { BulletType } from '#core/proto/enums';
import { AudioManager } from '#core/sound/AudioManager';
import { bus } from '#engine/events';
import type { Point } from '#engine/geometry';
import type { Node } from '#engine/node';
import { platform } from '#engine/platform';
import type { Prefab } from '#engine/prefab';
import { CRAZY_SKIN } from '#features/cannons/skins/skins';
import { shopVipGiftLayer } from '#features/shop/vip/shopVipGiftLayer';
import { forgetLayer } from '../forgetLayer';
import { Fish } from '../sea/Fish';
import type { FishLayer } from '../sea/FishLayer';
import { FishUtil } from '../sea/FishUtil';
import { getFishByPosition } from '../sea/findFish';
import type { SeatLayer } from '../seats/SeatLayer';
import { Bombs } from './Bombs';
import type { Bullet } from './Bullet';
import { Bullets } from './Bullets';
import { bulletPosCache, forgetHits, HIT_KEPT } from './bulletPosCache';
import { reqCatch } from './catching';
import { FireGate, hasAutoFire } from './FireGate';
import { FireInput } from './FireInput';
import { FireRequests, NO_FISH } from './FireRequests';
import { findHits } from './hitTest';
import { getFirePos } from './lead';
import { OtherShots } from './OtherShots';

declare module '#engine/events' {
  interface Payloads {
    FIRE_FORBID: [stop: boolean, owner?: StopOwner];
    SEND_ICE_BULLET: [aim: Point];
    SEND_TOTEM_VIRTUAL_BULLET: [type: BulletType, angle?: number];
    EMIT_FIRE: [];
    BULLET_LIMIT: [];
  }
}

/** A shot of the player's own cannon that waits in the queue. */
interface QueuedShot {
  readonly touchPos: Point;
  /** The shot costs so many times the multiple. */
  readonly gold?: number;
  readonly fish?: Fish;
  readonly isCrazy?: boolean;
  /** Fired by automatic fire. */
  readonly freeCount?: boolean;
}

/** The player's own drill: whether it waits to be aimed, and whether it is in use. */
interface Drill {
  readonly checkBulletFish: boolean;
  readonly checkFire: boolean;
}

/** One shot leaves the queue per frame. More than these are dropped, so that the cannon stops when the finger does. */
const MOST_WAITING = 3;

export class BulletLayer extends MyComponent {
  /** Seconds between two shots. */
  static readonly normalInterval = 0.18;
  /** The same for the free gun. */
  static readonly frequentInterval = 0.1;
  static instance: BulletLayer;

  /** Receives the touches on the sea. */
  readonly bulletLayerUtil!: Node;
  readonly bulletPrefab!: Prefab<Bullet>;
  readonly fishLayer!: FishLayer;
  readonly seatLayer!: SeatLayer;
  /** Set by the component that keeps track of the player's drill. */
  drill?: Drill;

  fireInterval: number = BulletLayer.normalInterval;
  touchFireInterval: number = BulletLayer.normalInterval;
  /** The player's own cannon is a free gun. */
  isFreeBullet = false;
  isElectricityCatching = false;

  gate = new FireGate(this);
  input = new FireInput(this);
  requests = new FireRequests(this);
  bombs = new Bombs(this);
  private readonly others = new OtherShots(this);
  bullets = new Bullets(this);
  private readonly _fireQueue: QueuedShot[] = [];

  // ── life ──

  override onLoad() {
    super.onLoad();
    BulletLayer.instance = this;
    bulletPosCache.clear(); // fish ids begin anew at each table
  }

  override start() {
    this.input.listen();
    this.hearSkills();
    const { myChairId } = GameUtil.instance;
    const { bombs, gate, requests } = this;
    this.regEvent(ConstantVals.CLEAR_BULLET, (node: Node) =>
      this.removeBullet(this.flying.find((one) => one.node === node)),
    );
    this.regEvent(ConstantVals.REMOVE_BULLET_BY_ID, this.removeBulletById);
    this.regEvent(`${ConstantVals.REFRESH_PLAYER_TREASURE}${myChairId}`, (values: ChairInfo) =>
      this.recvMyData(values),
    );
    this.regEvent(ConstantVals.FORCE_CHANGE_SCORE_BY_CLIENT, () => (gate.isLoweringMultiple = false));
    // Spare: whoever stops the cannon calls `fireStops` himself at present
    this.regEvent(ConstantVals.FIRE_FORBID, (stop: boolean, owner: StopOwner = ConstantVals.FIRE_FORBID) =>
      stop ? fireStops.hold(owner) : fireStops.release(owner),
    );
    this.regEvent(ConstantVals.SEND_ICE_BULLET, (aim: Point) => requests.sendIceBullet(aim));
    this.regEvent(ConstantVals.SEND_TOTEM_VIRTUAL_BULLET, (type: BulletType, angle?: number) =>
      requests.sendVirtualBullet(type, angle),
    );
    this.regEvent(ConstantVals.GAME_EVENT_SHOW, requests.tellKept);
    this.regEvent(ConstantVals.GAME_NET_CUTDOWN, this.netCut);
    this.regEvent(ConstantVals.FISH_BOMB, bombs.armNuclear);
    this.regEvent(ConstantVals.FINISH_BOMB, bombs.nuclearDropped);
    this.regEvent(ConstantVals.BOMB_END, bombs.endBomb);
    this.regEvent(ConstantVals.NORMAL_BOMB, bombs.armNormal);
    this.regEvent(ConstantVals.NORMAL_BOMB_DELETE, bombs.normalOver);
    this.regEvent(ConstantVals.CANCEL_EQUIP_STATE, bombs.cancelled);
    this.regCmd(ClientCmd.GAMESERVER_FISHFIREOTHER, (shot) => {
      if (requests.receiveOtherFire(shot)) this.others.push(shot);
    });
    this.schedule(forgetHits, HIT_KEPT);
  }

  private hearSkills() {
    const { instance } = GameUtil;
    const skill = (flag: 'isInRageTime' | 'isInLockTime', on: boolean) => () => {
      instance[flag] = on;
      this.gate.renew();
    };
    this.regEvent(ConstantVals.RAGE_SKILL_EVENT, skill('isInRageTime', true));
    this.regEvent(ConstantVals.RAGE_SKILL_DOWN, skill('isInRageTime', false));
    this.regEvent(ConstantVals.LOCK_SKILL_EVENT, skill('isInLockTime', true));
    this.regEvent(ConstantVals.LOCK_SKILL_DOWN, skill('isInLockTime', false));
    this.regEvent(ConstantVals.LOCK_BULLET_FIRE, (fish: Node, times: number) => this.skillFire(fish, times));
    this.regEvent(ConstantVals.CRAZY_BULLET_FIRE, (fish: Node, times: number) => this.skillFire(fish, times, true));
  }

  override onDestroy() {
    this.bulletLayerUtil.offTarget(this);
    this.input.stop();
    GameUtil.instance.endSkills();
    GameUtil.instance.isInAutoFire = false;
    fireStops.clear();
    forgetLayer(BulletLayer, this);
    super.onDestroy();
  }

  /** The connection is lost: the seats and all bullets are gone, and nobody fires at this table any more. */
  private netCut() {
    fireStops.hold(this);
    GameUtil.instance.endSkills();
    this.input.stop();
    this._fireQueue.length = 0;
    this.others.clear();
    for (const bullet of [...this.flying]) this.end(bullet);
  }

  // ── used by others ──

  private get flying() {
    return this.bullets.flying;
  }

  private get ownChair() {
    return GameUtil.instance.myChairId;
  }

  /** Where the player's own shots begin: the point around which the cannon turns. */
  origin() {
    return TableConfig.BULLETS_POS[GameUtil.instance.myRelativeChairId]!;
  }

  hasOwnBullet() {
    return this.flying.some(({ chairId }) => chairId === this.ownChair);
  }

  /** A skill is firing: touches only choose its target. */
  isSkillFiring() {
    const { isInLockTime, isInRageTime } = GameUtil.instance;
    return isInLockTime || (isInRageTime && !this.isFreeBullet);
  }

  /** Crazy fire, a nuclear bomb or a drill is using the player's own cannon. */
  isBusy() {
    const crazy = GameUtil.instance.isInRageTime && !this.isFreeBullet;
    return crazy || this.bombs.checkBomb || !!this.drill?.checkFire;
  }

  /** A finger is firing. While it does, other fingers can't press buttons. */
  _checkTouchFire() {
    return !!this.input.heldTouch;
  }
  _touchId() {
    return this.input.heldTouch?.id;
  }

  /** Switches between the speed of the free gun and the usual one. */
  hurry(isFast: boolean) {
    this.fireInterval = this.touchFireInterval = isFast ? BulletLayer.frequentInterval : BulletLayer.normalInterval;
  }

  getOffsetItem = () => this.requests.getOffsetItem();
  recvMyData = (values: ChairInfo) => this.requests.recvMyData(values);

  // ── one frame ──

  override update(dt: number) {
    const aim = this.input.fingerShot(dt);
    if (aim) this.touchAndFire(aim);
    if (this.input.isAutoDue(dt)) this.autoFire();
    if (this.isFull) {
      bus.emit(ConstantVals.BULLET_LIMIT);
    } else {
      this.fireNext();
      this.others.update(dt);
    }
    // backwards, since a bullet that ends leaves the list
    for (let i = this.flying.length - 1; i >= 0; i--) this.flying[i]?.fUpdate(dt);
  }

  /** Looks for hits, once everything has moved. */
  override lateUpdate() {
    if (this.flying.length) findHits(this.fishLayer.fishArray, this.flying, this.ownChair, this.hit);
  }

  // ── a shot is due: it is checked, and waits ──

  /** A shot of the finger. */
  touchAndFire(touchPos: Point, gold = 1) {
    if (!this.emitFire(gold) || this.isSkillFiring() || !this.isAhead(touchPos)) return;
    this.queue({ touchPos: { ...touchPos }, gold });
  }

  private autoFire() {
    if (!this.emitFire() || GameUtil.instance.isInLockTime || this.isBusy() || this.bombs.isArmed) return;
    if (hasAutoFire()) return this.queue({ touchPos: this.input.takeAutoAim(), freeCount: true });
    this.input.stopAutoFire();
    void shopVipGiftLayer();
  }

  /** A shot of a skill, which follows its fish wherever that is. */
  private skillFire(node: Node, gold: number, isCrazy = false) {
    if (this.emitFire(gold)) this.queue({ touchPos: getFirePos(node), fish: node.get(Fish), gold, isCrazy });
  }

  /** The player tries to shoot at so many times his multiple. If he may, everybody hears of it; if not, he may get an offer. */
  emitFire(times = 1) {
    if (!GameUtil.instance.myChairInfo) return false;
    const may = this.gate.passes(times);
    if (may) bus.emit(ConstantVals.EMIT_FIRE);
    else this.gate.offer();
    return may;
  }

  /** Whether a point lies above the foot of the player's cannon: cannons can't fire downwards. */
  isAhead(aim: Point) {
    const degrees = FishUtil.getFireDegree(aim, this.origin());
    return degrees >= TableConfig.DEGREE_LIMIT && degrees <= 180 - TableConfig.DEGREE_LIMIT;
  }

  private queue(shot: QueuedShot) {
    if (this.isFull) bus.emit(ConstantVals.BULLET_LIMIT);
    else if (this._fireQueue.length < MOST_WAITING) this._fireQueue.push(shot);
  }

  private get isFull() {
    return this.flying.length > TableConfig.BULLET_COUNT_LIMIT;
  }

  // ── it is fired ──

  private fireNext() {
    const shot = this._fireQueue.shift();
    if (shot && this.gate.passes(shot.gold)) this.fireOwn(shot); // earlier shots may have used up the gold
  }

  private fireOwn({ touchPos, gold = 1, fish, isCrazy = false, freeCount }: QueuedShot) {
    const { isFreeBullet, ownChair, requests } = this;
    const origin = this.origin();
    const { FREE_GUN_SHOT, GUN_SHOT_VIP, GUN_SHOT } = AudioManager;
    if (isFreeBullet) AudioManager.instance.playGatlingFire(FREE_GUN_SHOT);
    else AudioManager.instance.playEffect(isCrazy ? GUN_SHOT_VIP : GUN_SHOT);
    const degrees = FishUtil.getFireDegree(touchPos, origin);
    const target = fish?.isValid ? fish : undefined;
    if (target) {
      const { node } = target;
      const way = Math.hypot(node.x - origin.x, node.y - origin.y);
      bus.emit(`${ConstantVals.UPDATE_GUIDE_LINE}${ownChair}`, FishUtil.getFireDegree(node, origin), way);
    }
    this.turnAndFire(ownChair, degrees - 90);
    this.bullets.add(PlayerData.getCurSkin(), {
      degrees,
      pos: origin,
      bulletId: requests.nextId,
      chairId: ownChair,
      isFreeBullet,
      isInRage: isCrazy,
      target,
    });
    requests.sendMsgFire(degrees, fish?.getFishMainAndSubId() ?? NO_FISH, gold, freeCount);
  }

  /** Turns the cannon of a seat, and shows that it fires. */
  turnAndFire(chair: number, degrees: number) {
    bus.emit(`${ConstantVals.UPDATE_BATTERY_DEG}${chair}`, degrees);
    bus.emit(`${ConstantVals.FIRE_BULLET}${chair}`);
  }

  // ── the end of a bullet ──

  private readonly hit = (bullet: Bullet, fish: Fish) => {
    const { bulletId, chairId } = bullet;
    this.showNet(bullet);
    this.removeBullet(bullet, fish.getFishId());
    // every player at the table reports hits of robots; the server counts the first report
    const reports = chairId === this.ownChair || this.seatLayer.getPlayerInfo(chairId)?.isandroid;
    if (reports) reqCatch(bulletId, chairId, fish, this.fishLayer);
  };

  private showNet(bullet: Bullet) {
    const { node, chairId, isKuangBaoBullet } = bullet;
    const skin =
      chairId === this.ownChair ? PlayerData.getCurSkin() : this.seatLayer.getPlayerInfo(chairId)?.cannonSkin;
    bus.emit(ConstantVals.ADD_FISH_NET, node, node.angle, isKuangBaoBullet ? CRAZY_SKIN : (skin ?? 0));
  }

  /** Removes a bullet. `fishId` is the fish that it has hit, if any. */
  removeBullet(bullet: Bullet | undefined, fishId?: string) {
    if (!bullet) return;
    if (fishId) bulletPosCache.set(fishId, { t: platform.ticks(), angle: bullet.node.angle });
    this.end(bullet);
  }

  /** The server has answered this bullet's catch, but on this screen it is still flying. */
  private readonly removeBulletById = (bulletId: number, chairId: number) => {
    this.others.forget(bulletId, chairId);
    const bullet = this.flying.find((one) => one.bulletId === bulletId && one.chairId === chairId);
    if (!bullet) return;
    this.showNet(bullet);
    this.end(bullet);
  };

  private end(bullet: Bullet) {
    if (!this.bullets.end(bullet)) return;
    if (room.checkArena() && bullet.chairId === this.ownChair) this.requests.checkLeaveRoom();
  }

  /** The fish under a finger, which a skill may take as its target. */
  fishAt(point: Point) {
    return getFishByPosition(this.fishLayer.fishArray, point, 25)[0]?.get(Fish);
  }
}
