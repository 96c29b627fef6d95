// What is on the screen of a table that nobody has asked for, as its player sees it: the boxes of letters and boards, without
// their glow.
import type { Box } from '../src/engine/geometry';
import type { Node } from '../src/engine/node';
import type { Sprite } from '../src/engine/sprite';
import type { Label } from '../src/engine/text/label';

export interface Thing {
  readonly kind: 'announcement' | 'bar' | 'card' | 'news' | 'game' | 'window';
  readonly name: string;
  readonly node: Node;
  /** Nothing while it is there, but cannot be seen yet. */
  readonly box?: Box;
}

const [WIDTH, HEIGHT] = [1136, 640];
const WHOLE = { x: -WIDTH / 2, y: -HEIGHT / 2, width: WIDTH, height: HEIGHT };
/** Letters don't fill their boxes, and what drops in swings a little too far. */
const SLACK = 12;

/** Each game has classes of its own, but they have the same names. */
const has = (node: Node, ...classes: string[]) => node.components.some((one) => classes.includes(one.constructor.name));

const isLetters = (node: Node): node is Label => 'text' in node && !!node.text;
/** Boards can be stretched; light and shadow can not. */
const isBoard = (node: Node) => !!(node as Sprite).picture?.slices;

/** What the server refuses is told at once. */
const ERRORS = 'TipsLayer_1';
/** Numbers that fall from a bar are none of its boards. */
const FALLING = 'tail';

function boxOf(node: Node): Box | undefined {
  const boxes: Box[] = [];
  const look = (one: Node, above: number) => {
    const opacity = (above * one.opacity) / 255;
    if (!one.active || opacity < 0.2) return;
    if (isLetters(one) || isBoard(one)) boxes.push(one.worldBox);
    for (const child of one.children) if (child.name !== FALLING) look(child, opacity);
  };
  look(node, 1);
  if (!boxes.length) return undefined;
  const [x, y] = [Math.min(...boxes.map((box) => box.x)), Math.min(...boxes.map((box) => box.y))];
  const right = Math.max(...boxes.map((box) => box.x + box.width));
  const top = Math.max(...boxes.map((box) => box.y + box.height));
  return { x, y, width: right - x, height: top - y };
}

const wordsOf = (node: Node): string =>
  !node.active ? '' : isLetters(node) ? node.text : node.children.map(wordsOf).filter(Boolean).slice(0, 2).join(' ');

/** They stay for as long as there is something to count. */
const isBar = (node: Node) => node.components.some((one) => /(CountDown|Bar|Pool)$/.test(one.constructor.name));
const TASKS = ['NormalTask', 'GoldTask', 'CookTask'];

export function thingsAt(table: Node): Thing[] {
  const found: Thing[] = [];
  const add = (kind: Thing['kind'], node: Node, box = boxOf(node)) => {
    if (node.live) found.push({ kind, name: `${node.name || kind} "${wordsOf(node)}"`, node, box });
  };
  for (const node of table.findBelow('effectLayer')!.children) {
    const isOfSeat = node.x !== WIDTH / 2 || has(node, 'GatlingScorePanel');
    if (isOfSeat || node.name.startsWith('effectNode')) continue; // there, numbers and coins fly
    add(isBar(node) ? 'bar' : 'announcement', node);
  }
  for (const node of table.findBelow('prizeNode')!.children) add('game', node, boxOf(node) && WHOLE);
  for (const node of table.find('content')!.children) {
    if (!has(node, 'BgLayerClose')) add('card', node);
    else if (node.children.length && node.name !== ERRORS) add('window', node, WHOLE);
  }
  table.walk((node) => {
    if (has(node, 'Announcement')) add('announcement', node);
    else if (has(node, 'SystemMessageNode')) add('news', node);
    else if (has(node, ...TASKS)) add('bar', node.children[0]!);
  });
  return found;
}

export const overlap = ({ box: a }: Thing, { box: b }: Thing) =>
  !!a &&
  !!b &&
  Math.min(a.x + a.width, b.x + b.width) - Math.max(a.x, b.x) > SLACK &&
  Math.min(a.y + a.height, b.y + b.height) - Math.max(a.y, b.y) > SLACK;
