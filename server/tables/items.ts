// Every kind of item: how it is shown, and what the bag can do with it. Prices follow two rules: a diamond is worth
// 1000 gold, and what is sold again loses a tenth.

import { FIRST_GIFT_LEVEL, ITEM, KIND, LAST_GIFT_LEVEL, LISTED, levelGift, TURN } from '#core/items/ids';
import type { ItemRow as ItemOfClients } from '#core/items/Packs';
import { REAL_GOODS } from '#core/items/realGoods';
import { called, inChinese, type Words } from '../core/translate';
import { type Items, itemText } from './amounts';
import { keyed } from './keyed';
import { levelAwards } from './levels';
import { NUKE_WORTH, WARHEADS } from './warheads';

/** Numbers are 0 and texts "0" where an item has nothing to say. */
export interface ItemRow extends ItemOfClients {
  /**
   * Set by `topUp` alone, next to the turn to the gift shop; every other row keeps the 0 of
   * `BLANK`.
   */
  goodsIndex: number;
  /**
   * 1 unless a row says otherwise: the credit card and the real goods set it to 0.
   */
  stackable: number;
  // carried along, read by nobody
  validDate: number;
  canEquip: number;
  bTimes: number;
  binding: number;
  /**
   * Its blank is 1, unlike the numbers around it, which are 0.
   */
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

/**
 * The type leaves out just the three columns that `item` works out itself, so a new required
 * column in `ItemRow` fails the type check until it has a default here. `item` spreads this first,
 * and whatever a row passes wins over it.
 */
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

/** An item has the name and the picture of its number, unless `rest` says otherwise. `{0}` is the amount. */
const item = (id: number, rest: Partial<ItemRow>, description: Words, amount = 0): ItemRow => ({
  ...BLANK,
  id,
  name: called(`item_${id}`),
  description: inChinese(description, amount),
  icon: `icon_${String(id - 100000).padStart(2, '0')}`,
  ...rest,
});

/**
 * The other side of a trade as text: the item, its count, and how many of the row's own item stand
 * against it. The same form serves buying, selling, composing and decomposing. For a crystal,
 * `price(ITEM.essence, 1, 10)` sets one essence against ten crystals.
 */
const price = (paid: number, count: number, gets = 1) => [paid, count, gets].join(',');
/**
 * Flag and price are set together, so that no row can be bought without a price. The count is for
 * a single piece: `skill(2)` sells one lock for 2 diamonds.
 */
const forDiamonds = (count: number): Partial<ItemRow> => ({ buy: 1, bPrice: price(ITEM.diamond, count) });

/**
 * Spread it before a row's own values: diamonds and tickets raise the quality to 3 after it, and
 * the reverse order would bring them back to 2.
 */
const currency = { type: KIND.currency, quality: 2 };
/** Skills stand in the bag even when there are none left, so that they can be bought there. */
const skill = (diamonds: number): Partial<ItemRow> => ({
  ...forDiamonds(diamonds),
  showPack: LISTED.always,
  storage: 1,
});

/** Warheads become the next greater one, which is worth as much as they were. */
function composed(place: number): Partial<ItemRow> {
  // `place` is an index into `WARHEADS`, so the order of that list decides what becomes what. The
  // last one has no successor: the empty object leaves `compose` at 0 and `needProp` at "0".
  const next = WARHEADS[place + 1];
  if (!next) return {};
  const ratio = next.worth / WARHEADS[place]!.worth;
  // Counts must be whole, so a ratio with a half is doubled on both sides. With worths of 1000 and
  // 2500 the ratio is 2.5, and five make two; with 1000 and 5000, five make one. A ratio that is
  // neither whole nor a half would still leave a fraction in the text.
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
/**
 * Unlike the goods of the exchange mall, these stay stackable, and the number tells them apart in
 * the shop.
 */
const topUp = (goodsIndex: number) => ({ type: KIND.goods, quality: 3, use: 1, turn: TURN.giftShop, goodsIndex });
/**
 * The same picture as in `BLANK`, but it has to be said again: `item` puts the picture of the
 * item's number over the blank one, and only `rest` comes later.
 */
const dungeon = { icon: 'icon_00' };

// what several say
const CRYSTAL: Words = [
  '锻造炮台的材料，捕获黄金鱼有几率获得',
  '鍛造砲台的材料，捕獲黃金魚有機率獲得',
  'Used to forge your cannon. Golden fish may drop it.',
];
/**
 * `{0}` is filled from the last argument of `item`, here 30, 50 or 100. A row that leaves it out
 * would show 0.
 */
const CREDIT: Words = [
  '点击使用并输入手机号，即可兑换{0}元话费',
  '點擊使用並輸入手機號碼，即可兌換{0}元電話費',
  'Tap Use and enter a phone number to get ¥{0} of credit',
];
const CAVE: Words = ['时光龙穴', '時光龍穴', 'From the Dragon Cave of Time'];

/**
 * `chestsInside` matches its counts to this list by position, so a change of order changes what
 * every chest holds. Zeros are dropped: (0, 0, 8, 10) writes 8 silver and 10 golden ones and
 * nothing else.
 */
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

/**
 * The item's `content` is written from this list, so both stay the same. At 1000 gold a diamond,
 * and 10 diamonds a lamp, it comes to 200,000 + 100,000 + 50,000 gold, and the two warheads on
 * top.
 */
export const LUCKY_STAR: Items = [
  [ITEM.gold, 200_000],
  [ITEM.diamond, 100],
  [ITEM.lamp, 5],
  [ITEM.silverWarhead, 2],
];

/**
 * Both ends count, hence the + 1: levels 2 to 26 make 25 packs. `levelAwards` puts the next
 * level's pack into each one but the last, so every level between the two needs its row here, or a
 * pack would hold an item that has none.
 */
const levelGifts = Array.from({ length: LAST_GIFT_LEVEL - FIRST_GIFT_LEVEL + 1 }, (_, i) => {
  const level = FIRST_GIFT_LEVEL + i;
  return item(
    levelGift(level),
    {
      name: called('item_levelGift', level),
      icon: 'icon_33',
      type: KIND.levelGift,
      quality: 0,
      use: 1,
      showPack: LISTED.asLevelGift,
      uLevel: level,
      content: itemText(levelAwards(level)),
    },
    ['您的等级不够，暂时无法领取', '您的等級不夠，暫時無法領取', 'Your level is too low to claim this yet'],
  );
});

/**
 * Ids run on from the smart watch in the order of `REAL_GOODS`. A name put in the middle moves all
 * later goods to other ids, so new ones belong at the end. The name comes from the list itself and
 * replaces the one by number.
 */
const realGoods = REAL_GOODS.map((name, i) =>
  item(
    ITEM.smartWatch + i,
    { name: inChinese(name), type: KIND.goods, quality: 3, use: 1, turn: TURN.exchangeMall, stackable: 0 },
    ['可点击使用', '可點擊使用', 'Tap to use it'],
  ),
);

/**
 * Later spreads win within a row, so exceptions such as `bVip` stand after the helper they change.
 * Prices follow from worth: a warhead worth 10,000 gold sells for 9000, and the nuke costs a
 * thousandth of its worth in diamonds. Ids must differ over the whole list, the generated ones
 * included, as `keyed` refuses twins when the table is built. The order here is lost in
 * `ITEM_TABLE`, whose number-like keys are listed from the lowest up.
 */
export const ITEMS: readonly ItemRow[] = [
  item(ITEM.gold, currency, [
    '捕鱼必备的货币，炮台倍数越高，每炮消耗的金币越多',
    '捕魚必備的貨幣，砲台倍數越高，每砲消耗的金幣越多',
    'Pays for your shots. Bigger cannons cost more to fire.',
  ]),
  item(ITEM.diamond, { ...currency, quality: 3 }, [
    '稀有货币，可解锁炮台、购买技能和兑换礼品',
    '稀有貨幣，可解鎖砲台、購買技能和兌換禮品',
    'Rare and precious. Unlock cannons, buy skills and rewards.',
  ]),
  item(ITEM.ticket, { ...currency, quality: 3 }, [
    '捕获福卡鱼或抽奖获得，可在礼品商城兑换礼品',
    '捕獲福卡魚或抽獎獲得，可在禮品商城兌換禮品',
    'Won from Ticket Fish and draws. Spend them in the Reward Shop.',
  ]),
  item(ITEM.points, currency, [
    '在原始冰川捕鱼获得，可在积分商店兑换弹头',
    '在原始冰川捕魚獲得，可在積分商店兌換彈頭',
    'Won in the Ancient Glacier. Trade them for warheads in the Points Shop.',
  ]),
  item(ITEM.magicStone, currency, [
    '夺宝奇兵专用能量，可与弹头相互兑换',
    '奪寶奇兵專用能量，可與彈頭相互兌換',
    'Ammo for the Treasure Hunt. Trade warheads for it, or trade it back.',
  ]),

  ...WARHEADS.map(({ item: id, worth }, i) =>
    item(
      id,
      {
        quality: i < 3 ? 2 : 3,
        storage: 1,
        canGive: 1,
        sell: 1,
        sPrice: price(ITEM.gold, worth * 0.9),
        ...composed(i),
      },
      [
        '对黄金鱼使用，命中后可获得约{0}金币',
        '對黃金魚使用，命中後可獲得約{0}金幣',
        'Fire it at a golden fish. A hit is worth about {0} Gold.',
      ],
      worth,
    ),
  ),
  item(
    ITEM.nuke,
    { ...forDiamonds(NUKE_WORTH / 1000), bVip: 2, quality: 3, storage: 1, canGive: 1 },
    ['炸翻一大片鱼群，可获得约{0}金币', '炸翻一大片魚群，可獲得約{0}金幣', 'Blows up a whole shoal for about {0} Gold'],
    NUKE_WORTH,
  ),

  item(ITEM.lock, skill(2), [
    '炮台持续攻击指定的鱼，还会提升捕获率',
    '砲台持續攻擊指定的魚，還會提升捕獲率',
    'Keeps firing at the fish you choose, with a better catch rate',
  ]),
  item(ITEM.freeze, skill(3), [
    '冻住海里所有的鱼，大鱼再也跑不掉',
    '凍住海裡所有的魚，大魚再也跑不掉',
    "Freezes every fish in the sea, so the big ones can't get away",
  ]),
  item(ITEM.rage, { ...skill(10), bVip: 3 }, [
    '炮台疯狂连射，大幅度提升捕获率',
    '砲台瘋狂連射，大幅度提升捕獲率',
    'Fires like mad, with a much better catch rate',
  ]),
  item(ITEM.lamp, skill(10), ['召唤一条黄金鱼', '召喚一條黃金魚', 'Summons a golden fish']),
  item(ITEM.horn, { ...skill(50), bVip: 5, quality: 3 }, [
    '在海怪深渊召唤食人鱼BOSS，捕获后可获得大量弹头',
    '在海怪深淵召喚食人魚BOSS，捕獲後可獲得大量彈頭',
    'Summons the Piranha Boss in the Monster Abyss. Catch it for lots of warheads!',
  ]),

  item(ITEM.redCrystal, crystal, CRYSTAL),
  item(ITEM.yellowCrystal, crystal, CRYSTAL),
  item(ITEM.blueCrystal, crystal, CRYSTAL),
  item(ITEM.greenCrystal, crystal, CRYSTAL),
  item(ITEM.essence, { use: 1, turn: TURN.forge, quality: 2, storage: 1 }, [
    '分解晶石获得，锻造时使用可将成功率提升至100%',
    '分解晶石獲得，鍛造時使用可將成功率提升至100%',
    'Made from crystals. Raises your forging success rate to 100%.',
  ]),
  item(ITEM.spirit, { ...forDiamonds(30), quality: 2, storage: 1 }, [
    '锻造副炮台的材料，放入越多成功率越高',
    '鍛造副砲台的材料，放入越多成功率越高',
    'Used to forge your second cannon. The more you add, the better your odds.',
  ]),

  item(ITEM.topUp30, topUp(3001), CREDIT, 30),
  item(ITEM.topUp50, topUp(3002), CREDIT, 50),
  item(ITEM.topUp100, topUp(3003), CREDIT, 100),
  item(ITEM.creditCard, { type: KIND.goods, quality: 3, use: 1, turn: TURN.exchangeMall, stackable: 0 }, [
    '30元话费卡，点击使用并输入手机号即可，3-5个工作日到账',
    '30元電話費卡，點擊使用並輸入手機號碼即可，3-5個工作天到帳',
    '¥30 of phone credit. Tap Use and enter a number. Takes 3-5 working days.',
  ]),
  ...realGoods,

  item(
    ITEM.nobleCard,
    {
      use: 1,
      turn: TURN.monthlyCard,
      quality: 3,
      immediately: itemText(NOBLE_CARD.once),
      content: itemText(NOBLE_CARD.daily),
    },
    [
      '30天内每日可领取贵族奖励，自动开炮不限时',
      '30天內每日可領取貴族獎勵，自動開砲不限時',
      'A VIP reward every day for 30 days, and unlimited auto-fire',
    ],
  ),
  item(ITEM.luckyStar, { quality: 3, content: itemText(LUCKY_STAR) }, [
    '限时特惠礼包',
    '限時特惠禮包',
    'A limited-time offer',
  ]),
  item(ITEM.friendEnvelope, { use: 1, quality: 2, content: itemText([[ITEM.ticket, 5]]) }, [
    '好友送来的红包，打开可获得福卡',
    '好友送來的紅包，打開可獲得福卡',
    'A gift from a friend, with Fish Tickets inside',
  ]),
  ...levelGifts,

  item(ITEM.eventCoin, { type: KIND.event, quality: 2 }, [
    '活动货币，暂不启用',
    '活動貨幣，暫不啟用',
    'For events. Not in use yet.',
  ]),
  item(ITEM.woodenChest, chestsInside(1, 3, 3, 3), CAVE),
  item(ITEM.bronzeChest, chestsInside(3, 5, 5, 5), CAVE),
  item(ITEM.silverChest, chestsInside(0, 5, 8, 8), CAVE),
  item(ITEM.goldenChest, chestsInside(0, 0, 8, 10), CAVE),
  item(ITEM.drumstick, dungeon, CAVE),
  item(ITEM.shieldBook, { ...dungeon, sell: 1, sPrice: price(ITEM.diamond, 10) }, CAVE),
  item(ITEM.dispelBook, { ...dungeon, sell: 1, sPrice: price(ITEM.diamond, 200, 10) }, CAVE),
  item(ITEM.healingBook, { ...dungeon, sell: 1, sPrice: price(ITEM.gold, 5000) }, CAVE),
];

/** `itembase.csv` */
export const ITEM_TABLE = keyed(ITEMS, 'id');

/**
 * An id without a row gives undefined, since the table inherits nothing that could answer instead.
 * Callers have to deal with that case.
 */
export const itemRow = (id: number): ItemRow | undefined => ITEM_TABLE[id];
