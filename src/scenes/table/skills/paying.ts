// What the use of a skill costs, and what a player reads who can't pay for it.
import { ConstantVals } from '#core/base/ConstantVals';
import { Language } from '#core/base/Language';
import { ITEM } from '#core/items/ids';
import { PackManager } from '#core/items/PackManager';
import { GameUtil } from '#core/player/GameUtil';
import { PlayerData } from '#core/player/PlayerData';
import { type Choice, openBox, tellPlayer, tellWay } from '#core/popups/messageBox';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { MALL, to, toMall } from '#core/popups/ways';
import type { SkillInfo } from '#core/proto/schema';
import { bus } from '#engine/events';
import type { Node } from '#engine/node';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';

const { levelUpSource, VipPrivilegeLayer } = ViewConstantVals;

interface Price {
  readonly item: number;
  readonly count: number;
}

/** Reads a price such as "100023,1" (item and count); undefined if there is no count. */
export function priceIn(text: string): Price | undefined {
  const [item = 0, count] = text.split(',').map(Number);
  return count === undefined ? undefined : { item, count };
}

export const isDiamonds = (price?: Price) => price?.item === ITEM.diamond;

/** Whether the player can pay this price. */
export const owns = ({ item, count }: Price) => PlayerData.getItemByKey(item) >= count;

/** Whether the player can pay with items. Diamonds don't count here, since he is asked before they are spent. */
export function isPaid({ itemCosts, itemSecondCost }: Pick<SkillInfo, 'itemCosts' | 'itemSecondCost'>) {
  const [price, second] = [priceIn(itemCosts), priceIn(itemSecondCost)];
  return !price || owns(price) || (!!second && !isDiamonds(second) && owns(second));
}

/** The part of a button that tells how many items the player has, or what he pays when he has none left. */
export interface SecondPrice {
  readonly itemNum: Label;
  readonly secondIcon: Sprite;
  readonly secondNum: Label;
  /** The ground of a price that the player can't pay. */
  readonly tooDear: Node;
}

/** Shows the second price in place of the number of items; without one, that number. */
export function showSecondPrice({ itemNum, secondIcon, secondNum, tooDear }: SecondPrice, price?: Price) {
  itemNum.active = !price;
  secondIcon.active = secondNum.active = !!price;
  tooDear.active = !!price && !owns(price);
  if (!price) return;
  secondIcon.picture = PackManager.loadPropSpriteFrame(price.item);
  secondNum.text = price.count;
}

// ── refusals ──

/** A short notice. */
export const notice = (key: string, hideCloseBtn = false) =>
  PopLayerManager.popView(levelUpSource, { source: Language.lang(key), hideCloseBtn });

const lacks = (key: string, params: readonly number[], way: Choice) => tellWay(Language.lang(key, '', params), way);

export const refuseHere = () => tellPlayer(Language.lang('lamp_Error'));

export const lacksVip = (level: number) => lacks('BulletItem_wrong3', [level], ['vip_title', to(VipPrivilegeLayer)]);

export const lacksCannon = (multiple: number) =>
  lacks('BulletItem_wrong', [multiple], ['cannon_unlockTitle', () => bus.emit(ConstantVals.POP_CHANGE_BATTERY)]);

export const lacksDiamonds = () => lacks('skill_lackDiamond', [], ['game_buyEnergy', () => toMall(MALL.diamonds)]);

// ── diamonds ──

/** Asks before diamonds are spent on a skill. A player who ticks the box is not asked again today, whatever the skill. */
export function askForDiamonds({ itemSecondCost }: Pick<SkillInfo, 'itemSecondCost'>, use: () => void) {
  let isLast = false;
  const yes = () => {
    GameUtil.instance.setSkillNoTips(isLast);
    use();
  };
  const func = (isChecked: boolean) => {
    isLast = isChecked;
  };
  const toggle = { label: Language.lang('BulletItem_wrong2'), func };
  openBox({ text: Language.lang('BulletItem_wrong1'), yes, toggle, price: priceIn(itemSecondCost)?.count });
}
