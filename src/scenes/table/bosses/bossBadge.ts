// What a seat wins from a boss, as the whole table sees it: on the badge with the boss's face.
import { formatNum } from '#core/base/amounts';
import { ConstantVals } from '#core/base/ConstantVals';
import { LOOKS } from '#core/fish/looks';
import { sineOut } from '#engine/ease';
import { bus } from '#engine/events';
import { pause } from '#engine/frame';
import { type Box, clamp, type Point } from '#engine/geometry';
import { moveBy } from '#engine/motion';
import type { Node } from '#engine/node';
import { HEIGHT, WIDTH } from '#engine/stage';
import { wordsOf } from '#ui';
import { coilOf, edgesOf, isPuppet, isSerpent } from '#ui/table';
import { Badge } from '../effects/Badge';
import { badgeAt } from '../effects/badges';
import type { Prize } from '../effects/Prize';
import { type CaughtFish, shotOf, sumOf } from '../sea/caught';
import { fishOf } from '../sea/Fish';
import { figureOf } from '../sea/FishPlaces';
import { OWN_FINALES } from '../sea/finales';
import { fishName } from '../sea/fishName';
import { afterStage, CANNONS, FREE, Spotlight } from '../sea/Spotlight';
import { nameAt, playerAt } from '../seats/playerAt';
import { mostInGame } from './WheelGame';
import { warheadsIn, warheadWords } from './warheadShow';

/** Half of the room that a badge takes beside a boss; one that also says what else was won, or from whom, is longer. */
const [WIDE, HIGH] = [145, 58];
const WIDE_WITH_WORDS = 175;
/** Seconds in which he makes room. */
const MAKES_ROOM = 0.4;

/** Half of what others cover than puppets, whose edges are known, and serpents, as parts of their size. */
const ROUND = [0.5, 0.5, 0.5] as const;

/** What the badge of that seat covers beside a boss. */
export function roomOfBadge(chairId: number): Box {
  const { x, y } = badgeAt(chairId);
  return { x: x - WIDE, y: y - HIGH, width: 2 * WIDE, height: 2 * HIGH };
}

/** The same box when all in it has grown around that point. */
const grown = ({ x, y, width, height }: Box, from: Readonly<Point>, by: number): Box => ({
  x: from.x + (x - from.x) * by,
  y: from.y + (y - from.y) * by,
  width: width * by,
  height: height * by,
});

/** What a dying boss covers at most: many are thrown on their backs or swell, and serpents coil up around their middle. */
function bodyOf(node: Node, type: number): Box {
  const { skin } = LOOKS[type]!;
  const growsTo = fishOf(node).growsTo();
  const size = LOOKS[type]!.size * growsTo;
  if (isPuppet(skin) && type in OWN_FINALES) {
    const { x, y } = fishOf(node).comesBackTo ?? node;
    const reach = size * Math.max(...edgesOf(skin).map(Math.abs));
    return { x: x - reach, y: y - reach, width: 2 * reach, height: 2 * reach };
  }
  if (isPuppet(skin)) return grown(figureOf(node), node, growsTo);
  const [aside, low, high] = isSerpent(skin) ? coilOf(skin) : ROUND;
  return { x: node.x - aside * size, y: node.y - low * size, width: aside * size * 2, height: (low + high) * size };
}

/** How far something has to move to lie between those two; what is longer lies around their middle. */
function into(from: number, length: number, low: number, high: number) {
  const free = high - low - length;
  return free < 0 ? low + free / 2 - from : clamp(from, low, low + free) - from;
}

/**
 * The badge is there while the boss still dies: he moves out of its way, towards the middle of the sea, and no button covers him. Gives the
 * seconds that he needs for that. `wide`: half of the badge's width.
 */
export function makeRoom({ node, fishType, chairId }: Pick<CaughtFish, 'node' | 'fishType' | 'chairId'>, wide = WIDE) {
  if (!node?.isValid) return 0;
  const { x, y } = badgeAt(chairId);
  const { width, height, ...at } = bodyOf(node, fishType);
  let aside = into(at.x, width, FREE.left, FREE.right);
  let high = into(at.y, height, FREE.bottom, CANNONS);
  const [left, low] = [at.x + aside, at.y + high];
  const [right, up] = [x < WIDTH / 2 ? 1 : -1, y < HEIGHT / 2 ? 1 : -1];
  const across = wide + (right > 0 ? x - left : left + width - x);
  const along = HIGH + (up > 0 ? y - low : low + height - y);
  if (Math.min(across, along) > 0) {
    const isFree = !into(low + up * along, height, FREE.bottom, CANNONS);
    if (isFree && along < across) high += up * along;
    else aside += right * across;
  }
  if (Math.hypot(aside, high) < 1) return 0;
  node.run(moveBy(MAKES_ROOM, aside, high, sineOut));
  return MAKES_ROOM;
}

/** What he has won beside his gold, if it is points or warheads. */
function besideOf(fish: CaughtFish) {
  const { addIntegral: points } = fish.fishStateItem;
  return warheadWords(warheadsIn(fish)) ?? (points ? wordsOf('glacier_pointsWon', [formatNum(points)]) : undefined);
}

/**
 * What a neighbour has won, as a sum or in words. While another boss has the stage, the badge waits, unless its winner leaves. Points for
 * which he still plays are told with his gold: much later, nobody would know what they are for. Resolves when he has made room: his coins
 * rise from there.
 */
export async function showBossBadge(fish: CaughtFish, won: number | string = sumOf(fish), beside = besideOf(fish)) {
  const { chairId, fishType, inside } = fish;
  const winner = playerAt(chairId)?.userId;
  const seconds = makeRoom(fish, beside ? WIDE_WITH_WORDS : WIDE);
  if (seconds) await pause(seconds, Spotlight.instance);
  afterStage(() => {
    if (playerAt(chairId)?.userId !== winner) return;
    bus.emit(ConstantVals.SHOW_TURNTABLE1, badgeAt(chairId), won, null, fishType, inside, beside);
  });
}

/** The most that he could have paid for that shot. */
const mostOf = (fish: CaughtFish) =>
  shotOf(fish) && Math.max(sumOf(fish), Math.round(shotOf(fish) * mostInGame(fish.fishType)));

/** The badge that says who plays, while the boss still dies, and for how much at most. */
export async function showPlays<B extends Badge>(prize: Prize, path: string, type: new () => B) {
  const { fish, seat, hub } = prize;
  const most = mostOf(fish);
  await hub.pause(makeRoom(fish, most ? WIDE_WITH_WORDS : WIDE));
  const badge = await prize.open(path, type, seat);
  badge?.tellPlays(nameAt(fish.chairId), most, fishName(fish.fishType));
  return badge;
}

/** While the winner plays, the badge says so, and for how much, and then what he has won, and from whom: the boss has gone by then. */
async function watchGame(prize: Prize) {
  const { fish, settled } = prize;
  const won = sumOf(fish);
  if (won) await showPlays(prize, `game/badges/plays${fish.fishType}`, Badge);
  if ((await settled) && won) showBossBadge(fish, won, besideOf(fish) ?? fishName(fish.fishType));
}

/** What neighbours see of a boss whose winner has no game: whose catch it is, and what it pays, while the boss still dies. */
export const TOLD = {
  watch: ({ fish }: Prize) => showBossBadge(fish),
  watchedAfter: 0,
  othersDontWait: true,
} as const;

/** What most games show to the neighbours. Whose catch it is can be read while the boss still dies. */
export const WATCHED = { watch: watchGame, watchedAfter: 0 };
