import { prefab } from '../../src/engine/prefab';
import { Sprite } from '../../src/engine/sprite';
import { PropPrefab } from '../../src/popups/PropPrefab';
import { amount, group, rowGround, styled, text } from '../../src/ui';

const SIZE = [124, 148] as const;
/** Names of two words may need two lines. */
const NAME = { ...styled('ink', 17), lineHeight: 1 };

export default prefab(PropPrefab, () => {
  const propSprite = new Sprite(undefined, [84, 84]).at(0, 27);
  const count = amount('', 26, { maxWidth: 112 }).at(0, -20);
  const itemName = text('', 17, { style: NAME, wrap: 116, maxWidth: 116 }).at(0, -54);
  const convertTag = text('reward_exchangeable', 14, { style: 'white' }).at(0, 64, { active: false });
  const equipTag = text('reward_equipped', 14, { style: 'white' }).at(0, 64, { active: false });
  const body = group(SIZE, rowGround(SIZE, 'ready'), propSprite, count, itemName, convertTag, equipTag);
  return { node: group(SIZE, body), body, propSprite, count, itemName, convertTag, equipTag };
});
