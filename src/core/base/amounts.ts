// How amounts and times are written.
import { E_language, Language } from './Language';

const WAN = 10_000;
const YI = 100_000_000;

type Unit = readonly [size: number, name: string];

/** English counts by thousands. */
const ENGLISH: readonly Unit[] = [
  [1_000_000_000, 'B'],
  [1_000_000, 'M'],
  [1000, 'K'],
];
const chinese = (): readonly Unit[] => [
  [YI, Language.lang('GiftShopAwardCell_yi', '亿')],
  [WAN, Language.lang('dailyGiftLeftBtn_wan', '万')],
];

/** From ten thousand on in the large units of the player's language, rounded up; smaller amounts as they are. */
export const getWan = <Amount extends number | string>(amount: Amount) => inUnits(amount, Math.ceil);

/** The same, but rounded down: for rates, and for balances that something has to be paid from. */
export const cutWan = <Amount extends number | string>(amount: Amount) => inUnits(amount, Math.floor);

function inUnits<Amount extends number | string>(amount: Amount, round: typeof Math.ceil): Amount | string {
  const count = Number(amount);
  if (!(count >= WAN)) return amount; // smaller, or no number at all
  const units = Language.code() === E_language.en ? ENGLISH : chinese();
  // at most two decimals; whole hundredths are divided last, so that 11000 is 1.1 and not a little more
  const [size, name] = units.find(([least]) => count >= least)!;
  return String(round(count / (size / 100)) / 100) + name;
}

/** In ten thousands, or millions in English, with every digit: 123.4567万, 1.234567M. */
export function allOfWan(amount: number) {
  const [size, name] = (Language.code() === E_language.en ? ENGLISH : chinese())[1]!;
  return amount / size + name;
}

/** Every digit of a large sum, in groups as the player's language counts: 1,234,567, or 123,4567 by ten thousands. */
export function formatNum(amount: number) {
  const group = Language.code() === E_language.en ? 3 : 4;
  return String(amount).replace(new RegExp(`\\B(?=(\\d{${group}})+$)`, 'g'), ',');
}

/** At least two digits. */
export const toFixed2 = (x: number) => (x < 10 ? `0${x}` : `${x}`);

/** As MM:SS, or HH:MM:SS from an hour on; without seconds, as HH:MM or MM. */
export function timeToClock(seconds: number, withSeconds = true) {
  const hours = Math.floor(seconds / 3600);
  const parts = [Math.floor(seconds / 60) % 60];
  if (withSeconds) parts.push(Math.floor(seconds) % 60);
  if (hours) parts.unshift(hours);
  return parts.map(toFixed2).join(':');
}

/** As "2026-12-23 08:05:00", where the player is. */
export function dateOf(time: number) {
  const date = new Date(time);
  const day = [date.getFullYear(), date.getMonth() + 1, date.getDate()].map(toFixed2).join('-');
  return `${day} ${[date.getHours(), date.getMinutes(), date.getSeconds()].map(toFixed2).join(':')}`;
}

/** Month and day where the player is, as his language writes them: 03月05日, or Mar 5. */
export function dayName(time: number) {
  const date = new Date(time);
  if (Language.code() === E_language.en) return date.toLocaleDateString('en-US', { month: 'short', day: 'numeric' });
  return `${toFixed2(date.getMonth() + 1)}月${toFixed2(date.getDate())}日`;
}
