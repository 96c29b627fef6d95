// The shields of VIP levels.
import { group } from '../basics';
import { text } from '../letters';
import { icon, type PictureName } from '../pictures';

/** The part of its picture that a shield fills, without wings and crown. */
const FILLED = 0.6;

/** By VIP level. */
const SHIELDS: readonly PictureName[] = [
  'vipNone',
  'vip',
  'vip2',
  'vip3',
  'vip4',
  'vip5',
  'vip6',
  'vip7',
  'vip8',
  'vip9',
];

/** The shield of a VIP level up to 9: iron for level 0, then another metal with every third level. */
export function medal(level: number, size = 54) {
  const shown = Math.max(0, Math.min(9, Math.round(level)));
  const shield = icon(SHIELDS[shown]!, size / FILLED);
  const words = text('VIP', size * 0.24, { style: 'white' });
  const number = text(level, size * 0.52, { style: 'gold' });
  return group([size, size * 1.07], shield, words.at(0, size * 0.22), number.at(0, -size * 0.16));
}
