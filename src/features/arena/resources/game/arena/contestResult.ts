// Builds the results of both contests: on the left a poster with the rank and what it wins, on the right how the points came
// about, and what the player can do next.

import { Animation, type Track } from '#engine/clips';
import { bounceOut } from '#engine/ease';
import { Sprite } from '#engine/sprite';
import {
  button,
  clip,
  column,
  group,
  icon,
  later,
  panel,
  pill,
  popIn,
  ribbonTitle,
  row,
  type Size,
  styled,
  text,
} from '#ui';
import type { ArenaBigAwardResultLayer } from '../../../ArenaBigAwardResultLayer';
import type { ArenaResultLayer } from '../../../ArenaResultLayer';
import { ArenaResultMusic } from '../../../ArenaResultMusic';
import { RankPoster, RankSign, Rejoicing } from '../../../RankPoster';

const SIZE: Size = [880, 540];
/** The middle of what stands in the window, below its title. */
const MIDDLE = -16;
const POSTER: Size = [440, 440];
const POSTER_X = -190;
/** y on the poster: the rank, its prize, and below it when the player gets that, or how he could have won one. */
const RANK_Y = 58;
const PRIZE_Y = -104;
const CONDITION_Y = -188;
const TIPS_Y = -170;
/** Letters of the rank and of its prize, and their signs. */
const RANK_SIGN = { digits: 184, sign: 176 };
const PRIZE_SIGN = { digits: 74, sign: 84 };
/** Widest words on the poster. */
const WORDS = POSTER[0] - 36;
/** The ground of what is read below the prize, along the lower border: the paper that rains on the poster falls behind it. */
const CONDITION: Size = [POSTER[0] - 8, 54];

const SIDE_X = 227;
/** The field with the points, and its lines. */
const POINTS: Size = [356, 190];
const LINE: Size = [POINTS[0] - 36, 36];
const INSET = 18;
const QUIET = '#b4d8f8';

/** A caption and its number, which is as loud as it matters. */
function entry(caption: string, isTotal = false) {
  const [letters, digits] = isTotal ? [25, 44] : [20, 24];
  const label = text('', digits, { style: isTotal ? 'gold' : 'white', align: 1, maxWidth: 150 }).at(LINE[0] / 2, 0);
  const words = text(caption, letters, { align: 0, maxWidth: 170, colour: isTotal ? '#fff' : QUIET }).at(
    -LINE[0] / 2,
    0,
  );
  return { label, node: group(LINE, words, label) };
}

/** The number falls into its place, and bounces. */
const LANDS: Track = {
  y: [
    [0, 40],
    [0.9, 0, bounceOut],
  ],
};

/** Seconds until it flies in, and is stamped; then comes what it wins. */
const RANK = { comes: 0.1, isStamped: 0.65 } as const;

