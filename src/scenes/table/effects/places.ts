// Keeps things over the sea from covering each other. The number of a catch is the least important: it looks for a free
// place, and disappears when something else comes there. Badges and running sums are hidden while something more
// important covers them, and shown again afterwards.
import { contentNode } from '#core/base/notices';
import { TableConfig } from '#core/fish/TableConfig';
import { GameUtil } from '#core/player/GameUtil';
import { turns } from '#core/popups/turns';
import { Component } from '#engine/component';
import type { Box, Point } from '#engine/geometry';
import type { Node } from '#engine/node';
import type { Sprite } from '#engine/sprite';
import { WIDTH } from '#engine/stage';
import type { Label } from '#engine/text/label';
import { isGreat, leads } from '../rank';
import type { FishLayer } from '../sea/FishLayer';
import { AT_SEATS, isStar, Spotlight } from '../sea/Spotlight';
import { runningSums } from '../seats/runningSums';
import { MOST } from './Badge';
import { isNeighbours, isPlain, isRare, SLOT } from './badges';
import type { EffectLayer } from './EffectLayer';

const standing = new Set<Node>();
/** What players say: no sum lies on it, but it hides no badge. */
export const said = new Set<Node>();

/** For nodes over the sea that are not on the effect layer: their places count as taken while they are visible. */
export class Standing extends Component {
  constructor(private readonly among = standing) {
    super();
  }

  override onEnable() {
    this.among.add(this.node);
  }

  override onDisable() {
    this.among.delete(this.node);
  }
}

/** Whether a panel lies over that node. */
export const isBehindPanel = ({ worldBox }: Pick<Node, 'worldBox'>) =>
  boxesOf([...standing]).some((box) => overlaps(box, worldBox));

/** Whether a panel or what a player says lies over it. */
export const isBehindStanding = ({ worldBox }: Pick<Node, 'worldBox'>) =>
  boxesOf([...standing, ...said]).some((box) => overlaps(box, worldBox));

/** What a cannon needs at each side of its foot, and above it. */
export const CANNON = { aside: 66, high: 142 };
/** The places of all cannons, wherever they aim. */
export const CANNON_BOXES: readonly Box[] = TableConfig._CHAIRS_POS.map(({ x, y }) => ({
  x: x - TableConfig.BARREL_LENGTH,
  y: y ? y - CANNON.high : y,
  width: 2 * TableConfig.BARREL_LENGTH,
  height: CANNON.high,
}));

/** The player's own seat: his cannon, his purse, and the place above it where his gains are told. */
export function ownSeat(): Box {
  const { x } = TableConfig._CHAIRS_POS[GameUtil.instance.myRelativeChairId]!;
  const [left, right] = x < WIDTH / 2 ? [0, x + CANNON.aside] : [x - CANNON.aside, WIDTH];
  return { x: left, y: 0, width: right - left, height: CANNON.high };
}

/** Name of a node that has no letters and is no board, but still hides numbers: the disc of a badge, or a figure. */
export const SOLID = 'solid';

/** Name of the sum that the player has won himself. */
export const OWN_SUM = 'ownSum';

/** Least opacity of something that covers others. */
const SEEN = 0.2;

export const isLetters = (node: Node): node is Label => 'text' in node && !!node.text;
/** Whether a node is a board. Only boards can be stretched, not light or shadow. */
const isBoard = (node: Node) => !!(node as Sprite).picture?.slices;

/** The box around all visible letters and boards of a node. Children with the name `without` are left out. */
export function boxOf(node: Node, without?: string): Box | undefined {
  let [left, bottom, right, top] = [Infinity, Infinity, -Infinity, -Infinity];
  const look = (one: Node, above: number) => {
    const opacity = (above * one.opacity) / 255;
    if (!one.active || opacity < SEEN) return;
    if (isLetters(one) || isBoard(one)) {
      const { x, y, width, height } = one.worldBox;
      [left, bottom] = [Math.min(left, x), Math.min(bottom, y)];
      [right, top] = [Math.max(right, x + width), Math.max(top, y + height)];
    }
    for (const child of one.children) if (child.name !== without) look(child, opacity);
  };
  look(node, 1);
  return left < right ? { x: left, y: bottom, width: right - left, height: top - bottom } : undefined;
}

