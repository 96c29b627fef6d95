// The window with the rules of the goblin's prize pool.
import { column } from '#engine/layout';
import { prefab } from '#engine/prefab';
import { group, moving, panel, pulse, rowGround, text } from '#ui';
import { character, coinHeap } from '#ui/table';
import { GoblinIntroduce } from '../../../GoblinIntroduce';

const ROW = [430, 76] as const;

const rule = (words: string) =>
  group(ROW, rowGround(ROW, 'open'), text(words, 19, { style: 'ink', maxWidth: 390, wrap: 390 }));

export default prefab(GoblinIntroduce, (rules) => {
  const goblin = moving(character('goblin', 160), pulse(1.04, 1.8)).at(-226, 8);
  const rows = column(12, ['goblin_rules', 'goblin_grows', 'goblin_shares'].map(rule)).at(106, -16);
  const items = [goblin, coinHeap('many', 170).at(-226, -98), rows];
  return { node: panel('goblin_title', [720, 380], items, () => rules.closeIntroduce()) };
});
