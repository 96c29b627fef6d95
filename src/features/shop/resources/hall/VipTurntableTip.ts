/*
 * Builds the question before a turn of the wheel, with a box to tick. The component writes the
 * text and reads the tick.
 */
import { prefab } from '#engine/prefab';
import { box, button, checkBox, text } from '#ui';
import { VipTurntableTip } from '../../vip/VipTurntableTip';

export default prefab(VipTurntableTip, (it) => {
  const t1 = text('', 24, { wrap: 460 }).at(0, 54);
  const checkToggle = checkBox('vipTips2');
  const cancel = button('blue', 'common_cancel', () => it.cancelBtnClick(), 'large').node.at(-116, -94);
  const sure = button('yellow', 'vipWheel_spin', () => it.sendTurnTableCommand(), 'large').node.at(116, -94);
  const items = [t1, checkToggle.node.at(0, -14), cancel, sure.place({ name: 'sure' })];
  // Closing the box does the same as the cancel button, so neither way sends the command.
  return { node: box('common_tips', items, () => it.cancelBtnClick()), t1, checkToggle };
});
