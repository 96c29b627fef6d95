/*
 * Builds a rules window with a single text on one sheet of paper, without tabs or scrolling, so
 * the text has to fit the paper.
 */
import { prefab } from '../../../../../engine/prefab';
import { group, panel, rowGround, type Size, text } from '../../../../../ui';
import { ArenaEightRule } from '../../../../ArenaEightRule';

const PAPER: Size = [640, 336];

export default prefab(ArenaEightRule, (it) => {
  const rules = text('arenaEight_allRules', 20, { style: 'ink', wrap: PAPER[0] - 60, align: 0 });
  // The left edge lies at 30 - 320 = -290, which leaves 30 on either side of the 580 wide text.
  const paper = group(PAPER, rowGround(PAPER, 'open'), rules.at(30 - PAPER[0] / 2, 0));
  return { node: panel('arena_rules', [720, 440], [paper.at(0, -14)], () => it.closeBtnListener()) };
});
