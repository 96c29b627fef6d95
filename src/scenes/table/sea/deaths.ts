// How caught fish die. The records of the fish name the way; every way ends with the fish removed.

import { ConstantVals } from '#core/base/ConstantVals';
import { deathSounds } from '#core/fish/deathSounds';
import { FishConfig } from '#core/fish/FishConfig';
import { LOOKS } from '#core/fish/looks';
import { TableConfig } from '#core/fish/TableConfig';
import { createShakePhone } from '#core/player/createShakePhone';
import { isOwn } from '#core/player/GameUtil';
import { GameTypeId, room } from '#core/player/room';
import type { FishStateItem } from '#core/proto/schema';
import { AudioManager } from '#core/sound/AudioManager';
import { cubicOut, sineIn, sineInOut } from '#engine/ease';
import { bus } from '#engine/events';
import { frame } from '#engine/frame';
import { DEGREE, wholeTurn } from '#engine/geometry';
import {
  call,
  delay,
  fadeOut,
  fadeTo,
  type Motion,
  moveBy,
  parallel,
  repeat,
  rotateBy,
  scaleTo,
  sequence,
} from '#engine/motion';
import { livingIn, toAndFro } from '#ui';
import { isGreatPrey, leads, loudnessOf, multipleOf, rankOf, shareOf } from '../rank';
import { bulletPosCache } from '../shots/bulletPosCache';
import type { CatchReply, Fish } from './Fish';
import { FishTrack } from './FishTrack';
import { FishUtil } from './FishUtil';
import { GONE, OWN_FINALES, perform } from './finales';
import { lightBehind, subdue } from './fireworks';
import { Spotlight } from './Spotlight';
import { ThreeCircle } from './ThreeCircle';

const { PLAY_EXPLODE_ANIM } = ConstantVals;

/** Seconds from the reply until the coins fly: they burst out of the fish, which is still there then. */
export const COINS_AFTER = 0.4;
/** Seconds until a fish begins to fade: by then, its sum can be read. */
const STAYS = COINS_AFTER + 0.2;
/** Seconds in which it fades after that. */
const FADES = 0.35;

/** How a golden fish writhes: so many times to and fro, by so many degrees: his face is seen until he goes. */
const WRITHES = { times: 4, angle: 24 };
/** Seconds for a quarter of that. */
const WRITHING = 0.12;
/** Seconds in which he shrinks at the end, in his own colours. */
const SHRINKS = 0.2;
/** Wider fish take longer to roll over. */
const GREAT = 200;

export function die(fish: Fish, chairId: number, state?: FishStateItem, reply?: CatchReply, noExplosion = false) {
  const { struckIn } = fish;
  if (struckIn) {
    fish.struckIn = 0;
    fish.node.get(FishTrack)?.pause();
    return void frame.after(struckIn, () => die(fish, chairId, state, reply, noExplosion), fish.node);
  }
  const type = fish.fishData.iFishType;
  const roomType = room.gameTypeId;
  const isMine = isOwn(chairId);
  fish.showLockCircle(false);
  fish.steady();
  const shake = TableConfig.shakeFishList[roomType]?.[type];
  if (shake && isMine) createShakePhone(shake);
  console.debug('播放死亡动画 : ', fish.node.name, reply?.bulletId);
  fish.node.get(FishTrack)?.pause();
  if (fish.fate) return fish.fate();
  fish.node.get(ThreeCircle)?.fade();
  AudioManager.instance.playEffect(deathSounds[type], loudnessOf(multipleOf(type), isMine));
  livingIn(fish.fishNode, (it) => it.writhe?.());
  const share = shareOf(isMine);
  fish.caughtBy = chairId;
  if (share < 1) subdue(fish, share, leads(type) ? 1 : share); // a great body would hide a smaller light
  shineBehind(fish);
  fish.playFishExplode(state, noExplosion, share);
  chooseWay(fish, type, roomType)(fish, chairId, state);
}

/** How far the light reaches behind a dying fish, by its rank, as a part of its size. */
const REACHES = [0, 0, 0.9, 1.2, 1.5];
/** Seconds for which it shines behind whoever has no death of his own. */
const SHINES = 1.1;

/** Whoever was worth hunting dies against the light: his outline is seen to the last. */
function shineBehind(fish: Fish) {
  const { iFishType: type } = fish.fishData;
  const reach = REACHES[rankOf(multipleOf(type))]! * (LOOKS[type]?.size ?? 0);
  const seconds = fish.shines() ?? (OWN_FINALES[type] ? GONE : SHINES);
  if (reach && seconds) lightBehind(fish, reach, seconds);
}

type Way = (fish: Fish, chairId?: number, state?: FishStateItem) => void;

function chooseWay(fish: Fish, type: number, roomType: number): Way {
  if (fish.hasOwnDeath()) return (_, chairId, state) => fish.die(state, chairId);
  const isPushed = !!TableConfig.bulletDieTypes1[roomType]?.[type];
  if (OWN_FINALES[type]) {
    return () => {
      if (isPushed) push(fish, true);
      finish(fish);
    };
  }
  if (isPushed) return knockBack;
  return WAYS[TableConfig.fishAnimationTypes[roomType]?.[type] ?? ''] ?? struggle;
}

