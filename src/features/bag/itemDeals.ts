// The rules for buying, selling, taking apart and using items: what each costs and brings, how often it is possible, and which
// level it needs.

import { Language } from '#core/base/Language';
import { contentsOf } from '#core/items/contentsOf';
import { DEED } from '#core/items/ids';
import { PackManager } from '#core/items/PackManager';
import type { ItemRow } from '#core/items/Packs';
import { readPrice } from '#core/items/prices';
import { PlayerData } from '#core/player/PlayerData';
import type { Owned } from './owned';

export enum BagHandleType {
  BUY,
  SELL,
  USE,
  RESOLVE,
  COMPOSE,
}

export interface Deal {
  /** What the player gives for one step. */
  readonly takes: Owned;
  readonly brings?: Owned;
  readonly level?: number;
  readonly vip: number;
  /** The price or the conditions, in words. */
  readonly words: string;
}

interface Kind {
  /** The number of the action in requests. */
  readonly code: number;
  /** The key of the action's name, for the title and the button. */
  readonly name: string;
  /** The question before the action; `{0}` is what the player gives, `{1}` what he gets. */
  readonly question?: string;
  readonly dealOf: (item: ItemRow) => Deal | undefined;
}

const say = (key: string, ...params: (string | number)[]) => Language.lang(key, '', params);

/** "200 gems" */
export const amountWords = (id: number, count: number) => say('bag_amount', count, PackManager.getItemName(id));

/** "Price:200 gems/10(s)", and who may trade. */
function priceWords({ other, count, own }: NonNullable<ReturnType<typeof readPrice>>, who: string, vip: number) {
  const price = `${say('BagItemUseLayer_des1')}:${amountWords(other, count)}`;
  const each = (own === 1 ? '' : own) + say('BagItemUseLayer_des2');
  return `${price}/${each}  ${vip > 0 ? say(who, vip) : ''}`;
}

/** "Lv.5 and VIP 2" */
const whoMay = (level: number, vip: number) =>
  [level && say('BagItemUseLayer_useDes', level), vip && say('BagItemUseLayer_useDes1', vip)]
    .filter(Boolean)
    .join(say('BagItemUseLayer_useDes4'));

const useWords = ({ uLevel, uVip, uTimes }: ItemRow) => {
  const who = whoMay(uLevel, uVip);
  const often = uTimes ? say('BagItemUseLayer_useDes3', uTimes) : '';
  return who ? who + say('BagItemUseLayer_useDes2') + (often && `,  ${often}`) : often;
};

function resolveWords({ dLevel, vip }: ItemRow) {
  const byVip = vip ? say('BagItemUseLayer_des5', vip) : '';
  if (!dLevel) return byVip;
  const byLevel = say('BagItemUseLayer_useDes', dLevel);
  return byLevel + (vip ? say('BagItemUseLayer_useDes4') + byVip : say('BagItemUseLayer_des7'));
}

export const itemActions: Readonly<Record<BagHandleType, Kind>> = {
  [BagHandleType.BUY]: {
    code: DEED.buy,
    name: 'bag_buy',
    question: 'BagItemUseLayer_buyDes',
    dealOf({ id, bPrice, bVip }) {
      const price = readPrice(bPrice);
      if (!price) return undefined;
      const { other, count, own } = price;
      const words = priceWords(price, 'BagItemUseLayer_des3', bVip);
      return { takes: { id: other, count }, brings: { id, count: own }, vip: bVip, words };
    },
  },
  [BagHandleType.SELL]: {
    code: DEED.sell,
    name: 'bag_sell',
    question: 'BagItemUseLayer_sellDes',
    dealOf({ id, sPrice, sVip }) {
      const price = readPrice(sPrice);
      if (!price) return undefined;
      const { other, count, own } = price;
      const words = priceWords(price, 'BagItemUseLayer_des4', sVip);
      return { takes: { id, count: own }, brings: { id: other, count }, vip: sVip, words };
    },
  },
  [BagHandleType.RESOLVE]: {
    code: DEED.decompose,
    name: 'bag_resolve',
    question: 'BagItemUseLayer_ResolveDes',
    dealOf(item) {
      const { id, getProp, dMinCount, dLevel, vip } = item;
      // where `getProp` only says what the player gets, `dMinCount` says how many he gives
      const gets = readPrice(`${getProp.split('-')[0]},${dMinCount}`);
      if (!gets) return undefined;
      const { other, count, own } = gets;
      const words = resolveWords(item);
      return { takes: { id, count: own }, brings: { id: other, count }, level: dLevel, vip, words };
    },
  },
  [BagHandleType.USE]: {
    code: DEED.use,
    name: 'bag_use',
    dealOf(item) {
      const [inside] = contentsOf(item.content);
      const brings = inside && { id: inside.itemId, count: inside.count };
      return { takes: { id: item.id, count: 1 }, brings, level: item.uLevel, vip: item.uVip, words: useWords(item) };
    },
  },
  [BagHandleType.COMPOSE]: {
    code: DEED.compose,
    name: 'bag_compose',
    question: 'bag_composeDes',
    dealOf({ id, needProp, cLevel, cVipLevel }) {
      const gets = readPrice(needProp);
      if (!gets) return undefined;
      const { other, count, own } = gets;
      const words = whoMay(cLevel, cVipLevel);
      return { takes: { id, count: own }, brings: { id: other, count }, level: cLevel, vip: cVipLevel, words };
    },
  },
};

/** How many steps the player can pay for. */
export const mostSteps = ({ takes }: Deal) => Math.floor(PlayerData.getCount(takes.id) / takes.count);

export const isAllowed = ({ level = 0, vip }: Deal) =>
  PlayerData.getLevel() >= level && PlayerData.getVipLevel() >= vip;
