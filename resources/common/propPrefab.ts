import { PropPrefab } from '#core/popups/PropPrefab';
import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import { amount, group, rowGround, type Size, SMALLEST, styled, text } from '#ui';

/** Names of two words may need two lines. */
const NAME = { ...styled('ink', SMALLEST), lineHeight: 1 };

/** A cell of another size, whose name can still be read; one without a name is lower. */
export const propOf = (scale: number, isNamed = true) =>
  prefab(PropPrefab, () => {
    const width = 124 * scale;
    const height = (isNamed ? 148 : 120) * scale;
    const size: Size = [width, height];
    const top = height / 2;
    const propSprite = new Sprite(undefined, [84 * scale, 84 * scale]).at(0, top - 5 - 42 * scale);
    const count = amount('', 26 * scale, { maxWidth: width - 12 }).at(0, (isNamed ? 53 : 20) - top);
    const itemName = text('', SMALLEST, { style: NAME, wrap: width - 8, maxWidth: width - 8 });
    itemName.at(0, 20 - top, { active: isNamed });
    const convertTag = text('reward_exchangeable', 14, { style: 'white' }).at(0, top - 10, { active: false });
    const equipTag = text('reward_equipped', 14, { style: 'white' }).at(0, top - 10, { active: false });
    const ground = rowGround(size, 'ready');
    const body = group(size, ground, propSprite, count, itemName, convertTag, equipTag);
    return { node: group(size, body), body, ground, propSprite, count, itemName, convertTag, equipTag };
  });

export default propOf(1);
