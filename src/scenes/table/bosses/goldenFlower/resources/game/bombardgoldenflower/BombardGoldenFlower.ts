// The cards of a golden flower: one that rises from the fish, three that are turned over, and their points.
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { card } from '#scenes/table/hands/card';
import { face, glow, moving, pill, popIn, rays, row, spin, text } from '#ui';
import { BombardGoldenFlower } from '../../../BombardGoldenFlower';

const POINTS = [230, 58] as const;

/** With a glow behind, since rays alone look grey over green water. */
const light = (radius: number) =>
  new Node().add(glow(radius, '255,140,40', 0.9), moving(rays(radius, 16, '#fffbe0 #ffe27a #ff5a9a', 0.85), spin(8)));

export default prefab(BombardGoldenFlower, () => {
  const firstCard = card(160, true);
  const animPart1Node = moving(new Node().add(light(230), firstCard.node), popIn(0.5), { loop: false });

  const cardNodes = [0, 1, 2].map(() => card(112));
  const ground = pill([304, 196], { fill: 'rgba(70,8,46,.88)', line: '#ffd764', lineWidth: 3, radius: 28 });
  cardNodes.forEach(({ node }, i) => node.at((i - 1) * 92, 18));
  const lotteryNode = text('boss_tryLuck', 22, { style: 'white', maxWidth: 260 }).at(0, -66);
  const typeLabel = text('', 32, { style: 'banner', maxWidth: 180 });
  const timeLabel = text('', 34, { style: 'gold', maxWidth: 84 });
  const typeNode = row(10, [typeLabel, timeLabel]).at(0, -66, { active: false });
  const shineNode = light(380).place({ active: false });
  const animPart2Node = new Node()
    .add(shineNode, ground, ...cardNodes.map(({ node }) => node), lotteryNode, typeNode)
    .at(0, 195, { active: false }); // above the tray of skills

  const pointsLabel = text('', 34, { style: 'gold', maxWidth: 210 });
  const points = face(pill(POINTS, { line: '#ffd764' }).picture, POINTS);
  const animPart3Node = new Node().add(light(170), points, pointsLabel).place({ active: false });
  return {
    node: new Node().add(animPart1Node, animPart2Node, animPart3Node),
    firstCard,
    animPart1Node,
    animPart2Node,
    animPart3Node,
    lotteryNode,
    shineNode,
    typeNode,
    typeLabel,
    timeLabel,
    pointsLabel,
    cardNodes,
  };
});
