/*
 * Lays out the window for moving gold into and out of the warehouse. It shows the saved sum, one
 * password field, and a row with an amount and a button for each direction. Both directions share
 * the password, and the component gets the fields and buttons to read and control.
 */
import { prefab } from '#engine/prefab';
import { button, column, field, group, icon, panel, pill, row, type Size, text } from '#ui';
import { SavingMoneyNode } from '../../../warehouse/SavingMoneyNode';
import { passwordField } from './passwordField';

const WINDOW: Size = [600, 400];
const FIELD = 310;
const BUTTON = [150, 50, 23] as const;

export default prefab(SavingMoneyNode, (it) => {
  // Accepts digits only, at most 12, so the largest entry is 999,999,999,999, which a number still
  // holds exactly.
  const amount = (words: string) => field(FIELD, words, { allowed: /\d/, keyboard: 'numeric', maxLength: 12 });
  const savedLabel = text(0, 30, { style: 'gold', maxWidth: 260 });
  const saved = group([360, 58], pill([360, 58], { line: '#ffd764' }), row(10, [icon('coin', 46), savedLabel]));
  const saveMoneyCount = amount('warehouse_saveHint');
  const takeMoneyCount = amount('warehouse_takeHint');
  // As wide as a row below it: 310 for the field, 150 for the button and 14 for the gap make 474.
  const password = passwordField('InputSecPasswordLayer_placeholder', undefined, FIELD + BUTTON[0] + 14);
  const save = button('green', 'warehouse_save', () => it.saveBtnClick(), BUTTON);
  const take = button('yellow', 'warehouse_take', () => it.takeBtnClick(), BUTTON);
  save.node.name = 'saveBtn';
  take.node.name = 'takeBtn';
  const lines = column(16, [saved, password, row(14, [saveMoneyCount, save]), row(14, [takeMoneyCount, take])]);
  return {
    node: panel('warehouse_gold', WINDOW, [lines.at(0, -16)], () => it.closeBtnClick()),
    savedLabel,
    saveMoneyCount,
    takeMoneyCount,
    password,
    buttons: [save, take],
  };
});
