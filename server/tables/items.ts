// Every kind of item: how it is shown, and what the bag can do with it. Prices follow two rules: a diamond is worth
// 1000 gold, and what is sold again loses a tenth.

import { FIRST_GIFT_LEVEL, ITEM, KIND, LAST_GIFT_LEVEL, LISTED, levelGift, TURN } from '#core/items/ids';
import type { ItemRow as ItemOfClients } from '#core/items/Packs';
import { REAL_GOODS } from '#core/items/realGoods';
import { type Items, itemText } from './amounts';
import { keyed } from './keyed';
import { levelAwards } from './levels';
import { NUKE_WORTH, WARHEADS } from './warheads';

/** Numbers are 0 and texts "0" where an item has nothing to say. */
export interface ItemRow extends ItemOfClients {
  goodsIndex: number;
  stackable: number;
  // carried along, read by nobody
  validDate: number;
  canEquip: number;
  bTimes: number;
  binding: number;
  discount: number;
  sLevel: number;
  vipLevel: number;
  bLevel: number;
  sTimes: number;
  eLevel: number;
  gMinCount: number;
  versions: string;
  gVipLevel: number;
}

const BLANK: Omit<ItemRow, 'id' | 'name' | 'description'> = {
  dLevel: 0,
  vip: 0,
  uLevel: 0,
  uVip: 0,
  sVip: 0,
  bVip: 0,
  use: 0,
  buy: 0,
  sell: 0,
  decompose: 0,
  compose: 0,
  turn: TURN.count,
  goodsIndex: 0,
  bPrice: '0',
  sPrice: '0',
  getProp: '0',
  dMinCount: 0,
  uTimes: 0,
  icon: 'icon_00',
  type: KIND.prop,
  quality: 1,
  showPack: LISTED.ifOwned,
  storage: 0,
  canGive: 0,
  content: '0',
  immediately: '0',
  stackable: 1,
  validDate: 0,
  canEquip: 0,
  bTimes: 0,
  binding: 0,
  discount: 1,
  sLevel: 0,
  needProp: '0',
  vipLevel: 0,
  bLevel: 0,
  sTimes: 0,
  eLevel: 0,
  cVipLevel: 0,
  gMinCount: 0,
  cLevel: 0,
  versions: '0',
  gVipLevel: 0,
};

/** An item has the picture of its number, unless it names another one. */
const item = (id: number, name: string, description: string, rest: Partial<ItemRow> = {}): ItemRow => ({
  ...BLANK,
  id,
  name,
  description,
  icon: `icon_${String(id - 100000).padStart(2, '0')}`,
  ...rest,
});

const price = (paid: number, count: number, gets = 1) => [paid, count, gets].join(',');
const forDiamonds = (count: number): Partial<ItemRow> => ({ buy: 1, bPrice: price(ITEM.diamond, count) });
const wan = (gold: number) => `${gold / 10_000}万`;

const currency = { type: KIND.currency, quality: 2 };
/** Skills stand in the bag even when there are none left, so that they can be bought there. */
const skill = (diamonds: number): Partial<ItemRow> => ({
  ...forDiamonds(diamonds),
  showPack: LISTED.always,
  storage: 1,
});

/** Warheads become the next greater one, which is worth as much as they were. */
function composed(place: number): Partial<ItemRow> {
  const next = WARHEADS[place + 1];
  if (!next) return {};
  const ratio = next.worth / WARHEADS[place]!.worth;
  const gets = Number.isInteger(ratio) ? 1 : 2;
  return { compose: 1, needProp: price(next.item, gets, ratio * gets) };
}

/** Ten crystals make one essence. */
const crystal = {
  use: 1,
  turn: TURN.forge,
  storage: 1,
  decompose: 1,
  dMinCount: 10,
  getProp: price(ITEM.essence, 1, 10),
};
const topUp = (goodsIndex: number) => ({ type: KIND.goods, quality: 3, use: 1, turn: TURN.giftShop, goodsIndex });
const dungeon = { icon: 'icon_00' };

