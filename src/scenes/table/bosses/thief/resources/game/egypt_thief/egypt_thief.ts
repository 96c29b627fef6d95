// The thief's prize game: five coins fall out of his bag, in front of him.

import type { Track } from '#engine/clips';
import { bounceOut, quadOut, sineOut } from '#engine/ease';
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { curtain } from '#scenes/table/bosses/curtain';
import { discFace } from '#scenes/table/effects/badgePieces';
import { fountain } from '#scenes/table/effects/winnings';
import { amount, face, floating, glow, group, moving, pill, popIn, pressable, rays, spin, text } from '#ui';
import { character } from '#ui/table';
import { FishThiefAward, type HiddenCoin, TWICE } from '../../../FishThiefAward';

/** Width of a coin. */
const COIN = 172;
/** Distance between the middles of two coins. */
const STEP = 204;
/** Where the middle of each coin is, and the opening of his sack. */
const placeOf = (i: number) => (i - 2) * STEP;
const COINS_Y = -62;
const SACK = [92, 170] as const;
/** Size of the cloth below the coins. */
const CLOTH = [1070, 112] as const;
/** Size of the plate with the sum. */
const SUM = [330, 88] as const;
/** Below the coins stands how long the player may choose, and below that what he has. */
const TIME_Y = -178;
const SUM_Y = -254;
/** Size of the plate that says which colour doubles: his sack swings beside it. */
const RULE = [336, 100] as const;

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
  return { node, back, front, label, spark };
}

/** It comes out of the opening of his sack, and grows on its way: nothing that has to be read is there. */
function outOfSack(i: number): Track {
  const start = i * 0.07;
  const lands = start + 0.55;
  return {
    x: [
      [start, SACK[0] - placeOf(i)],
      [lands, 0, sineOut],
    ],
    y: [
      [start, SACK[1] - COINS_Y],
      [lands, 0, bounceOut],
    ],
    scale: [
      [start, 0],
      [lands, 1, sineOut],
    ],
  };
}

export default prefab(FishThiefAward, (award) => {
  const coins = Array.from({ length: 5 }, (_, i) => hiddenCoin(i));
  for (const one of coins) pressable(one.node, () => award.openCard(one));
  const fallen = coins.map(({ node }, i) => moving(new Node().add(node), outOfSack(i), { loop: false }));
  const light = moving(rays(700, 20, '#fff2a0 #ffc23d #ff7a3a #f0429a', 0.8), spin(22));
  const thief = moving(character('thief', 340), floating(6, 2.2));
  const gold = fountain();

  const sumLabel = amount(0, 64, { style: 'bigWin', maxWidth: 270 });
  const plate = pill(SUM, { fill: 'rgba(60,10,70,.9)', line: '#ffd764', radius: 42 });
  const sumNode = moving(group(SUM, plate, sumLabel), popIn(), { loop: false }).at(0, SUM_Y, { active: false });
  const doubleSprite = face(discFace('red'), [78, 78]).at(-116, 0);
  const rule = group(RULE, pill(RULE, { fill: 'rgba(8,26,80,.86)', line: '#ffd764' }), doubleSprite);
  rule.add(text(TWICE, 40, { style: 'bigWin' }).at(-116, 0));
  rule.add(text('thief_double', 29, { style: 'white', maxWidth: 212, wrap: 212 }).at(42, 0));
  const timeLabel = text('', 34, { style: 'white', maxWidth: 500 }).at(0, TIME_Y);

  const node = new Node().add(
    curtain(),
    glow(330, '255,140,40', 0.9).at(0, 90), // rays alone look grey over the violet background
    light.at(0, 90),
    gold.node.at(0, 120),
    thief.at(-12, 112),
    text('thief_title', 58, { style: 'banner', maxWidth: 330 }).at(-362, 220),
    text('thief_rule', 34, { style: 'white', maxWidth: 330 }).at(-362, 159),
    rule.at(386, 208),
    group(CLOTH, pill(CLOTH, { fill: '#4a0f66', line: '#ffd764', radius: 56 })).at(0, COINS_Y),
    ...fallen.map((one, i) => one.at(placeOf(i), COINS_Y)),
    sumNode,
    timeLabel,
  );
  const colorList = (['red', 'blue', 'violet'] as const).map(discFace);
  return { node, coins, thief, gold, sumLabel, sumNode, timeLabel, doubleSprite, colorList };
});
