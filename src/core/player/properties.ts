// What the server says about the player: taken out of every message, kept by name, and told to the screens.

import { bus } from '#engine/events';
import { guarded } from '#engine/frame';
import { ConstantVals } from '../base/ConstantVals';
import { tellScreens } from '../base/screens';
import { LevelManager } from '../items/LevelManager';
import { carried } from '../proto/messages';
import { account, type Changes, PROPERTIES, type Treasure } from './account';
import { items } from './items';

declare module '#engine/events' {
  interface Payloads {
    REFRESH_PLAYER_TREASURE_BYUUID: [treasure: Treasure];
  }
}

/** Getters of amounts, 0 until the server has told. */
const amounts = {
  getVipLevel: 'vipLevel',
  getVipExp: 'vipExp',
  getPayAmountSum: 'payAmountSum',
  getPayPointSum: 'payPointSum',
  getNowPayMoney: 'nowPayMoney',
  getLimitMoneyOfDay: 'LimitMoneyOfDay',
  getTimeOfNoble: 'timeOfNoble',
  getPayFaceEndTime: 'payFaceEndTime',
  getCurLvExp: 'curExp',
  /** Spare: nothing uses it at present. */
  getCurTotalExp: 'curTotalExp',
  getUnLockedCannon: 'unlockedCannon',
  getUnLockedSecondaryCannon: 'unlockedSecondaryCannon',
  getCurSkin: 'curSkin',
  /** Spare: nothing uses it at present. */
  getCurSecondarySkin: 'curSecondarySkin',
  getLuckyTime: 'luckyTime',
  getReturnGiftTime: 'returnGiftTime',
} as const;

const amountGetters = Object.fromEntries(
  Object.entries(amounts).map(([getter, name]) => [getter, () => account.data[name] ?? 0]),
) as { readonly [Getter in keyof typeof amounts]: () => number };

export const properties = {
  ...amountGetters,
  getLevel: () => account.data.curLevel || 1,
  /** Experience that the whole current level takes. */
  getCurLvToNextLvExp: () => LevelManager.getLevelExp(properties.getLevel()),
  /** How much may still be paid today. Spare: nothing uses it at present. */
  getChargeLeftMoney: () => properties.getLimitMoneyOfDay() - properties.getNowPayMoney(),
  getFirstCharge: () => account.data.IsFirstRecharge ?? false,
  checkMouthCard: () => properties.getTimeOfNoble() > 0,
  checkRealNameCertify: () => account.data.realNameCertify ?? false,
  getServerValueByKey: (key: string) => account.data[key] ?? null,

  /** Takes over all that a message, or a record made by the game, says about the player. */
  decode(message: object) {
    const changes: Changes = {};
    gather(message, changes);
    if (Object.keys(changes).length) properties.refresh(changes);
  },

  /** Keeps the values under their names and tells the screens. */
  refresh(values: Changes) {
    const changes = { ...values };
    if (changes.unlockedCannon === 0) delete changes.unlockedCannon;
    Object.assign(account.data, changes);
    tellScreens(changes);
  },
};

function gather(record: object, changes: Changes) {
  if (isTreasure(record)) {
    items.refreshItem(record);
    changes.TreasureUpdate = record;
    if (record.uid) guarded(() => bus.emit(ConstantVals.REFRESH_PLAYER_TREASURE_BYUUID, record));
  }
  for (const [name, value] of carried(record)) {
    if (typeof value === 'object' && value) gather(value, changes);
    else if (name in PROPERTIES && value !== undefined) Object.assign(changes, { [name]: value });
  }
}

const isTreasure = (record: object): record is Treasure =>
  Object.hasOwn(record, 'score') && Object.hasOwn(record, 'toolsChange');
