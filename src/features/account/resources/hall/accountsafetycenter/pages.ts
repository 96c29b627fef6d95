// Builds the pages of the account's settings.

import type { Item } from '#engine/node';
import { prefab } from '#engine/prefab';
import { button, column, field, grid, group, pill, pressable, type Size, text, type WordButton } from '#ui';
import { codeField, FIELD, named, newPassword } from '../../../formPieces';
import { SPENDING_LIMITS } from '../../../limits';
import { ChangeBindNode } from '../../../pages/ChangeBindNode';
import { ChangePasswordNode } from '../../../pages/ChangePasswordNode';
import { ChangeQuotaNode } from '../../../pages/ChangeQuotaNode';
import { TrustPhoneNode } from '../../../pages/TrustPhoneNode';

/**
 * Makes a new field on each call, so a page that needs both an old and a new contact gets two
 * independent ones. Only the hint differs between callers; the keyboard and the limit of 60
 * characters stay the same.
 */
const contactField = (words = 'bind_contactHint') => field(FIELD, words, { keyboard: 'email', maxLength: 60 });
/**
 * The pattern matches a digit or a capital X; a small x does not match it.
 */
const idField = () => field(FIELD, 'realName_idHint', { allowed: /[\dX]/, maxLength: 18 });

/** A page with fields, their names and the button below; null in place of a name if the field has its own. */
const page = (fields: readonly (readonly [words: string | null, field: Item])[], sure: WordButton) =>
  column(20, [...fields.map(([words, one]) => (words ? named(words, one) : one)), sure]);

/**
 * The green button that ends a page. Callers pass other words where the press leads to a further
 * step or adds something, as with 'account_next' and 'trust_add'.
 */
const sureButton = (onClick: () => void, words = 'account_save') => button('green', words, onClick, 'large');

/**
 * Builds both steps at once, one over the other in the same group: first the old contact is
 * confirmed, then the new one is entered. Neither step is hidden here, so both are active until
 * something else changes that.
 */
export const changeBind = prefab(ChangeBindNode, (it) => {
  const [editbox_old_ID, editbox_new_ID] = [idField(), idField()];
  const [editbox_old_phonenum, editbox_new_phonenum] = [contactField(), contactField('bind_phoneHint')];
  // Each step has one action, handed both to its code field and to its button, so the two cannot
  // drift apart. The arrow looks up the method when it is called, and void drops the result.
  const confirm = () => void it.confirmCurBindBtnClick();
  const change = () => void it.setNewBindBtnClick();
  const old = codeField(() => it.getVerifyCodeBtnClick_old(), confirm);
  const fresh = codeField(() => it.getVerifyCodeBtnClick_new(), change);
  const editbox_new_name = field(FIELD, 'realName_nameHint', { maxLength: 6 });
  // The rows stand in the order of this list, and the keys on the left are the names shown beside
  // the fields.
  const confirmCurNode = page(
    [
      ['realName_id', editbox_old_ID],
      ['bind_contact', editbox_old_phonenum],
      ['bind_code', old.node],
    ],
    sureButton(confirm, 'account_next'),
  );
  const setNewBindNode = page(
    [
      ['realName_name', editbox_new_name],
      ['realName_id', editbox_new_ID],
      ['bind_phone', editbox_new_phonenum],
      ['bind_code', fresh.node],
    ],
    sureButton(change),
  );
  // A code field comes in parts: its node has already gone into the page, while the box and the
  // sender are returned separately under names for the old and the new contact.
  return {
    node: group([600, 400], confirmCurNode, setNewBindNode),
    confirmCurNode,
    editbox_old_ID,
    editbox_old_phonenum,
    editbox_old_code: old.box,
    sender_old: old.sender,
    setNewBindNode,
    editbox_new_name,
    editbox_new_ID,
    editbox_new_phonenum,
    editbox_new_code: fresh.box,
    sender_new: fresh.sender,
  };
});

/** The size of the list of limits. */
const BOARD: Size = [500, 138];

/**
 * Here the spending limit is chosen from a list that unfolds over the fields, then confirmed with
 * the identity number, the contact and a code.
 */
