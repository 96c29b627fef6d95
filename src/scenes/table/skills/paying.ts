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

/** Whether the player can pay this price. */
export const owns = ({ item, count }: Price) => PlayerData.getItemByKey(item) >= count;

/**
 * Uses a skill if the player can pay for it. Before it costs diamonds, he is asked. `refuse` gets the words for what he lacks.
 */
export function payFor(skill: SkillInfo, use: () => void, refuse = (tellWhy: () => unknown): unknown => tellWhy()) {
  const { itemCosts, itemSecondCost, openCanon, vip } = skill;
  const [price, second] = [priceIn(itemCosts), priceIn(itemSecondCost)];
  const isDiamonds = second?.item === ITEM.diamond;
  if (!price || owns(price) || (second && !isDiamonds && owns(second))) use();
  else if (!isDiamonds) refuse(() => notice('skill_lackItem1'));
  else if (PlayerData.getUnLockedCannon() < openCanon) refuse(() => lacksCannon(openCanon));
  else if (!owns(second)) refuse(lacksDiamonds);
  else if (PlayerData.getVipLevel() < vip) refuse(() => lacksVip(vip));
  else if (GameUtil.instance.getSkillNoTips()) use();
  else refuse(() => askForDiamonds(second.count, use));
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

const lacksCannon = (multiple: number) =>
  lacks('BulletItem_wrong', [multiple], ['cannon_unlockTitle', () => bus.emit(ConstantVals.POP_CHANGE_BATTERY)]);

const lacksDiamonds = () => lacks('skill_lackDiamond', [], ['game_buyEnergy', () => toMall(MALL.diamonds)]);

// ── diamonds ──

/** Asks before diamonds are spent on a skill. A player who ticks the box is not asked again today, whatever the skill. */
function askForDiamonds(price: number, use: () => void) {
  let isLast = false;
  const yes = () => {
    GameUtil.instance.setSkillNoTips(isLast);
    use();
  };
  const func = (isChecked: boolean) => {
    isLast = isChecked;
  };
  const toggle = { label: Language.lang('BulletItem_wrong2'), func };
  openBox({ text: Language.lang('BulletItem_wrong1'), yes, toggle, price });
}
