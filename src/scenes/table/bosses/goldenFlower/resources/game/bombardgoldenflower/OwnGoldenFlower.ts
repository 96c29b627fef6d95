// The cards of the player's own golden flower, with the name of the hand above them and the gain below.
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { card } from '#scenes/table/hands/card';
import { glow, row, text } from '#ui';
import { gain, light, risingCard } from '../../../flowerPieces';
import { OwnGoldenFlower } from '../../../OwnGoldenFlower';

/** Height of a card. */
const HEIGHT = 204;
/** The cards are spread like in a hand. */
const PLACES = [
  { x: -174, y: 2, angle: 5 },
  { x: 0, y: 12, angle: 0 },
  { x: 174, y: 2, angle: -5 },
];

export default prefab(OwnGoldenFlower, () => {
  const cardNodes = PLACES.map(({ x, y, angle }) => {
    const one = card(HEIGHT);
    one.node.at(x, y, { angle });
    return one;
  });
  const lights = PLACES.map(({ x, y }) => glow(190, '255,196,80', 1).at(x, y, { active: false }));
  const typeLabel = text('', 56, { style: 'banner', maxWidth: 480 });
  const timeLabel = text('', 60, { style: 'gold', maxWidth: 180 });
  const typeNode = row(18, [typeLabel, timeLabel]).at(0, 150, { active: false });
  const shineNode = light(460).place({ active: false });
  const cards = cardNodes.map(({ node }) => node);
  const animPart2Node = new Node().add(shineNode, ...lights, ...cards, typeNode).place({ active: false });
  const animPart1Node = risingCard();
  const last = gain();
  last.animPart3Node.at(0, -152);
  return {
    node: new Node().add(animPart1Node, animPart2Node, last.animPart3Node),
    animPart1Node,
    ...last,
    animPart2Node,
    shineNode,
    typeNode,
    typeLabel,
    timeLabel,
    cardNodes,
    lights,
  };
});
