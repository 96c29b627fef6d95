// The window with the ranking of the tribal war.

import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import { figure, medals } from '#features/arena/contestArt';
import { card } from '#scenes/table/hands/card';
import { PlayRulesIntroduce } from '#scenes/table/tribalWar/PlayRulesIntroduce';
import { TribalWarRow } from '#scenes/table/tribalWar/TribalWarRow';
import { amount, button, column, group, icon, LARGE, panel, pill, pressable, rowGround, type Size, text } from '#ui';
import { list } from '#ui/lists/ListViewCtrl';

const ROW: Size = [520, 60];
const HAND: Size = [290, 372];
const HINT: Size = [380, 104];
const SMALL = [44, 44, 24] as const;
/** x of the left half, with the player's own hand. */
const LEFT = -270;
/** x of the right half, with the ranking. */
const RIGHT = 148;
/** y of what stands above both. */
const TOP = 190;

const row = prefab(TribalWarRow, () => {
  const medal = new Sprite(undefined, [50, 50]).at(-228, 0);
  const rank = text('', 25, { style: 'white', maxWidth: 60 }).at(-228, 0);
  const nickName = text('', 19, { style: 'ink', align: 0, maxWidth: 130 }).at(-198, 0);
  const points = amount('', 24, { maxWidth: 76 }).at(-14, 0);
  const prizes = [88, 196].map((x, i) => {
    const picture = new Sprite(undefined, [42, 42]).at(-28, 0);
    const count = amount('', 18, { align: 0, maxWidth: 56 }).at(-6, 0);
    return { node: group([100, 50], picture, count).at(x, 0, { name: `prizeFrame${i + 1}` }), icon: picture, count };
  });
  const node = group(ROW, rowGround(ROW, 'open'), medal, rank, nickName, points, ...prizes.map((one) => one.node));
  return { node, medal, medals: medals(), rank, nickName, points, prizes };
});

const hint = (words: string) =>
  group(
    HINT,
    pill(HINT, { fill: 'rgba(6,28,70,.96)', line: '#ffd764', lineWidth: 2, radius: 18 }),
    text(words, 18, { wrap: HINT[0] - 40 }),
  ).place({ opacity: 0 });

export default prefab(PlayRulesIntroduce, (it) => {
  const today = figure('tribalWar_today', [226, 60]);
  const cards = [0, 1, 2].map(() => card(120, true));
  cards.forEach(({ node }, i) => node.at((i - 1) * 92, 6));
  const handPoints = text('', 34, { style: 'gold', maxWidth: 200 }).at(0, -94);
  const handNode = group(HAND, ...cards.map(({ node }) => node), handPoints).place({ active: false });
  const noHandNode = column(12, [icon('crystalBall', 96), text('tribalWar_noHand', 19, { wrap: 260 })]);
  const hand = group(
    HAND,
    pill(HAND, { fill: 'rgba(8,40,96,.72)', line: '#4aa6ee', radius: 20 }),
    text('tribalWar_hand', 21, { style: 'gold', maxWidth: 260 }).at(0, 156),
    handNode,
    noHandNode.at(0, -14),
  );

  const rows = list(row, { size: [ROW[0] + 12, 318], itemHeight: ROW[1], spacing: 4 });
  const ownRank = text('', 19, { style: 'ink', maxWidth: 98 }).at(-202, 0);
  const ownName = text('', 20, { style: 'ink', align: 0, maxWidth: 200 }).at(-142, 0);
  const ownPoints = amount('', 26, { maxWidth: 120 }).at(186, 0);
  const own = group(ROW, rowGround(ROW, 'ready'), ownRank, ownName, ownPoints);

  const hints = [hint('PlayRulesIntroduce_tips1').at(-150, 92), hint('PlayRulesIntroduce_tips2').at(190, 116)];
  const maskLayer = group([4000, 2400]).place({ active: false });
  pressable(maskLayer, () => it.maskLayerClick());
  const node = panel(
    'tribalWar_title',
    LARGE,
    [
      today.node.at(LEFT - 30, TOP),
      button('blue', '?', () => it.questionBtnClick(), SMALL).node.at(LEFT + 118, TOP, { name: 'questionBtn' }),
      hand.at(LEFT, -44),
      text('tribalWar_ranking', 23, { style: 'gold', maxWidth: 300 }).at(RIGHT, TOP),
      button('blue', '?', () => it.exclamationBtnClick(), SMALL).node.at(RIGHT + 228, TOP, { name: 'exclamationBtn' }),
      rows.node.at(RIGHT, 157),
      own.at(RIGHT, -200),
    ],
    () => it.closeBtnClick(),
  );
  node.add(maskLayer, ...hints);
  const parts = { todayLabel: today.label, ownRank, ownName, ownPoints, rows, handNode, noHandNode, cards, handPoints };
  return { node, ...parts, hints, maskLayer };
});
