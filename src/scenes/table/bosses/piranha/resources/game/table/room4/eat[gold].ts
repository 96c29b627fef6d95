// The number for gold that a piranha has bitten off, with the thief's face: red, so that nobody takes it for a win. "eatGold" rises at the lower seats,
// "eatGold2" falls at the upper ones.
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { fishFace } from '#scenes/table/resources/game/table/fishArt';
import { moving, text } from '#ui';
import { EatGold, toldFor } from '../../../../EatGold';
import { goldenPiranha } from '../../../../species';

/** Size of the thief's face. */
const FACE = 52;
/** The way of the number, up or down, by the ending of its name. */
const WAYS: Readonly<Record<string, 1 | -1>> = { Gold: 1, Gold2: -1 };

export default (gold: string) => {
  const way = WAYS[gold];
  return (
    way &&
    prefab(EatGold, () => {
      const label = text('', 34, { style: 'lacking' }).at(20, 0);
      const thief = fishFace(goldenPiranha.type, FACE);
      label.on('sizechange', () => thief.at(label.x - label.width / 2 - FACE / 2 - 4, 0));
      const body = new Node().add(thief, label);
      return {
        node: moving(new Node().add(body.place({ name: 'body' })), { body: toldFor(1.8, way) }, { loop: false }),
        label,
      };
    })
  );
};
