// The board with the whole pay table.

import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { FishList } from '#scenes/table/payTable/FishList';
import { amount, grid, group, LARGE, panel, pill, scroll, text } from '#ui';

const CELL = [118, 112] as const;
/** The frames by kind: small fish, golden fish, special fish and bosses. */
const FRAMES: Readonly<Record<string, { fill: string; line: string }>> = {
  1: { fill: '#1668b8', line: '#6cc4ff' },
  2: { fill: '#1668b8', line: '#ffd764' },
  3: { fill: '#24479c', line: '#ffd764' },
  4: { fill: '#5b2f96', line: '#ffd764' },
};

function item(kind: string, label?: Node) {
  const icon = new Node().at(0, 12);
  const node = group(CELL, pill(CELL, { ...(FRAMES[kind] ?? FRAMES[1]!), radius: 16 }), icon);
  if (label) node.put(label.at(0, 17 - CELL[1] / 2));
  return { node, icon };
}

export default prefab(FishList, (list) => {
  const layoutNode = grid(6, [14, 12]);
  return {
    node: panel('fishList_title', LARGE, [scroll([830, 440], layoutNode).at(0, -18)], () => list.onCloseClick()),
    layoutNode,
    itemNode: (kind, label) => item(kind, amount(label, 20, { maxWidth: 102 })),
    itemNode2: (title) => item('3', title ? text(title, 18, { maxWidth: 102 }) : undefined),
  };
});
