// The forge opens with the first cannon that diamonds alone cannot unlock.
import { ITEM } from '../../../core/items/ids';
import { PlayerData } from '../../../core/player/PlayerData';
import { PopLayerManager } from '../../../core/popups/PopLayerManager';
import type { ViewEntry } from '../../../core/popups/ViewConstantVals';
import type { Node } from '../../../engine/node';
import { hintAt } from '../../guide/GuideTriggerLogic';
import { triggerEventClose } from '../../guide/guideEvents';

/** The guide that points at the forge. */
const FORGE_GUIDE = 20000;

export interface CannonRow {
  /** "1": it is forged. */
  type: string;
  diamondCost: number;
  costItems: Readonly<Record<string, number>>;
}

export interface SecondaryCannonRow {
  picIcon?: string;
  shell?: number;
}

/** Diamonds alone do not unlock it. */
export const isForged = (cannon?: CannonRow | null) => cannon?.type === '1';

/** What a step of the second cannon takes at least. */
const SECONDARY = { costItems: { [ITEM.spirit]: 1 }, diamondCost: 20 };

export const canPay = ({ costItems, diamondCost }: Pick<CannonRow, 'costItems' | 'diamondCost'>) =>
  PlayerData.getDiamond() >= diamondCost &&
  Object.entries(costItems).every(([item, count]) => PlayerData.getItemByKey(item) >= count);

export const canForgeSecondary = (next?: SecondaryCannonRow | null) =>
  !!next?.picIcon && !!next.shell && canPay(SECONDARY);

/** Once for each player, when he first sees the button. */
export function pointAtForge(button: Node) {
  hintAt(button, FORGE_GUIDE, true);
  PlayerData.addTriggerData(FORGE_GUIDE);
}

/** To a window of the forge, where the guide has led by now. */
export const toForge = (view: ViewEntry<undefined>) => () => {
  triggerEventClose(FORGE_GUIDE);
  PopLayerManager.popView(view);
};

/** Whether the player may use the forge, and whether he can pay for something there. */
export async function forgeState() {
  const [current, next, secondary] = await Promise.all([
    PlayerData.getCurLockedCannonJson<CannonRow>(),
    PlayerData.getNextLockedCannonJson<CannonRow>(),
    PlayerData.getNextLockedSecondaryCannonJson<SecondaryCannonRow>(),
  ]);
  const isOpen = !!current && (isForged(current) || isForged(next));
  const canForge = isOpen && !!next && (canPay(next) || canForgeSecondary(secondary));
  return { isOpen, canForge };
}
