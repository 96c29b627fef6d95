// Small helpers for fish: prefabs, seats and angles. Angles are degrees, counter-clockwise from the right.

import { poolManager } from '#core/base/poolManager';
import { TableConfig } from '#core/fish/TableConfig';
import { getRelativeChairId, isAcross } from '#core/player/chairs';
import { room } from '#core/player/room';
import { DEGREE, type Point } from '#engine/geometry';
import type { Node } from '#engine/node';
import type { Prefab } from '#engine/prefab';
import { resources } from '#engine/resources';
import { HEIGHT, stage, WIDTH } from '#engine/stage';
import { lingerBehind } from './fireworks';

/** How many degrees lightning is turned aside at each edge of the screen, so that it looks natural. */
const JITTER = [8, 17, -4, -29, -22, 17, -16, -9, 17, 12];

interface Ray extends Point {
  angle: number;
}

/** A new node from a prefab, or null if there is no such prefab. */
async function make(path: string) {
  const create = await resources.load<Prefab>(path);
  return create ? create().node : null;
}

export const FishUtil = {
  async loadFish(type: number | string, roomType: number): Promise<Node | null> {
    const path = TableConfig.fishPath(Number(type), roomType);
    return poolManager.getNodeByRes(path) ?? resources.cached<Prefab>(path)?.().node ?? make(path);
  },
  /** Spare: nothing uses it at present. */
  loadNet: () => make('game/table/BatteryNet/net'),
  /** Spare: nothing uses it at present. */
  loadTouchCircle: () => make('game/touchCircle'),
  loadCannon: () => make('game/table/batteryNode'),

  getRelativeChairId,
  isAcross,

  /** Whether a warhead can be aimed at fish of that type in this room. */
  isTarget: (type: number) => !!TableConfig.lockFishes[room.gameTypeId]?.includes(type),

  /** Takes a fish off the screen. */
  removeFish(node: Node) {
    lingerBehind(node);
    poolManager.remove(node);
  },

  /** Spare: nothing uses it at present. */
  rad: (degrees: number) => degrees * DEGREE,
  /** Spare: nothing uses it at present. */
  deg: (radians: number) => radians / DEGREE,
  /** Spare: nothing uses it at present. */
  pointAlong: (radians: number, length: number): Point => ({
    x: Math.cos(radians) * length,
    y: Math.sin(radians) * length,
  }),
  getFireDegree: (target: Point, origin: Point) => Math.atan2(target.y - origin.y, target.x - origin.x) / DEGREE,

  /**
   * Where two lines cross that are not parallel. The second one is vertical or horizontal. Spare: nothing uses it at
   * present.
   */
  pGetIntersectPoint(a1: Point, a2: Point, b1: Point, b2: Point): Point {
    if (a1.x === a2.x) return { x: a1.x, y: b1.y };
    const steep = (a1.y - a2.y) / (a1.x - a2.x);
    const wall = (b1.y - b2.y) / (b1.x - b2.x);
    const x = b1.x === b2.x ? b1.x : (steep * a1.x - wall * b1.x + b1.y - a1.y) / (steep - wall);
    return { x, y: a1.y + (x - a1.x) * steep };
  },

  /** Whether the line between two points crosses a circle. Its ends don't count. */
  lineAcrossCircle(from: Point, to: Point, centre: Point, radius: number) {
    const [wayX, wayY] = [to.x - from.x, to.y - from.y];
    const [x, y] = [centre.x - from.x, centre.y - from.y];
    const along = x * wayX + y * wayY;
    const square = wayX * wayX + wayY * wayY;
    return along > 0 && along < square && (x * wayY - y * wayX) ** 2 <= radius * radius * square;
  },

  /** The points where something that flies meets the edges of the screen. Each turns it aside by its number of degrees. */
  bouncing(start: Ray, asides: readonly number[]): Ray[] {
    const side = stage.sideMargin;
    const rays = [start];
    for (const aside of asides) {
      const { x, y, angle } = rays.at(-1)!;
      const [cos, sin] = [Math.cos(angle * DEGREE), Math.sin(angle * DEGREE)];
      const toSide = cos ? ((cos > 0 ? WIDTH + side : -side) - x) / cos : Number.POSITIVE_INFINITY;
      const toLevel = sin ? ((sin > 0 ? HEIGHT : 0) - y) / sin : Number.POSITIVE_INFINITY;
      const way = Math.min(toSide, toLevel);
      const turned = (toSide < toLevel ? 180 - angle : -angle) + aside;
      rays.push({ x: x + cos * way, y: y + sin * way, angle: ((turned + 540) % 360) - 180 });
    }
    return rays;
  },

  /** The points where lightning meets the edges of the screen, with its direction after each of them. */
  generatePosForMagnetism: (start: Ray, bounces: number) => FishUtil.bouncing(start, JITTER.slice(0, bounces)),
};
