// The number for gold that a piranha has bitten off. "eatGold" rises at the lower seats, "eatGold2" falls at the upper
// ones.
import { quadOut } from '#engine/ease';
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { icon, moving, text } from '#ui';
import { EatGold } from '../../../../EatGold';

/** How far the number moves up, by the ending of its name. */
const WAYS: Readonly<Record<string, number>> = { Gold: 70, Gold2: -70 };

export default (gold: string) =>
  WAYS[gold] &&
  prefab(EatGold, () => {
    const label = text('', 30, { style: 'silver', colour: '#ff8a7a' }).at(24, 0);
    const body = new Node().add(icon('coin', 34).at(-34, 0), label);
    const node = moving(
      new Node().add(body.place({ name: 'body' })),
      {
        body: {
          y: [
            [0, 0],
            [1.4, WAYS[gold]!, quadOut],
          ],
          opacity: [
            [0.9, 1],
            [1.4, 0],
          ],
        },
      },
      { loop: false },
    );
    return { node, label };
  });
