import { prefab } from '#engine/prefab';
import { LARGE, panel, text } from '#ui';
import { wideList } from '#ui/lists/ListViewCtrlHorizontal';
import { LevelUpBattery } from '../../../../skins/LevelUpBattery';
import createItem, { CARD } from './levelUpBatteryItem';

/**
 * The visible part of the row of cards. It is a little higher than a card, for the frame and the mark, and ends in the middle
 * of the sixth card, so that the player sees that there are more.
 */
const VIEW = [832, CARD[1] + 28] as const;

export default prefab(LevelUpBattery, (it) => {
  const scrollView = wideList(createItem, { size: VIEW, itemWidget: CARD[0], spacing: 10, rightPadding: 10 });
  const hint = text('cannon_skinHint', 20, { style: 'white', maxWidth: 640 });
  return {
    node: panel('cannon_skinTitle', LARGE, [hint.at(0, 196), scrollView.at(0, -32)], () => it.closeBtnListener()),
    scrollView,
  };
});
