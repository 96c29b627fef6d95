// The thunder bear's prize game: the bear sits above seven cards and turns them over with lightning.
import { Animation, type Key } from '#engine/clips';
import { backOut, quadOut, sineIn } from '#engine/ease';
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import { rulesPanel, snowyNight } from '#scenes/table/bosses/icePieces';
import {
  amount,
  button,
  clip,
  floating,
  glow,
  group,
  icon,
  moving,
  pictureOf,
  pill,
  popIn,
  pressable,
  pulse,
  rays,
  row,
  spin,
  text,
} from '#ui';
import { cardBack, cardGround, character, lightning } from '#ui/table';
import { ThunderBearAward } from '../../../ThunderBearAward';

/** Height of a card. */
const HEIGHT = 190;
/** Size of a card. */
const CARD = [HEIGHT * 0.73, HEIGHT] as const;
const HINT = [210, 56] as const;
/** Distance between two cards. */
const GAP = 10;
/** The middle of the first card, which the hint below it names. */
const FIRST_X = -3 * (CARD[0] + GAP);
/** Height of the bear's hands, where the lightning starts. */
const HANDS = 140;

/** Pictures for the portions, the one for the largest portion first. */
const PICTURES = ['crown', 'trophy', 'gem', 'crystalBall', 'luckyStar', 'snowflake', 'stoneBlue'] as const;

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
  const icon = new Sprite(undefined, [HEIGHT * 0.44, HEIGHT * 0.44]).at(0, 22);
  const label = amount(0, 33, { maxWidth: CARD[0] - 18 }).at(0, -56);
  const front = new Node().add(cardGround(HEIGHT), icon, label).place({ name: 'front', active: false });
  const back = new Node().add(cardBack(HEIGHT, 'snowflake')).place({ name: 'back' });
  const light = glow(126, '170,225,255', 1).place({ name: 'light', active: false });
  const node = group(CARD, light, group(CARD, back, front).place({ name: 'card' }));
  node.addComponent(new Animation(CLIPS));
  return { node, icon, label };
}

export default prefab(ThunderBearAward, (award) => {
  const cards = PICTURES.map(card);
  const runNodes = cards.map(({ node }) => node);
  pressable(runNodes[0]!, () => void award.run());
  const deal = row(GAP, runNodes).at(0, -38);

  const light = moving(rays(330, 20, '#ffffff #9fdcff #4f7dff', 0.6), spin(16)).at(0, 180);
  const bear = moving(new Node().add(glow(170, '150,215,255', 0.9), character('thunderBear', 226)), floating(6, 2.4));
  const sumLabel = amount(0, 92, { style: 'bigWin', maxWidth: 560 });
  const sumNode = new Node().add(icon('star', 96).at(-196, 4), sumLabel).at(0, -216);
  const clickNode = moving(
    group(
      HINT,
      pill(HINT, { fill: 'rgba(120,60,0,.9)', line: '#ffd764' }),
      text('glacier_tapCard', 27, { style: 'gold', maxWidth: HINT[0] - 24 }),
    ),
    pulse(1.08, 0.9),
  );
  const timeoutLabel = amount(9, 54, { style: 'ice' }).at(FIRST_X + 160, -186, { active: false });
  const tipsNode = rulesPanel('bear_rules').at(0, -286);
  const content = new Node().add(
    light,
    bear.at(0, HANDS + 36),
    deal,
    sumNode,
    new Node().add(clickNode).at(FIRST_X, -186),
    timeoutLabel,
    tipsNode,
    button('blue', '?', () => award.showTips(), [50, 46]).at(470, 236),
  );
  const night = snowyNight();
  night.on('touchend', () => award.closeTips());
  return {
    node: new Node().add(night, moving(content, popIn(0.45), { loop: false })),
    runNodes,
    icons: cards.map(({ icon }) => icon),
    numlabels: cards.map(({ label }) => label),
    iconFrames: PICTURES.map(pictureOf),
    sumLabel,
    timeoutLabel,
    tipsNode,
    clickNode,
    bolt: (card) => {
      const { x, y } = award.node.toLocal(card.toWorld(0, 0));
      return lightning([x < 0 ? -70 : 70, HANDS], [x, y + HEIGHT * 0.3], '170,220,255');
    },
  };
});
