// The player's rank on the panel of a contest: for a moment after each change, its colour and an arrow tell whether he has climbed.
import { call, delay, sequence } from '#engine/motion';
import type { Picture } from '#engine/picture';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import { swell } from '#ui';

interface RankParts {
  readonly rankLabel: Label;
  readonly rankArrow: Sprite;
  readonly rankArrows: readonly [down: Picture, up: Picture];
}

const WHITE = 0xffffff;
const GREEN = 0x9dff6b;
const RED = 0xff7a66;
/** How much both swell. */
const BEAT = 1.5;
/** Seconds for which they tell it. */
const TOLD = 2.5;
/** Between the arrow and the number. */
const GAP = 4;

export function showRank(parts: RankParts, rank?: number) {
  const { rankLabel } = parts;
  const before = Number(rankLabel.text);
  rankLabel.text = rank ?? '--';
  if (rank && before && rank !== before) tellMove(parts, rank < before);
}

function tellMove({ rankLabel, rankArrow, rankArrows: [down, up] }: RankParts, isUp: boolean) {
  rankArrow.picture = isUp ? up : down;
  rankArrow.at(rankLabel.x - rankLabel.width - rankArrow.width / 2 - GAP, rankLabel.y, { opacity: 255 });
  rankArrow.run(swell(BEAT));
  rankLabel.tint = isUp ? GREEN : RED;
  const isTold = call(() => {
    rankLabel.tint = WHITE;
    rankArrow.opacity = 0;
  });
  rankLabel.stop();
  rankLabel.run(sequence(swell(BEAT), delay(TOLD), isTold));
}
