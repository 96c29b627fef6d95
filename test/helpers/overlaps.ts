// Finds everything that lies over the sea of a table, and whether two of these things cover each other. Only letters and boards
// count, and not the glow around them.

import { isBoss, SCRIPTED } from '#core/fish/species';
import type { Box } from '#engine/geometry';
import type { Node } from '#engine/node';
import { boxOf, isLetters } from '#scenes/table/effects/places';
import type { Fish } from '#scenes/table/sea/Fish';
import type { Spotlight } from '#scenes/table/sea/Spotlight';
import type { HoldMark } from '#scenes/table/seats/HoldMark';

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
    | 'mark'
    | 'sum'
    | 'boss'
    | 'offer'
    | 'fight';
  readonly name: string;
  readonly node: Node;
  /** The area that it covers; undefined while it can't be seen yet. */
  readonly box?: Box;
}

const WIDTH = 1136;
const HEIGHT = 640;
const WHOLE = { x: 0, y: 0, width: WIDTH, height: HEIGHT };
/** How far two boxes may overlap, in units: letters don't fill their boxes, and what drops in swings a little too far. */
const SLACK = 12;

/**
 * Whether a node has a component of one of these classes. They are compared by name, since each game has its own copy of them.
 */
const has = (node: Node, ...classes: string[]) => node.components.some((one) => classes.includes(one.constructor.name));

/** The message box for errors of the server, which may lie over anything. */
const ERRORS = 'TipsLayer_1';
/** The name of numbers that fall from a bar. They don't count as a part of it. */
const FALLING = 'tail';

function wordsOf(node: Node): string {
  if (!node.active) return '';
  if (isLetters(node)) return node.text;
  return node.children.map(wordsOf).filter(Boolean).slice(0, 2).join(' ');
}

/** Whether a node is a bar that counts something, and so stays longer than an announcement. */
const isBar = (node: Node) =>
  node.components.some((one) => /(CountDown|Bar|Pool|ElectricityCatchFish|Aim)$/.test(one.constructor.name));
const TASKS = ['NormalTask', 'GoldTask', 'CookTask'];

/** The area of a sum's digits, which fill three quarters of its height. */
function lettersOf(sum: Node) {
  const box = boxOf(sum);
  return box && { ...box, y: box.y + box.height / 8, height: box.height * 0.75 };
}

/** The boss in a node, if there is one, also while he dies. */
const bossIn = ({ components }: Node) =>
  components.find((one): one is Fish => 'isDie' in one && isBoss((one as Fish).fishData?.iFishType));

/** The widths of the bosses, by type. */
const WIDTHS = Object.fromEntries(
  SCRIPTED.filter(({ type }) => isBoss(type)).map(({ type, look }) => [type, look.size]),
);

/** The area of a boss that must not be covered, which is his middle; undefined if it is outside of the screen. */
function faceOf({ node, fishNode, fishData }: Fish): Box | undefined {
  const size = (WIDTHS[fishData?.iFishType] ?? 0) / 2;
  const { x, y } = node.toWorld(0, 0);
  if (!size || !fishNode?.live || x < 0 || x > WIDTH || y < 0 || y > HEIGHT) return undefined;
  return { x: x - size / 2, y: y - size / 2, width: size, height: size };
}

/** The sign that says why the cannon can't fire. */
const signOf = ({ components }: Node) => components.find((one): one is HoldMark => 'sign' in one)!.sign;

export function thingsAt(table: Node): Thing[] {
  const found: Thing[] = [];
  const add = (kind: Thing['kind'], node: Node, box = boxOf(node, FALLING)) => {
    if (node.live) found.push({ kind, name: `${node.name || kind} "${wordsOf(node)}"`, node, box });
  };
  for (const node of table.findBelow('effectLayer')!.children) {
    if (has(node, 'GatlingScorePanel', 'ShotScore') || node.name === 'besideWeapon') add('panel', node);
    else if (node.name.startsWith('batteryTurnTable')) add('badge', node);
    else if (has(node, 'LevelNote')) add('offer', node);
    else if (node.name.startsWith('effectNode'))
      for (const sum of node.children.filter(isLetters)) add('sum', sum, lettersOf(sum));
    else if (node.x === WIDTH / 2) add(isBar(node) ? 'bar' : 'announcement', node);
  }
  const spotlight = table.findBelow('spotlight')!;
  const light = spotlight.components.find((one): one is Spotlight => 'afterwards' in one)!;
  for (const layer of [table.findBelow('fishLayer')!, spotlight]) {
    layer.walk((node) => {
      const boss = node.opacity ? bossIn(node) : undefined;
      if (!boss) return;
      const isOnStage = light.has(node);
      // it is dark for what the player has caught: nobody looks at the others
      const box = isOnStage || !light.isPlayers ? faceOf(boss) : undefined;
      found.push({ kind: isOnStage ? 'boss' : 'fight', name: node.name, node, box });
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
    else if (has(node, 'PrizeMarks')) add('mark', node.children[0]!);
  });
  return found;
}

/** Which kinds may cover which others. */
const MAY_MEET = [
  // prize games and windows darken the table, and lie above everything that stays there
  ['game', 'bar panel badge mark sum boss'],
  ['window', 'bar panel badge mark sum boss'],
  // a boss on stage is covered by nothing but other bosses
  ['boss', 'boss fight'],
  // a boss who is hunted may be covered by what the hunters win
  ['fight', 'sum badge panel game window news fight'],
] as const;
/** Things that may cover any boss: the words that he leaves, and the great sum of whoever has caught one. */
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
