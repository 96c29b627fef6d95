// Lightning between two fish.

import { poolManager } from '#core/base/poolManager';
import { clamp, distance, type Point } from '#engine/geometry';
import { delay, fadeOut, sequence } from '#engine/motion';
import { Node } from '#engine/node';
import { FishUtil } from '../sea/FishUtil';
import { Spotlight } from '../sea/Spotlight';
import type { EffectLayer } from './EffectLayer';
import { zIndex2Level4 } from './heights';

/** Between two fish that are nearer than this it is less high. */
const FULL = 260;
/** Its least and its full height, and its opacity. The player's own has sparks, too: high bolts would blot out a shoal. */
const OWN = { flat: 0, high: 1, opacity: 255 };
const BESIDE = { flat: 0.25, high: 0.45, opacity: 150 };
/** Seconds until a neighbour's fades. */
const BESIDE_STAYS = 0.45;

const ORIGIN: Point = { x: 0, y: 0 };
const { ENUM_RES } = poolManager;

/**
 * It strikes at once: the fish that it meets is about to go. `share` is below 1 if it is a neighbour's: then it is paler, and has no
 * sparks.
 */
export function addLighting(
  this: EffectLayer,
  pos1: Point,
  pos2: Point,
  bothDot: boolean,
  isRedLightning = false,
  share = 1,
) {
  // cannons stand in front of it, and whose lightning it is; a neighbour's passes behind whom the player aims at
  const sea = Spotlight.instance?.behind(pos1) ?? (share < 1 ? this.lightNode : this.weatherNode);
  const angle = FishUtil.getFireDegree(pos2, pos1);
  const long = distance(pos1, pos2);
  const prepare = (line: Node) => line.setScale(long / line.width, 1);
  const [line, dot] = isRedLightning
    ? [ENUM_RES.RED_LIGHTING, ENUM_RES.RED_DOT]
    : [ENUM_RES.LIGHTING_LIGHTING, ENUM_RES.WHITE_DOT];
  // it flickers by its own size, so how high it is belongs to its place
  const { flat, high, opacity } = share < 1 ? BESIDE : OWN;
  const scale: [number, number] = [1, clamp(long / FULL, flat, high)];
  const look = { angle, opacity, scale, z: zIndex2Level4 };
  const place = sea.put(new Node().at((pos1.x + pos2.x) / 2, (pos1.y + pos2.y) / 2, look));
  void this.show(line, ORIGIN, { into: place, prepare }).then(() => place.destroy());
  if (share < 1) return void place.run(sequence(delay(BESIDE_STAYS), fadeOut(0.2)));
  // sparks shine from behind the struck fish: one sees who is caught
  const spark = (name: string, at: Point) => this.shine(at, () => this.show(name, at, { into: sea, z: 0 }));
  void spark(dot, pos1);
  if (bothDot) void spark(ENUM_RES.WHITE_DOT, pos2);
}
