/*
 * Shows the ranking of a day, with the player's own row fixed above a scrolling list of all rows.
 * Both use the same row prefab, so their columns line up. Three buttons at the left choose the day
 * through `selectIndex`, and a notice stands ready for a day without ranks.
 */
import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import { amount, button, column, face, group, LARGE, nothingYet, panel, type Size, text } from '#ui';
import { list } from '#ui/lists/ListViewCtrl';
import { rowFace } from '#ui/surfaces';
import { ArenaAllPeopleDailyRank } from '../../../../ArenaAllPeopleDailyRank';
import { ArenaAllPeopleDailyRankItem } from '../../../../ArenaAllPeopleDailyRankItem';
import { medals } from '../../../../contestArt';

const ROW: Size = [690, 62];
/** What stands above the player's own row, and how far from its middle. */
const HEADS = [
  ['arena_myRank', -294],
  ['common_score', 86],
  ['arena_prizeColumn', 232],
] as const;

const createRow = prefab(ArenaAllPeopleDailyRankItem, () => {
  // Both grounds are made with the row and handed out, so a row can change its look without
  // building a new face. It starts with the first, the open one.
  const grounds = [rowFace('open', ROW[1]), rowFace('ready', ROW[1])] as const;
  const ground = face(grounds[0], ROW);
  // The medal and the rank's number share one spot, so a row should fill only one of them.
  const medal = new Sprite(undefined, [48, 48]).at(-306, 0);
  const rank = text('', 25, { style: 'white', maxWidth: 66 }).at(-306, 0);
  const nickName = text('', 20, { style: 'ink', align: 0, maxWidth: 190 }).at(-264, 0);
  const vip = text('', 16, { style: 'ink', colour: '#b04a10', maxWidth: 60 }).at(-36, 0);
  const score = amount('', 24, { maxWidth: 130 }).at(86, 0);
  const prizeIcon = new Sprite(undefined, [46, 46]).at(208, 0);
  const prizeCount = amount('', 21, { align: 0, maxWidth: 92 }).at(236, 0);
  const node = group(ROW, ground, medal, rank, nickName, vip, score, prizeIcon, prizeCount);
  return { node, ground, grounds, medal, medals: medals(), rank, nickName, vip, score, prizeIcon, prizeCount };
});

export default prefab(ArenaAllPeopleDailyRank, (it) => {
  const ownRow = createRow();
  // A row takes 62 and the gap 5, so the height of 366 shows five rows and part of a sixth, which
  // hints that the list goes on.
  const rows = list(createRow, { size: [ROW[0] + 16, 366], itemHeight: ROW[1], spacing: 5 });
  // The words are left blank here. The button's position in the list, 0 to 2, is what
  // `selectIndex` receives.
  const days = [0, 1, 2].map((day) => button('blue', '', () => it.selectIndex(day), [104, 58, 24]));
  const noRanks = nothingYet('trophy', 'arena_noRanks');
  // The shift of 60 is the same as that of the rows below: the score's head at 86 + 60 = 146
  // stands right over the scores, which lie at 86 in a row centred on 60.
  const heads = HEADS.map(([words, x]) => text(words, 18, { maxWidth: 130 }).at(60 + x, 210));
  const items = [
    noRanks.at(0, -50),
    ...heads,
    ownRow.node.at(60, 165),
    rows.node.at(60, 126),
    column(14, days).at(-356, 94),
  ];
  return { node: panel('arena_dayRank', LARGE, items, () => it.closeBtnListener()), ownRow, rows, days, noRanks };
});
