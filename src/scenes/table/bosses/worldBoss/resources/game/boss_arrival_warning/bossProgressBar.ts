// The bar with the health of a world boss.

import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { HEIGHT } from '#engine/stage';
import { fishFace } from '#scenes/table/resources/game/table/fishArt';
import { amount, bar, group, pill } from '#ui';
import { BossProgressBar } from '../../../BossProgressBar';
import { GUESTS } from '../../../boards';

/** It leaves room for the badges of both upper seats. */
const SIZE = [362, 56] as const;
/** Distance from the upper edge, so that a bounty has room above. */
const BELOW = 122;

export default prefab(BossProgressBar, () => {
  const mProgressBar = bar([262, 30], 1, undefined, 'red').at(32, 0);
  const progressLabel = amount('', 19, { maxWidth: 246 }).at(32, 1);
  const tailNode = new Node().place({ name: 'tail' });
  const icons = GUESTS.map((type) => fishFace(type, 80).at(-142, 4));
  const ground = pill(SIZE, { fill: 'rgba(60,8,26,.86)', line: '#ffd764', lineWidth: 2.5, radius: 26 });
  mProgressBar.add(tailNode);
  const plate = group(SIZE, ground, mProgressBar, progressLabel, ...icons);
  return { node: new Node().add(plate.at(0, HEIGHT / 2 - BELOW)), mProgressBar, progressLabel, tailNode, icons };
});
