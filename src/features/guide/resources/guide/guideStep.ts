// Builds a step of the guide: the mermaid says what to do, and a finger shows where.
import { sineInOut } from '#engine/ease';
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { bounce, button, face, floating, glow, group, icon, moving, pulse, row, text, veil } from '#ui';
import { speechFace } from '#ui/surfaces';
import { GuideLogic } from '../../GuideLogic';

const WORDS = 340;
/** The least room for them, which two buttons need. */
const LEAST = 250;
/** The distance of the mermaid from the left edge of the bubble. */
const SPEAKER = 104;
const GAP = 18;

/** The bubble, which grows with its words. */
function bubble(go: Node, jump: Node) {
  const desLabel = text('', 20, { style: 'ink', wrap: WORDS });
  const ground = face(speechFace(120), [460, 120]);
  const speaker = moving(icon('guide', 128), floating(5, 2.6));
  const continueNode = moving(text('guide_continue', 15, { style: 'ink', colour: '#c26a00' }), pulse(1.07, 1.1));
  const buttons = row(14, [jump, go]);
  const node = group([460, 120], ground, speaker, desLabel, continueNode, buttons);
  node.arrange = () => {
    const hint = continueNode.active ? 24 : 0;
    const below = go.active ? 62 : hint;
    const height = Math.max(104, desLabel.height + below + GAP * 2);
    const width = SPEAKER + Math.max(LEAST, desLabel.width) + GAP * 2;
    for (const one of [node, ground]) one.setSize(width, height);
    const x = SPEAKER / 2;
    speaker.setPosition(SPEAKER / 2 - width / 2, 6);
    desLabel.setPosition(x, below / 2);
    for (const one of [continueNode, buttons]) one.setPosition(x, GAP - 4 + below / 2 - height / 2);
  };
  return { node, desLabel, continueNode };
}

/** The finger, whose tip is the origin of the node. */
const hand = () => new Node().add(moving(icon('pointer', 66).at(4, -36), bounce(-12, 0.9)));

/** The motion of the hand that shows how to aim: to and fro over the sea. */
const aiming = {
  x: [
    [0, -170],
    [1.1, 170, sineInOut],
    [2.2, -170, sineInOut],
  ],
} as const;

export default prefab(GuideLogic, (step) => {
  const maskNode = veil();
  const goNode = button('green', 'guide_go', () => step.go(), 'small').node;
  const jumpNode = button('blue', 'guide_skip', () => step.jump(), 'small').node;
  const { node: guideNode1, ...parts } = bubble(goNode, jumpNode);
  const guideNode2 = hand();

  const desLabel3 = text('', 22, { style: 'ink', maxWidth: 620 });
  const aims = moving(icon('pointer', 84), aiming).at(0, -84);
  // above the place of the bosses' banners, which may come at the same time
  const guideNode3 = new Node().add(face(speechFace(54), [660, 54]), desLabel3, aims).at(0, 150);

  const shop = button('yellow', 'guide_toShop', () => step.go(), 'large').node.place({ name: 'giftShopBtn' });
  const playOn = button('blue', 'game_playOn', () => step.jump(), 'large').node.place({ name: 'playOnBtn' });
  const prize = moving(icon('bags', 150), pulse(1.05, 1.6));
  const words = text('guide_shop', 24, { style: 'white', wrap: 520 });
  const groupNode5 = new Node().add(glow(210), prize.at(0, 60), words.at(0, -62), row(28, [playOn, shop]).at(0, -156));

  return {
    node: new Node().add(maskNode, guideNode3, groupNode5, guideNode1, guideNode2),
    maskNode,
    guideNode1,
    ...parts,
    goNode,
    jumpNode,
    guideNode2,
    guideNode3,
    desLabel3,
    groupNode5,
  };
});
