// The mark above the seat of a player who draws from the prize pool.
import type { Track } from '#engine/clips';
import { plainPrefab } from '#engine/prefab';
import { group, moving, pill, row, text, wobble } from '#ui';
import { cardBack } from '#ui/table';

/** Size of the sign with the words. */
const SIZE = [118, 32] as const;
/** Seconds between two of the dots behind them. */
const TICK = 0.5;
/** Seconds after which the dots begin again. */
const ROUND = 2.5;

const dot = (i: number) => {
  const comes: Track = {
    on: [
      [0, 0],
      [(i + 1) * TICK, 1],
      [ROUND, 1],
    ],
  };
  // a hidden node runs no animation, so the dot that is hidden is a child of the animated node
  return moving(group([5, 16], text('.', 18).place({ name: 'dot' })), { dot: comes });
};

export default plainPrefab(() => {
  const words = row(1, [text('seat_drawing', 16, { maxWidth: 84 }), ...[0, 1, 2].map(dot)]);
  return group(
    [104, 110],
    moving(cardBack(76).at(-14, 24, { angle: 8 }), wobble(5, 1.4)),
    moving(cardBack(76).at(14, 24, { angle: -8 }), wobble(-5, 1.4)),
    group(SIZE, pill(SIZE), words).at(0, -26),
  );
});
