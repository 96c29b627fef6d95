// The thief's five coins: the table goes dark, and they fall out of his bag.
import { bounceOut } from '../../../src/engine/ease';
import { Node } from '../../../src/engine/node';
import { prefab } from '../../../src/engine/prefab';
import { curtain } from '../../../src/table/bosses/curtain';
import { FishThiefAward, type HiddenCoin } from '../../../src/table/bosses/thief/FishThiefAward';
import { discFace } from '../../../src/table/effects/badgePieces';
import {
  amount,
  face,
  floating,
  glow,
  group,
  later,
  moving,
  pill,
  popIn,
  pressable,
  rays,
  spin,
  text,
} from '../../../src/ui';
import { character, coin } from '../../../src/ui/table';

const SIZE = 146;
const STEP = 174;
const SUM = [300, 80] as const;
const RULE = [300, 60] as const;

/** A coin that lies there face down, `i` places from the left. */
function hiddenCoin(i: number): HiddenCoin {
  const front = face(discFace('blue')).place({ active: false });
  const label = text('', 44, { style: 'bigWin', maxWidth: 128 }).place({ active: false });
  const spark = glow(56, '255,224,110', 1).place({ active: false });
  const back = new Node().add(glow(96, '255,190,70', 0.6), coin(SIZE, 0), text('?', 62, { style: 'banner' }));
  const node = group([SIZE, SIZE], back, front, label, spark);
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
  const light = moving(rays(420, 20, '#fff2a0 #ffb03a #b04af0', 0.55), spin(22));
  const thief = moving(character('thief', 190), floating(8, 2.2)).at(-352, 196);

  const sumLabel = amount(0, 54, { style: 'bigWin', maxWidth: 250 });
  const sum = group(SUM, pill(SUM, { fill: 'rgba(60,10,70,.9)', line: '#ffd764', radius: 38 }), sumLabel);
  const doubleSp = face(discFace('red'), [50, 50]).at(-114, 0);
  const rule = group(RULE, pill(RULE, { fill: 'rgba(8,26,80,.86)', line: '#ffd764' }), doubleSp);
  rule.add(text('thief_double', 18, { style: 'white', maxWidth: 212 }).at(24, 0));
  const timeLabel = text('', 22, { style: 'white', maxWidth: 420 });

  const node = new Node().add(
    curtain(),
    light.at(0, 20),
    thief,
    text('thief_title', 56, { style: 'banner', maxWidth: 420 }).at(0, 244),
    moving(sum.at(0, 160), later(0.3, popIn()), { loop: false }),
    rule.at(352, 190),
    ...fallen.map((one) => one.at(0, 10)),
    timeLabel.at(0, -112),
  );
  return { node, coins, sumLabel, timeLabel, doubleSp, colorList: (['red', 'blue', 'violet'] as const).map(discFace) };
});
