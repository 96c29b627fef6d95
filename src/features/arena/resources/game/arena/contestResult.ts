// Builds the results of both contests.

import { Animation } from '#engine/clips';
import { Node } from '#engine/node';
import { Sprite } from '#engine/sprite';
import {
  button,
  clip,
  column,
  group,
  icon,
  later,
  moving,
  panel,
  pill,
  popIn,
  ribbonTitle,
  row,
  type Size,
  spin,
  styled,
  text,
} from '#ui';
import type { ArenaBigAwardResultLayer } from '../../../ArenaBigAwardResultLayer';
import type { ArenaResultLayer } from '../../../ArenaResultLayer';
import { ArenaResultMusic } from '../../../ArenaResultMusic';
import { cheering, goldenRays, rankSigns } from '../../../contestArt';

const SIZE: Size = [820, 530];
const LINE: Size = [350, 42];
const RECORD: Size = [350, 54];
/** The field for what the rank wins. */
const PRIZE: Size = [350, 200];
/** Letters of the rank and of its prize, and their signs. */
const RANK_SIGN = { digits: 72, sign: 92 };
const PRIZE_SIGN = { digits: 58, sign: 66 };
/** y of the buttons, and of the first line of both halves. */
const BUTTONS = -209;
const TOP = 176;
/** y of the prize's field, at whose lower edge the left half ends, too. */
const WON = -44;
/** x of the rank and its prize. */
const RIGHT = 196;

const field = (size: Size) => pill(size, { fill: 'rgba(8,40,96,.72)', line: '#4aa6ee', radius: 14 });
/** The same before the rays, which end at its edge. */
const solidField = (size: Size) => pill(size, { fill: '#0a3069', line: '#4aa6ee', radius: 14 });

/** A caption and its number. */
function entry(caption: string) {
  const label = text('', 23, { style: 'white', align: 1, maxWidth: 150 }).at(LINE[0] / 2 - 16, 0);
  const words = text(caption, 19, { align: 0, maxWidth: 180 }).at(16 - LINE[0] / 2, 0);
  return { label, node: group(LINE, field(LINE), words, label) };
}

/** What is no part of the total: a golden field below the others, with a cup before its words. */
function record(caption: string) {
  const [width] = RECORD;
  const ground = pill(RECORD, { fill: 'rgba(8,40,96,.72)', line: '#ffd764', lineWidth: 2.5, radius: 14 });
  const label = text('', 30, { style: 'gold', align: 1, maxWidth: 150 }).at(width / 2 - 16, 0);
  const words = text(caption, 20, { align: 0, maxWidth: 150 }).at(58 - width / 2, 0);
  return { label, node: group(RECORD, ground, icon('trophy', 38).at(32 - width / 2, 0), words, label) };
}

/** Seconds until it flies in, and is stamped. */
const RANK = { comes: 0.1, isStamped: 0.65 } as const;

export function contestResult(it: ArenaResultLayer | ArenaBigAwardResultLayer, bonuses: readonly string[]) {
  const [score, ...extra] = ['arena_resultScore', ...bonuses].map((words) => entry(words));
  const best = record('arena_resultBest');
  const totalLabel = text('0', 62, { style: 'bigWin', maxWidth: 330 });
  const rankCaption = text('arena_resultRank', 25, { style: 'white', maxWidth: 340 });
  const rankLabel = text('--', 60, { style: 'white' });
  const rankNumber = text('', RANK_SIGN.digits, { style: 'bigWin', maxWidth: 200 });
  const sign = new Sprite(undefined, [RANK_SIGN.sign, RANK_SIGN.sign]);
  const noPrize = text('arena_resultNoAward', 22, { colour: '#bfe4ff', maxWidth: 300 });
  const prizeIcon = new Sprite(undefined, [PRIZE_SIGN.sign, PRIZE_SIGN.sign]);
  const prizeLabel = text('', PRIZE_SIGN.digits, { style: 'bigWin', maxWidth: 240 });
  const prize = column(0, [text('arena_resultKeep', 19, { maxWidth: PRIZE[0] - 24 }), row(4, [prizeIcon, prizeLabel])]);
  const nextPrize = text('', 23, { maxWidth: PRIZE[0] - 24, colour: '#ffe27a' });
  const tips = text('', 17, { wrap: PRIZE[0] - 24, style: { ...styled('plain', 17), lineHeight: 1.25 } });
  const priceIcon = new Sprite(undefined, [32, 32]);
  const priceLabel = text('', 22, { style: 'ice' });
  const priceNode = row(4, [priceIcon, priceLabel]);
  const againBtn = button('green', 'arena_challengeAgain', () => void it.btnListener(), [256, 50, 26]);
  const left = new Node().add(
    text('arena_resultTotal', 25, { style: 'white' }).at(0, TOP),
    totalLabel.at(0, TOP - 52),
    ...[score!, ...extra].map(({ node }, i) => node.at(0, TOP - 114 - i * 49)),
    best.node.at(0, WON - (PRIZE[1] - RECORD[1]) / 2),
  );
  const light = moving(goldenRays(112, 20), spin(24));
  const stamp = group([330, 130], rankLabel, row(2, [sign, rankNumber]));
  const won = group(PRIZE, solidField(PRIZE), column(6, [noPrize, prize, nextPrize, tips]));
  const node = panel('', SIZE, [
    left.at(-196, 0),
    new Node().add(light).at(RIGHT, 108, { name: 'sun' }), // it rises behind the prize and all that is written
    rankCaption.at(RIGHT, TOP),
    won.at(RIGHT, WON),
    stamp.at(RIGHT, 108, { name: 'stamp' }),
    button('blue', 'arena_backHall', () => it.closeBtnListener(), [270, 60, 30]).node.at(-160, BUTTONS, {
      name: 'hallBtn',
    }),
    // the price stands above the button
    new Node().add(priceNode.at(0, 45), againBtn.node.at(0, 0, { name: 'againBtn' })).at(146, BUTTONS),
  ]);
  const title = node.put(ribbonTitle('arena_resultTitle').at(0, SIZE[1] / 2 - 2)).label;
  const cheers = node.put(cheering());
  const music = node.addComponent(new ArenaResultMusic());
  const opening = clip<'moveAct' | 'sealact'>(
    { stamp: later(RANK.comes, popIn(0.5)), sun: later(RANK.comes, popIn(0.5)) },
    {
      length: 1,
      events: [
        [RANK.comes, 'moveAct'],
        [RANK.isStamped, 'sealact'],
      ],
    },
  );
  node.addComponent(new Animation({ opening }, music)).autoplay = true;
  const parts = {
    title,
    scoreLabel: score!.label,
    bestLabel: best.label,
    totalLabel,
    rankLabel,
    rankNumber,
    light,
    sign,
    signs: rankSigns(),
    noPrize,
    prize,
    prizeIcon,
  };
  return {
    bonuses: extra.map(({ label }) => label),
    parts: { node, cheers, ...parts, prizeLabel, nextPrize, tips, priceNode, priceIcon, priceLabel, againBtn },
  };
}
