// How every kind of item looks, in the bag, in shops and among prizes.
import { addPictures } from '#engine/picture';
import { type PictureName, pictureOf } from './pictures';

/** By the number of the icon. */
export const ITEM_PICTURES: Readonly<Record<string, PictureName>> = {
  '00': 'gift', // unknown things
  '01': 'coin',
  '02': 'gem',
  '03': 'ticket',
  '05': 'warhead',
  '06': 'warheadSilver',
  '07': 'warheadGold',
  '08': 'warheadPlatinum',
  '09': 'nuclear',
  '10': 'snowflake',
  '11': 'target',
  '12': 'flame',
  '13': 'lamp',
  '14': 'horn',
  '15': 'star',
  '16': 'stone',
  '17': 'stoneYellow',
  '18': 'stoneBlue',
  '19': 'stoneGreen',
  '20': 'essence',
  '23': 'stoneViolet',
  '24': 'crystalBall',
  '25': 'credit',
  '26': 'credit50',
  '27': 'credit100',
  '31': 'nobleCard',
  '33': 'gift',
  '34': 'coinJade',
  '35': 'chestClosed',
  '36': 'chestBronze',
  '37': 'chestSilver',
  '38': 'chestGolden',
  '44': 'credit',
  '53': 'luckyStar',
  '93': 'warheadDiamond',
  '94': 'warheadViolet',
  // real goods
  '100': 'watch',
  '101': 'watchSport',
  '102': 'watchDiving',
  '103': 'phone',
  '104': 'phoneFolding',
  '105': 'laptop',
  '106': 'soyMaker',
  '107': 'riceCooker',
  '108': 'camera',
  '109': 'hairDryer',
  '110': 'humidifier',
  '113': 'envelope',
};

/** Makes the pictures known that every screen may ask for by path. A feature adds its own at the top of its prefab. */
export const namePictures = () =>
  addPictures({ 'common/propicon/icon_*': (number = '') => pictureOf(ITEM_PICTURES[number] ?? 'gift') });
