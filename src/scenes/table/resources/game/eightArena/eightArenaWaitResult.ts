// The board for a player who has no bullets left and waits for the end of the match.

import { prefab } from '#engine/prefab';
import { ArenaEightWaitResult } from '#scenes/table/contest/ArenaEightWaitResult';
import { group, moving, pill, popIn, type Size, text } from '#ui';

const SIZE: Size = [380, 104];

export default prefab(ArenaEightWaitResult, () => {
  const timeLabel = text('', 40, { style: 'gold' });
  const board = group(
    SIZE,
    pill(SIZE, { fill: 'rgba(6,28,70,.78)', line: '#ffd764', lineWidth: 2.5, radius: 24 }),
    text('ArenaEightWaitResult', 21, { style: 'white', maxWidth: SIZE[0] - 40 }).at(0, 28),
    timeLabel.at(0, -16),
  );
  return { node: moving(board, popIn(0.4), { loop: false }), timeLabel };
});
