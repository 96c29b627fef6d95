// Every kind of item: how it looks and what the bag can do with it. The server's own table replaces this one at each login.
import { ITEM, KIND, LAST_GIFT_LEVEL, LISTED, levelGift } from './ids';
import { REAL_GOODS } from './realGoods';

/** Texts say "0" where an item has nothing to say, numbers 0. */
export interface ItemRow {
  id: number;
  name: string;
  description: string;
  /** A picture's name in common/propicon/. */
  icon: string;
  /** One of `KIND`. */
  type: number;
  /** 0 to 3. */
  quality: number;
  /** One of `LISTED`. */
  showPack: number;
  /** Which buttons the bag has for it. */
  use: number;
  buy: number;
  sell: number;
  compose: number;
  decompose: number;
  /** One of `TURN`. */
  turn: number;
  /** The goods of the exchange shop that its use opens; only in the server's table. */
  goodsIndex?: number;

  // the least player level and VIP level for each deed
  uLevel: number; // use
  uVip: number;
  bVip: number; // buy
  sVip: number; // sell
  dLevel: number; // decompose
  vip: number;
  cLevel: number; // compose
  cVipLevel: number;
  /** How often it may be used on one day; 0 is no limit. */
  uTimes: number;

  // prices: another item, how many of it, and for how many of this one
  /** What buying costs. */
  bPrice: string;
  /** What selling brings. */
  sPrice: string;
  /** What decomposing yields. */
  getProp: string;
  /** How many decomposing takes at least. */
  dMinCount: number;
  /** What composing makes of this one. */
  needProp: string;

  /** It may go into the warehouse, and into the safe box. */
  storage: number;
  canGive: number;
  /** What a pack holds: "100002,5;100011,2". */
  content: string;
  /** What it gives at once, written likewise. */
  immediately: string;
}

const row = (id: number, name: string, rest: Partial<ItemRow> = {}): ItemRow => ({
  id,
  name,
  description: '',
  icon: 'icon_00',
  type: KIND.prop,
  quality: 1,
  showPack: LISTED.ifOwned,
  use: 0,
  buy: 0,
  sell: 0,
  compose: 0,
  decompose: 0,
  turn: 0,
  uLevel: 0,
  uVip: 0,
  bVip: 0,
  sVip: 0,
  dLevel: 0,
  vip: 0,
  uTimes: 0,
  bPrice: '0',
  sPrice: '0',
  getProp: '0',
  dMinCount: 0,
  needProp: '0',
  cLevel: 0,
  cVipLevel: 0,
  storage: 0,
  canGive: 0,
  content: '0',
  immediately: '0',
  ...rest,
});

const FIRST_LEVEL = 4;

/** Each holds the gift of the next level. */
const giftRow = (level: number) =>
  row(levelGift(level), `${level}级`, {
    description: '您的等级不够，暂时无法领取',
    icon: 'icon_33',
    type: KIND.levelGift,
    quality: 0,
    showPack: LISTED.asLevelGift,
    use: 1,
    uLevel: level,
    content: `${ITEM.diamond},${level < 6 ? 3 : 5};${ITEM.lock},2;${ITEM.freeze},1;${levelGift(level + 1)},1`,
  });

const levelGifts = Array.from({ length: LAST_GIFT_LEVEL - FIRST_LEVEL }, (_, i) => giftRow(FIRST_LEVEL + i));

const goods = REAL_GOODS.map(([name], i) =>
  row(ITEM.smartWatch + i, name, { description: '可点击使用', type: KIND.goods, quality: 3, use: 1, turn: 10 }),
);

const cave = '时光龙穴';

const rows = [
  row(ITEM.gold, '金币', { icon: 'icon_01', type: KIND.currency, quality: 2 }),
  row(ITEM.diamond, '钻石', { icon: 'icon_02', type: KIND.currency, quality: 3 }),
  row(ITEM.ticket, '福卡', { icon: 'icon_03', type: KIND.currency, quality: 3 }),
  row(ITEM.freeze, '冰冻', { icon: 'icon_10' }),
  row(ITEM.lock, '锁定', { icon: 'icon_11' }),
  row(ITEM.eventCoin, '活动币', { description: '活动货币，暂不启用', icon: 'icon_34', type: KIND.event, quality: 2 }),
  row(ITEM.woodenChest, '木质宝箱', {
    description: cave,
    icon: 'icon_35',
    content: '100035,1;100036,3;100037,3;100038,3',
  }),
  row(ITEM.bronzeChest, '青铜宝箱', {
    description: cave,
    icon: 'icon_36',
    content: '100035,3;100036,5;100037,5;100038,5',
  }),
  row(ITEM.drumstick, '经验鸡腿', { description: cave }),
  row(ITEM.shieldBook, '护盾技能书', { description: cave, sell: 1, sPrice: '100002,10,1' }),
  row(ITEM.dispelBook, '驱散技能书', { description: cave, sell: 1, sPrice: '100002,200,10' }),
  row(ITEM.healingBook, '回复技能书', { description: cave, sell: 1, sPrice: '100001,5000,1' }),
  row(ITEM.creditCard, '30元话费', {
    description: '30元话费卡，点击使用并输入手机号即可，3-5个工作日到账',
    icon: 'icon_44',
    type: KIND.goods,
    quality: 3,
    use: 1,
  }),
  ...levelGifts,
  ...goods,
];

export const Packs = {
  /** By id. */
  data: Object.fromEntries(rows.map((item) => [item.id, item])) as Record<string, ItemRow>,
};
