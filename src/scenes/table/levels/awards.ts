// The rewards of a new level, as its windows get and show them.

import { PackManager } from '#core/items/PackManager';
import type { PropPrefab } from '#core/popups/PropPrefab';

export interface LevelAward {
  readonly itemId: number;
  readonly count: number;
}

export interface LevelUpData {
  readonly item: readonly LevelAward[];
  readonly title: string;
  readonly level: number;
  /** Called when the window closes: lets the listed items fly to the seat. */
  readonly closeCallBack?: (cells: readonly PropPrefab[]) => void;
}

/** Item type of gift packs, which can be opened at a later level. */
const GIFT_PACK = 7;
const isPack = ({ itemId }: LevelAward) => PackManager.getItem(itemId)?.type === GIFT_PACK;

/** Sorts gift packs last. */
export const inOrder = (awards: readonly LevelAward[]) => [
  ...awards.filter((award) => !isPack(award)),
  ...awards.filter(isPack),
];

/** The number of items, or the name of a gift pack. */
export const wordsFor = (award: LevelAward) => (isPack(award) ? PackManager.getItemName(award.itemId) : award.count);
