// The thunder bear's prize game: the bear sits above seven cards and turns them over with lightning.
import { Animation, type Key } from '#engine/clips';
import { backOut, quadOut, sineIn } from '#engine/ease';
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import { Beckoning } from '#scenes/table/bosses/Beckoning';
import { pointsRule, pointsUse, snowyNight, starred } from '#scenes/table/bosses/icePieces';
import { amount, clip, floating, glow, group, icon, moving, popIn, pressable, rays, row, spin, text } from '#ui';
import { collage, stamp } from '#ui/collage';
import { once } from '#ui/paint';
import { cardBack, cardGround, character, lightning } from '#ui/table';
import { ThunderBearAward } from '../../../ThunderBearAward';

/** Height of a card. */
const HEIGHT = 190;
/** Size of a card. */
const CARD = [HEIGHT * 0.73, HEIGHT] as const;
/** Height of the bear's hands, where the lightning starts. */
const HANDS = 140;

/** Width of the picture on a card. */
const PICTURE = HEIGHT * 0.5;

/** A heap of stars, the sign of points, the front ones last: x and y of each from the middle, and its size, in parts of the picture. */
type Heap = readonly (readonly [x: number, y: number, size: number])[];
/** For the portions, from seven stars down to one. */
const HEAPS: readonly Heap[] = [
  [
    [-0.3, -0.24, 0.4],
    [0.3, -0.24, 0.4],
    [0, -0.3, 0.4],
    [-0.32, 0.14, 0.46],
    [0.32, 0.14, 0.46],
    [0, 0.3, 0.4],
    [0, 0, 0.66],
  ],
  [
    [-0.26, -0.24, 0.42],
    [0.26, -0.24, 0.42],
    [-0.3, 0.16, 0.44],
    [0.3, 0.16, 0.44],
    [0, 0.28, 0.4],
    [0, 0, 0.54],
  ],
  [
    [-0.26, -0.2, 0.44],
    [0.26, -0.2, 0.44],
    [-0.26, 0.2, 0.44],
    [0.26, 0.2, 0.44],
    [0, 0, 0.5],
  ],
  [
    [0, -0.24, 0.44],
    [-0.26, 0, 0.44],
    [0.26, 0, 0.44],
    [0, 0.24, 0.44],
  ],
  [
    [0, -0.2, 0.48],
    [-0.24, 0.16, 0.48],
    [0.24, 0.16, 0.48],
  ],
  [
    [-0.18, -0.08, 0.48],
    [0.18, 0.1, 0.48],
  ],
  [[0, 0, 0.48]],
];
const heapFaces = once(() =>
  HEAPS.map((heap) =>
    collage(PICTURE, PICTURE, 4, (ctx) => {
      for (const [x, y, size] of heap) stamp(ctx, 'star', (x + 0.5) * PICTURE, (y + 0.5) * PICTURE, size * PICTURE);
    }),
  ),
);

const key = (time: number, value: number, ease?: Key[2]): Key => [time, value, ease];

const CLIPS = {
  twinkle: clip({
    light: { on: [key(0, 1)], opacity: [key(0, 0), key(0.15, 1), key(0.3, 0.4)] },
    card: {
      scale: [key(0, 1), key(0.15, 1.08, quadOut), key(0.3, 1)],
      angle: [key(0, 0), key(0.1, -4), key(0.2, 4), key(0.3, 0)],
    },
  }),
  turn: clip({
    light: { on: [key(0, 1)], opacity: [key(0, 1), key(0.5, 0)] },
    card: {
      scaleX: [key(0, 1), key(0.18, 0.02, sineIn), key(0.5, 1, backOut)],
      y: [key(0, 0), key(0.18, 22, quadOut), key(0.5, 0, sineIn)],
    },
    'card/back': { on: [key(0, 1), key(0.18, 1), key(0.18, 0)] },
    'card/front': { on: [key(0, 0), key(0.18, 0), key(0.18, 1)] },
  }),
};

function card() {
  const icon = new Sprite(undefined, [PICTURE, PICTURE]).at(0, 24);
  const label = amount(0, 33, { maxWidth: CARD[0] - 18 }).at(0, -56);
  const front = new Node().add(cardGround(HEIGHT), icon, label).place({ name: 'front', active: false });
  const back = new Node().add(cardBack(HEIGHT, 'snowflake')).place({ name: 'back' });
  const light = glow(126, '170,225,255', 1).place({ name: 'light', active: false });
  const node = group(CARD, light, group(CARD, back, front).place({ name: 'card' }));
  node.addComponent(new Animation(CLIPS));
  return { node, icon, label };
}

export default prefab(ThunderBearAward, (award) => {
  const cards = HEAPS.map(card);
  const runNodes = cards.map(({ node }) => node);
  for (const node of runNodes) pressable(node, () => award.tapped());
  const deal = row(10, runNodes).at(0, -38);
  deal.addComponent(new Beckoning(runNodes));

  const light = moving(rays(330, 20, '#ffffff #9fdcff #4f7dff', 0.6), spin(16)).at(0, 180);
  const bear = new Node().add(character('thunderBear', 226));
  const company = moving(new Node().add(glow(170, '150,215,255', 0.9), bear), floating(6, 2.4));
  const sumLabel = amount(0, 76, { style: 'bigWin', maxWidth: 560 });
  const won = text('glacier_won', 44, { style: 'banner', maxWidth: 500 });
  const worthLabel = pointsUse(26);
  const wonLabel = new Node().add(won, starred(worthLabel).at(0, -44)).at(0, -70, { active: false });
  const starredSum = row(14, [icon('star', 80), sumLabel]);
  const sumNode = new Node().add(starredSum, wonLabel).at(0, -178, { active: false });
  const clickNode = text('glacier_tapCard', 36, { style: 'gold', maxWidth: 500 }).at(0, -160);
  const timeoutLabel = text('', 26, { style: 'white', maxWidth: 500 }).at(0, -200);
  const tipsNode = pointsRule('bear_rules').at(0, -270);
  const content = new Node().add(light, company.at(0, HANDS + 36), deal, sumNode, clickNode, timeoutLabel, tipsNode);
  return {
    node: new Node().add(snowyNight(), moving(content, popIn(0.45), { loop: false })),
    runNodes,
    bear,
    icons: cards.map(({ icon }) => icon),
    numlabels: cards.map(({ label }) => label),
    iconFrames: heapFaces(),
    sumLabel,
    starredSum,
    sumNode,
    wonLabel,
    worthLabel,
    timeoutLabel,
    tipsNode,
    clickNode,
    bolt: (card) => {
      const { x, y } = award.node.toLocal(card.toWorld(0, 0));
      return lightning([x < 0 ? -70 : 70, HANDS], [x, y + HEIGHT * 0.3], '170,220,255');
    },
  };
});
