// The thief's prize game: five coins fall out of his bag, in front of him.

import type { Track } from '#engine/clips';
import { bounceOut, quadOut } from '#engine/ease';
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { curtain } from '#scenes/table/bosses/curtain';
import { discFace } from '#scenes/table/effects/badgePieces';
import { fountain } from '#scenes/table/effects/winnings';
import { amount, face, floating, glow, group, later, moving, pill, popIn, pressable, rays, spin, text } from '#ui';
import { character } from '#ui/table';
import { FishThiefAward, type HiddenCoin } from '../../../FishThiefAward';

/** Width of a coin. */
const COIN = 172;
/** Distance between the middles of two coins. */
const STEP = 204;
/** Size of the cloth below the coins. */
const CLOTH = [1070, 112] as const;
/** Size of the plate with the sum. */
const SUM = [330, 88] as const;
/** Size of the plate that says which colour doubles. */
const RULE = [360, 64] as const;

/** The coins jump one after the other, to show that they can be tapped. */
const inviting = (i: number): Track => {
  const start = 1.4 + i * 0.12;
  return {
    y: [
      [0, 0],
      [start, 0],
      [start + 0.16, 20, quadOut],
      [start + 0.52, 0, bounceOut],
      [3, 0],
    ],
  };
};

/** A coin with its back up; `i` is its place from the left. */
function hiddenCoin(i: number): HiddenCoin {
  const front = face(discFace('blue'), [COIN, COIN]).place({ active: false });
  const label = text('', 52, { style: 'bigWin', maxWidth: 146 }).place({ active: false });
  const spark = glow(56, '255,224,110', 1).place({ active: false });
  const back = new Node().add(
    glow(112, '255,190,70', 0.6),
    face(discFace('gold'), [COIN, COIN]),
    text('?', 84, { style: 'banner' }),
  );
  moving(back, inviting(i));
  const node = group([COIN, COIN], back, front, label, spark);
  return { node: node.at((i - 2) * STEP, 0), back, front, label, spark };
}

export default prefab(FishThiefAward, (award) => {
  const coins = Array.from({ length: 5 }, (_, i) => hiddenCoin(i));
  for (const one of coins) pressable(one.node, () => award.openCard(one));
  const fallen = coins.map(({ node }, i) =>
    moving(
      new Node().add(node),
      {
        y: [
          [i * 0.07, 460],
          [0.55 + i * 0.07, 0, bounceOut],
        ],
      },
      { loop: false },
    ),
  );
  const light = moving(rays(700, 20, '#fff2a0 #ffc23d #ff7a3a #f0429a', 0.8), spin(22));
  const thief = moving(character('thief', 340), floating(6, 2.2));
  const gold = fountain();

  const sumLabel = amount(0, 64, { style: 'bigWin', maxWidth: 270 });
  const sum = group(SUM, pill(SUM, { fill: 'rgba(60,10,70,.9)', line: '#ffd764', radius: 42 }), sumLabel);
  const doubleSprite = face(discFace('red'), [50, 50]).at(-146, 0);
  const rule = group(RULE, pill(RULE, { fill: 'rgba(8,26,80,.86)', line: '#ffd764' }), doubleSprite);
  rule.add(text('thief_double', 24, { style: 'white', maxWidth: 272 }).at(26, 0));
  const timeLabel = text('', 27, { style: 'white', maxWidth: 300 });

  const node = new Node().add(
    curtain(),
    glow(330, '255,140,40', 0.9).at(0, 90), // rays alone look grey over the violet background
    light.at(0, 90),
    gold.node.at(0, 120),
    thief.at(0, 112),
    text('thief_title', 58, { style: 'banner', maxWidth: 370 }).at(-350, 220),
    text('thief_rule', 24, { style: 'white', maxWidth: 320 }).at(-366, 166),
    rule.at(370, 220),
    group(CLOTH, pill(CLOTH, { fill: '#4a0f66', line: '#ffd764', radius: 56 })).at(0, -62),
    ...fallen.map((one) => one.at(0, -62)),
    moving(sum.at(0, -216), later(0.3, popIn()), { loop: false }),
    timeLabel.at(0, -288),
  );
  const colorList = (['red', 'blue', 'violet'] as const).map(discFace);
  return { node, coins, gold, sumLabel, timeLabel, doubleSprite, colorList };
});
