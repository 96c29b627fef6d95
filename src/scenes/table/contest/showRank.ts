// The player's rank on the panel of a contest: for a moment after each change, its colour and an arrow tell whether he has climbed.
// When that wins him a better prize, the whole panel flashes.
import { call, delay, fadeTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Picture } from '#engine/picture';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import { bandAbove } from '#features/arena/bandAbove';
import { swell } from '#ui';

interface RankParts {
  readonly rankLabel: Label;
  readonly rankArrow: Sprite;
  readonly rankArrows: readonly [down: Picture, up: Picture];
  readonly flash: Node;
  readonly whole: Node;
}

const WHITE = 0xffffff;
const GREEN = 0x9dff6b;
const RED = 0xff7a66;
/** How much both swell: as far as the word before the number. */
const BEAT = 1.2;
/** Seconds for which they tell it. */
const TOLD = 2.5;
/** The same of the panel, and the seconds of its light. */
const PANEL_BEAT = 1.14;
const FLASH = { comes: 0.1, stays: 0.5, goes: 0.8 };

/** Shows the rank, and returns whether it wins more than the one before. While the player is gaining points, nothing says that he falls. */
export function showRank(parts: RankParts, rank?: number, isGaining = false) {
  const { rankLabel } = parts;
  const shown = rankLabel.text;
  const before = Number(shown);
  rankLabel.text = rank ?? '--';
  const hasMoved = !!rank && !!before && rank !== before;
  if (hasMoved && (rank < before || !isGaining)) tellMove(parts, rank < before);
  else if (isGaining && parts.rankArrow.picture === parts.rankArrows[0]) endMove(parts);
  const isBetter = !!rank && !!shown && winsMore(rank, before || undefined);
  if (isBetter) flashUp(parts);
  return isBetter;
}

function winsMore(rank: number, before?: number) {
  const better = bandAbove(before);
  return !!better && rank <= better.maxRank;
}

function flashUp({ flash, whole }: RankParts) {
  whole.run(sequence(swell(PANEL_BEAT), swell(PANEL_BEAT)));
  flash.stop();
  flash.run(sequence(fadeTo(FLASH.comes, 255), delay(FLASH.stays), fadeTo(FLASH.goes, 0)));
}

function endMove({ rankLabel, rankArrow }: RankParts) {
  rankLabel.tint = WHITE;
  rankArrow.opacity = 0;
}

function tellMove(parts: RankParts, isUp: boolean) {
  const { rankLabel, rankArrow } = parts;
  const [down, up] = parts.rankArrows;
  rankArrow.picture = isUp ? up : down;
  rankArrow.opacity = 255;
  rankLabel.tint = isUp ? GREEN : RED;
  const isTold = call(() => endMove(parts));
  rankLabel.stop();
  rankLabel.run(sequence(swell(BEAT), delay(TOLD), isTold));
  rankArrow.stop();
  rankArrow.run(swell(BEAT));
}
