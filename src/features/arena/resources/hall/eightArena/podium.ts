// The prizes of the first three, side by side, the best in the middle.

import { Sprite } from '#engine/sprite';
import { amount, face, floating, glow, group, moving, row, rowGround, type Size, text } from '#ui';
import { medals } from '../../../contestArt';

const FIRST: Size = [178, 214];
const OTHERS: Size = [158, 186];
const RANKS = ['eightWaitRank_one', 'eightWaitRank_two', 'eightWaitRank_three'];

/**
 * Builds the three places and returns their node along with the blank icons and counts of the
 * prizes, for the caller to fill.
 */
export function podium() {
  // Index 0 is the first place and gets the larger sizes. The floating times are 2.6, 3 and 3.4,
  // so the icons do not move in step.
  const places = medals().map((medal, i) => {
    const size = i ? OTHERS : FIRST;
    // Half the height: 107 for the first, which puts its count at 26 - 107 = -81, near the lower
    // edge.
    const top = size[1] / 2;
    const icon = new Sprite(undefined, i ? [62, 62] : [76, 76]);
    const count = amount('', i ? 24 : 29, { maxWidth: size[0] - 20 });
    const node = group(
      size,
      rowGround(size, i ? 'open' : 'ready'),
      face(medal, i ? [56, 56] : [66, 66]).at(0, top - 4),
      text(RANKS[i]!, i ? 18 : 21, { style: 'ink', maxWidth: size[0] - 24 }).at(0, top - 50),
      glow(i ? 46 : 58).at(0, -10),
      moving(icon.at(0, -10), floating(5, 2.6 + i * 0.4)),
      count.at(0, 26 - top),
    );
    return { node, icon, count };
  });
  // Only the nodes are reordered, to second, first, third. `prizes` keeps the order of the ranks,
  // so `prizes[0]` belongs to the middle place.
  const [first, second, third] = places.map(({ node }) => node);
  return { node: row(14, [second!, first!, third!]), prizes: places.map(({ icon, count }) => ({ icon, count })) };
}