export function contestResult(it: ArenaResultLayer | ArenaBigAwardResultLayer, bonuses: readonly string[]) {
  const total = entry('arena_resultTotal', true);
  const [score, ...extra] = ['arena_resultScore', ...bonuses].map((words) => entry(words));
  const best = entry('arena_resultBest');
  const lines = [total, score!, ...extra].map(({ node }) => node);

  const poster = new RankPoster(POSTER, RANK_Y);
  const rankCaption = text('arena_resultRank', 38, { style: 'white', maxWidth: WORDS });
  const rankLabel = text('--', 120, { style: { ...styled('white', 120), digits: undefined } });
  const big = { ...styled('bigWin', RANK_SIGN.digits), digits: undefined }; // sharp at that size
  const rankNumber = text('', RANK_SIGN.digits, { style: big, maxWidth: 220 });
  const sign = new RankSign(RANK_SIGN.sign);
  const noPrize = text('arena_resultNoAward', 28, { maxWidth: WORDS });
  const prizeIcon = new Sprite(undefined, [PRIZE_SIGN.sign, PRIZE_SIGN.sign]);
  const prizeLabel = text('', PRIZE_SIGN.digits, { style: 'bigWin', maxWidth: 280 });
  const prize = row(6, [prizeIcon, prizeLabel]);
  const condition = text('', 25, { maxWidth: WORDS });
  const conditionNode = group(CONDITION, pill(CONDITION, { fill: '#101c5c', lineWidth: 0, radius: 18 }), condition);
  const nextPrize = text('', 24, { maxWidth: POINTS[0], colour: '#ffe27a' });
  const tips = text('', 24, { wrap: WORDS, colour: '#d6ecff', style: { ...styled('plain', 24), lineHeight: 1.2 } });
  const crown = icon('crown', 96).at(104, 112, { angle: -14 });
  const stamp = group([400, 190], row(4, [sign, rankNumber, rankLabel]).place({ name: 'row' }), crown);
  const rank = group(
    POSTER,
    poster,
    rankCaption.at(0, 192),
    stamp.at(0, RANK_Y, { name: 'stamp' }),
    column(0, [prize, noPrize]).at(0, PRIZE_Y, { name: 'reward' }),
    conditionNode.at(0, CONDITION_Y),
    tips.at(0, TIPS_Y),
  );

  const againBtn = button('green', 'arena_challengeAgain', () => void it.btnListener(), [290, 64, 30]);
  const nextTime = text('', 22, { maxWidth: POINTS[0], colour: QUIET });
  const hallBtn = button('blue', 'arena_backHall', () => it.closeBtnListener(), [290, 62, 28]);
  const priceIcon = new Sprite(undefined, [34, 34]);
  const priceLabel = text('', 24, { style: 'ice' });
  const priceNode = row(2, [priceIcon, priceLabel]);
  againBtn.face.put(priceNode.at(92, 2));
  const points = group(
    POINTS,
    pill(POINTS, { fill: 'rgba(8,40,96,.72)', line: '#4aa6ee', radius: 18 }),
    column((POINTS[1] - 2 * INSET - lines.length * LINE[1]) / (lines.length - 1), lines),
  );
  // the day's best is no part of the sum
  const buttons = [againBtn.node.place({ name: 'againBtn' }), hallBtn.node.place({ name: 'hallBtn' })];
  const side = column(0, [points, nextPrize, best.node, nextTime, ...buttons]);
  const node = panel('', SIZE, [rank.at(POSTER_X, MIDDLE), side.at(SIDE_X, MIDDLE)]);
  const title = node.put(ribbonTitle('arena_resultTitle').at(0, SIZE[1] / 2 - 2)).label;
  const cheers = node.put(new Rejoicing());
  const music = node.addComponent(new ArenaResultMusic());
  const opening = clip<'moveAct' | 'sealact'>(
    {
      stamp: later(RANK.comes, popIn(0.5)),
      'stamp/row/rankNumber': later(RANK.comes, LANDS),
      reward: later(RANK.isStamped, popIn(0.4)),
    },
    {
      length: 1.1,
      events: [
        [RANK.comes, 'moveAct'],
        [RANK.isStamped, 'sealact'],
      ],
    },
  );
  rank.addComponent(new Animation({ opening }, music)).autoplay = true;
  const parts = {
    title,
    scoreLabel: score!.label,
    bestLabel: best.label,
    totalLabel: total.label,
    rankLabel,
    rankNumber,
    crown,
    condition,
    conditionNode,
    rank,
    poster,
    rankCaption,
    sign,
    noPrize,
    prize,
    prizeIcon,
  };
  return {
    bonuses: extra.map(({ label }) => label),
    parts: {
      node,
      cheers,
      side,
      sideHeight: POSTER[1],
      ...parts,
      prizeLabel,
      nextPrize,
      tips,
      priceNode,
      priceIcon,
      priceLabel,
      againBtn,
      nextTime,
      hallBtn,
    },
  };
}
