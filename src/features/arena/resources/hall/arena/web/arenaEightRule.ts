/*
 * Shows the rules of the match for eight as numbered lines, split from one text when the window is
 * built, so nothing has to be filled in later.
 */
import { prefab } from '#engine/prefab';
import { panel, wordsOf } from '#ui';
import { numberedLines, sentencesOf } from '#ui/numberedLines';
import { ArenaEightRule } from '../../../../ArenaEightRule';

export default prefab(ArenaEightRule, (it) => {
  const rules = numberedLines([660, 340]);
  rules.show(sentencesOf(wordsOf('arenaEight_allRules')));
  return { node: panel('arena_rules', [720, 440], [rules.at(0, -16)], () => it.closeBtnListener()) };
});
