// Small hints beside what was touched: what an item is, a few words, or what a box holds. The next touch closes them.

import { backOut } from '#engine/ease';
import { clamp } from '#engine/geometry';
import { call, delay, fadeOut, scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import { Sprite } from '#engine/sprite';
import { HEIGHT, WIDTH } from '#engine/stage';
import { column, group, pill, row, text } from '#ui';
import { contentNode } from '../base/notices';
import { contentsOf } from '../items/contentsOf';
import { PackManager } from '../items/PackManager';
import { BgLayer } from './BgLayer';

/** From the nearer edge of what was touched to the middle of the hint. */
const ASIDE = 230;
/** A hint keeps so far from the upper and lower edge of the screen. */
const EDGE = 8;
/** Seconds after which what a box holds fades away. */
const BOX_STAYS = 3;

type Parent = Node | null;

/** A touch of the node tells what the item is. The hint lies above `parent`, or above all of its view. */
export function addTips(node: Node, itemId: number | string, parent?: Parent) {
  onTap(node, () => {
    const words = column(6, [
      text(PackManager.getItemName(itemId), 22, { style: 'gold' }),
      text(PackManager.getDes(itemId), 16, { wrap: 220, align: 0 }),
    ]);
    show(node, row(14, [new Sprite(PackManager.loadPropSpriteFrame(itemId), [84, 84]), words]), 150, parent);
  });
}

/** A touch of the node shows the words. */
export function showWordTips(node: Node, words: string, parent?: Parent) {
  onTap(node, () => show(node, text(words, 18, { wrap: 320 }), 100, parent));
}

/** A touch of the node shows what the box holds. */
export function showBoxContent(node: Node, { awards }: { awards: string }, parent?: Parent) {
  onTap(node, () => {
    const cells = contentsOf(awards).map(({ itemId, count }) =>
      column(2, [
        new Sprite(PackManager.loadPropSpriteFrame(itemId), [62, 62]),
        text(`x${count}`, 18, { style: 'white' }),
      ]),
    );
    const hint = show(node, row(16, cells), 100, parent);
    hint?.run(
      sequence(
        delay(BOX_STAYS),
        fadeOut(1),
        call(() => hint.destroy()),
      ),
    );
  });
}

/** In place of whatever a touch of the node did before. */
export function onTap(node: Node, act: () => void) {
  node.off('touchend');
  if (!node.hears('touchstart')) node.on('touchstart', () => true);
  node.on('touchend', act);
}

function show(near: Node, content: Node, up: number, parent: Parent = null) {
  const place = parent?.isValid ? parent : layerOf(near);
  if (!place) return undefined;
  const { x, y, width, height } = near.worldBox;
  const left = near.toWorld(0, 0).x < WIDTH / 2;
  const size = [content.width + 36, content.height + 30] as const;
  const bubble = group(size, pill(size, { fill: 'rgba(6,33,74,.95)', line: '#ffd764', radius: 18 }), content);
  // what stands beside it can still be seen: the hint lies above the row, or below it where there is no room
  const half = size[1] / 2 + EDGE;
  const above = Math.max(y + up, y + height + half);
  const middle = {
    x: left ? x + ASIDE : x + width - ASIDE,
    y: clamp(above + half <= HEIGHT ? above : y - half, half, HEIGHT - half),
  };
  // the touch that closes the hint also does what it was meant for
  const catcher = group([3000, 3000], bubble).place({ z: 12 });
  catcher.on('touchstart', () => {
    catcher.destroy();
    return false;
  });
  const { x: localX, y: localY } = place.toLocal(middle);
  place.put(catcher.at(localX, localY));
  bubble.scale = 0.6;
  bubble.run(scaleTo(0.14, 1, 1, backOut));
  return catcher;
}

/** The view that a node is in: a hint goes with it. */
function layerOf(node: Node) {
  for (let up: Node | null = node; up; up = up.parent) if (up.get(BgLayer)) return up;
  return contentNode();
}
