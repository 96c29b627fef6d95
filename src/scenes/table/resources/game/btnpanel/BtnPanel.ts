// All buttons over the sea.

import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { BtnPanel } from '#scenes/table/panel/BtnPanel';
import { Place } from '#scenes/table/panel/roomButtons';
import { lotteryDrawer, unlockDrawer } from './drawers';
import { leftSide, menu, rightSide } from './sides';
import { skillBar } from './skillBar';
import warheads from './warheads';

/** y of the bar of skills, from the middle of the field. */
const BAR = -283;
/** y of the panel of warheads. */
const WARHEADS = -118;

export default prefab(BtnPanel, (panel) => {
  const bulletPanel = warheads().node.at(0, WARHEADS, { opacity: 0 });
  const bar = skillBar(panel);
  const lottery = lotteryDrawer();
  const unlock = unlockDrawer(bulletPanel);
  const handle = menu(panel);
  const left = leftSide(panel);
  const right = rightSide(panel, unlock);
  const { buyBtn, freeBtn, giftNode, firstChargeNode } = left.buttons;
  const places: Record<Place, Node> = {
    [Place.lottery]: right.lotteryEntry,
    [Place.tickets]: right.ticketNode,
    [Place.unlockDrawer]: unlock.node,
    [Place.unlock]: right.unlockEntry,
    [Place.buy]: buyBtn,
    [Place.firstCharge]: firstChargeNode,
    [Place.freeReward]: freeBtn,
    [Place.gifts]: giftNode,
    [Place.lotteryDrawer]: lottery.node,
  };
  const node = new Node().add(
    lottery,
    right.parts.rightBtnNode,
    left.node,
    handle.menuNode,
    new Node().add(bar).at(0, BAR),
    bulletPanel,
  );
  return {
    node,
    bar,
    crazyNode: bar.skills[103],
    bulletPanel,
    lottery,
    unlock,
    arenaHideNode: Object.values(places),
    firstChargeNode,
    ...handle,
    ...left.parts,
    ...right.parts,
  };
});