const CHESTS = [ITEM.woodenChest, ITEM.bronzeChest, ITEM.silverChest, ITEM.goldenChest];
/** It holds so many of each chest, from wood to gold. */
const chestsInside = (...counts: readonly number[]) => ({
  content: itemText(CHESTS.map((id, i) => [id, counts[i]!] as const).filter(([, count]) => count > 0)),
});

/** What the monthly card gives when it is bought, and then each day. */
export const NOBLE_CARD: { readonly once: Items; readonly daily: Items } = {
  once: [[ITEM.gold, 300_000]],
  daily: [
    [ITEM.gold, 20_000],
    [ITEM.diamond, 20],
    [ITEM.lock, 5],
    [ITEM.freeze, 5],
  ],
};

export const LUCKY_STAR: Items = [
  [ITEM.gold, 200_000],
  [ITEM.diamond, 100],
  [ITEM.lamp, 5],
  [ITEM.silverWarhead, 2],
];

const warheadNames: Record<number, string> = {
  [ITEM.bronzeWarhead]: '青铜弹头',
  [ITEM.silverWarhead]: '白银弹头',
  [ITEM.goldWarhead]: '黄金弹头',
  [ITEM.platinumWarhead]: '白金弹头',
  [ITEM.diamondWarhead]: '钻石弹头',
  [ITEM.supremeWarhead]: '至尊弹头',
};

const levelGifts = Array.from({ length: LAST_GIFT_LEVEL - FIRST_GIFT_LEVEL + 1 }, (_, i) => {
  const level = FIRST_GIFT_LEVEL + i;
  return item(levelGift(level), `${level}级礼包`, '您的等级不够，暂时无法领取', {
    icon: 'icon_33',
    type: KIND.levelGift,
    quality: 0,
    use: 1,
    showPack: LISTED.asLevelGift,
    uLevel: level,
    content: itemText(levelAwards(level)),
  });
});

const realGoods = REAL_GOODS.map((name, i) =>
  item(ITEM.smartWatch + i, name, '可点击使用', {
    type: KIND.goods,
    quality: 3,
    use: 1,
    turn: TURN.exchangeMall,
    stackable: 0,
  }),
);

