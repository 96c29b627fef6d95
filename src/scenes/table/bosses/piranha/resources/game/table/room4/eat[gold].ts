// The number for gold that a piranha has bitten off a neighbour, behind its face: red, so that nobody takes it for a win. "eatGold" rises at the lower seats,
// "eatGold2" falls at the upper ones.
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { faceOnDisc } from '#scenes/table/resources/game/table/fishArt';
import { moving, text } from '#ui';
import { EatGold, toldFor } from '../../../../EatGold';
import { goldenPiranha } from '../../../../species';

/** Width of the face. */
const FACE = 29;

/** The way of the number, up or down, by the ending of its name. */
const WAYS: Readonly<Record<string, 1 | -1>> = { Gold: 1, Gold2: -1 };

export default (gold: string) => {
  const way = WAYS[gold];
  return (
    way &&
    prefab(EatGold, () => {
      const label = text('', 20, { style: 'lacking' });
      const thief = faceOnDisc(goldenPiranha.type, FACE);
      const body = new Node().add(thief, label).place({ name: 'body' });
      return { node: moving(new Node().add(body), { body: toldFor(2.2, way) }, { loop: false }), label, thief };
    })
  );
};
