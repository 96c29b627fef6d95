// The cards of the player's own golden flower, with the name of the hand above them and the gain below.
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { card } from '#scenes/table/hands/card';
import { glow, row, text } from '#ui';
import { gain, light, risingCard } from '../../../flowerPieces';
import { OwnGoldenFlower } from '../../../OwnGoldenFlower';

const HEIGHT = 204;
/** x, y and angle of the cards: they lie like a hand. */
const PLACES = [
  [-174, 2, 5],
  [0, 12, 0],
  [174, 2, -5],
] as const;

export default prefab(OwnGoldenFlower, () => {
  const cardNodes = PLACES.map(() => card(HEIGHT));
  cardNodes.forEach(({ node }, i) => node.at(PLACES[i]![0], PLACES[i]![1], { angle: PLACES[i]![2] }));
  const lights = PLACES.map(([x, y]) => glow(190, '255,196,80', 1).at(x, y, { active: false }));
  const typeLabel = text('', 56, { style: 'banner', maxWidth: 480 });
  const timeLabel = text('', 60, { style: 'gold', maxWidth: 180 });
  const typeNode = row(18, [typeLabel, timeLabel]).at(0, 150, { active: false });
  const shineNode = light(460).place({ active: false });
  const cards = cardNodes.map(({ node }) => node);
  const animPart2Node = new Node().add(shineNode, ...lights, ...cards, typeNode).place({ active: false });
  const first = risingCard();
  const last = gain();
  last.animPart3Node.at(0, -152);
  return {
    node: new Node().add(first.animPart1Node, animPart2Node, last.animPart3Node),
    ...first,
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
