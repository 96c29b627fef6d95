// What the pictures of items show, by the icon's name: pictures by name, or emoji by code point. The first is the thing
// itself, a second one stands small in its corner.
import type { PictureName } from './pictures';

/** Such as "1f48e" or "2744-fe0f". */
type CodePoint = `${'1f' | '2'}${string}`;

export const ITEM_ICONS: Readonly<Record<string, readonly [PictureName | CodePoint, (PictureName | CodePoint)?]>> = {
  // unknown things and real goods
  icon_00: ['gift'],

  // riches
  icon_01: ['coin'],
  icon_02: ['gem'],
  icon_03: ['ticket'],
  icon_15: ['star'],
  icon_23: ['crystalBall'],

  // warheads, each with its metal, and the nuclear bomb
  icon_05: ['bomb', '1f949'],
  icon_06: ['bomb', '1f948'],
  icon_07: ['bomb', '1f947'],
  icon_08: ['bomb', 'shiningStar'],
  icon_93: ['bomb', 'gem'],
  icon_94: ['bomb', 'crown'],
  icon_09: ['rocket', '2622-fe0f'],

  // skills
  icon_10: ['snowflake'],
  icon_11: ['target'],
  icon_12: ['fire'],
  icon_13: ['lamp'],
  icon_14: ['1f4ef'],

  // what cannons are forged from: red, yellow, blue and green crystals, their essence, and spirits
  icon_16: ['1f534'],
  icon_17: ['1f7e1'],
  icon_18: ['1f535'],
  icon_19: ['1f7e2'],
  icon_20: ['1f9ea'],
  icon_24: ['1f47b'],

  // phone credit for 30, 50 and 100 yuan
  icon_25: ['phone', '1f949'],
  icon_26: ['phone', '1f948'],
  icon_27: ['phone', '1f947'],
  icon_44: ['phone', 'coin'],

  // cards and packs
  icon_31: ['crown', 'calendar'],
  icon_33: ['1f4e6', 'star'],
  icon_53: ['shiningStar', 'gift'],
  icon_113: ['redEnvelope'],

  // events, and chests of wood, bronze, silver and gold
  icon_34: ['1f3f5-fe0f'],
  icon_35: ['toolbox'],
  icon_36: ['toolbox', '1f949'],
  icon_37: ['toolbox', '1f948'],
  icon_38: ['toolbox', '1f947'],
};
