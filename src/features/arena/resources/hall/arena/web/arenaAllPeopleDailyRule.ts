/*
 * Shows the contest's rules on one sheet beside three tabs; a tab passes its index, 0 to 2, to
 * `selectIndex`, and the sheet starts without text.
 */
import { prefab } from '#engine/prefab';
import { column, panel, tab } from '#ui';
import { numberedLines } from '#ui/numberedLines';
import { ArenaAllPeopleDailyRule } from '../../../../ArenaAllPeopleDailyRule';

export default prefab(ArenaAllPeopleDailyRule, (it) => {
  const tabs = ['arena_tabSignUp', 'arena_tabMatch', 'arena_tabAward'].map((words, i) =>
    tab(words, () => it.selectIndex(i)),
  );
  const paper = numberedLines([620, 340]);
  const items = [column(12, tabs).at(-326, 50), paper.at(74, -16)];
  return { node: panel('arena_rules', [820, 440], items, () => it.closeBtnListener()), tabs, paper };
});