export const ITEMS: readonly ItemRow[] = [
  item(ITEM.gold, '金币', '捕鱼必备的货币，炮台倍数越高，每炮消耗的金币越多', currency),
  item(ITEM.diamond, '钻石', '稀有货币，可解锁炮台、购买技能和兑换礼品', { ...currency, quality: 3 }),
  item(ITEM.ticket, '福卡', '捕获福卡鱼或抽奖获得，可在礼品商城兑换礼品', { ...currency, quality: 3 }),
  item(ITEM.points, '积分', '在原始冰川捕鱼获得，可在积分商店兑换弹头', currency),
  item(ITEM.magicStone, '魔晶', '夺宝奇兵专用能量，可与弹头相互兑换', currency),

  ...WARHEADS.map(({ item: id, worth }, i) =>
    item(id, warheadNames[id]!, `对黄金鱼使用，命中后可获得约${wan(worth)}金币`, {
      quality: i < 3 ? 2 : 3,
      storage: 1,
      canGive: 1,
      sell: 1,
      sPrice: price(ITEM.gold, worth * 0.9),
      ...composed(i),
    }),
  ),
  item(ITEM.nuke, '核弹', `炸翻一大片鱼群，可获得约${wan(NUKE_WORTH)}金币`, {
    ...forDiamonds(NUKE_WORTH / 1000),
    bVip: 2,
    quality: 3,
    storage: 1,
    canGive: 1,
  }),

  item(ITEM.lock, '锁定', '炮台持续攻击指定的鱼，还会提升捕获率', skill(2)),
  item(ITEM.freeze, '冰冻', '冻住海里所有的鱼，大鱼再也跑不掉', skill(3)),
  item(ITEM.rage, '狂暴', '炮台疯狂连射，大幅度提升捕获率', { ...skill(10), bVip: 3 }),
  item(ITEM.lamp, '神灯', '召唤一条黄金鱼', skill(10)),
  item(ITEM.horn, '神秘号角', '在海怪深渊召唤食人鱼BOSS，捕获后可获得大量弹头', { ...skill(50), bVip: 5, quality: 3 }),

  item(ITEM.redCrystal, '红晶石', '锻造炮台的材料，捕获黄金鱼有几率获得', crystal),
  item(ITEM.yellowCrystal, '黄晶石', '锻造炮台的材料，捕获黄金鱼有几率获得', crystal),
  item(ITEM.blueCrystal, '蓝晶石', '锻造炮台的材料，捕获黄金鱼有几率获得', crystal),
  item(ITEM.greenCrystal, '绿晶石', '锻造炮台的材料，捕获黄金鱼有几率获得', crystal),
  item(ITEM.essence, '晶石精华', '分解晶石获得，锻造时使用可将成功率提升至100%', {
    use: 1,
    turn: TURN.forge,
    quality: 2,
    storage: 1,
  }),
  item(ITEM.spirit, '精魄', '锻造副炮台的材料，放入越多成功率越高', { ...forDiamonds(30), quality: 2, storage: 1 }),

  item(ITEM.topUp30, '30元话费', '点击使用并输入手机号，即可兑换30元话费', topUp(3001)),
  item(ITEM.topUp50, '50元话费', '点击使用并输入手机号，即可兑换50元话费', topUp(3002)),
  item(ITEM.topUp100, '100元话费', '点击使用并输入手机号，即可兑换100元话费', topUp(3003)),
  item(ITEM.creditCard, '30元话费', '30元话费卡，点击使用并输入手机号即可，3-5个工作日到账', {
    type: KIND.goods,
    quality: 3,
    use: 1,
    turn: TURN.exchangeMall,
    stackable: 0,
  }),
  ...realGoods,

  item(ITEM.nobleCard, '贵族月卡', '30天内每日可领取贵族奖励，自动开炮不限时', {
    use: 1,
    turn: TURN.monthlyCard,
    quality: 3,
    immediately: itemText(NOBLE_CARD.once),
    content: itemText(NOBLE_CARD.daily),
  }),
  item(ITEM.luckyStar, '幸运星礼包', '限时特惠礼包', { quality: 3, content: itemText(LUCKY_STAR) }),
  item(ITEM.friendEnvelope, '好友红包', '好友送来的红包，打开可获得福卡', {
    use: 1,
    quality: 2,
    content: itemText([[ITEM.ticket, 5]]),
  }),
  ...levelGifts,

  item(ITEM.eventCoin, '活动币', '活动货币，暂不启用', { type: KIND.event, quality: 2 }),
  item(ITEM.woodenChest, '木质宝箱', '时光龙穴', chestsInside(1, 3, 3, 3)),
  item(ITEM.bronzeChest, '青铜宝箱', '时光龙穴', chestsInside(3, 5, 5, 5)),
  item(ITEM.silverChest, '白银宝箱', '时光龙穴', chestsInside(0, 5, 8, 8)),
  item(ITEM.goldenChest, '黄金宝箱', '时光龙穴', chestsInside(0, 0, 8, 10)),
  item(ITEM.drumstick, '经验鸡腿', '时光龙穴', dungeon),
  item(ITEM.shieldBook, '护盾技能书', '时光龙穴', { ...dungeon, sell: 1, sPrice: price(ITEM.diamond, 10) }),
  item(ITEM.dispelBook, '驱散技能书', '时光龙穴', { ...dungeon, sell: 1, sPrice: price(ITEM.diamond, 200, 10) }),
  item(ITEM.healingBook, '回复技能书', '时光龙穴', { ...dungeon, sell: 1, sPrice: price(ITEM.gold, 5000) }),
];

/** `itembase.csv` */
export const ITEM_TABLE = keyed(ITEMS, 'id');

export const itemRow = (id: number): ItemRow | undefined => ITEM_TABLE[id];
