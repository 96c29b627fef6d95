// Makes a node a fish: which fish it is, where it can be hit, how it shows a hit, and how it dies. Bosses and special
// fish extend this class; their prefabs add the subclass.

import { ConstantVals } from '#core/base/ConstantVals';
import { FishConfig } from '#core/fish/FishConfig';
import { type ClientFish, fishIdOf } from '#core/fish/FishDataTransfer';
import { speciesWith } from '#core/fish/species';
import { TableConfig } from '#core/fish/TableConfig';
import { GameUtil } from '#core/player/GameUtil';
import type { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import type { FishStateItem } from '#core/proto/schema';
import { bring } from '#engine/bring';
import { Component } from '#engine/component';
import { bus } from '#engine/events';
import { DEGREE, type Point } from '#engine/geometry';
import { sequence, tintTo } from '#engine/motion';
import type { Node } from '#engine/node';
import { HEIGHT, stage, WIDTH } from '#engine/stage';
import { type Living, livingIn } from '#ui';
import { bossOf } from '../bosses/bosses';
import { farewell } from './arrivals';
import { die, explode, halt, lament } from './deaths';
import { FishTrack } from './FishTrack';
import { FishUtil } from './FishUtil';

declare module '#engine/events' {
  interface Payloads {
    RAGE_CLICK_FISH: [fishId: string];
    LOCK_CLICK_FISH: [fishId: string];
    [fish: `shieldBroken${string}`]: [left?: number];
    [fish: `beAttack${string}`]: [];
  }
}

const { fishType } = FishConfig;

/** A part of a fish that can be hit; x and y count from the middle of the fish. */
export class Circle {
  constructor(
    readonly x: number,
    readonly y: number,
    readonly r: number,
  ) {}
}

/** The shield of a shielded fish. It can be hit, too. */
const SHIELD = new Circle(0, 0, 175);
/** Fish that take others along are easier to hit: they get this circle as well. */
const SKILL_RING = new Circle(0, 0, 62);
/** A locked fish is hit only here, so that the bullet flies to its middle. */
const HEART = [new Circle(0, 0, 40)];

/** Fish that take others along when they are caught. */
const LINKING: Readonly<Record<number, true>> = {
  [fishType.boomFish]: true,
  [fishType.thunderDragon]: true,
  ...speciesWith('isChained'),
};

/** How far the body of a serpent reaches from its middle, as a multiple of its width. */
const LONG = 2.2;

/** Tint of a fish that the player's own shot has hit. */
const SHOT_TINT = 0xff6464;
/** Tint of a fish that lightning has hit. */
const LIGHTNING_TINT = 0x6464ff;
/** Seconds in which a fish takes its tint, and in which it loses it again. */
const FLASH = 0.2;
/** Tag of the flash, so that a new hit can stop the old flash. */
const FLASHING = 44;
/** The mark on a fish that a warhead can be aimed at. */
const AIM = 'game/n_bomb_aim/n_bomb_aim';

export type CatchReply = Answer<ClientCmd.GAMESERVER_CATCH_FISH>;

export class Fish extends Component {
  fishData!: ClientFish;
  /** The drawn part of the fish; `FishTrack` turns and mirrors it. */
  fishNode!: Node;
  lockCircle?: Node;
  fishBox: Circle[] = [];
  /** Figures that wind through the sea, whose circles move with them. */
  protected winding: Living[] = [];
  /** A circle around the whole fish: a quick check before the exact one. */
  sizeBox = new Circle(0, 0, 0);
  /** The fish was caught, or has reached the end of its track. */
  isDie = false;
  isLocked = false;
  showNormalLock = false;
  private shielded = false;

  /** Called once, before the fish is shown. */
  initParams(fish: ClientFish) {
    const { node } = this;
    this.fishData = fish;
    this.fishNode = node.find('fish') ?? node;
    const circles = TableConfig.fishCollisions[fish.iFishType] ?? [[0, 0, (node.width + node.height) / 4]];
    this.fishBox = circles.map((circle) => new Circle(...circle));
    if (fish.bSkillFish) this.fishBox.push(SKILL_RING);
    this.shielded = !!bossOf(fish.iFishType)?.hasRings && fish.curShield > 0;
    if (this.shielded) this.fishBox.push(SHIELD);
    const reach = this.fishBox.map(({ x, y, r }) => Math.hypot(x, y) + r);
    this.sizeBox = new Circle(0, 0, Math.max(node.width / 2, node.height / 2, ...reach));
    this.winding = [];
    livingIn(this.fishNode, (it) => it.spots && this.winding.push(it));
    if (this.winding.length) this.sizeBox = new Circle(0, 0, node.width * LONG);
    this.lockCircle = node.find('lock_reticle_1');
    this.showLockCircle(false);
    node.on('touchend', this.touched, this);
    this.normalLock(GameUtil.instance.isNormalAct); // a fish from the pool may still carry the mark of its last use
  }

  override start() {
    this.subStart();
  }

  override onDestroy() {
    this.unscheduleAll();
    if (this.fishData) farewell(this.fishData);
  }

  // ── what bosses do in their own way ──

  subStart() {}
  /** Subclasses die in their own way. */
  die(_state?: FishStateItem, _chairId?: number) {
    die(this);
  }
  /** The fish's time is over. A subclass that shows its leaving removes the fish itself. */
  leave() {
    this.backGroundLeave();
  }
  /** The same when nobody sees it. */
  backGroundLeave() {
    FishUtil.removeFish(this.node);
  }
  /** A layer of the shield has broken; `left` layers remain. */
  loseLayer(left: number): void {
    if (left) return void bus.emit(`shieldBroken${this.getFishId()}`, left); // Spare: nobody listens
    this.updateFishBox();
    bus.emit(`shieldBroken2${this.getFishId()}`); // Spare: nobody listens
  }
  /** False while the fish itself lets bullets, locks and touches pass. */
  checkAttack() {
    return true;
  }

  // ── who it is ──

  getFishId() {
    return fishIdOf(this.fishData);
  }

  isThisFish(mainId: number, subId: number) {
    return this.fishData.iMainID === mainId && this.fishData.iSubID === subId;
  }

  getFishMainAndSubId() {
    return { mainId: this.fishData.iMainID, subId: this.fishData.iSubID };
  }

  /** Whether this fish takes others along, which the client then has to name to the server. */
  isSpecialLinkFish() {
    return !!this.fishData.bSkillFish || !!LINKING[this.fishData.iFishType];
  }

  // ── where it is ──

  /** Whether bullets, locks and weapons find the fish now. */
  canBeHit() {
    return !this.isDie && !!this.node.get(FishTrack)?.isAct && this.checkAttack() && !this.isFishOutScreen();
  }

  /** No part of the fish is on the screen. */
  isFishOutScreen() {
    return this.isOffScreen(this.node.width / 2, this.node.height / 2);
  }

  isFishAnchorOutScreen() {
    return this.isOffScreen(0, 0);
  }

  private isOffScreen(halfWidth: number, halfHeight: number) {
    const x = this.middleX();
    const y = this.middleY();
    const side = stage.sideMargin;
    const above = Math.max(0, (stage.visibleHeight - HEIGHT) / 2);
    return (
      x + halfWidth < -side ||
      x - halfWidth > WIDTH + side ||
      y + halfHeight < -above ||
      y - halfHeight > HEIGHT + above
    );
  }

  /** The middle of the drawn part. */
  middleX() {
    return this.fishNode === this.node ? this.node.x : this.node.x + this.fishNode.x;
  }
  middleY() {
    return this.fishNode === this.node ? this.node.y : this.node.y + this.fishNode.y;
  }

  /**
   * Whether a shot at that point hits the fish. A shot of the player's own makes it flash.
   */
  collisionDetect(point: Point, radius: number, isOwn = false, isLocked = false) {
    const isHit = this.isAt(point, radius, isLocked);
    if (isHit) this.beAttack(isOwn);
    return isHit;
  }

  /** Whether a circle around that point touches the fish. */
  isAt(point: Point, radius: number, isLocked = false) {
    if (this.isDie) return false;
    const x = point.x - this.middleX();
    const y = point.y - this.middleY();
    if (x * x + y * y > (this.sizeBox.r + radius) ** 2) return false;
    const circles = isLocked && !this.isFishAnchorOutScreen() ? HEART : this.circles();
    const { scaleX, scaleY, angle } = this.fishNode;
    const cos = Math.cos(angle * DEGREE);
    const sin = Math.sin(angle * DEGREE);
    for (let i = 0; i < circles.length; i++) {
      const { x: besideX, y: besideY, r } = circles[i]!;
      const acrossX = besideX * scaleX;
      const acrossY = besideY * scaleY;
      const awayX = x - (acrossX * cos - acrossY * sin);
      const awayY = y - (acrossX * sin + acrossY * cos);
      if (awayX * awayX + awayY * awayY >= (r + radius) ** 2) continue;
      return true;
    }
    return false;
  }

  /** What can be hit now. A winding figure brings its own circles, which move with its body. */
  protected circles(): readonly Circle[] {
    return this.winding.find((it) => it.active)?.spots ?? this.fishBox;
  }

  /** Whether the line between two points crosses the fish. */
  lineCollisionDetect(from: Point, to: Point) {
    if (this.isDie) return false;
    const [x, y] = [this.middleX(), this.middleY()];
    return this.circles().some((circle) =>
      FishUtil.lineAcrossCircle(from, to, { x: x + circle.x, y: y + circle.y }, circle.r),
    );
  }

  /** The shield has broken: from now on the fish itself is hit. */
  updateFishBox() {
    if (this.shielded) this.fishBox.pop();
    this.shielded = false;
  }

  // ── how it shows what happens to it ──

  beAttack(isOwn: boolean) {
    if (this.isDie) return;
    if (!isOwn) return;
    this.tint(SHOT_TINT);
    if (bossOf(this.fishData.iFishType)?.hasRings) bus.emit(`beAttack${this.getFishId()}`);
  }

  beElectricity() {
    if (!this.isDie) this.tint(LIGHTNING_TINT);
  }

  /** Flashes in that colour. */
  protected tint(colour: number) {
    this.fishNode.walk((node) => {
      node.stop(FLASHING);
      node.run(sequence(tintTo(FLASH, colour), tintTo(FLASH, 0xffffff)), FLASHING);
    });
  }

  showLockCircle(isShown: boolean) {
    this.isLocked = isShown;
    if (this.lockCircle) this.lockCircle.active = isShown;
  }

  /** Shows the target mark while the player aims a warhead, if this fish can be its target. */
  normalLock(isOn: boolean) {
    this.showNormalLock = isOn && FishUtil.isTarget(this.fishData.iFishType);
    if (this.showNormalLock) void this.addAim();
    else this.node.find('n_bomb_aim')?.destroy();
  }

  private addAim() {
    const name = 'n_bomb_aim';
    return bring(AIM, this.node, { name, isWanted: () => this.showNormalLock && !this.node.find(name) });
  }

  /** While the lock or crazy fire is on, touching a fish makes it the target. */
  private touched() {
    const { isInLockTime, isInRageTime } = GameUtil.instance;
    if (!this.checkAttack()) return;
    if (isInLockTime) bus.emit(ConstantVals.LOCK_CLICK_FISH, this.getFishId());
    if (isInRageTime) bus.emit(ConstantVals.RAGE_CLICK_FISH, this.getFishId());
  }

  // ── its end ──

  /** The fish has been caught: it stops, dies with a sound and an animation, and is removed. */
  deadAnimation(chairId: number, state?: FishStateItem, noExplosion = false) {
    console.debug('播放死亡动画 : ', this.node.name);
    halt(this);
    lament(this, chairId);
    this.playFishExplode(state, noExplosion);
    this.die(state, chairId);
  }

  playFishExplode(state?: FishStateItem, noExplosion = false) {
    if (!noExplosion) explode(this, state);
  }
}
