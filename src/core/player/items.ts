// Gold and items: how much of each the player has, and which he has not seen yet.
import { DAY } from '../base/days';
import { tellScreens } from '../base/screens';
import { ITEM, LISTED, NOT_IN_BAG } from '../items/ids';
import { Packs } from '../items/Packs';
import { account, type Treasure } from './account';
import { clock } from './clock';

/** `isSelf` of a balance that belongs to another player. */
const OTHERS = 2;

interface Profile {
  score?: number;
  item: readonly { toolsId: number; count: number }[];
  /** JSON. */
  channelItem?: string;
  countedAt?: number;
}

export const items = {
  /** By id. */
  getItem: () => account.items as Readonly<typeof account.items>,

  getItemByKey: (id: number | string) => Math.trunc(Number(account.items[id]?.count ?? 0)) || 0,

  /**
   * Sets a count that came without a date, and so may be old: only if the server has never sent one with a date, and only for
   * what the player already has.
   */
  setItemByKey(id: number | string, count: number) {
    const item = account.items[id];
    if (item && !account.countedAt[id]) item.count = count;
  },

  getDiamond: () => items.getItemByKey(ITEM.diamond),
  getGold: () => account.data.score,
  /** How many the player has of anything, be it gold or an item. */
  getCount: (id: number) => (id === ITEM.gold ? items.getGold() : items.getItemByKey(id)),
  /** The most gold ever held. */
  getHistoryGold: () => account.data.topScore,
  setHistoryGold: (gold: number) => void (account.data.topScore = gold),
  checkFishScore: (id: number | string) => Number(id) === ITEM.ticket,
  /** Spare: nothing uses it at present. */
  getChannel: () => account.data.channelItem,

  /** Takes all items from the profile. */
  initItem({ score, item, channelItem, countedAt }: Profile) {
    if (channelItem) account.data.channelItem = parse(channelItem);
    const newer = Object.values(account.items).filter(({ id }) => !isNews(id, countedAt));
    const listed = item.map(({ toolsId, count }) => ({ id: toolsId, count }));
    account.items = Object.fromEntries([...listed, ...newer].map((one) => [one.id, one]));
    if (score !== undefined && isNews(ITEM.gold, countedAt)) account.data.score = score;
    if (items.checkReset()) items.resetItem();
  },

  /** Takes a change of balances, unless it is another player's. */
  refreshItem({ score, toolsChange, isSelf, uid, countedAt }: Treasure) {
    if (isSelf === OTHERS || (uid && uid !== account.userId && account.userId > 0)) return;
    if (!Number.isFinite(score)) return; // better an old number than none
    const { data } = account;
    if (isNews(ITEM.gold, countedAt)) data.score = score;
    data.topScore = Math.max(data.topScore, score);
    for (const { id, count } of toolsChange) if (isNews(id, countedAt)) account.items[id] = { id, count };
  },

  /** Whether this account's bag has not been looked at since the login. */
  checkReset: () => !account.seenItems,

  /** The player has seen what he has. */
  resetItem() {
    account.seenItems = Object.fromEntries(Object.entries(account.items).map(([id, { count }]) => [id, count]));
    tellScreens();
  },

  /** Ids of the items that are new, or more than when the player last looked. */
  getRedItem() {
    const seen = account.seenItems;
    if (!seen) return new Set<string>();
    const grown = Object.entries(account.items).filter(([id, { count }]) => {
      const kind = Packs.data[id];
      if (!kind || kind.showPack === LISTED.asLevelGift || NOT_IN_BAG.includes(kind.type)) return false;
      const before = seen[id];
      return before === undefined || before < count;
    });
    return new Set(grown.map(([id]) => id));
  },
};

/**
 * Balances come by web and by socket, so an old one may arrive last. The date of what is news is kept, to compare the next with.
 * What the game itself has counted has no date, and is always news.
 */
function isNews(id: number, countedAt = 0) {
  if (!countedAt || countedAt > clock.getServerTime() + DAY) return true; // a time far ahead would hide all that follows
  if (countedAt < (account.countedAt[id] ?? 0)) return false;
  account.countedAt[id] = countedAt;
  return true;
}

function parse(json: string): unknown {
  try {
    return JSON.parse(json);
  } catch {
    console.warn('The channel item of the profile is no JSON');
    return undefined;
  }
}
