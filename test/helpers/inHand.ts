// How the game lies in the hand: finds letters that are too small or cut, and buttons that a finger misses.

import type { Node } from '#engine/node';
import { stage } from '#engine/stage';
import { Label } from '#engine/text/label';
import { listens, touches } from '#engine/touch';
import { notWhole } from './cutOff';

// in pixels of the page, whose size on a phone has to do with that of eyes and fingers
/** Smaller letters cannot be read. */
const LEGIBLE = 10.9;
/** Smaller buttons are missed: 40, less what is lost between pixels. */
const FINGER = 39;

const pathOf = (node: Node | null): string => (node ? [pathOf(node.parent), node.name].filter(Boolean).join('/') : '');

/** What can be seen. What is faint, or small while it moves, is about to come or to go. */
function* seen(node: Node, above = 1): Generator<Node> {
  const opacity = (above * node.opacity) / 255;
  if (!node.active || opacity < 0.2 || (node.moves() && Math.abs(node.scaleY) < 0.9)) return;
  if (isInWindow(node)) yield node;
  else if (node.clips) return;
  for (const child of node.children) yield* seen(child, opacity);
}

function isInWindow(node: Node) {
  const { x, y, width, height } = node.worldBox;
  const { x: left, y: top } = stage.fromPage(0, 0);
  return x + width > left && x < left + stage.visibleWidth && y < top && y + height > top - stage.visibleHeight;
}

function lettersOf(label: Label) {
  const { a, b, c, d } = label.worldMatrix;
  return label.letterSize * Math.min(Math.hypot(a, b), Math.hypot(c, d)) * stage.pageScale;
}

/** Width and height of where a finger touches it, tried from its middle outwards: neighbours take their share. */
function fieldOf(node: Node) {
  const { x, y, width, height } = node.worldBox;
  const room = (across: number, down: number) => {
    let pixels = 0;
    for (let isMeant = true; isMeant && pixels <= FINGER; pixels++) {
      const away = (pixels + 0.5) / stage.pageScale;
      const point = { x: x + width / 2 + across * away, y: y + height / 2 + down * away };
      isMeant = touches.meant(point).next().value === node;
    }
    return pixels - 1;
  };
  return [room(-1, 0) + room(1, 0), room(0, -1) + room(0, 1)] as const;
}

/** One line for each text and each button on the screen that a phone of this size shows too small, or not whole. */
export function tooSmall(): string[] {
  const found: string[] = [];
  const drawn = [...seen(stage.world)];
  for (const node of drawn) {
    if (node instanceof Label && node.text.trim()) {
      const size = lettersOf(node);
      if (size < LEGIBLE) found.push(`letters ${size.toFixed(1)}: "${node.text}" ${pathOf(node)}`);
    }
    if (!listens(node) || !touches.isSmall(node) || !touches.reaches(node)) continue;
    const [width, height] = fieldOf(node);
    if (Math.min(width, height) < FINGER) found.push(`field ${width} x ${height}: ${pathOf(node)}`);
  }
  for (const [fault, node] of notWhole(drawn)) {
    found.push(`${fault}: ${node instanceof Label ? `"${node.text}" ` : ''}${pathOf(node)}`);
  }
  return found;
}
