// Announces a boss in words, without a band.
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { BossScreen } from '#scenes/table/effects/BossScreen';
import { passing } from '#scenes/table/effects/passing';
import { text } from '#ui';
import { fishBust } from '../table/fishArt';

/** Seconds for which the words are shown. */
const SECONDS = 5;

export default prefab(BossScreen, () => {
  const bossImg = new Node().at(-220, 0);
  const wordLabel = text('', 40, { style: 'banner', maxWidth: 400 }).at(40, 22);
  const rewardLabel = text('', 24, { style: 'gold', maxWidth: 400 }).at(40, -26);
  const node = passing(new Node().add(bossImg, wordLabel, rewardLabel), SECONDS);
  return { node, bossImg, wordLabel, rewardLabel, figure: (type) => fishBust(type, 130) };
});
