// What is on the screen of a table that nobody has asked for, as its player sees it: the boxes of letters and boards, without
// their glow.

import { isBoss, SCRIPTED } from '../../src/core/fish/species';
import type { Box } from '../../src/engine/geometry';
import type { Node } from '../../src/engine/node';
import { boxOf, isLetters } from '../../src/scenes/table/effects/places';
import type { Fish } from '../../src/scenes/table/sea/Fish';
import type { Spotlight } from '../../src/scenes/table/sea/Spotlight';
import type { HoldMark } from '../../src/scenes/table/seats/HoldMark';

export interface Thing {
  readonly kind:
    | 'announcement'
    | 'bar'
    | 'card'
    | 'news'
    | 'game'
    | 'window'
    | 'panel'
    | 'badge'
    | 'sum'
    | 'boss'
    | 'offer'
    | 'fight';
  readonly name: string;
  readonly node: Node;
  /** Nothing while it is there, but cannot be seen yet. */
  readonly box?: Box;
}

const [WIDTH, HEIGHT] = [1136, 640];
const WHOLE = { x: 0, y: 0, width: WIDTH, height: HEIGHT };
/** Letters don't fill their boxes, and what drops in swings a little too far. */
const SLACK = 12;

/** Each game has classes of its own, but they have the same names. */
const has = (node: Node, ...classes: string[]) => node.components.some((one) => classes.includes(one.constructor.name));

/** What the server refuses is told at once. */
const ERRORS = 'TipsLayer_1';
/** Numbers that fall from a bar are none of its boards. */
const FALLING = 'tail';

const wordsOf = (node: Node): string =>
  !node.active ? '' : isLetters(node) ? node.text : node.children.map(wordsOf).filter(Boolean).slice(0, 2).join(' ');

/** They stay for as long as there is something to count. */
const isBar = (node: Node) =>
  node.components.some((one) => /(CountDown|Bar|Pool|ElectricityCatchFish)$/.test(one.constructor.name));
const TASKS = ['NormalTask', 'GoldTask', 'CookTask'];

/** Numbers fill three quarters of their height. */
function lettersOf(sum: Node) {
  const box = boxOf(sum);
  return box && { ...box, y: box.y + box.height / 8, height: box.height * 0.75 };
}

/** Also one that is dying. Who swims is hunted; who comes or dies has the stage. */
const bossIn = ({ components }: Node) =>
  components.find((one): one is Fish => 'isDie' in one && isBoss((one as Fish).fishData?.iFishType));

/** How wide bosses are. */
const WIDTHS = Object.fromEntries(
  SCRIPTED.filter(({ type }) => isBoss(type)).map(({ type, look }) => [type, look.size]),
);

/** The middle of a boss: his face, as long as he can be seen. */
function faceOf({ node, fishNode, fishData }: Fish): Box | undefined {
  const size = (WIDTHS[fishData?.iFishType] ?? 0) / 2;
  const { x, y } = node.toWorld(0, 0);
  if (!size || !fishNode?.live || x < 0 || x > WIDTH || y < 0 || y > HEIGHT) return undefined;
  return { x: x - size / 2, y: y - size / 2, width: size, height: size };
}

/** Says that the cannon rests. */
const signOf = ({ components }: Node) => components.find((one): one is HoldMark => 'sign' in one)!.sign;

export function thingsAt(table: Node): Thing[] {
  const found: Thing[] = [];
  const add = (kind: Thing['kind'], node: Node, box = boxOf(node, FALLING)) => {
    if (node.live) found.push({ kind, name: `${node.name || kind} "${wordsOf(node)}"`, node, box });
  };
  for (const node of table.findBelow('effectLayer')!.children) {
    if (has(node, 'GatlingScorePanel', 'ShotScore')) add('panel', node);
    else if (node.name.startsWith('batteryTurnTable')) add('badge', node);
    else if (node.name.startsWith('effectNode'))
      for (const sum of node.children.filter(isLetters)) add('sum', sum, lettersOf(sum));
    else if (node.x === WIDTH / 2) add(isBar(node) ? 'bar' : 'announcement', node);
  }
  const spotlight = table.findBelow('spotlight')!;
  const light = spotlight.components.find((one): one is Spotlight => 'afterwards' in one)!;
  for (const layer of [table.findBelow('fishLayer')!, spotlight]) {
    layer.walk((node) => {
      const boss = node.opacity ? bossIn(node) : undefined;
      if (boss) found.push({ kind: light.has(node) ? 'boss' : 'fight', name: node.name, node, box: faceOf(boss) });
    });
  }
  for (const node of table.findBelow('prizeNode')!.children) add('game', node, boxOf(node) && WHOLE);
  for (const node of table.find('content')!.children) {
    if (!has(node, 'BgLayerClose')) add('card', node);
    else if (node.children.length && node.name !== ERRORS) add('window', node, WHOLE);
  }
  table.walk((node) => {
    if (has(node, 'Announcement')) add('announcement', node);
    else if (has(node, 'SystemMessageNode')) add('news', node);
    else if (has(node, 'RoomInvitation')) add('offer', node.children[0]!);
    else if (has(node, ...TASKS)) add('bar', node.children[0]!);
    else if (has(node, 'HoldMark')) add('panel', signOf(node));
  });
  return found;
}

/** Kinds that may lie on one place. */
const MAY_MEET = [
  // what darkens the table is above all that stays
  ['game', 'bar panel badge sum boss'],
  ['window', 'bar panel badge sum boss'],
  // nothing lies over who has the stage
  ['boss', 'boss fight'],
  // and below what his hunters win
  ['fight', 'sum badge panel game window news fight'],
] as const;
/** What stands over a boss all the same: that he leaves, and the great sum of whoever has won one. */
const HIS_OWN = /离开了|^excellentNode|^sumOfStage/;
const mayMeet = (one: Thing, other: Thing) =>
  MAY_MEET.some(([kind, others]) => one.kind === kind && others.split(' ').includes(other.kind)) ||
  (/boss|fight/.test(one.kind) && HIS_OWN.test(other.name));

export function overlap(one: Thing, other: Thing) {
  const [a, b] = [one.box, other.box];
  if (!a || !b || mayMeet(one, other) || mayMeet(other, one)) return false;
  const across = Math.min(a.x + a.width, b.x + b.width) - Math.max(a.x, b.x);
  return across > SLACK && Math.min(a.y + a.height, b.y + b.height) - Math.max(a.y, b.y) > SLACK;
}
