// Announces a special fish with a small banner.

import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { BossScreen } from '#scenes/table/effects/BossScreen';
import { ANNOUNCED, announcing } from '#scenes/table/effects/passing';
import { group, pill, text } from '#ui';
import { fishPortrait } from '../table/fishArt';

const SIZE = [400, 78] as const;

export default prefab(BossScreen, () => {
  const bossImg = new Node().at(-148, 12);
  const wordLabel = text('', 30, { style: 'banner', maxWidth: 262 }).at(52, 13);
  const rewardLabel = text('', 19, { style: 'white', maxWidth: 262 }).at(52, -19);
  const banner = group(SIZE, pill(SIZE, { fill: 'rgba(12,40,110,.85)', line: '#ffd764', radius: 34 }));
  const node = announcing(new Node().add(banner.add(bossImg, wordLabel, rewardLabel)), ANNOUNCED);
  return { node, bossImg, wordLabel, rewardLabel, figure: (type) => fishPortrait(type, [116, 100]) };
});
