// How caught fish die. The records of the fish name the way; every way ends with the fish removed.

import { ConstantVals } from '#core/base/ConstantVals';
import { deathSounds } from '#core/fish/deathSounds';
import { FishConfig } from '#core/fish/FishConfig';
import { TableConfig } from '#core/fish/TableConfig';
import { createShakePhone } from '#core/player/createShakePhone';
import { GameUtil } from '#core/player/GameUtil';
import { GameTypeId, room } from '#core/player/room';
import type { FishStateItem } from '#core/proto/schema';
import { AudioManager } from '#core/sound/AudioManager';
import { expoOut, sineIn } from '#engine/ease';
import { bus } from '#engine/events';
import { DEGREE, wholeTurn } from '#engine/geometry';
import {
  call,
  delay,
  fadeOut,
  type Motion,
  moveBy,
  parallel,
  repeat,
  rotateBy,
  scaleTo,
  sequence,
} from '#engine/motion';
import { livingIn } from '#ui';
import { bulletPosCache } from '../shots/bulletPosCache';
import type { Fish } from './Fish';
import { FishTrack } from './FishTrack';
import { FishUtil } from './FishUtil';
import { ThreeCircle } from './ThreeCircle';

const { PLAY_EXPLODE_ANIM } = ConstantVals;

/** The angles of a spinning fish. */
const SPIN = [325, 225, 15, 45, 115, 255, 335, 90, 60, 180, 325, 90, 235, 340, 230];
/** Seconds for which it stays at each of them. */
const SPIN_STEP = 0.12;

/** The caught fish stops. */
export function halt(fish: Fish) {
  fish.node.get(FishTrack)?.pause();
  fish.node.get(ThreeCircle)?.fade();
  livingIn(fish.fishNode, (it) => it.writhe?.());
}

/** What players hear and feel when a fish has been caught. */
export function lament(fish: Fish, chairId: number) {
  const type = fish.fishData.iFishType;
  const shake = TableConfig.shakeFishList[room.gameTypeId]?.[type];
  if (shake && chairId === GameUtil.instance.myChairId) createShakePhone(shake);
  AudioManager.instance.playEffect(deathSounds[type]);
}

type Way = (fish: Fish) => void;

/** The fish dies as the tables of its room say. */
export function die(fish: Fish) {
  const type = fish.fishData.iFishType;
  const roomType = room.gameTypeId;
  if (TableConfig.bulletDieTypes1[roomType]?.[type]) return knockBack(fish);
  (WAYS[TableConfig.fishAnimationTypes[roomType]?.[type] ?? ''] ?? struggle)(fish);
}

// ── the ways ──

const remove = call((node) => FishUtil.removeFish(node));

export const end = (fish: Fish, ...motions: Motion[]) => fish.node.run(sequence(...motions, remove));

/** Rocks to one side, to the other, and back; `seconds` for each quarter. */
export const toAndFro = (seconds: number, angle: number) =>
  sequence(rotateBy(seconds, angle), rotateBy(seconds * 2, -angle * 2), rotateBy(seconds, angle));

/** Makes the fish swim so many times as fast on the spot. */
export function animAccelerate(fish: Fish, rate: number) {
  livingIn(fish.fishNode, (it) => {
    it.pace *= rate;
  });
}

/** The fish tosses about, shrinks and fades. */
const struggle: Way = (fish) => {
  animAccelerate(fish, 4);
  const toss = toAndFro(0.07, 16);
  const { scaleX, scaleY } = fish.node;
  end(fish, repeat(2, toss), parallel(scaleTo(0.35, scaleX * 0.4, scaleY * 0.4, sineIn), fadeOut(0.35)));
};

/** The bullet pushes the fish away. */
function push(fish: Fish) {
  const shot = bulletPosCache.get(fish.getFishId());
  if (!shot) return;
  const [distance, , , aligns] = TableConfig.bulletDieTypes1[room.gameTypeId]![fish.fishData.iFishType]!;
  const way = shot.angle + 90;
  fish.node.run(moveBy(0.2, Math.cos(way * DEGREE) * distance, Math.sin(way * DEGREE) * distance, expoOut));
  if (aligns) alignWith(fish, way);
}

const knockBack: Way = (fish) => {
  const [, struggles, hurries] = TableConfig.bulletDieTypes1[room.gameTypeId]![fish.fishData.iFishType]!;
  push(fish);
  if (hurries) animAccelerate(fish, 6);
  if (struggles) return struggle(fish);
  end(fish, delay(0.45), fadeOut(0.4));
};

/** Turns the fish parallel to the shot, by the shorter way. */
function alignWith({ fishNode }: Fish, way: number) {
  const turned = wholeTurn(fishNode.angle - way);
  fishNode.angle = turned < 180 ? way + 90 : way - 90;
}

const melt: Way = (fish) => {
  animAccelerate(fish, 3);
  end(fish, fadeOut(2));
};

const spin: Way = (fish) => {
  animAccelerate(fish, 8);
  fish.node.scale = 1.5;
  const step = (angle: number) =>
    call((node) => {
      node.angle = angle;
    });
  end(fish, ...SPIN.flatMap((angle) => [step(angle), delay(SPIN_STEP)]));
};

const hurryAway: Way = (fish) => {
  animAccelerate(fish, 3);
  const tremble = toAndFro(0.05, 6);
  end(fish, repeat(5, tremble), fadeOut(0.33));
};

const rollOver =
  (seconds: number): Way =>
  (fish) =>
    end(fish, parallel(rotateBy(seconds, 180), fadeOut(seconds)));

/** The ways by their names in the records of the fish. */
const WAYS: Readonly<Record<string, Way>> = {
  tossing: struggle,
  spinning: spin,
  hurrying: hurryAway,
  rolling: rollOver(1.5),
  rollingSlowly: rollOver(2),
  melting: melt,
};

// ── explosions ──

/** Explosions from small to large; some rooms have their own. */
const EXPLOSIONS: Readonly<Record<number, readonly string[]>> = {
  [GameTypeId.energy]: ['egypt/boom_n1_egypt', 'egypt/boom_n2_egypt', 'egypt/boom_n3_egypt'],
  [GameTypeId.glacier]: ['ice/boom_n1_ice', 'ice/boom_n2_ice', 'ice/boom_n3_ice'],
};
const PLAIN = ['boom_n1', 'boom_n2', 'boom_n3'];
/** The explosion of a ticket fish that has paid something. */
const TICKETS = 'boom_phoneBill';

/** The name of a fish's explosion, if it has one. */
function explosionOf(type: number, state?: FishStateItem) {
  const { gameTypeId } = room;
  const own = EXPLOSIONS[gameTypeId];
  if (!own && type === FishConfig.fishType.fishTicket) return state?.fishScore ? TICKETS : PLAIN[1];
  const size = TableConfig.boomFishes[gameTypeId]?.[type] ?? 0;
  return (own ?? PLAIN)[size - 1];
}

export function explode(fish: Fish, state?: FishStateItem) {
  const type = fish.fishData.iFishType;
  const name = explosionOf(type, state);
  const place = placeOf(fish);
  if (name) bus.emit(PLAY_EXPLODE_ANIM, place, name);
  const again = TableConfig.boomSlow[type];
  if (again && !EXPLOSIONS[room.gameTypeId]) bus.emit(ConstantVals.PLAY_BOOMSLOW_ANIM, `boom_slow${again}`, place);
}

export const placeOf = ({ node: { x, y } }: Fish) => ({ x, y });
