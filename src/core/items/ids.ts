// Every item that the game and its server call by name, with the number that both know it by.

/** Gold is an item, too. */
export const ITEM = {
  gold: 100001,
  diamond: 100002,
  ticket: 100003,
  bronzeWarhead: 100005,
  silverWarhead: 100006,
  goldWarhead: 100007,
  platinumWarhead: 100008,
  nuke: 100009,
  freeze: 100010,
  lock: 100011,
  rage: 100012,
  lamp: 100013,
  horn: 100014,
  points: 100015,
  redCrystal: 100016,
  yellowCrystal: 100017,
  blueCrystal: 100018,
  greenCrystal: 100019,
  essence: 100020,
  magicStone: 100023,
  spirit: 100024,
  topUp30: 100025,
  topUp50: 100026,
  topUp100: 100027,
  nobleCard: 100031,
  eventCoin: 100034,
  woodenChest: 100035,
  bronzeChest: 100036,
  silverChest: 100037,
  goldenChest: 100038,
  drumstick: 100040,
  shieldBook: 100041,
  dispelBook: 100042,
  healingBook: 100043,
  /** Phone credit, which the exchange shop sells as a card. */
  creditCard: 100044,
  luckyStar: 100053,
  diamondWarhead: 100093,
  supremeWarhead: 100094,
  smartWatch: 100100,
  sportsWatch: 100101,
  divingWatch: 100102,
  smartphone: 100103,
  foldingPhone: 100104,
  laptop: 100105,
  soyMilkMaker: 100106,
  riceCooker: 100107,
  camera: 100108,
  hairDryer: 100109,
  humidifier: 100110,
  friendEnvelope: 100113,
} as const;

/** Packs that have rules of their own, by the ids under which the store sells them. */
export const PACK = { monthlyCard: 'LB_02', luckyStar: 'LB_03' } as const;

/** What an item is: `type` of its row. */
export const KIND = { prop: 0, goods: 3, otherProp: 5, currency: 6, levelGift: 7, event: 8 } as const;
/** These are not in the bag: money is counted at the top of the screen, and things for events are not used yet. */
export const NOT_IN_BAG: readonly number[] = [KIND.currency, KIND.event];
/** What the player does with an item in the bag: `type` of the request. */
export const DEED = { buy: 1, sell: 2, compose: 3, decompose: 4, use: 7 } as const;
/** Where the use of an item leads: `turn` of its row. */
export const TURN = {
  /** The window that asks how many to use. */
  count: 0,
  mall: 5,
  monthlyCard: 6,
  activities: 7,
  mail: 8,
  vip: 9,
  exchangeMall: 10,
  forge: 11,
  giftShop: 13,
} as const;
/** How warheads and magic stones are exchanged: `isExchange` of a warhead's row. No stones buy one that only turns `toStones`. */
export const EXCHANGED = { bothWays: 1, toStones: 2 } as const;
/** When the bag lists an item: `showPack` of its row. */
export const LISTED = { ifOwned: 0, always: 1, asLevelGift: 3 } as const;

/** The first level with a pack that opens at it; that pack comes with the gifts of the start. */
export const FIRST_GIFT_LEVEL = 2;
/** The last level with one. */
export const LAST_GIFT_LEVEL = 26;
/** The pack that opens at that level. */
export const levelGift = (level: number) => 100052 + level;
