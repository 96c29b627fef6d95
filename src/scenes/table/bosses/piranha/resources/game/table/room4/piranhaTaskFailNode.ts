// Says that the big piranha has escaped.

import { backOut } from '#engine/ease';
import { Node } from '#engine/node';
import { plainPrefab } from '#engine/prefab';
import { fishArt } from '#scenes/table/resources/game/table/fishArt';
import { group, moving, pill, text } from '#ui';
import { piranha } from '../../../../species';

/** Size of the board. */
const SIZE = [560, 130] as const;

export default plainPrefab(() => {
  const board = group(SIZE, pill(SIZE, { fill: 'rgba(20,16,60,.86)', line: '#9aa8d8', radius: 26 }));
  board.add(
    fishArt(piranha.type, 150)!.at(-190, 10),
    text('piranha_fail', 48, { style: 'silver', maxWidth: 330 }).at(80, 0),
  );
  return moving(
    new Node().add(board.place({ name: 'board' })),
    {
      board: {
        scale: [
          [0, 0.2],
          [0.35, 1, backOut],
        ],
        opacity: [
          [2.2, 1],
          [2.6, 0],
        ],
      },
    },
    { loop: false },
  );
});
