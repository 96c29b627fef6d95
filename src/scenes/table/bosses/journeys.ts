// Helpers for weapons that go from fish to fish: drills, hammers and lightning. The winner's client reports what they
// hit. For a robot, all clients at the table do, and the server counts the first report.

import { totemExclusiveFishes } from '#core/fish/endsOfFish';
import { tell } from '#core/net/requests';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Point } from '#engine/geometry';
import type { Node } from '#engine/node';
import { isOwn } from '../sea/caught';
import { Fish } from '../sea/Fish';
import { FishLayer } from '../sea/FishLayer';
import { getFishByPosition } from '../sea/findFish';
import { BulletLayer } from '../shots/BulletLayer';
import { itemOf } from '../shots/catching';
import type { FireAnswer } from '../shots/FireRequests';

type Shot = Pick<FireAnswer, 'charid' | 'bulletId'>;

const isReported = (chairId: number) =>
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

/** The same for a shot that strikes each fish by itself: a report for each. */
export function reportEachHit(shot: Shot, prey: readonly Node[]) {
  for (const node of prey) reportHits(shot, [node]);
}

/** Reports that the shot is over. It may still catch some of these fish. */
export function reportEnd(shot: Shot, prey: readonly Node[]) {
  if (isReported(shot.charid)) tell(ClientCmd.DRILL_BULLET_REMOVE, named(shot, prey));
}

/** Whether the fish is on the screen and can be hit. */
export const canBeHit = (node: Node) => node.isValid && node.get(Fish)!.canBeHit();

/** Whether a hammer or lightning can hit the fish. */
export const isPrey = (node: Node) => canBeHit(node) && !totemExclusiveFishes.has(node.get(Fish)!.fishData.iFishType);

/** Makes all such fish within the radius flinch, and returns them. */
export function strikeAround(point: Readonly<Point>, radius: number, isMeant = isPrey) {
  const prey = getFishByPosition(FishLayer.instance.fishArray, point, radius).filter(isMeant);
  for (const node of prey) node.get(Fish)!.beAttack(true);
  return prey;
}