// ── the ways ──

const remove = call((node) => FishUtil.removeFish(node));

export const end = (fish: Fish, ...motions: Motion[]) => fish.node.run(sequence(...motions, remove));

/** Makes the fish swim so many times as fast on the spot. */
export function animAccelerate(fish: Fish, rate: number) {
  livingIn(fish.fishNode, (it) => {
    it.pace *= rate;
  });
}

/** How often a fish tosses about. */
const TOSSES = 3;

/** The fish tosses about, shrinks and fades. */
const struggle: Way = (fish) => {
  animAccelerate(fish, 4);
  const toss = toAndFro(STAYS / TOSSES / 4, 16);
  const { scaleX, scaleY } = fish.node;
  end(fish, repeat(TOSSES, toss), parallel(scaleTo(FADES, scaleX * 0.4, scaleY * 0.4, sineIn), fadeOut(FADES)));
};

/** The death of a great fish, if the record names one; otherwise the fish tosses about. */
export function finish(fish: Fish) {
  const finale = OWN_FINALES[fish.fishData.iFishType];
  if (finale) perform(fish, finale);
  else struggle(fish);
}

/** Seconds in which a boss comes back from there: where he is to die, he covers no cannon. */
const COMES_BACK = 0.4;

/** The bullet pushes the fish away. */
function push(fish: Fish, comesBack = false) {
  const shot = bulletPosCache.get(fish.getFishId());
  if (!shot) return;
  const { distance, aligns } = TableConfig.bulletDieTypes1[room.gameTypeId]![fish.fishData.iFishType]!;
  const way = shot.angle + 90;
  const [x, y] = [Math.cos(way * DEGREE) * distance, Math.sin(way * DEGREE) * distance];
  const pushed = moveBy(0.3, x, y, cubicOut);
  if (comesBack) fish.comesBackTo = placeOf(fish);
  fish.node.run(comesBack ? sequence(pushed, moveBy(COMES_BACK, -x, -y, sineInOut)) : pushed);
  if (aligns) alignWith(fish, way);
}

const knockBack: Way = (fish) => {
  const { iFishType: type } = fish.fishData;
  const { struggles, hurries } = TableConfig.bulletDieTypes1[room.gameTypeId]![type]!;
  push(fish);
  if (hurries) animAccelerate(fish, 6);
  if (struggles) return struggle(fish);
  if (isGreatPrey(type)) return writhe(fish); // a golden fish is seen for as long as its badge appears
  end(fish, delay(STAYS), fadeOut(FADES));
};

/** Turns the fish parallel to the shot, by the shorter way. */
function alignWith({ fishNode }: Fish, way: number) {
  const turned = wholeTurn(fishNode.angle - way);
  fishNode.angle = turned < 180 ? way + 90 : way - 90;
}

const melt: Way = (fish) => {
  animAccelerate(fish, 3);
  end(fish, fadeTo(2, 0, sineIn));
};

function writhe(fish: Fish) {
  const { times, angle } = WRITHES;
  end(fish, repeat(times, toAndFro(WRITHING, angle)));
  fish.fishNode.run(sequence(delay(times * 4 * WRITHING - SHRINKS), scaleTo(SHRINKS, 0, 0, sineIn)));
}

const spin: Way = (fish, chairId) => {
  animAccelerate(fish, 8);
  if (isOwn(chairId)) fish.node.scale = 1.5; // a neighbour's would hide who else is caught
  writhe(fish);
};

const hurryAway: Way = (fish) => {
  animAccelerate(fish, 3);
  const tremble = toAndFro(0.05, 6);
  end(fish, repeat(5, tremble), fadeOut(0.33));
};

const rollOver: Way = (fish) => {
  if (isGreatPrey(fish.fishData.iFishType)) return writhe(fish);
  const seconds = (LOOKS[fish.fishData.iFishType]?.size ?? 0) > GREAT ? 2 : 1.5;
  end(fish, parallel(rotateBy(seconds, 180), fadeTo(seconds, 0, sineIn)));
};

/** The ways by their names in the records of the fish. */
const WAYS: Readonly<Record<string, Way>> = {
  tossing: struggle,
  spinning: spin,
  hurrying: hurryAway,
  rolling: rollOver,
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

/** `share`: how much is left of a neighbour's. */
export function explode(fish: Fish, state?: FishStateItem, share = 1) {
  const type = fish.fishData.iFishType;
  const name = explosionOf(type, state);
  const { instance: spotlight } = Spotlight;
  if (spotlight?.isOn && !spotlight.has(fish.node)) return; // a boss has the stage: no other explosions
  if (name) bus.emit(PLAY_EXPLODE_ANIM, placeOf(fish), name, share, fish.node);
  const again = TableConfig.boomSlow[type];
  if (again && !EXPLOSIONS[room.gameTypeId]) bus.emit(ConstantVals.PLAY_BOOMSLOW_ANIM, fish.node, `boom_slow${again}`);
}

export const placeOf = ({ node: { x, y } }: Fish) => ({ x, y });
