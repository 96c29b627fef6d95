/*
 * Builds the rules window: three tabs on the left and three sheets of paper stacked in one place.
 * Tabs, texts and panels share one order, so an index given to selectIndex fits all three lists.
 * The texts start empty.
 */
import { prefab } from '../../../../../engine/prefab';
import { column, group, panel, rowGround, type Size, scroll, tab, text } from '../../../../../ui';
import { ArenaAllPeopleDailyRule } from '../../../../ArenaAllPeopleDailyRule';

const PAPER: Size = [610, 370];

export default prefab(ArenaAllPeopleDailyRule, (it) => {
  const tabs = ['arena_tabSignUp', 'arena_tabMatch', 'arena_tabAward'].map((words, i) =>
    tab(words, () => it.selectIndex(i)),
  );
  const texts = tabs.map(() => text('', 21, { style: 'ink', wrap: PAPER[0] - 56, align: 0 }));
  const panels = texts.map((label) => {
    const sheet = group([PAPER[0] - 40, label.height], label.at(-(PAPER[0] - 56) / 2, 0));
    // A sheet is made while its text is empty, so it must grow with the label, or the scroll would
    // not know how far the text reaches.
    label.on('sizechange', () => {
      sheet.height = label.height;
    });
    return group(PAPER, rowGround(PAPER, 'open'), scroll([PAPER[0] - 40, PAPER[1] - 40], sheet));
  });
  const items = [column(12, tabs).at(-326, 84), ...panels.map((paper) => paper.at(74, -14))];
  return { node: panel('arena_rules', [820, 470], items, () => it.closeBtnListener()), tabs, texts, panels };
});
