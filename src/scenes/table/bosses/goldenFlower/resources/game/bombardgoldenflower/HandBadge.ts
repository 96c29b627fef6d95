// A neighbour's badge with the three cards that he has won.
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { badgeWith } from '#scenes/table/effects/badgePieces';
import { SOLID } from '#scenes/table/effects/places';
import { card } from '#scenes/table/hands/card';
import { group, moving, popIn } from '#ui';
import { HandBadge } from '../../../HandBadge';

/** Height of a card, and the distance between two. */
const HEIGHT = 84;
const APART = 57;
/** Size of all three, with some space before the words. */
const SIZE = [APART * 2 + 78, HEIGHT] as const;
/** Like the ground of other badges, but nothing shines through it. */
const GROUND = { fill: '#0b2448', line: '#9fb6d4', lineWidth: 2.5, radius: 26 };
/** They are spread like in a hand. */
const SPREAD = 5;

export default prefab(HandBadge, () => {
  const cardNodes = [-1, 0, 1].map((place) => {
    const one = card(HEIGHT);
    one.node.at(place * APART, -Math.abs(place) * 3, { angle: -place * SPREAD });
    return one;
  });
  const cards = group(SIZE, ...cardNodes.map(({ node }) => node)).place({ name: SOLID });
  const parts = badgeWith(cards, GROUND);
  const node = moving(new Node().add(parts.content), popIn(), { loop: false });
  return { node, ...parts, light: new Node(), face: new Node(), cardNodes };
});
