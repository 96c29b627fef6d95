// One visible shot of any seat: it flies straight, bounces off the edges of the sea, or follows the fish that it is
// locked on. `hitTest.ts` decides what it hits, once all bullets have moved.

import { ConstantVals } from '#core/base/ConstantVals';
import { TableConfig } from '#core/fish/TableConfig';
import { room } from '#core/player/room';
import { Component } from '#engine/component';
import { bus } from '#engine/events';
import { DEGREE, type Point } from '#engine/geometry';
import type { Node } from '#engine/node';
import type { Sprite } from '#engine/sprite';
import { HEIGHT, stage, WIDTH } from '#engine/stage';
import { CRAZY_SHOT, CRAZY_SKIN, FREE_SHOT, shotLook } from '#features/cannons/skins/skins';
import { bulletFace, type CannonName } from '#ui/table';
import type { Fish } from '../sea/Fish';

declare module '#engine/events' {
  interface Payloads {
    CLEAR_BULLET: [bullet: Node];
  }
}

export interface Flight {
  /** Degrees, 0 is right and 90 up. */
  readonly degrees: number;
  /** The point around which the cannon turns. The bullet starts at the mouth of the barrel. */
  readonly pos: Point;
  readonly bulletId: number;
  readonly chairId: number;
  readonly tagName: string;
  readonly isFreeBullet: boolean;
  readonly isInRage: boolean;
  readonly target?: Fish;
}

/** Name of the pool for bullets of crazy fire, which have a look of their own. */
export const CRAZY_TAG = String(CRAZY_SKIN);
/** The same for the free gun. */
export const FREE_TAG = '101';

/** Seconds. In a slow frame, a bullet moves no further than it would in this time. */
const LONGEST_STEP = 0.1;

/** The size of a bullet and the places of its heads, from that skin on. */
interface Formation {
  readonly from: number;
  readonly scale: number;
  readonly heads: readonly Point[];
}
const SINGLE: Formation = { from: 0, scale: 1, heads: [{ x: 0, y: 0 }] };
const PAIR: Formation = {
  from: 4,
  scale: 1,
  heads: [
    { x: -14, y: 0 },
    { x: 14, y: 0 },
  ],
};
const TRIANGLE: Formation = {
  from: 6,
  scale: 0.8,
  heads: [
    { x: -33, y: -10 },
    { x: 33, y: -10 },
    { x: 0, y: 30 },
  ],
};

/** The free gun has two barrels, which fire in turn: each is so far from the middle. */
const BARREL_GAP = 15;

/** The edge that a bullet has crossed on its way out, if any. */
function crossed(place: number, way: number, low: number, high: number) {
  if (place < low && way < 0) return low;
  return place > high && way > 0 ? high : undefined;
}

export class Bullet extends Component {
  /** One, two or three heads side by side; each leaves a net where it hits. */
  readonly bulletList!: readonly Sprite[];
  bulletId = 0;
  chairId = 0;
  tagName = '';
  isKuangBaoBullet = false;
  isFreeBullet = false;
  /** The fish that the bullet follows; it flies through all others. */
  target?: Fish;
  x = 0;
  y = 0;
  /** Direction in degrees, from -180 to 180. */
  degrees = 0;
  bullet_speed: number = TableConfig.FISH_SPEED;
  private cos = 1;
  private sin = 0;
  private look?: CannonName;

  /** Gives the bullet the look of its pool, unless it has that already. */
  setSkin(tag: string, bulletId: number) {
    const skin = room.checkEnergyGame() ? 0 : Number(tag); // in the energy room, all cannons fire the same bullets
    const special = { [CRAZY_TAG]: CRAZY_SHOT, [FREE_TAG]: FREE_SHOT }[tag];
    const look = special ?? shotLook(skin);
    if (look === this.look) return;
    this.look = look;
    const formation = special ? SINGLE : [TRIANGLE, PAIR].find(({ from }) => skin >= from);
    const { scale, heads } = formation ?? SINGLE;
    this.node.scale = scale;
    this.bulletList.forEach((head, i) => {
      const place = heads[i];
      head.active = !!place;
      head.picture = bulletFace(look);
      if (place) head.setPosition(place.x, place.y);
    });
    if (tag === FREE_TAG) this.bulletList[0]!.x = bulletId % 2 ? BARREL_GAP : -BARREL_GAP;
  }

  /** Starts the bullet at the mouth of the cannon. */
  initBullet({ degrees, pos, bulletId, chairId, tagName, isFreeBullet, isInRage, target }: Flight) {
    Object.assign(this, { bulletId, chairId, tagName, isFreeBullet, target });
    this.isKuangBaoBullet = isInRage;
    this.bullet_speed = isFreeBullet ? TableConfig.FISH_SPEED_ACC : TableConfig.FISH_SPEED;
    this.head(degrees);
    this.place(pos.x + this.cos * TableConfig.BARREL_LENGTH, pos.y + this.sin * TableConfig.BARREL_LENGTH);
  }

  /** Moves the bullet by one frame. */
  fUpdate(dt: number) {
    const step = this.bullet_speed * Math.min(dt, LONGEST_STEP);
    if (this.target && this.follow(this.target, step)) return;
    this.reflect(this.x + this.cos * step, this.y + this.sin * step);
  }

  /** Moves towards the target, also while that can't be hit. If it leaves the screen or dies, the bullet flies on like any other. */
  private follow(fish: Fish, step: number) {
    const { node } = fish;
    if (fish.isValid && !fish.isDie && !fish.isFishOutScreen()) {
      const [across, up] = [node.x - this.x, node.y - this.y];
      const distance = Math.hypot(across, up);
      if (distance > 0) this.head(Math.atan2(up, across) / DEGREE);
      const way = Math.min(step, distance); // not past the fish
      this.place(this.x + this.cos * way, this.y + this.sin * way);
      return true;
    }
    this.target = undefined;
    if (fish.isValid || this.isSeen) return false;
    bus.emit(ConstantVals.CLEAR_BULLET, this.node);
    return true;
  }

  private get isSeen() {
    const { x, y } = this;
    return x >= -stage.sideMargin && x <= WIDTH + stage.sideMargin && y >= 0 && y <= HEIGHT;
  }

  /** Moves to that point. Beyond an edge of the sea, the bullet stops at the edge and bounces off. */
  private reflect(x: number, y: number) {
    const { cos, sin, degrees } = this;
    const [left, right] = [-stage.sideMargin, WIDTH + stage.sideMargin];
    const side = crossed(x, cos, left, right);
    if (side !== undefined) {
      this.head(180 - degrees);
      return this.place(side, y + ((side - x) * sin) / cos);
    }
    const edge = crossed(y, sin, 0, HEIGHT);
    if (edge === undefined) return this.place(x, y);
    this.head(-degrees);
    this.place(x + ((edge - y) * cos) / sin, edge);
  }

  private head(degrees: number) {
    this.degrees = degrees - Math.ceil((degrees - 180) / 360) * 360;
    this.cos = Math.cos(this.degrees * DEGREE);
    this.sin = Math.sin(this.degrees * DEGREE);
    this.node.angle = this.degrees - 90;
  }

  private place(x: number, y: number) {
    this.x = x;
    this.y = y;
    this.node.setPosition(x, y);
  }
}
