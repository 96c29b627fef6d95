// What a new level brings, as its pop-ups are told and show it.

import { PackManager } from '../../../core/items/PackManager';
import type { PropPrefab } from '../../../core/popups/PropPrefab';

export interface LevelAward {
  readonly itemId: number;
  readonly count: number;
}

export interface LevelUpData {
  readonly item: readonly LevelAward[];
  readonly title: string;
  readonly level: number;
  /** Lets what a pop-up lists fly into the seat. */
  readonly closeCallBack?: (cells: readonly PropPrefab[]) => void;
}

/** Packs for the next level. */
const GIFT_PACK = 7;
const isPack = ({ itemId }: LevelAward) => PackManager.getItem(itemId)?.type === GIFT_PACK;

/** The packs last. */
export const inOrder = (awards: readonly LevelAward[]) => [
  ...awards.filter((award) => !isPack(award)),
  ...awards.filter(isPack),
];

/** How many; of a pack, what it is called. */
export const wordsFor = (award: LevelAward) => (isPack(award) ? PackManager.getItemName(award.itemId) : award.count);
