// Small hints beside what was touched: what an item is, a few words, or what a box holds. The next touch, wherever it is, closes
// them.

import { backOut } from '#engine/ease';
import { clamp } from '#engine/geometry';
import { call, delay, fadeOut, scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import { Sprite } from '#engine/sprite';
import { HEIGHT, WIDTH } from '#engine/stage';
import type { Touch } from '#engine/touch';
import { column, group, pill, row, text } from '#ui';
import { contentNode } from '../base/notices';
import { contentsOf } from '../items/contentsOf';
import { PackManager } from '../items/PackManager';
import { BgLayer } from './BgLayer';

/** From the nearer edge of what was touched to the middle of the hint. */
const ASIDE = 230;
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
    const content = row(14, [new Sprite(PackManager.loadPropSpriteFrame(itemId), [84, 84]), words]);
    show(node, content, 150, parent);
  });
}

/** A touch of the node shows the words; if `stays` is given, for so many seconds. */
export function showWordTips(node: Node, words: string, parent?: Parent, stays?: number) {
  onTap(node, () => {
    const hint = show(node, text(words, 18, { wrap: 320 }), 100, parent);
    if (stays) fadeAfter(stays, hint);
  });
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
    fadeAfter(BOX_STAYS, show(node, row(16, cells), 100, parent));
  });
}

const fadeAfter = (seconds: number, hint?: Node) =>
  hint?.run(
    sequence(
      delay(seconds),
      fadeOut(1),
      call(() => hint.destroy()),
    ),
  );

/** In place of whatever a touch of the node did before. */
export function onTap(node: Node, act: () => void) {
  node.off('touchend');
  node.on('touchend', act);
}

function show(near: Node, content: Node, up: number, parent: Parent = null) {
  const place = parent?.isValid ? parent : layerOf(near);
  if (!place) return undefined;
  const { x, y, width } = near.worldBox;
  const isLeft = near.toWorld(0, 0).x < WIDTH / 2;
  const size = [content.width + 36, content.height + 30] as const;
  const bubble = group(size, pill(size, { fill: 'rgba(6,33,74,.95)', line: '#ffd764', radius: 18 }), content);
  const middle = place.toLocal({
    x: isLeft ? x + ASIDE : x + width - ASIDE,
    y: clamp(y + up, size[1] / 2, HEIGHT - size[1] / 2),
  });
  const catcher = group([3000, 3000]);
  catcher.on('touchstart', ({ point }: Touch) => {
    const isMeant = bubble.contains(point) || near.contains(point); // else a tap on "!" would open the same hint again
    bubble.destroy();
    return isMeant; // beside the hint, the touch also does what it was meant for
  });
  bubble.add(catcher);
  place.find('hint')?.destroy();
  place.put(bubble.at(middle.x, middle.y, { name: 'hint', z: 12, scale: 0.6 }));
  bubble.run(scaleTo(0.14, 1, 1, backOut));
  return bubble;
}

/** The view that a node is in: a hint goes with it. */
function layerOf(node: Node) {
  for (let up: Node | null = node; up; up = up.parent) if (up.get(BgLayer)) return up;
  return contentNode();
}
