// Says who makes his entrance above these words, and what he pays.
import { ANNOUNCED } from '#core/fish/coming';
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { BossScreen } from '#scenes/table/effects/BossScreen';
import { passing } from '#scenes/table/effects/passing';
import { text } from '#ui';

/** Height of the words from the middle of the sea: above the tray of skills, and the mouths of the cannons. */
const WORDS_Y = -118;
const MAX_WIDTH = 760;

export default prefab(BossScreen, () => {
  const wordLabel = text('', 62, { style: 'banner', maxWidth: MAX_WIDTH }).at(0, 24);
  const rewardLabel = text('', 34, { style: 'sum', maxWidth: MAX_WIDTH }).at(0, -32);
  const words = new Node().add(wordLabel, rewardLabel).at(0, WORDS_Y);
  return { node: passing(new Node().add(words), ANNOUNCED), wordLabel, rewardLabel };
});
