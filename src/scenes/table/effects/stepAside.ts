// What a neighbour wins from a boss is told on a plate above his seat, at once. Where a great fish swims, the plate steps aside, as far
// as it still stands at his cannon: it covers little of whom the player wants to shoot at, and needn't wait until he has gone. What
// follows on it comes to where it stands.
import { TableConfig } from '#core/fish/TableConfig';
import { GameUtil } from '#core/player/GameUtil';
import { type Box, distance, lerp, type Point, sharedArea } from '#engine/geometry';
import type { Node } from '#engine/node';
import { isGreat } from '../rank';
import { FishLayer } from '../sea/FishLayer';
import { Badge } from './Badge';
import { asides, rareBadgeAt } from './badges';
import type { EffectLayer } from './EffectLayer';
import { CENTRE } from './heights';
import { gamesAt } from './Prize';
import { isOwnSumIn, newsBeside, overlaps } from './places';

/** The room of a plate. */
const ROOM = { width: 340, height: 112 };
/** Seconds for which its place should hide nobody. */
const AHEAD = 2;
/** It would go so far not to hide a great fish at one look. */
const GOES_FOR = 90;
/** How quickly it goes: so many times a second, the way that is left. */
const GLIDES = 7;
/**
 * Its places: so far towards the middle of the table from its own, and away from the cannon. Closer to that, it would cover the muzzle;
 * further away, it would point to a fish, and pass for its name.
 */
const WAYS: readonly Point[] = [0, 40, -40, 80].flatMap((x) => [0, 40, 80].map((y) => ({ x, y })));
const HOME: Readonly<Point> = { x: 0, y: 0 };

const seats = TableConfig.BADGES_POS.map((home) => ({
  home,
  ways: WAYS.map(({ x, y }) => ({ x: x * Math.sign(CENTRE.x - home.x), y: y * Math.sign(CENTRE.y - home.y) })),
  /** Where its plate goes, if there is one. */
  goal: undefined as Readonly<Point> | undefined,
}));
type Seat = (typeof seats)[number];

const roomAt = ({ home }: Seat, { x, y }: Readonly<Point>): Box => ({
  x: home.x + x - ROOM.width / 2,
  y: home.y + y - ROOM.height / 2,
  ...ROOM,
});

/** One frame for the plates of all neighbours. */
export function stepAside(layer: EffectLayer, dt: number) {
  const { node: hub } = layer;
  const playedAt = seats.map((_, i) => hub.children.filter(({ name }) => name === gamesAt(i))); // he may have won several
  let news: readonly Box[] | undefined; // the same for all plates
  for (const [i, seat] of seats.entries()) {
    const games = playedAt[i]!;
    const played = games.flatMap(({ children }) => children);
    const badge = rareBadgeAt(hub, i);
    const isShown = i !== GameUtil.instance.myRelativeChairId && (badge || played.length);
    if (isShown) news ??= newsBeside(layer, playedAt.flat());
    const goal = isShown ? placeFor(hub, seat, news!) : undefined;
    const from = asides[i]!;
    const part = seat.goal ? 1 - Math.exp(-GLIDES * dt) : 1; // who has just come begins there
    const to = goal ? { x: lerp(from.x, goal.x, part), y: lerp(from.y, goal.y, part) } : HOME;
    seat.goal = goal;
    asides[i] = to;
    for (const game of games) game.at(to.x, to.y);
    if (isShown) badge?.at(badge.x + to.x - from.x, badge.y + to.y - from.y);
    for (const node of [badge, ...played]) {
      const plate = node?.get(Badge);
      if (plate) plate.aside = to;
    }
  }
}

/** How much of a body lies behind that room, from 0 to 1. */
const hiddenPart = (body: Box, room: Box) => sharedArea(body, room) / (body.width * body.height);

/** The place that hides the least, and is not far from where the plate is. It stays as long as it hides nobody. */
function placeFor(hub: Node, seat: Seat, news: readonly Box[]) {
  const bodies = FishLayer.instance?.bodiesAhead(AHEAD, isGreat) ?? [];
  const plates = seats.flatMap((one) => (one !== seat && one.goal ? roomAt(one, one.goal) : []));
  const hides = (at: Readonly<Point>) => {
    const room = roomAt(seat, at);
    const isTaken = [...plates, ...news].some((one) => overlaps(one, room)) || isOwnSumIn(hub, room);
    const hidden = bodies.reduce((sum, body) => sum + hiddenPart(body, room), 0);
    return hidden + (isTaken ? bodies.length + 1 : 0);
  };
  const now = seat.goal ?? HOME;
  let [best, least] = [now, GOES_FOR * hides(now)];
  for (const way of least ? seat.ways : []) {
    const cost = distance(way, now);
    if (cost >= least) continue;
    const whole = cost + GOES_FOR * hides(way);
    if (whole < least) [best, least] = [way, whole];
  }
  return best;
}
