// One visible shot of any seat: it flies straight, bounces off the edges of the sea, or follows the fish that it is
// locked on. `hitTest.ts` decides what it hits, once all bullets have moved.

import { ConstantVals } from '#core/base/ConstantVals';
import { TableConfig } from '#core/fish/TableConfig';
import { isOwn } from '#core/player/GameUtil';
import { room } from '#core/player/room';
import { Component } from '#engine/component';
import { bus } from '#engine/events';
import { DEGREE, type Point } from '#engine/geometry';
import type { Node } from '#engine/node';
import type { Sprite } from '#engine/sprite';
import { HEIGHT, stage, WIDTH } from '#engine/stage';
import { CRAZY_SHOT, CRAZY_SKIN, FREE_SHOT, shotLook } from '#features/cannons/skins/skins';
import { bulletFace, type CannonName, rounds } from '#ui/table';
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

/** Neighbours' shots are smaller and paler, and so are their nets: the player follows his own. */
const BESIDE_OWN = { scale: 0.75, opacity: 140 };
/** Those of a free gun are many and red: pale, they would look like dirt in the water. Nothing follows them. */
const GUN_BESIDE = { scale: 0.6, opacity: 255 };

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

function formationOf(tag: string, skin: number) {
  if (tag === FREE_TAG || tag === CRAZY_TAG) return SINGLE;
  return [TRIANGLE, PAIR, SINGLE].find(({ from }) => skin >= from)!;
}

/** The edge that a bullet has crossed on its way out, if any. */
function crossed(place: number, way: number, low: number, high: number) {
  if (place < low && way < 0) return low;
  return place > high && way > 0 ? high : undefined;
}

export class Bullet extends Component {
  /** One, two or three heads side by side; each leaves a net where it hits. */
  readonly bulletList!: readonly Sprite[];
  /** The free gun fires in bursts: so many rounds follow each shot that all together are one stream. */
  followers?: Sprite;
  bulletId = 0;
  chairId = 0;
  tagName = '';
  isKuangBaoBullet = false;
  isFreeBullet = false;
  /** The fish that the bullet follows; it flies through all others. */
  target?: Fish;
  /** It stands still, and hits nothing. */
  waits = false;
  /** It bounces off no edge any more. */
  leaves = false;
  /** It turns to the nearest fish. */
  seeks = false;
  x = 0;
  y = 0;
  /** Direction in degrees, from -180 to 180. */
  degrees = 0;
  bullet_speed: number = TableConfig.FISH_SPEED;
  private cos = 1;
  private sin = 0;
  private look?: CannonName;
  private scale = 1;

  /** Gives the bullet the look of its pool, unless it has that already. */
  setSkin(tag: string) {
    const skin = room.checkEnergyGame() ? 0 : Number(tag); // in the energy room, all cannons fire the same bullets
    const special = { [CRAZY_TAG]: CRAZY_SHOT, [FREE_TAG]: FREE_SHOT }[tag];
    const look = special ?? shotLook(skin);
    if (look === this.look) return;
    this.look = look;
    const { scale, heads } = formationOf(tag, skin);
    this.scale = scale;
    if (tag === FREE_TAG) this.followers ??= this.node.put(rounds());
    this.bulletList.forEach((head, i) => {
      const place = heads[i];
      head.active = !!place;
      head.picture = bulletFace(look);
      if (place) head.setPosition(place.x, place.y);
    });
  }

  /** Starts the bullet at the mouth of the cannon. */
  initBullet({ degrees, pos, bulletId, chairId, tagName, isFreeBullet, isInRage, target }: Flight) {
    Object.assign(this, { bulletId, chairId, tagName, isFreeBullet, target, leaves: false, seeks: false });
    this.isKuangBaoBullet = isInRage;
    const isMine = isOwn(chairId);
    const besideOwn = isFreeBullet ? GUN_BESIDE : BESIDE_OWN;
    const beside = isMine ? { scale: 1, opacity: 255 } : besideOwn;
    this.node.place({ scale: this.scale * beside.scale, opacity: beside.opacity });
    this.bullet_speed = isFreeBullet ? TableConfig.FISH_SPEED_ACC : TableConfig.FISH_SPEED;
    this.steer(degrees);
    this.followers?.place({ active: isMine, scale: [1, 0] });
    this.place(pos.x + this.cos * TableConfig.BARREL_LENGTH, pos.y + this.sin * TableConfig.BARREL_LENGTH);
  }

  /** Moves the bullet by one frame. */
  fUpdate(dt: number) {
    const step = this.bullet_speed * Math.min(dt, LONGEST_STEP);
    const { followers } = this;
    if (followers?.active) followers.scaleY = Math.min(1, followers.scaleY + step / followers.height); // they leave the barrel
    if (this.target && this.follow(this.target, step)) return;
    this.reflect(this.x + this.cos * step, this.y + this.sin * step);
  }

  /**
   * Moves towards the target, and returns true. If the fish hides or dies, the bullet flies on like any other; if it is
   * outside the screen then, where nothing else can be hit, it ends.
   */
  private follow(fish: Fish, step: number) {
    const { node } = fish;
    if (fish.isValid && !fish.isDie && !fish.isFishOutScreen()) {
      const [across, up] = [node.x - this.x, node.y - this.y];
      const distance = Math.hypot(across, up);
      if (distance > 0) this.steer(Math.atan2(up, across) / DEGREE);
      const way = Math.min(step, distance); // not past the fish
      this.place(this.x + this.cos * way, this.y + this.sin * way);
      return true;
    }
    this.target = undefined;
    if (fish.isValid || this.isSeen()) return false;
    bus.emit(ConstantVals.CLEAR_BULLET, this.node);
    return true;
  }

  /** Whether it is in the sea, or no further outside than that. */
  private isSeen(outside = 0) {
    const { x, y } = this;
    const aside = stage.sideMargin + outside;
    return x >= -aside && x <= WIDTH + aside && y >= -outside && y <= HEIGHT + outside;
  }

  /** Moves to that point. Beyond an edge of the sea, the bullet stops at the edge and bounces off. */
  private reflect(x: number, y: number) {
    if (this.leaves) return this.leave(x, y);
    const { cos, sin, degrees } = this;
    const [left, right] = [-stage.sideMargin, WIDTH + stage.sideMargin];
    const side = crossed(x, cos, left, right);
    if (side !== undefined) {
      this.steer(180 - degrees);
      return this.place(side, y + ((side - x) * sin) / cos);
    }
    const edge = crossed(y, sin, 0, HEIGHT);
    if (edge === undefined) return this.place(x, y);
    this.steer(-degrees);
    this.place(x + ((edge - y) * cos) / sin, edge);
  }

  /** It ends when the rounds that follow are out of sight, too. */
  private leave(x: number, y: number) {
    this.place(x, y);
    if (!this.isSeen(this.followers?.height)) bus.emit(ConstantVals.CLEAR_BULLET, this.node);
  }

  private steer(degrees: number) {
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
