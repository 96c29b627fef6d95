// What players may type. A Chinese letter counts as two others.
import type { EditBox } from '#engine/editbox';

const CHINESE = /[\u4e00-\u9fa5]/;
const NICKNAME = { least: 6, most: 12 };

/** The server has the last word on names; here only their length and their last letter are looked at. */
export function isNickNameOk(name: string) {
  const width = widthOf(name);
  return /[A-Za-z0-9\u4e00-\u9fa5]$/.test(name) && width >= NICKNAME.least && width <= NICKNAME.most;
}

/** 6 to 10 letters and digits, both of them. */
export const isPasswordOk = (password: string) => /^(?=.*[a-z])(?=.*\d)[a-z\d]{6,10}$/i.test(password);

/** What is wrong with a new password and its repetition, as a key of the language tables; nothing when all is well. */
export function passwordFault(password: string, again: string) {
  if (!password) return 'pls_reinput_pwd';
  if (!isPasswordOk(password)) return 'password_limit';
  return password === again ? undefined : 'password_different';
}

/** The same for the whole account. */
export function accountFault(name: string, password: string, again: string) {
  if (!name) return 'pls_input_nickname';
  return isNickNameOk(name) ? passwordFault(password, again) : 'nickname_limit';
}

const LOCAL_PART = "[\\w!#$%&'*+/=?^`{|}~-]+(?:\\.[\\w!#$%&'*+/=?^`{|}~-]+)*";
const LABEL = '\\w(?:[\\w-]*\\w)?';
const EMAIL = new RegExp(`${LOCAL_PART}@(?:${LABEL}\\.)+${LABEL}`);

const ONLY_EMAIL = new RegExp(`^${EMAIL.source}$`);

/** Whether it is an e-mail address and nothing else, so that something sent there arrives. */
export const isOnlyEmailAddr = (text: string) => text.length <= 60 && ONLY_EMAIL.test(text);

export const isPhoneNumber = (text: string) => /^1\d{10}$/.test(text);

/** What an account may be bound to. */
export const isContact = (text: string) => isOnlyEmailAddr(text) || isPhoneNumber(text);

/** Up to six Chinese characters. */
export const isRealName = (text: string) => /^[\u4e00-\u9fa5]{1,6}$/.test(text);

/** The 18 places of an identity card. */
export const isIdNumber = (text: string) => /^\d{17}[\dX]$/.test(text);

/** As much of a text as fits, in whole letters. */
export function judgeCharacterLength(text: string, most: number) {
  let width = 0;
  let fitting = '';
  for (const letter of text) {
    width += widthOf(letter);
    if (width > most) break;
    fitting += letter;
  }
  return fitting;
}

function widthOf(text: string) {
  let width = 0;
  for (let i = 0; i < text.length; i++) width += CHINESE.test(text[i]!) ? 2 : 1;
  return width;
}

// ── Spare: nothing in the game calls these at present ──

/** Whether there is an e-mail address in it. */
export function isEmailAddr(text: string) {
  return EMAIL.test(text);
}

/** Pairs such as "100001:5#100002:1" as lists of two texts. */
export function parsePropStringToArr(text: string, between = ':', pairs = '#') {
  return text ? text.split(pairs).map((pair) => pair.split(between) as [string, string]) : [];
}

/** Lets a field take nothing but a number of so many digits. Spare: nothing uses it at present. */
export const limitEditLength = (box: EditBox, maxLength: number) =>
  box.limit({ maxLength, allowed: /[\d.]/, keyboard: 'decimal' });
