// Stands over somebody who draws a prize from the pool.

import type { Track } from '../../../../engine/clips';
import { Node } from '../../../../engine/node';
import { plainPrefab } from '../../../../engine/prefab';
import { group, moving, pill, text, wobble } from '../../../../ui';
import { cardBack } from '../../../../ui/table';

const SIZE = [118, 32] as const;

/** One more every half second; when all are there, they stay for a moment and begin anew. */
const [TICK, ROUND] = [0.5, 2.5];

const dot = (i: number) => {
  const comes: Track = {
    on: [
      [0, 0],
      [(i + 1) * TICK, 1],
      [ROUND, 1],
    ],
  };
  // clips of hidden nodes rest, so what is hidden hangs below
  return moving(new Node().add(pill([6, 6], { fill: '#fff', radius: 3 }).place({ name: 'dot' })), { dot: comes });
};

export default plainPrefab(() => {
  const dots = [0, 1, 2].map((i) => dot(i).at(32 + i * 9, -4));
  return group(
    [104, 110],
    moving(cardBack(76).at(-14, 24, { angle: 8 }), wobble(5, 1.4)),
    moving(cardBack(76).at(14, 24, { angle: -8 }), wobble(-5, 1.4)),
    group(SIZE, pill(SIZE), text('seat_drawing', 16, { maxWidth: 78 }).at(-13, 0), ...dots).at(0, -26),
  );
});