const boxesOf = (nodes: Iterable<Node>) => [...nodes].flatMap((one) => (one.live && boxOf(one)) || []);

const solidIn = (nodes: readonly Node[]) =>
  nodes.flatMap((one) => {
    const part = one.name === SOLID ? one : one.findBelow(SOLID);
    return part?.live ? part.worldBox : [];
  });

/** What the seats show of a bounty: it is the first to give way, also to badges and to every fish that leads. */
export const seatMarks = new Set<Node>();

/** What belongs to the seats: badges, the running sums of guns, and marks. */
const ofSeats = ({ node }: EffectLayer) => [
  ...node.children.filter(({ name }) => name.startsWith(SLOT)),
  ...runningSums,
  ...seatMarks,
];

/** Places of what every player should read. */
function announced(
  { node, prizeNode, effectNode2, effectNode3 }: EffectLayer,
  seats: readonly Node[],
  isStaged = false,
) {
  // marks at a seat may lie in a layer of their own, which is no news either
  const others = new Set([effectNode2, effectNode3, ...seats, ...seats.map(({ parent }) => parent)]);
  const shows = node.children.filter((one) => !others.has(one));
  const cards = contentNode()?.children ?? [];
  const stays = [...standing].filter(({ parent }) => !isStaged || !comingBack.has(parent!));
  return [...boxesOf([...shows, ...prizeNode.children, ...cards, ...stays]), ...solidIn([...shows, ...stays])];
}

/** What leaves for a moment, and comes back to its place: nobody else settles there. */
export const comingBack = new Set<Node>();
export const keptPlaces = () => [...comingBack].flatMap(({ live, children }) => (live ? boxesOf(children) : []));

/**
 * All places over the sea that are taken now. A board may stand where the seats show something of a bounty, which then hides;
 * `isStaged`: also where something leaves for the boss who has the stage.
 */
export function takenPlaces(hub: EffectLayer, { isBoard = false, isStaged = false } = {}) {
  const seats = ofSeats(hub);
  const staying = isBoard ? seats.filter((one) => !seatMarks.has(one)) : seats;
  return [...announced(hub, seats, isStaged), ...boxesOf([...staying, ...said]), ...solidIn(staying)];
}

/** Closer than this to who leads the eye, a neighbour's badge would pass for his. */
const BESIDE_LEADER = 40;

/**
 * Hides badges and running sums while something more important covers them, or a boss has the stage there. A neighbour's badge leaves
 * the whole stage to him, and the whole sea to an eel or a totem of the player's. It makes room for whoever is caught there, unless he sits
 * at that seat; one that doesn't tell of a boss also for a boss, and a plain one for every great fish, and beside who leads the eye.
 */
