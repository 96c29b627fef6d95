// A read-only view of the running game for those who drive it from outside: `window.game`. Players never load it.
import type { Node } from './node';
import { page } from './page';
import { probed, probedViews } from './probe';
import { stage } from './stage';
import { Label } from './text/label';

/** What can be read on it. */
function textOf(node: Node): string {
  if (!node.active) return '';
  return node instanceof Label ? node.text : node.children.map(textOf).filter(Boolean).join(' ');
}

const isSeen = (node: Node | null): boolean => !node || (node.active && node.opacity > 0 && isSeen(node.parent));

/** A bare name finds the first node of that name, a path starts in the scene. */
function find(path: string) {
  const node = path.includes('/') ? stage.scene?.find(path) : stage.world.findBelow(path);
  if (!node) return null;
  const box = node.worldBox;
  const scale = stage.pageScale;
  const corner = stage.toPage({ x: box.x, y: box.y + box.height });
  return {
    ...page.boxOf({ ...corner, width: box.width * scale, height: box.height * scale }),
    visible: isSeen(node),
    text: textOf(node),
  };
}

const tree = (depth = 4, node: Node = stage.world, indent = ''): string =>
  [
    `${indent}${node.name || '·'}${node.active ? '' : ' (hidden)'}`,
    ...(depth > 0 ? node.children.map((child) => tree(depth - 1, child, `${indent}  `)) : []),
  ].join('\n');

export function openProbe() {
  const game = {
    get scene() {
      return stage.sceneName;
    },
    get views() {
      return probedViews.names();
    },
    get state() {
      return Object.fromEntries(Object.entries(probed).map(([name, read]) => [name, read()]));
    },
    find,
    tree: (depth?: number) => tree(depth),
  };
  Object.defineProperty(window, 'game', { value: Object.freeze(game) });
}
