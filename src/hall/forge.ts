// The forge opens with the first cannon that diamonds alone cannot unlock.
import { PlayerData } from '../player/PlayerData';

interface CannonRow {
  /** "1": it is forged. */
  type: string;
  diamondCost: number;
  costItems: Readonly<Record<string, number>>;
}

interface SecondaryCannonRow {
  picIcon?: string;
  shell?: number;
}

/** What a step of the second cannon takes at least. */
const SECONDARY = { costItems: { 100024: 1 }, diamondCost: 20 };

const canPay = ({ costItems, diamondCost }: Pick<CannonRow, 'costItems' | 'diamondCost'>) =>
  PlayerData.getDiamond() >= diamondCost &&
  Object.entries(costItems).every(([item, count]) => PlayerData.getItemByKey(item) >= count);

/** Whether the player may use the forge, and whether he can pay for something there. */
export async function forgeState() {
  const [current, next, secondary] = await Promise.all([
    PlayerData.getCurLockedCannonJson<CannonRow>(),
    PlayerData.getNextLockedCannonJson<CannonRow>(),
    PlayerData.getNextLockedSecondaryCannonJson<SecondaryCannonRow>(),
  ]);
  const isOpen = !!current && (current.type === '1' || next?.type === '1');
  const hasSecondary = !!secondary?.picIcon && !!secondary.shell;
  const canForge = isOpen && !!next && (canPay(next) || (hasSecondary && canPay(SECONDARY)));
  return { isOpen, canForge };
}
