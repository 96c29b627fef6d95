import { prefab } from '#engine/prefab';
import { button, LARGE, nothingYet, panel, text } from '#ui';
import { list } from '#ui/lists/ListViewCtrl';
import { ArenaGetAwardLayer } from '../../../ArenaGetAwardLayer';
import createRow, { ROW } from './arenaAwardItem';

export default prefab(ArenaGetAwardLayer, (it) => {
  const awards = list(createRow, { size: [ROW[0] + 20, 340], itemHeight: ROW[1], spacing: 8 });
  const noAward = nothingYet('contests', 'ArenaGetAward_noAward');
  const tips = text('', 18, { wrap: 480 });
  const node = panel(
    'arena_rewards',
    LARGE,
    [
      awards.node.at(0, 208),
      noAward.at(0, 40),
      tips.at(0, -150),
      button('blue', 'arena_dayRank', () => it.showDailyHonor(), 'middle').node.at(-110, -214, { name: 'dayRankBtn' }),
      button('blue', 'arena_honours', () => it.showMyHonor(), 'middle').node.at(110, -214, { name: 'honourBtn' }),
    ],
    () => it.closeBtnListener(),
  );
  return { node, awards, noAward, tips };
});
