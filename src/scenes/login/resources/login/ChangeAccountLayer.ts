// The window with the accounts that this device remembers.

import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import { button, closeButton, column, group, panel, pressable, row, rowGround, scroll, text, tick } from '#ui';
import { SwitchAccount } from '../../SwitchAccount';
import { SwitchAccountItem } from '../../SwitchAccountItem';

/**
 * Builds the window and the template of its rows, and hands the nodes to SwitchAccount and
 * SwitchAccountItem. Taps go the other way, through closures over those components. The list
 * starts empty: SwitchAccount calls itemPrefab for each account and puts the rows into mContent.
 */
const ROW = [540, 70] as const;

const itemPrefab = prefab(SwitchAccountItem, (item) => {
  const selectNode = group(ROW, rowGround(ROW, 'ready'), tick(28).at(-240, 0)).place({ name: 'selected' });
  const accountLabel = text('', 22, { style: 'ink', align: 0, maxWidth: 260 }).at(-150, 10);
  const idLabel = text('', 14, { style: 'ink', align: 0 }).at(-150, -17, { opacity: 170 });
  // onDelete is looked up at the tap, since it is set only after the row has been built.
  const deleteBtn = closeButton(() => item.onDelete?.(), 18).at(235, 0, { name: 'accmgr_x' });
  const face = new Sprite(undefined, [50, 50]).at(-192, 0);
  const node = group(ROW, rowGround(ROW, 'open'), selectNode, face, accountLabel, idLabel, deleteBtn);
  pressable(node, () => item.onChoose?.());
  return { node, selectNode, face, accountLabel, idLabel, deleteBtn };
});

export default prefab(SwitchAccount, (accounts) => {
  const mContent = column(8);
  const sure = button('yellow', 'common_ok', () => accounts.sureBtnClick(), 'large');
  const create = button('green', 'login_newAccount', () => accounts.createAccountClick(), 'large');
  const buttons = row(60, [create.node.place({ name: 'button_accCreate' }), sure.node.place({ name: 'button_sure' })]);
  // Four rows need 4 * 70 + 3 * 8 = 304, just over the height of 300, so three fit whole.
  const list = scroll([570, 300], mContent);
  const node = panel('login_switchTitle', [640, 500], [list.at(0, 40), buttons.at(0, -180)], () =>
    accounts.btnCloseClick(),
  );
  return { node, mContent, itemPrefab };
});
