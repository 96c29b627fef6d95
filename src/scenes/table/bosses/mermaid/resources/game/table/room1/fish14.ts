// The mermaid as she swims, with four layers of shield and a sign that says what they pay.

import { quadOut, sineIn, sineInOut } from '#engine/ease';
import { forever, rotateBy } from '#engine/motion';
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { classicFigure } from '#scenes/table/bosses/classicFigure';
import { asFish } from '#scenes/table/resources/game/table/asFish';
import { fishArt } from '#scenes/table/resources/game/table/fishArt';
import { amount, clip, glow, group, icon, pill } from '#ui';
import { landingRing, shield } from '#ui/table';
import { BossMermaid } from '../../../../BossMermaid';
import { species } from '../../../../species';

/** Radius of the shield; shots are stopped there. */
const RADIUS = 175;
/** Size of the sign that says what the layers pay. */
const SIGN = [96, 38] as const;
/** Colours of the layers, from the inside out. */
const LAYERS = ['255,120,150', '255,196,90', '190,150,255', '130,235,255'];

/** One layer: a ring with a shell that circles around it. */
function layer(i: number) {
  const orbit = new Node().place({ angle: (i * 360) / LAYERS.length });
  orbit.add(icon('shell', 74).at(0, RADIUS - 6));
  orbit.run(forever(rotateBy(9, -360)));
  const radius = RADIUS - (LAYERS.length - 1 - i) * 9;
  return new Node().add(landingRing(2 * radius, LAYERS[i]), orbit);
}

/** How far she rises as she dies: she stays below the upper edge. */
const RISES = 70;

/** She dances upwards, and turns into foam. */
const DIES = clip({
  body: {
    y: [
      [0, 0],
      [0.25, 30, quadOut],
      [0.6, 0, sineInOut],
      [3.5, RISES, sineInOut],
    ],
    angle: [
      [0, 0],
      [0.25, 14, quadOut],
      [0.7, -12, sineInOut],
      [1.2, 12, sineInOut],
      [1.7, -10, sineInOut],
      [2.2, 8, sineInOut],
      [3.5, 360, sineIn],
    ],
    scale: [
      [0, 1],
      [2.8, 0.94],
      [3.5, 0.06, sineIn],
    ],
  },
  light: {
    scale: [
      [0, 1],
      [2.8, 1.9, sineInOut],
      [3.5, 0.1, sineIn],
    ],
    y: [
      [0.6, 0],
      [3.5, RISES, sineInOut],
    ],
  },
});

export default prefab(BossMermaid, () => {
  const figure = classicFigure(
    () => fishArt(species.type)!,
    () => glow(200, '150,230,255', 0.6),
    { die: DIES },
  );
  const node = asFish('fish14', species.type, figure, true);
  const shields = LAYERS.map((_, i) => layer(i));
  const bubbleNode = shield(RADIUS).place({ opacity: 200, z: -1 });
  const brokenNode = shield(RADIUS).place({ opacity: 0 });
  const shieldLabel = amount(80, 24).at(14, 0);
  const shieldIconNode = group(SIGN, pill(SIGN, { fill: 'rgba(10,50,120,.9)', line: '#9fe8ff' }));
  shieldIconNode.add(icon('shell', 34).at(-28, 0), shieldLabel);
  node.add(bubbleNode);
  node.add(new Node().place({ name: 'guard', z: 30 }).add(...shields, brokenNode, shieldIconNode.at(0, RADIUS)));
  return { node, shields, bubbleNode, shieldIconNode, shieldLabel, brokenNode };
});
