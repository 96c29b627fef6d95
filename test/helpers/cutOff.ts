// What is on the screen, but not whole: words that end at a border or lie under something, and buttons that others cover.
import { Button } from '#engine/button';
import type { Box } from '#engine/geometry';
import type { Node } from '#engine/node';
import { PagesView, ScrollView } from '#engine/scroll';
import { Sprite } from '#engine/sprite';
import { stage } from '#engine/stage';
import { Label } from '#engine/text/label';
import { listens, touches } from '#engine/touch';

/** Pixels of the page that nobody misses: letters don't fill their box. */
const SLACK = 3;
/** A button is tried at so many points across, and as many down. */
const GRID = 5;
/** So many of these points others may take. */
const TAKEN = 5;

/** Of a bar, around what fills it. */
const RIM = 2;

const FOREVER: Box = { x: -1e6, y: -1e6, width: 2e6, height: 2e6 };

/** Of the nodes in the order in which they are drawn: each that is not whole, and what is wrong with it. */
export function* notWhole(drawn: readonly Node[]): Generator<readonly [fault: string, node: Node]> {
  const free = uncovered();
  const solid = drawn.filter((node) => free.has(node) && (hasWords(node) || node.get(Button)?.interactable));
  for (const [i, node] of solid.entries()) {
    const cover = hasWords(node) ? coverOfWords(node, solid.slice(i + 1)) : coverOfButton(node);
    if (cover) yield [`covered by ${cover.name || 'a button'}${hasWords(cover) ? ` "${cover.text}"` : ''}`, node];
    const cut = hasWords(node) && !node.moves() && cutOf(node); // news run through
    if (cut) yield [cut, node];
  }
}

const hasWords = (node: Node): node is Label => node instanceof Label && !!node.text.trim();

/** All that no window lies on, not even one that is only just coming: the rest is meant to be covered. */
function uncovered() {
  const all: Node[] = [];
  stage.world.walk((node) => node.live && all.push(node));
  return new Set(all.slice(all.findLastIndex(coversAll) + 1));
}

const coversAll = (node: Node) => listens(node) && beyond(theWindow(), node.worldBox) < 1;

// ── cut ──

/** What cuts the words, or lets them stand out. */
function cutOf(label: Label): string | undefined {
  const masks = masksOf(label);
  const board = boardOf(label);
  const borders: (readonly [what: string, box: Box])[] = masks.map((mask) => ['its mask', shownBy(mask)]);
  if (!masks.length) borders.push(['the window', theWindow()]);
  if (board) borders.push(['its box', board.worldBox]);
  for (const [what, box] of borders) {
    const far = beyond(label.worldBox, box);
    if (far > SLACK) return `${Math.round(far)} px beyond ${what}`;
  }
  return undefined;
}

function masksOf(node: Node) {
  const masks: Node[] = [];
  for (let up = node.parent; up; up = up.parent) if (up.clips) masks.push(up);
  return masks;
}

/** What a mask shows, sooner or later: also what can be scrolled there. */
function shownBy(mask: Node): Box {
  if (mask.get(PagesView)) return FOREVER;
  const box = mask.worldBox;
  const scroller = mask.get(ScrollView);
  if (!scroller) return box;
  const content = scroller.content.worldBox;
  const [x, y] = [Math.min(box.x, content.x), Math.min(box.y, content.y)];
  return scroller.horizontal
    ? { ...box, x, width: Math.max(box.x + box.width, content.x + content.width) - x }
    : { ...box, y, height: Math.max(box.y + box.height, content.y + content.height) - y };
}

/** The painted box on which the words stand, if the nearest thing below their middle has borders. None holds what scrolls. */
function boardOf(label: Node): Node | undefined {
  const middle = middleOf(label);
  for (let node: Node | null = label; node?.parent && !node.clips; node = node.parent) {
    const { children } = node.parent;
    const below = children.slice(0, children.indexOf(node)).reverse();
    const boards = [...below, node.parent].filter((one) => one instanceof Sprite && one.active && one.contains(middle));
    const [board, under] = boards as Sprite[];
    if (!board) continue;
    if (!board.picture.slices) return undefined;
    return under && fills(board, under) ? under : board;
  }
  return undefined;
}

/** Whether it is what fills a bar: as high as that, but shorter. */
const fills = (board: Node, bar: Node) => board.width < bar.width && Math.abs(board.height - bar.height) <= RIM * 2;

function theWindow(): Box {
  const { visibleWidth: width, visibleHeight: height } = stage;
  const { x, y } = stage.fromPage(0, 0);
  return { x, y: y - height, width, height };
}

/** How far one box comes out of another, in pixels of the page. */
const beyond = (box: Box, around: Box) =>
  stage.pageScale *
  Math.max(
    around.x - box.x,
    box.x + box.width - around.x - around.width,
    around.y - box.y,
    box.y + box.height - around.y - around.height,
  );

// ── covered ──

/** Words with a board of their own are a bubble that the player has called up. */
function coverOfWords(label: Label, later: readonly Node[]) {
  const box = visibleBox(label);
  const isBubble = (other: Node) => hasWords(other) && boardOf(other)?.contains(middleOf(label));
  const covers = (other: Node) => [...painted(other)].some((part) => meet(box, visibleBox(part)));
  return later.find((other) => !isIn(label, other) && !isBubble(other) && covers(other));
}

/** A button may be touched beyond what is seen of it. */
function* painted(node: Node): Generator<Node> {
  if (!node.active || !node.opacity) return;
  if (node instanceof Sprite || hasWords(node)) yield node;
  for (const child of node.children) yield* painted(child);
}

/** What the masks around it leave of its box. */
function visibleBox(node: Node) {
  let box = node.worldBox;
  for (const mask of masksOf(node)) box = commonPart(box, mask.worldBox);
  return box;
}

function commonPart(a: Box, b: Box): Box {
  const [x, y] = [Math.max(a.x, b.x), Math.max(a.y, b.y)];
  return {
    x,
    y,
    width: Math.min(a.x + a.width, b.x + b.width) - x,
    height: Math.min(a.y + a.height, b.y + b.height) - y,
  };
}

function meet(a: Box, b: Box) {
  const { width, height } = commonPart(a, b);
  return width * stage.pageScale > SLACK && height > 0 && height > Math.min(a.height, b.height) / 3;
}

/** Who else gets the touches that are meant for what is seen of a button. */
function coverOfButton(button: Node) {
  const { x, y, width, height } = visibleBox(button);
  if (width <= 0 || height <= 0) return undefined;
  const covers: Node[] = [];
  for (let i = 0; i < GRID * GRID; i++) {
    const across = ((i % GRID) + 0.5) / GRID;
    const down = (Math.floor(i / GRID) + 0.5) / GRID;
    const [top] = touches.at({ x: x + width * across, y: y + height * down });
    if (top && !isIn(top, button) && !isIn(button, top)) covers.push(top);
  }
  return covers.length > TAKEN ? covers[0] : undefined;
}

const isIn = (node: Node | null, outer: Node): boolean => !!node && (node === outer || isIn(node.parent, outer));

const middleOf = ({ worldBox: { x, y, width, height } }: Node) => ({ x: x + width / 2, y: y + height / 2 });
