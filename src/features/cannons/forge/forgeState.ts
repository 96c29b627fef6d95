// Who may use the forge, and when something there can be paid for. It opens with the first cannon that needs more than
// diamonds.
import { ITEM } from '#core/items/ids';
import { PlayerData } from '#core/player/PlayerData';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import type { ViewEntry } from '#core/popups/ViewConstantVals';
import type { Node } from '#engine/node';
import { hintAt } from '../../guide/GuideTriggerLogic';
import { triggerEventClose } from '../../guide/guideEvents';

/** The guide's hint that points at the forge's button. */
const FORGE_GUIDE = 20000;

export interface CannonRow {
  /** "1": it has to be forged; any other is unlocked with diamonds alone. */
  type: string;
  diamondCost: number;
  costItems: Readonly<Record<string, number>>;
}

export interface SecondaryCannonRow {
  picIcon?: string;
  shell?: number;
}

/** Whether the cannon has to be forged, since diamonds alone don't unlock it. */
export const isForged = (cannon?: CannonRow | null) => cannon?.type === '1';

/** The least that a forging of the second cannon costs. */
const SECONDARY = { costItems: { [ITEM.spirit]: 1 }, diamondCost: 20 };

export const canPay = ({ costItems, diamondCost }: Pick<CannonRow, 'costItems' | 'diamondCost'>) =>
  PlayerData.getDiamond() >= diamondCost &&
  Object.entries(costItems).every(([item, count]) => PlayerData.getItemByKey(item) >= count);

export const canForgeSecondary = (next?: SecondaryCannonRow | null) =>
  !!next?.picIcon && !!next.shell && canPay(SECONDARY);

/** The guide points at the forge's button, once for each player. */
export function pointAtForge(button: Node) {
  hintAt(button, FORGE_GUIDE, true);
  PlayerData.addTriggerData(FORGE_GUIDE);
}

/** Opens a window of the forge, and ends the guide's hint at its button. */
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
