// The cards of a neighbour's golden flower: one that rises from the fish, three that are turned over, and what they pay.
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { card } from '#scenes/table/hands/card';
import { pill, row, text } from '#ui';
import { BombardGoldenFlower } from '../../../BombardGoldenFlower';
import { risingCard } from '../../../flowerPieces';

/** He who has won them reads them at a glance; the others' sea stays free. */
const PLATE = { scale: 0.8, y: 175 };

export default prefab(BombardGoldenFlower, () => {
  const cardNodes = [0, 1, 2].map(() => card(112));
  const ground = pill([304, 196], { fill: 'rgba(70,8,46,.88)', line: '#ffd764', lineWidth: 3, radius: 28 });
  cardNodes.forEach(({ node }, i) => node.at((i - 1) * 92, 18));
  const lotteryNode = text('badge_plays', 22, { style: 'white', maxWidth: 260 }).at(0, -66);
  const typeLabel = text('', 26, { style: 'banner', maxWidth: 140 });
  const sumLabel = text('', 30, { style: 'gold', maxWidth: 134 });
  const hand = row(10, [typeLabel, sumLabel]).at(0, -66, { active: false });
  const table = new Node().add(ground, ...cardNodes.map(({ node }) => node), lotteryNode, hand);
  table.at(0, PLATE.y, { scale: PLATE.scale }); // above the tray of skills
  const animPart2Node = new Node().add(table).place({ active: false });
  const animPart1Node = risingCard();
  return {
    node: new Node().add(animPart1Node, animPart2Node),
    animPart1Node,
    animPart2Node,
    lotteryNode,
    told: [hand],
    typeLabel,
    sumLabel,
    cardNodes,
  };
});
