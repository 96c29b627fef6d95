import { prefab } from '../../src/engine/prefab';
import { Sprite } from '../../src/engine/sprite';
import { propPrefab } from '../../src/popups/propPrefab';
import { amount, group, rowGround, text } from '../../src/ui';

const SIZE = [124, 148] as const;

export default prefab(propPrefab, () => {
  const propSprite = new Sprite(undefined, [88, 88]).at(0, 18);
  const count = amount('', 26, { maxWidth: 112 }).at(0, -34);
  const itemName = text('', 18, { style: 'ink', maxWidth: 114 }).at(0, -57);
  const convertTag = text('reward_exchangeable', 14, { style: 'white' }).at(0, 64, { active: false });
  const equipTag = text('reward_equipped', 14, { style: 'white' }).at(0, 64, { active: false });
  const body = group(SIZE, rowGround(SIZE, 'ready'), propSprite, count, itemName, convertTag, equipTag);
  return { node: group(SIZE, body), body, propSprite, count, itemName, convertTag, equipTag };
});
