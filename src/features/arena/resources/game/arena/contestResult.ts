// Builds the results of both contests.

import { Animation } from '#engine/clips';
import { Node } from '#engine/node';
import { Sprite } from '#engine/sprite';
import { amount, button, clip, group, later, moving, panel, pill, popIn, rays, row, type Size, spin, text } from '#ui';
import type { ArenaBigAwardResultLayer } from '../../../ArenaBigAwardResultLayer';
import type { ArenaResultLayer } from '../../../ArenaResultLayer';
import { ArenaResultMusic } from '../../../ArenaResultMusic';
import { PRICE_Y } from '../../../ContestResult';
import { cheering } from '../../../contestArt';

const SIZE: Size = [820, 500];
const LINE: Size = [350, 44];

/** A caption and its number. */
function entry(caption: string, size = 23) {
  const label = text('', size, { style: 'white', align: 1, maxWidth: 150 }).at(LINE[0] / 2 - 16, 0);
  const words = text(caption, 19, { align: 0, maxWidth: 180 }).at(16 - LINE[0] / 2, 0);
  return {
    label,
    node: group(LINE, pill(LINE, { fill: 'rgba(8,40,96,.72)', line: '#4aa6ee', radius: 14 }), words, label),
  };
}

/** Seconds until the rank flies in, and until it is stamped. */
const [MOVES, SEALED] = [0.35, 0.9];

export function contestResult(it: ArenaResultLayer | ArenaBigAwardResultLayer, bonuses: readonly string[]) {
  const [score, best, ...extra] = ['arena_resultScore', 'arena_resultBest', ...bonuses].map((words) => entry(words));
  const totalLabel = text('0', 62, { style: 'bigWin', maxWidth: 330 });
  const rankLabel = text('--', 50, { style: 'white' });
  const rankNumber = text('', 58, { style: 'gold', maxWidth: 300 });
  const noPrize = text('arena_resultNoAward', 22, { colour: '#bfe4ff', maxWidth: 300 });
  const prizeIcon = new Sprite(undefined, [60, 60]);
  const prizeLabel = amount('', 30);
  const tips = text('', 17, { wrap: 320 });
  const priceIcon = new Sprite(undefined, [32, 32]);
  const priceLabel = text('', 22, { style: 'ice' });
  const priceNode = row(4, [priceIcon, priceLabel]);
  const againBtn = button('green', 'arena_challengeAgain', () => void it.btnListener(), [214, 60, 28]);
  const left = new Node().add(
    text('arena_resultTotal', 21, { style: 'white' }).at(0, 158),
    totalLabel.at(0, 108),
    ...[score!, ...extra, best!].map(({ node }, i) => node.at(0, 46 - i * 50)),
  );
  const stamp = group(
    [330, 240],
    moving(rays(120, undefined, undefined, 0.35).at(0, 20), spin(24)),
    text('arena_resultRank', 21, { style: 'white' }).at(0, 108),
    rankLabel.at(0, 50),
    rankNumber.at(0, 50),
    noPrize.at(0, -30),
    row(8, [prizeIcon, prizeLabel]).at(0, -34),
  );
  const node = panel('arena_resultTitle', SIZE, [
    left.at(-196, 0),
    stamp.at(204, 46, { name: 'stamp' }),
    tips.at(204, -88),
    button('blue', 'arena_backHall', () => it.closeBtnListener(), [180, 56, 26]).node.at(-196, -196, {
      name: 'hallBtn',
    }),
    new Node().add(priceNode.at(0, PRICE_Y), againBtn.node.at(0, 0, { name: 'againBtn' })).at(204, -196),
  ]);
  const cheers = node.put(cheering());
  const music = node.addComponent(new ArenaResultMusic());
  const opening = clip<'moveAct' | 'sealact'>(
    { stamp: later(MOVES, popIn(0.5)) },
    {
      length: 1,
      events: [
        [MOVES, 'moveAct'],
        [SEALED, 'sealact'],
      ],
    },
  );
  node.addComponent(new Animation({ opening }, music)).autoplay = true;
  const parts = {
    scoreLabel: score!.label,
    bestLabel: best!.label,
    totalLabel,
    rankLabel,
    rankNumber,
    noPrize,
    prizeIcon,
  };
  return {
    bonuses: extra.map(({ label }) => label),
    parts: { node, cheers, ...parts, prizeLabel, tips, priceNode, priceIcon, priceLabel, againBtn },
  };
}
