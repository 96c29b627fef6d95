// The cards of the player's own golden flower, with what they can be above them, and below what they pay.
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import type { Label } from '#engine/text/label';
import { fountain } from '#scenes/table/effects/winnings';
import { card } from '#scenes/table/hands/card';
import { glow, group, icon, moving, pill, popIn, rays, row, spin, text } from '#ui';
import { BombardGoldenFlower } from '../../../BombardGoldenFlower';

/** Height of a card. */
const HEIGHT = 196;
/** Size of the line that says what the points are for. */
const POINTS = [600, 46] as const;
/** Size of what a hand can be, and how much larger it is when the hand is that. */
const KIND = [282, 92] as const;
const HIT = 1.1;
/** Height of what the hand can be, above the cards. */
const KINDS_Y = 168;
/** All of it fills the stage. */
const FULL_SIZE = 1.15;
/** The cards are spread like in a hand. */
const PLACES = [
  { x: -174, y: -6, angle: 5 },
  { x: 0, y: 4, angle: 0 },
  { x: 174, y: -6, angle: -5 },
];

/** With a glow behind, since rays alone look grey over green water. */
const light = (radius: number) =>
  new Node().add(glow(radius, '255,140,40', 0.9), moving(rays(radius, 16, '#fffbe0 #ffe27a #ff5a9a', 0.85), spin(8)));

/** The card that rises from the fish: nobody knows yet what it is. */
const risingCard = () => moving(new Node().add(light(230), card(160).node), popIn(0.5), { loop: false });

/** A kind of hand, above what it pays. */
const kindSign = (name: Label, times: Label, look: Parameters<typeof pill>[1]) =>
  group(KIND, pill(KIND, { radius: 24, ...look }), name.at(0, 20), times.at(0, -18));
const kindName = (name = '') => text(name, 30, { style: 'white', maxWidth: KIND[0] - 28 });
const kindTimes = (times = '') => text(times, 38, { style: 'gold', maxWidth: KIND[0] - 28 });

export default prefab(BombardGoldenFlower, () => {
  const cardNodes = PLACES.map(({ x, y, angle }) => {
    const one = card(HEIGHT);
    one.node.at(x, y, { angle });
    return one;
  });
  const lights = PLACES.map(({ x, y }) => glow(190, '255,196,80', 1).at(x, y, { active: false }));
  const kindsNode = new Node().at(0, KINDS_Y);
  const [typeLabel, timeLabel] = [kindName(), kindTimes()];
  const hit = kindSign(typeLabel, timeLabel, { fill: '#c8341c', line: '#ffd764', lineWidth: 5 });
  const hitNode = new Node().add(glow(210, '255,190,70', 1), hit.place({ scale: HIT })).at(0, KINDS_Y);
  const sumLabel = text('', 64, { style: 'bigWin', maxWidth: 420 }).at(0, -141);
  const pointsLabel = text('', 26, { maxWidth: 520 });
  const points = group(POINTS, pill(POINTS, { line: '#ffd764' }), row(8, [icon('medal', 32), pointsLabel])).at(0, -213);
  const told = [hitNode, sumLabel, points];
  for (const one of told) one.active = false;
  const shineNode = light(460).place({ active: false });
  const gold = fountain(0, [0.5, 1]);
  const cards = cardNodes.map(({ node }) => node);
  const beams = moving(rays(700, 20, '#ffe27a #ff7ac0 #ff9a5a', 0.3), spin(26));
  // the light of what the hand is lies behind the cards: before them, it would wash out their letters
  const animPart2Node = new Node().add(
    beams,
    shineNode,
    gold,
    ...lights,
    kindsNode,
    hitNode,
    ...cards,
    sumLabel,
    points,
  );
  animPart2Node.place({ active: false, scale: FULL_SIZE });
  const animPart1Node = risingCard();
  const dealerNode = new Node();
  return {
    node: new Node().add(animPart1Node, animPart2Node, dealerNode),
    animPart1Node,
    dealerNode,
    animPart2Node,
    shineNode,
    gold,
    told,
    kindsNode,
    kindSign: (name, multiple) => kindSign(kindName(name), kindTimes(`x${multiple}`), {}),
    hitNode,
    typeLabel,
    timeLabel,
    sumLabel,
    pointsLabel,
    cardNodes,
    lights,
  };
});
