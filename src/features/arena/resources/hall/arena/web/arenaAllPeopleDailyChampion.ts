/*
 * Shows the champions of the days in pages of three cards, each with a crown, a date, a name and a
 * score. The cards are built blank, and each page hands them out as `slots` to be filled. The
 * window itself holds the pages, a subtitle and a notice for when there is no champion.
 */
import { prefab } from '#engine/prefab';
import { amount, floating, glow, group, icon, moving, nothingYet, panel, rowGround, type Size, text } from '#ui';
import { pages } from '#ui/lists/PageView';
import { ArenaAllPeopleDailyChampion } from '../../../../ArenaAllPeopleDailyChampion';
import { ArenaAllPeopleDailyChampionPageViewItem } from '../../../../ArenaAllPeopleDailyChampionPageViewItem';
import { places } from './places';

const CARD: Size = [206, 290];
/**
 * Three cards of 206 with two gaps of 12 take 642, which fits the page's 660.
 */
const PAGE: Size = [660, 298];

const page = prefab(ArenaAllPeopleDailyChampionPageViewItem, () => {
  const slots = Array.from({ length: 3 }, () => {
    const date = text('', 17, { style: 'ink', maxWidth: 184 }).at(0, 118);
    const championName = text('', 21, { style: 'ink', colour: '#a84307', maxWidth: 184 }).at(0, -48);
    const score = amount('', 30, { maxWidth: 184 }).at(0, -92);
    const crown = moving(icon('crown', 108).at(0, 38), floating(5, 3));
    const node = group(CARD, rowGround(CARD, 'ready'), glow(80).at(0, 38), crown, date, championName, score);
    return { node, championName, score, date };
  });
  // An empty place lies behind each card, so a slot whose node is hidden shows that place instead
  // of leaving a gap in the row.
  const cards = places(
    CARD,
    'crown',
    slots.map(({ node }) => node),
  );
  return { node: group(PAGE, cards), slots };
});

export default prefab(ArenaAllPeopleDailyChampion, (it) => {
  const pageView = pages(page, { size: PAGE });
  const subtitle = text('arena_title', 22, { style: 'gold' });
  // Hidden at first, because it lies over the middle of the pages.
  const noChampion = nothingYet('crown', 'arena_noChampion').place({ active: false });
  const items = [subtitle.at(0, 176), pageView.at(0, -14), noChampion.at(0, -10)];
  const node = panel('arena_champions', [820, 490], items, () => it.closeBtnListener());
  return { node, pageView, subtitle, noChampion };
});
