// Remembers the x of the panel's buttons and drawers, and puts them back.
import type { BtnPanel } from './BtnPanel';

/** Names of nodes that other features have added to the drawers. */
const IN_LOTTERY = ['btn_lottery_des', 'bugp_papool_fish', 'progressBar', 'percentLabel'];
const IN_UNLOCK = ['unlockNode'];

function placed({ leftMargins, rightBtnNode, menuNode, menuPanelNode, lottery, unlock }: BtnPanel) {
  const groups = [leftMargins.node, rightBtnNode, menuNode, menuPanelNode];
  // the drawer moves by itself
  const buttons = groups.flatMap(({ children }) => children).filter((node) => node !== unlock.node);
  const inside = [
    ...IN_LOTTERY.map((name) => lottery.node.findBelow(name)),
    ...IN_UNLOCK.map((name) => unlock.node.findBelow(name)),
  ];
  return [...groups, ...buttons, lottery.content, unlock.content, ...inside.filter((node) => node !== undefined)];
}

/** Returns a function that puts everything back. */
export function sidePlaces(panel: BtnPanel) {
  const places = placed(panel).map((node) => [node, node.x, node.scaleX] as const);
  return () => {
    for (const [node, x, scaleX] of places) if (node.isValid) Object.assign(node, { x, scaleX });
  };
}
