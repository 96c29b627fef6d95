// The mermaid as she swims, with four layers of shield and a sign that says what each pays.

import type { Track } from '#engine/clips';
import { quadOut, sineIn, sineInOut } from '#engine/ease';
import { forever, rotateBy } from '#engine/motion';
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { classicFigure } from '#scenes/table/bosses/classicFigure';
import { DASHES, dashing } from '#scenes/table/bosses/gettingAway';
import { Standing, said } from '#scenes/table/effects/places';
import { asFish } from '#scenes/table/resources/game/table/asFish';
import { fishArt } from '#scenes/table/resources/game/table/fishArt';
import { clip, glow, group, icon, pill, text, wordsOf } from '#ui';
import { landingRing, shield } from '#ui/table';
import { BossMermaid, DIES } from '../../../../BossMermaid';
import { species } from '../../../../species';

/** Radius of the shield; shots are stopped there. */
const RADIUS = 175;
/** Size of the sign that says what to do, and what a layer pays that breaks. */
const SIGN = [286, 40] as const;
const [LAYER_PAYS] = species.shield.pays;
/** Colours of the layers, from the one that breaks last: the outermost tells how many are left. */
const LAYERS = ['255,120,150', '255,196,90', '190,150,255', '130,235,255'];

/** One layer: a ring with a shell that circles around it. The layers that break first are larger. */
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
const DANCE = clip({
  body: {
    y: [
      [0, 0],
      [0.2, 30, quadOut],
      [0.5, 0, sineInOut],
      [DIES, RISES, sineInOut],
    ],
    angle: [
      [0, 0],
      [0.2, 14, quadOut],
      [0.55, -12, sineInOut],
      [0.95, 12, sineInOut],
      [1.3, -8, sineInOut],
      [DIES, 360, sineIn],
    ],
    scale: [
      [0, 1],
      [1.4, 0.94],
      [DIES, 0.06, sineIn],
    ],
  },
  light: {
    scale: [
      [0, 1],
      [1.4, 1.9, sineInOut],
      [DIES, 0.1, sineIn],
    ],
    y: [
      [0.5, 0],
      [DIES, RISES, sineInOut],
    ],
  },
});

/** Before she swims off. */
const SOMERSAULT: Track = {
  angle: [
    [0, 0],
    [DASHES.after, 360, sineInOut],
  ],
};

export default prefab(BossMermaid, () => {
  const figure = classicFigure(
    () => fishArt(species.type)!,
    () => glow(200, '150,230,255', 0.6),
    { die: DANCE, disappear: dashing(SOMERSAULT) },
  );
  const node = asFish('fish14', species.type, figure, true);
  const shields = LAYERS.map((_, i) => layer(i));
  const bubbleNode = shield(RADIUS).place({ opacity: 200, z: -1 });
  const brokenNode = shield(RADIUS).place({ opacity: 0 });
  const shieldIconNode = group(SIGN, pill(SIGN, { fill: 'rgba(10,50,120,.9)', line: '#9fe8ff' }));
  const words = text(wordsOf('mermaid_shells', [LAYER_PAYS]), 24, { maxWidth: 226 });
  shieldIconNode.add(icon('shell', 34).at(-118, 0), words.at(18, 0));
  shieldIconNode.addComponent(new Standing(said));
  node.add(bubbleNode);
  node.add(new Node().place({ name: 'guard', z: 30 }).add(...shields, brokenNode, shieldIconNode));
  return { node, shields, bubbleNode, shieldIconNode, brokenNode };
});
