// The snowman's prize game: icy coins on the right, and rows for gems of three colours on the left.
import { Animation } from '#engine/clips';
import { backOut, sineIn } from '#engine/ease';
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import { rulesPanel, snowyNight } from '#scenes/table/bosses/icePieces';
import {
  amount,
  button,
  clip,
  face,
  floating,
  glow,
  glowing,
  grid,
  group,
  icon,
  moving,
  pictureOf,
  pill,
  popIn,
  pressable,
  pulse,
  rays,
  ribbonTitle,
  spin,
  text,
} from '#ui';
import { collage, stamp } from '#ui/collage';
import { BRONZE, fillCircle, fillEllipse, GOLD, once, painted, radialGradient, verticalGradient } from '#ui/paint';
import { character, shower } from '#ui/table';
import { SnowManLottery } from '../../../../SnowManLottery';

/** Width of a coin. */
const COIN = 132;
/** Width of the gem on a coin. */
const GEM = 90;
/** Size of the row for a colour. */
const ROW = [412, 112] as const;
/** Width of the place for a gem in its row. */
const SLOT = 74;
/** Opacity of the gems that a row still lacks. */
const MISSING = 120;

/** For each colour: its gem; light, middle and dark of a coin's front; border and background of its row. */
const COLOURS = [
  { gem: 'gemRed', coin: ['#ffd0c8', '#f0563c', '#7a1020'], row: { line: '#ff8a7a', fill: 'rgba(96,14,40,.82)' } },
  { gem: 'gem', coin: ['#c8f0ff', '#2a8af0', '#0b3a8c'], row: { line: '#7fd0ff', fill: 'rgba(10,50,120,.85)' } },
  { gem: 'gemGreen', coin: ['#d8ffc0', '#3aae3a', '#0f4a24'], row: { line: '#a6f06a', fill: 'rgba(10,70,50,.85)' } },
] as const;

const gemFace = (colour: number) => pictureOf(COLOURS[colour]!.gem);

const paintRim = (ctx: Parameters<typeof fillCircle>[0], middle: number) => {
  fillCircle(ctx, middle, middle, middle, BRONZE);
  fillCircle(ctx, middle, middle, middle - 2, verticalGradient(ctx, 0, middle * 2, ...GOLD));
  fillCircle(ctx, middle, middle, middle - 9, BRONZE);
};

const groundFace = once((colour: number) =>
  painted(COIN, COIN, 4, (ctx) => {
    const middle = COIN / 2;
    paintRim(ctx, middle);
    fillCircle(
      ctx,
      middle,
      middle,
      middle - 10.5,
      radialGradient(ctx, middle, middle - 14, 4, middle, ...COLOURS[colour]!.coin),
    );
  }),
);

const backFace = once(() =>
  collage(COIN, COIN, 4, (ctx) => {
    const middle = COIN / 2;
    paintRim(ctx, middle);
    const ice = radialGradient(ctx, middle, middle - 18, 4, middle, '#ffffff', '#a8e4ff', '#3a90d8');
    fillCircle(ctx, middle, middle, middle - 10.5, ice);
    stamp(ctx, 'snowflake', middle, middle + 1, 72);
    fillEllipse(ctx, middle, 33, 32, 12, 'rgba(255,255,255,.45)');
  }),
);

const socketFace = once(() =>
  painted(SLOT, SLOT, 3, (ctx) => {
    const middle = SLOT / 2;
    fillCircle(ctx, middle, middle, middle, 'rgba(210,240,255,.75)');
    fillCircle(ctx, middle, middle, middle - 2.5, 'rgba(4,16,50,.8)');
  }),
);

const TURN = clip(
  {
    coin: {
      scaleX: [
        [0, 1],
        [0.2, 0.02, sineIn],
        [0.5, 1, backOut],
      ],
      y: [
        [0, 0],
        [0.2, 26],
        [0.5, 0, sineIn],
      ],
    },
    'coin/back': {
      on: [
        [0, 1],
        [0.2, 1],
        [0.2, 0],
      ],
    },
    'coin/front': {
      on: [
        [0, 0],
        [0.2, 0],
        [0.2, 1],
      ],
    },
  },
  { length: 0.7 },
);

