// What the VIP table says. Who asks for the next level of a player at the top gets 0.
import { TOP_LEVEL, Vip } from './Vip';

const needed = (level: number | string, what: 'money' | 'points') =>
  Number(level) > TOP_LEVEL ? 0 : (Vip.data[level]?.[what] ?? 0);

export const VipManager = {
  /** Nothing for level 0. Spare: nothing uses it at present. */
  getVipInfo: (level: number | string) => Vip.data[level],
  /** How much must have been paid in all for a level. */
  getVipExp: (level: number | string) => needed(level, 'money'),
  getVipPoints: (level: number | string) => needed(level, 'points'),
};