export const changeQuota = prefab(ChangeQuotaNode, (it) => {
  const change = () => void it.changeQuotaBtnClick();
  const editbox_ID = idField();
  // Named here and not by page, because the whole row is returned as well as the field in it. That
  // is why page gets null for its name below.
  const idRow = named('realName_id', editbox_ID);
  const editbox_phonenum = contactField();
  const { node: codeRow, box: editbox_code, sender } = codeField(() => it.getVerifyCodeBtnClick(), change);
  const curQuotaLabel = text('', 19, { maxWidth: 400 });
  const arrowSprite = text('▾', 26, { colour: '#ffd764' });
  // Positions count from the middle of the bar. It reaches 250 to each side, so the arrow at 226
  // stands 24 from the right edge, and the label moves 16 to the left to leave it room.
  const bar = group([500, 46], pill([500, 46], { radius: 14 }), curQuotaLabel.at(-16, 0), arrowSprite.at(226, 0));
  const chooser = pressable(bar, () => it.quotaBoardBtnClick()).node.place({ name: 'chooser' });
  // Each button keeps its own amount for the click. Three buttons of 146 with two gaps of 12 take
  // 462 of the board's width of 500.
  const limits = SPENDING_LIMITS.map((amount) =>
    button('blue', String(amount), () => it.chooseQuotaBtnClick(amount), [146, 46, 22]),
  );
  const ground = pill(BOARD, { fill: '#072a5e', line: '#ffd764', radius: 22 });
  // No handler is given, so a press between the buttons chooses no limit.
  const quotaBoard = pressable(group(BOARD, ground, grid(3, 12, limits))).node;
  const fields = page(
    [
      [null, chooser],
      [null, idRow],
      ['bind_contact', editbox_phonenum],
      ['bind_code', codeRow],
    ],
    sureButton(change),
  );
  // The board comes after the fields in the group so that it lies over them; in the opposite order
  // they would cover it.
  return {
    node: group([600, 400], fields, quotaBoard),
    chooser,
    editbox_ID,
    idRow,
    editbox_phonenum,
    editbox_code,
    sender,
    curQuotaLabel,
    quotaBoard,
    arrowSprite,
  };
});

export const changePassword = prefab(ChangePasswordNode, (it) => {
  const change = () => void it.changePasswordBtnClick();
  const [editbox_newpassword, editbox_passwordagain] = newPassword(change);
  const editbox_phonenum = contactField();
  const { node: codeRow, box: editbox_code, sender } = codeField(() => it.getVerifyCodeBtnClick(), change);
  // Kept in a constant because the button is both placed in the page and returned.
  const sureBtn = sureButton(change);
  const fields = page(
    [
      ['pdNewPassword', editbox_newpassword],
      ['pdAgPassword', editbox_passwordagain],
      ['bind_contact', editbox_phonenum],
      ['bind_code', codeRow],
    ],
    sureBtn,
  );
  const node = group([600, 400], fields);
  return { node, editbox_newpassword, editbox_passwordagain, editbox_phonenum, editbox_code, sender, sureBtn };
});

/**
 * Offers one of two things: removing the trusted contact or adding one. Both parts start inactive,
 * so nothing is seen until one of them is made active.
 */
export const trustPhone = prefab(TrustPhoneNode, (it) => {
  const [remove, add] = [() => it.unBindBtnClick(), () => it.bindBtnClick()];
  const [editbox_old_phonenum, editbox_new_phonenum] = [contactField(), contactField()];
  const old = codeField(() => it.getVerifyCodeBtnClick_old(), remove);
  const fresh = codeField(() => it.getVerifyCodeBtnClick_new(), add);
  // The two parts have the same rows and differ only in their fields and button, so they are laid
  // out in one place.
  const part = (contact: Item, code: Item, sure: WordButton) =>
    page(
      [
        ['bind_contact', contact],
        ['bind_code', code],
      ],
      sure,
    ).place({ active: false });
  const unbindNode = part(editbox_old_phonenum, old.node, button('red', 'trust_remove', remove, 'large'));
  const bindNode = part(editbox_new_phonenum, fresh.node, sureButton(add, 'trust_add'));
  return {
    node: group([600, 400], unbindNode, bindNode),
    unbindNode,
    editbox_old_phonenum,
    editbox_old_code: old.box,
    sender_old: old.sender,
    bindNode,
    editbox_new_phonenum,
    editbox_new_code: fresh.box,
    sender_new: fresh.sender,
  };
});
