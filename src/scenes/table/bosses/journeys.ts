// Helpers for weapons that go from fish to fish: drills, hammers and lightning. The winner's client reports what they
// hit. For a robot, all clients at the table do, and the server counts the first report.

import { totemExclusiveFishes } from '#core/fish/endsOfFish';
import { tell } from '#core/net/requests';
import { isOwn } from '#core/player/GameUtil';
import { ClientCmd } from '#core/proto/ClientCmd';
import { distance, type Point } from '#engine/geometry';
import type { Node } from '#engine/node';
import { HEIGHT, WIDTH } from '#engine/stage';
import { Fish } from '../sea/Fish';
import { FishLayer } from '../sea/FishLayer';
import { placeIn } from '../sea/FishPlaces';
import { FishTrack } from '../sea/FishTrack';
import { BulletLayer } from '../shots/BulletLayer';
import { itemOf } from '../shots/catching';
import type { FireAnswer } from '../shots/FireRequests';

type Shot = Pick<FireAnswer, 'charid' | 'bulletId'>;

/** Whether this client tells the server whom a shot of that seat has hit. */
export const isReported = (chairId: number) =>
  isOwn(chairId) || !!BulletLayer.instance?.seatLayer.getPlayerInfo(chairId)?.isandroid;

const named = ({ charid: chairId, bulletId }: Shot, prey: readonly Node[]) => ({
  chairId,
  bulletId,
  catchFishItems: prey.map((node) => itemOf(node.get(Fish)!)),
});

/** Reports that the shot has hit these fish. */
export function reportHits(shot: Shot, prey: readonly Node[]) {
  if (prey.length && isReported(shot.charid)) tell(ClientCmd.GAMESERVER_CATCH_FISH, named(shot, prey));
}

/** Reports that the shot is over. It may still catch some of these fish. */
export function reportEnd(shot: Shot, prey: readonly Node[]) {
  if (isReported(shot.charid)) tell(ClientCmd.DRILL_BULLET_REMOVE, named(shot, prey));
}

/** Whether the fish can be hit wherever it is on the screen. */
function isOpen(node: Node) {
  const fish = node.isValid ? node.get(Fish) : undefined;
  return !!fish && !fish.isDie && fish.checkAttack() && !!node.get(FishTrack)?.isAct;
}

/** Whether the fish is on the screen and can be hit. */
export const isTarget = (node: Node) => isOpen(node) && !node.get(Fish)!.isFishOutScreen();

/** Hammers and lightning spare some fish. */
const isSpared = (node: Node) => totemExclusiveFishes.has(node.get(Fish)!.fishData.iFishType);

/** Whether a hammer or lightning can hit the fish. */
export const isPrey = (node: Node) => isTarget(node) && !isSpared(node);

/** Those within the radius. */
export const preyAround = (point: Readonly<Point>, radius: number, isMeant = isPrey) =>
  FishLayer.instance.getFishByPosition(point, radius).filter(isMeant);

/** Makes all such fish within the radius flinch, and returns them. Only the player's own blow makes them flash. */
export function strikeAround(point: Readonly<Point>, radius: number, isMine: boolean, isMeant = isPrey) {
  const prey = preyAround(point, radius, isMeant);
  for (const node of prey) node.get(Fish)!.beAttack(isMine);
  return prey;
}

/** The upper edge of the closed tray of skills. Whole schools swim close above it. */
export const TRAY = 90;
const isSeen = (at: Point | null): at is Point => !!at && at.x > 0 && at.x < WIDTH && at.y > TRAY && at.y < HEIGHT;

/** Who is so far outside the radius is still near. */
export const NEAR = 200;
/** So much less he counts than who is inside: only where nobody else is. */
const COUNTS_LESS = 100;

/**
 * The middle of most prey that will be seen within the radius after so many seconds, as near to it as `within` allows; `former` if no place is
 * better. Those at its edge hardly count. In empty water it is where others are nearest, who may be behind the buttons.
 */
export function crowdedPlace(
  radius: number,
  seconds: number,
  within: (point: Readonly<Point>) => Point,
  former: Readonly<Point>,
) {
  const swimmers = FishLayer.instance.fishArray.filter((node) => isOpen(node) && !isSpared(node));
  const there = swimmers.map((node) => placeIn(seconds, node)).filter(isSeen);
  const around = (place: Readonly<Point>) => there.filter((at) => distance(at, place) < radius);
  const worthOf = (place: Readonly<Point>) =>
    there.reduce((sum, at) => {
      const away = distance(at, place);
      const near = Math.max(0, 1 - away / (radius + NEAR)) / COUNTS_LESS;
      return sum + Math.max(0, 1 - away / radius) + near;
    }, 0);
  const bestOf = (places: readonly Readonly<Point>[]) => {
    const worths = places.map(worthOf);
    return places[worths.indexOf(Math.max(...worths))]!;
  };
  const best = bestOf([former, ...there.map(within)]);
  const crowd = around(best);
  const mean = (axis: 'x' | 'y') => crowd.reduce((sum, at) => sum + at[axis], 0) / crowd.length;
  return crowd.length ? bestOf([best, within({ x: mean('x'), y: mean('y') })]) : best;
}
