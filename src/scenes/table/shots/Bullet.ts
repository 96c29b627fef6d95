// One visible shot of any seat: it flies straight, bounces off the edges of the sea, and follows the fish it is locked on.
// What it hits is decided by the firing layer, once all bullets have moved.

import { ConstantVals } from '../../../core/base/ConstantVals';
import { TableConfig } from '../../../core/fish/TableConfig';
import { room } from '../../../core/player/room';
import { Component } from '../../../engine/component';
import { bus } from '../../../engine/events';
import { DEGREE, type Point } from '../../../engine/geometry';
import type { Node } from '../../../engine/node';
import type { Sprite } from '../../../engine/sprite';
import { HEIGHT, stage, WIDTH } from '../../../engine/stage';
import { CRAZY_SHOT, CRAZY_SKIN, FREE_SHOT, shotLook } from '../../../features/cannons/skins/skins';
import { bulletFace, type CannonName } from '../../../ui/table';
import type { Fish } from '../sea/Fish';

declare module '../../../engine/events' {
  interface Payloads {
    CLEAR_BULLET: [bullet: Node];
  }
}

export interface Flight {
  /** Degrees, 0 is right and 90 up. */
  readonly degrees: number;
  /** What the cannon turns around; the shot leaves its mouth. */
  readonly pos: Point;
  readonly bulletId: number;
  readonly chairId: number;
  readonly tagName: string;
  readonly isFreeBullet: boolean;
  readonly isInRage: boolean;
  readonly target?: Fish;
}

/** Pools of bullets that do not look like the cannon: crazy fire, and the free gun. */
export const CRAZY_TAG = String(CRAZY_SKIN);
export const FREE_TAG = '101';

/** A slow frame moves a bullet no further than this many seconds would. */
const LONGEST_STEP = 0.1;

/** Where the heads of a shot stand, and how large it is, from this skin on. */
const FORMATIONS: readonly (readonly [skin: number, scale: number, heads: readonly (readonly [number, number])[]])[] = [
  [
    6,
    0.8,
    [
      [-33, -10],
      [33, -10],
      [0, 30],
    ],
  ],
  [
    4,
    1,
    [
      [-14, 0],
      [14, 0],
    ],
  ],
  [0, 1, [[0, 0]]],
];
/** The free gun has two barrels, which take turns. */
const BARREL_GAP = 15;

export class Bullet extends Component {
  /** One, two or three side by side; each leaves a net where it hits. */
  readonly bulletList!: readonly Sprite[];
  bulletId = 0;
  chairId = 0;
  tagName = '';
  isKuangBaoBullet = false;
  isFreeBullet = false;
  /** The fish that it follows; it passes all others. */
  target?: Fish;
  x = 0;
  y = 0;
  /** Heading, from -180 to 180. */
  degrees = 0;
  bullet_speed: number = TableConfig.FISH_SPEED;
  private cos = 1;
  private sin = 0;
  private look?: CannonName;

  /** Dresses it for its pool; one that is dressed already costs nothing. */
  setSkin(tag: string, bulletId: number) {
    const skin = room.checkEnergyGame() ? 0 : Number(tag); // one shot for all cannons there
    const special = { [CRAZY_TAG]: CRAZY_SHOT, [FREE_TAG]: FREE_SHOT }[tag];
    const look = special ?? shotLook(skin);
    if (look === this.look) return;
    this.look = look;
    const [, scale, places] = FORMATIONS.find(([from]) => skin >= from && !special) ?? FORMATIONS.at(-1)!;
    this.node.scale = scale;
    this.bulletList.forEach((head, i) => {
      const place = places[i];
      head.active = !!place;
      head.picture = bulletFace(look);
      if (place) head.setPosition(...place);
    });
    if (tag === FREE_TAG) this.bulletList[0]!.x = bulletId % 2 ? BARREL_GAP : -BARREL_GAP;
  }

  /** Leaves the mouth of the cannon. */
  initBullet({ degrees, pos, bulletId, chairId, tagName, isFreeBullet, isInRage, target }: Flight) {
    Object.assign(this, { bulletId, chairId, tagName, isFreeBullet, target });
    this.isKuangBaoBullet = isInRage;
    this.bullet_speed = isFreeBullet ? TableConfig.FISH_SPEED_ACC : TableConfig.FISH_SPEED;
    this.head(degrees);
    this.place(pos.x + this.cos * TableConfig.BARREL_LENGTH, pos.y + this.sin * TableConfig.BARREL_LENGTH);
  }

  /** One frame of its flight. */
  fUpdate(dt: number) {
    const step = this.bullet_speed * Math.min(dt, LONGEST_STEP);
    if (this.target && this.follow(this.target, step)) return;
    this.reflect(this.x + this.cos * step, this.y + this.sin * step);
  }

  /** Towards the fish. One that hides or dies is let go: from then on this is a shot like any other. */
  private follow(fish: Fish, step: number) {
    const { node } = fish;
    if (fish.isValid && !fish.isDie && !fish.isFishOutScreen()) {
      const [across, up] = [node.x - this.x, node.y - this.y];
      const distance = Math.hypot(across, up);
      if (distance > 0) this.head(Math.atan2(up, across) / DEGREE);
      const way = Math.min(step, distance); // it does not shoot past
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

  /** Goes there; past an edge, it is put back where its way has crossed it, and leaves like light from a mirror. */
  private reflect(x: number, y: number) {
    const { cos, sin, degrees } = this;
    const [left, right] = [-stage.sideMargin, WIDTH + stage.sideMargin];
    const side = x < left && cos < 0 ? left : x > right && cos > 0 ? right : undefined;
    if (side !== undefined) {
      this.head(180 - degrees);
      return this.place(side, y + ((side - x) * sin) / cos);
    }
    const edge = y < 0 && sin < 0 ? 0 : y > HEIGHT && sin > 0 ? HEIGHT : undefined;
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
