// The cards of the player's own golden flower, with the name of the hand above them, and below what it pays.
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { card } from '#scenes/table/hands/card';
import { glow, group, icon, moving, pill, popIn, rays, row, spin, text } from '#ui';
import { BombardGoldenFlower } from '../../../BombardGoldenFlower';

/** Height of a card. */
const HEIGHT = 204;
/** Size of the line that says what the points are for. */
const POINTS = [430, 44] as const;
/** The cards are spread like in a hand. */
const PLACES = [
  { x: -174, y: 2, angle: 5 },
  { x: 0, y: 12, angle: 0 },
  { x: 174, y: 2, angle: -5 },
];

/** With a glow behind, since rays alone look grey over green water. */
const light = (radius: number) =>
  new Node().add(glow(radius, '255,140,40', 0.9), moving(rays(radius, 16, '#fffbe0 #ffe27a #ff5a9a', 0.85), spin(8)));

/** The card that rises from the fish: nobody knows yet what it is. */
const risingCard = () => moving(new Node().add(light(230), card(160).node), popIn(0.5), { loop: false });

export default prefab(BombardGoldenFlower, () => {
  const cardNodes = PLACES.map(({ x, y, angle }) => {
    const one = card(HEIGHT);
    one.node.at(x, y, { angle });
    return one;
  });
  const lights = PLACES.map(({ x, y }) => glow(190, '255,196,80', 1).at(x, y, { active: false }));
  const kindsLabel = text('', 28, { style: 'gold', maxWidth: 860 }).at(0, 180);
  const typeLabel = text('', 56, { style: 'banner', maxWidth: 480 });
  const timeLabel = text('', 60, { style: 'gold', maxWidth: 180 });
  const sumLabel = text('', 70, { style: 'bigWin', maxWidth: 420 }).at(0, -130);
  const pointsLabel = text('', 24, { maxWidth: 360 });
  const points = group(POINTS, pill(POINTS, { line: '#ffd764' }), row(8, [icon('medal', 32), pointsLabel])).at(0, -194);
  const told = [row(18, [typeLabel, timeLabel]).at(0, 150), sumLabel, points];
  for (const one of told) one.active = false;
  const shineNode = light(460).place({ active: false });
  const cards = cardNodes.map(({ node }) => node);
  const animPart2Node = new Node().add(shineNode, ...lights, ...cards, kindsLabel, ...told).place({ active: false });
  const animPart1Node = risingCard();
  return {
    node: new Node().add(animPart1Node, animPart2Node),
    animPart1Node,
    animPart2Node,
    shineNode,
    told,
    kindsLabel,
    typeLabel,
    timeLabel,
    sumLabel,
    pointsLabel,
    cardNodes,
    lights,
  };
});
