// What a weapon of the player's wins stays out of his purse until its sum has been told. Then all of it flies there.

import { ConstantVals } from '#core/base/ConstantVals';
import type { Hold } from '#core/player/heldBack';
import { turns } from '#core/popups/turns';
import { bus } from '#engine/events';
import type { Node } from '#engine/node';
import { GOLD_COUNTED } from '../sea/Spotlight';
import { tellBesideBalance } from './GainNumbers';
import { CENTRE } from './heights';

type Held = Pick<Hold, 'release'>;

let kept: { readonly table: Node; readonly holds: Held[] } | undefined;

/** From now on, as long as that table is open, what the weapon wins is kept: beside what an earlier one has won, if its sum still waits. */
export const keepGold = (table: Node) => {
  kept = { table, holds: kept?.holds ?? [] };
};

/** Keeps a gain whose coins have landed. False if no weapon is at work: then it is to be shown. */
export function isKept(gain: Held) {
  if (!kept?.table.isValid) return false;
  kept.holds.push(gain);
  return true;
}

/** The weapon has gone: its gold counts at once. */
export function releaseGold() {
  const holds = kept?.holds ?? [];
  kept = undefined;
  for (const gain of holds) gain.release();
}

/** The sum of that weapon has been told: it moves to the purse, and its gold flies there. */
export function payGold(chairId: number, sum: number, fishType: number) {
  const holds = kept?.holds ?? [];
  kept = undefined;
  const hold = { release: () => holds.forEach((gain) => void gain.release()) };
  turns.countGold(GOLD_COUNTED);
  tellBesideBalance(sum, fishType);
  bus.emit(ConstantVals.COLLECT_GOLD_TO_BATTERY, CENTRE, chairId, sum, { hold, isSilent: true, isStar: true });
}
