/*
 * Builds the window that lists what protects the account, one card for each thing. A click on a
 * card calls the matching method of SafetyCenter; nothing is changed in this window itself. Five
 * cards of 150 with gaps of 14 take up 806 of the window's 872.
 */
import { prefab } from '#engine/prefab';
import { group, icon, type PictureName, panel, plate, pressable, row, rowGround, type Size, text } from '#ui';
import { SafetyCenter } from '../../../../SafetyCenter';

const WINDOW: Size = [872, 420];
const CARD: Size = [150, 214];

/** A row for one thing that protects the account, with the button that changes it. */
const lock = (picture: PictureName | (string & {}), words: string, onClick: () => void) =>
  pressable(
    group(
      CARD,
      rowGround(CARD),
      plate(picture, 98).at(0, 26),
      text(words, 20, { style: 'ink', wrap: CARD[0] - 20 }).at(0, -68),
    ),
    onClick,
  ).node;

export default prefab(SafetyCenter, (it) => {
  const loginPasswordBtn = lock('key', 'safety_loginPassword', () => it.ChangeLoginPasswordLayer());
  const warehousePasswordBtn = lock('safe', 'safety_warehousePassword', () => it.ChangeWarehousePasswordLayer());
  const bindPhoneBtn = lock('phone', 'safety_changeBind', () => it.ChangeBindPhoneLayer());
  const trustBtn = lock('shield', 'safety_trustDevice', () => it.TrustMachineLayer());
  const limitBtn = lock('coin', 'safety_limit', () => it.limitBtnClick());
  // The keys serve twice: they become the names of the nodes, and their order is the order of the
  // cards from left to right. Renaming or moving one changes what is seen or found by name.
  const locks = { loginPasswordBtn, warehousePasswordBtn, bindPhoneBtn, trustBtn, limitBtn };
  for (const [name, node] of Object.entries(locks)) node.name = name;
  const tip = row(10, [icon('shield', 34), text('SafetyCenterTip', 19, { maxWidth: 640 })]);
  // trustBtn is not among the returned parts, so the component can't reach it this way; its click
  // works all the same.
  return {
    node: panel('safety_title', WINDOW, [row(14, Object.values(locks)).at(0, 12), tip.at(0, -142)], () =>
      it.closeBtnClick(),
    ),
    loginPasswordBtn,
    warehousePasswordBtn,
    bindPhoneBtn,
    limitBtn,
  };
});
