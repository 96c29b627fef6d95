// Stands over somebody who draws a prize from the pool.
import { plainPrefab } from '../../../../engine/prefab';
import { group, moving, pill, text, wobble } from '../../../../ui';
import { cardBack } from '../../../../ui/table';

const SIZE = [104, 32] as const;

export default plainPrefab(() =>
  group(
    [104, 110],
    moving(cardBack(76).at(-14, 24, { angle: 8 }), wobble(5, 1.4)),
    moving(cardBack(76).at(14, 24, { angle: -8 }), wobble(-5, 1.4)),
    group(SIZE, pill(SIZE), text('seat_drawing', 16, { maxWidth: 88 })).at(0, -26),
  ),
);