export function hideCovered(hub: EffectLayer, sea?: FishLayer) {
  const isCaughtIn = (area: Box) => !!sea?.isPartingIn(area, (type) => leads(type) && !AT_SEATS[type]);
  const hasBoss = (area: Box) => !!sea?.isCoveredBy(area, isStar);
  const isBesideLeader = (area: Box) => !!sea?.isCoveredBy(around(area, BESIDE_LEADER), leads);
  const hasGreat = (area: Box) => !!sea?.isCrossed(area, 0, isGreat) || isBesideLeader(area);
  const seats = ofSeats(hub).filter(({ live }) => live);
  if (!seats.length) return;
  const news = announced(hub, seats);
  const sums = boxesOf(runningSums);
  for (const node of seats) {
    const above = runningSums.has(node) ? news : [...news, ...sums]; // a badge has been read, a sum still counts
    // a badge's clip sets the opacity of the badge itself, so its children are hidden instead
    const shown = runningSums.has(node) ? [node] : node.children;
    for (const one of shown) one.opacity = 255; // what is hidden has no box
    const own = [...boxesOf([node]), ...solidIn([node])];
    const isInTheWay =
      Spotlight.instance?.isAt(node.toWorld(0, 0)) ||
      (seatMarks.has(node) && turns.isInTheWay(node)) ||
      (isNeighbours(node) &&
        (Spotlight.instance?.isOn ||
          Spotlight.instance?.isDimForWeapon ||
          own.some(isCaughtIn) ||
          (!isRare(node) && own.some(hasBoss)) ||
          (isPlain(node) && own.some(hasGreat))));
    const isCovered = isInTheWay || above.some((other) => own.some((box) => overlaps(other, box)));
    for (const one of shown) one.opacity = isCovered ? 0 : 255;
  }
}

/** The most room of a badge that stands there. */
const badgeBox = ({ x, y }: Readonly<Point>): Box => ({ x: x - MOST.width / 2, y: y - MOST.height / 2, ...MOST });
/** Where those of all seats come. */
export const BADGES: readonly Box[] = TableConfig.BADGES_POS.map(badgeBox);

/** Places of what every player should read, apart from all that the seats show. `games`: what neighbours play. */
export const newsBeside = (hub: EffectLayer, games: readonly Node[]) => announced(hub, [...ofSeats(hub), ...games]);

/** Whether something that every player should read lies over what a neighbour plays on that layer. */
export function isBehindNews(hub: EffectLayer, game: Node) {
  const { opacity } = game;
  game.opacity = 255; // what is hidden has no box
  const box = boxOf(game);
  game.opacity = opacity;
  return !!box && newsBeside(hub, [game]).some((other) => overlaps(other, box));
}

/** Whether a badge is shown in that part of the sea. */
export const isBadgeIn = (hub: Node, area: Box) =>
  hub.children.some((one) => one.name.startsWith(SLOT) && overlaps(badgeBox(one), area));

/** Whether a sum of the player's own is shown in that part of the sea. */
export const isOwnSumIn = (hub: Node, area: Box) =>
  hub.children.some(({ children }) =>
    children.some(({ name, x, y, width, height }) => {
      const box = { x: x - width / 2, y: y - height / 2, width, height };
      return name === OWN_SUM && overlaps(box, area);
    }),
  );

/** Whether a badge or such a sum is shown there. */
export const isWonIn = (hub: Node, area: Box) => isBadgeIn(hub, area) || isOwnSumIn(hub, area);

export const overlaps = (a: Box, b: Box) =>
  a.x < b.x + b.width && b.x < a.x + a.width && a.y < b.y + b.height && b.y < a.y + a.height;

/** That box, and as much on each of its sides. */
export const around = ({ x, y, width, height }: Box, away: number): Box => ({
  x: x - away,
  y: y - away,
  width: width + 2 * away,
  height: height + 2 * away,
});

/** The free place nearest to the wished one, straight above or below it; undefined if there is none. */
export function freePlace(wished: Box, taken: readonly Box[], [lowest, highest]: readonly [number, number]) {
  const { x, width, height } = wished;
  const inTheWay = taken.filter((box) => box.x < x + width && x < box.x + box.width);
  const besideThem = inTheWay.flatMap((box) => [box.y + box.height, box.y - height]);
  const away = (y: number) => Math.abs(y - wished.y);
  const nearestFirst = [wished.y, ...besideThem]
    .filter((y) => y >= lowest && y + height <= highest)
    .sort((one, other) => away(one) - away(other));
  const free = nearestFirst.find((y) => !inTheWay.some((box) => overlaps(box, { ...wished, y })));
  return free === undefined ? undefined : { ...wished, y: free };
}