function coinOf(i: number) {
  const ground = new Sprite(groundFace(0)).place({ name: 'ground' });
  const gem = new Sprite(gemFace(0), [GEM, GEM]).place({ name: 'gem' });
  const front = new Node().add(ground, gem).place({ name: 'front', active: false });
  const back = moving(face(backFace()), pulse(1.05, 1.5 + (i % 3) * 0.3)).place({ name: 'back' });
  const node = group([COIN, COIN], group([COIN, COIN], back, front).place({ name: 'coin' }));
  node.addComponent(new Animation({ turn: TURN }));
  return node;
}

/** The row of a colour, with the points that it promises and places for three gems. */
function rowOf(colour: number) {
  const light = moving(
    pill([ROW[0] + 14, ROW[1] + 14], { fill: 'rgba(255,255,255,0)', line: '#fff3b0', lineWidth: 5, radius: 30 }),
    glowing(0.8),
  );
  const nearly = new Node().add(light).place({ active: false });
  const grooves = [0, 1, 2].map((i) => {
    const gem = face(gemFace(colour), [GEM * 0.66, GEM * 0.66]).place({ name: 'gem', active: false });
    const missing = face(gemFace(colour), [GEM * 0.6, GEM * 0.6]).place({ opacity: MISSING });
    const groove = group([SLOT, SLOT], face(socketFace()), missing, gem).at(-156 + i * 80, 0);
    groove.addComponent(
      new Animation({
        fill: clip({
          gem: {
            on: [[0, 1]],
            scale: [
              [0, 1],
              [0.12, 1.5],
              [0.4, 1, backOut],
            ],
          },
        }),
      }),
    );
    return groove;
  });
  const label = amount(0, 38, { maxWidth: 116 }).at(130, -18);
  const node = group(
    ROW,
    nearly,
    pill(ROW, { ...COLOURS[colour]!.row, lineWidth: 3.5, radius: 26 }),
    ...grooves,
    icon('star', 44).at(130, 26),
    label,
  );
  return { node, nearly, grooves, label };
}

export default prefab(SnowManLottery, (lottery) => {
  const rows = [0, 1, 2].map(rowOf);
  const coinNodes = Array.from({ length: 8 }, (_, i) => coinOf(i));
  for (const coin of coinNodes) pressable(coin, () => void lottery.onTouchCoin(coin));
  const coins = grid(4, 14, coinNodes);

  const snowMan = moving(new Node().add(glow(130, '200,240,255', 0.9), character('snowman', 158)), floating(5, 2.2));
  const countDownLabel = amount(10, 54, { style: 'ice' }).at(396, -230, { active: false });
  const tip = [270, 56] as const;
  const bottomTips = group(
    tip,
    pill(tip, { fill: 'rgba(120,60,0,.9)', line: '#ffd764' }),
    text('glacier_tapCoin', 27, { style: 'gold', maxWidth: 246 }),
  );
  const descNode = rulesPanel('snowman_rules');
  const board = new Node().add(
    snowMan.at(-306, 204),
    ribbonTitle('snowman_title').at(130, 226),
    coins.at(206, -22),
    moving(bottomTips.at(206, -230), pulse(1.05, 1)),
    countDownLabel,
    descNode.at(100, 158),
    button('blue', '?', () => lottery.showRules(), [50, 46]).at(480, 226),
  );
  const night = snowyNight();
  night.on('touchend', () => lottery.showRules(false));
  const content = new Node().add(board, ...rows.map(({ node }, i) => node.at(-306, 76 - i * 128)));
  return {
    node: new Node().add(night, moving(content, popIn(0.45), { loop: false })),
    coinNodes,
    gemstoneSpriteFrames: [0, 1, 2].map(gemFace),
    gemstoneBgSpriteFrames: [0, 1, 2].map(groundFace),
    grooves: rows.map(({ grooves }) => grooves),
    nearly: rows.map(({ nearly }) => nearly),
    leftLabels: rows.map(({ label }) => label),
    leftGroups: rows.map(({ node }) => node),
    countDownLabel,
    descNode,
    bottomTips,
    board,
    cheer: () => {
      const paper = shower({ what: 'confetti', rate: 30 });
      const light = moving(rays(330, 20, '#fff6c0 #ffd764 #ff9a2e', 0.9), spin(12));
      const winner = moving(character('snowman', 100), floating(4, 1.2)).at(0, 98);
      return new Node().add(light, paper, winner);
    },
  };
});
