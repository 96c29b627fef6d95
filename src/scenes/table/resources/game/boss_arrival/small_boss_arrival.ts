// Names a fish that is in sight: who it is, and what whoever catches it gets.
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { BossScreen } from '#scenes/table/effects/BossScreen';
import { NAME_SIZE, NAMED } from '#scenes/table/effects/namePlaces';
import { passing } from '#scenes/table/effects/passing';
import { group, pill, text } from '#ui';

const SIZE = [NAME_SIZE.width, NAME_SIZE.height] as const;
const WIDEST = SIZE[0] - 22;

export default prefab(BossScreen, () => {
  const wordLabel = text('', 33, { style: 'banner', maxWidth: WIDEST }).at(0, 16);
  const rewardLabel = text('', 26, { style: 'gold', maxWidth: WIDEST }).at(0, -19);
  const ground = pill(SIZE, { fill: 'rgba(12,40,110,.85)', line: '#ffd764', radius: 28 });
  const node = passing(new Node().add(group(SIZE, ground, wordLabel, rewardLabel)), NAMED);
  return { node, wordLabel, rewardLabel, isHere: true };
});
