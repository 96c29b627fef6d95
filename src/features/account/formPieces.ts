// What the forms of the account are made of: a picture of what it is about, fields with their names, and a button.
import type { Item } from '#engine/node';
import {
  button,
  column,
  emblem,
  field,
  group,
  labelled,
  type PictureName,
  panel,
  row,
  text,
  type WordButton,
} from '#ui';
import { CodeSender } from './CodeSender';

const WIDTH = 740;
export const FIELD = 330;
/** Above the fields. */
const TOP = 76;
/** Between the parts. */
const GAP = 16;
/** The room below the button. */
const BOTTOM = 40;
/** The height of a note below the fields. */
const NOTE = 48;
/** Between fields: each has room for a finger. */
const APART = 20;

/** A field with its name in front of it. `form` makes these itself; this is for fields that come and go. */
export const named = (words: string, one: Item) => labelled(words, one, 156);

interface Form {
  readonly title: string;
  readonly picture: PictureName | (string & {});
  /** The words in front of each field, as keys of the language tables; null for a part that has its own. */
  readonly fields: readonly (readonly [words: string | null, field: Item])[];
  /** An explanation of up to two lines below the fields. */
  readonly note?: Item;
  readonly sure: WordButton;
  readonly onClose?: () => void;
}

/** A window with such fields. It is as high as they need. */
export function form({ title, picture, fields, note, sure, onClose }: Form) {
  const list = column(
    APART,
    fields.map(([words, one]) => (words ? named(words, one) : one)),
  );
  const below = note ? GAP + NOTE : 0;
  const height = TOP + list.height + below + GAP + sure.node.height + BOTTOM;
  const listY = height / 2 - TOP - list.height / 2;
  const items: Item[] = [emblem(picture).at(-270, listY), list.at(70, listY)];
  if (note) items.push(group([680, NOTE], note).at(0, listY - list.height / 2 - GAP - NOTE / 2));
  sure.node.name = 'sureBtn';
  return panel(
    title,
    [WIDTH, height],
    [...items, sure.node.at(0, BOTTOM + sure.node.height / 2 - height / 2)],
    onClose,
  );
}

/** The explanation in a form. */
export const formNote = (words: string) => text(words, 17, { wrap: 680, colour: '#bfeaff' });

const PASSWORD = { maxLength: 10, password: true, autocomplete: 'new-password' } as const;

/**
 * Two fields for a new password, which the player types twice; Enter leads from the first to the second, then calls `onReturn`.
 */
export function newPassword(onReturn: () => void) {
  const again = field(FIELD, 'reset_pwd', { ...PASSWORD, onReturn });
  const password = field(FIELD, 'set_pwd', { ...PASSWORD, onReturn: () => again.focus() });
  return [password, again] as const;
}

/** A field for six digits, with the button that has them sent. */
export function codeField(onSend: () => void, onReturn: () => void) {
  const width = 150;
  const box = field(FIELD - width - 10, 'bind_codeHint', {
    allowed: /\d/,
    keyboard: 'numeric',
    autocomplete: 'one-time-code',
    maxLength: 6,
    onReturn,
  });
  const getCodeBtn = button('blue', 'account_getCode', onSend, [width, 46, 20]);
  getCodeBtn.node.name = 'getCodeBtn';
  const countDownLabel = text('', 22, { style: 'white' }).place({ active: false });
  getCodeBtn.node.add(countDownLabel.at(0, 1));
  const sender = new CodeSender(getCodeBtn, countDownLabel);
  const node = row(10, [box, getCodeBtn]);
  node.addComponent(sender);
  return { node, box, sender };
}

/** Two fields for an identity card: the name and the number. */
export function cardFields(onReturn: () => void) {
  const number = field(FIELD, 'realName_idHint', { allowed: /[\dXx]/, maxLength: 18, onReturn });
  number.onChange = (text) => {
    number.text = text.toUpperCase();
  };
  const name = field(FIELD, 'realName_nameHint', { maxLength: 6, onReturn: () => number.focus() });
  return [name, number] as const;
}
