// The number for gold that a piranha has bitten off: red, so that nobody takes it for a win. "eatGold" rises at the lower seats,
// "eatGold2" falls at the upper ones.
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { moving, text } from '#ui';
import { EatGold, toldFor } from '../../../../EatGold';

/** The way of the number, up or down, by the ending of its name. */
const WAYS: Readonly<Record<string, 1 | -1>> = { Gold: 1, Gold2: -1 };

export default (gold: string) => {
  const way = WAYS[gold];
  return (
    way &&
    prefab(EatGold, () => {
      const label = text('', 44, { style: 'lacking' });
      const body = new Node().add(label).place({ name: 'body' });
      return { node: moving(new Node().add(body), { body: toldFor(2.2, way) }, { loop: false }), label };
    })
  );
};
