import { RedPointID } from '#core/proto/RedPointID';
import { redMark } from '#core/redMarks/RedPointNode';
import { prefab } from '#engine/prefab';
import { column, LARGE, panel, tab, tabGroup } from '#ui';
import { NewTaskLayer } from '../../../NewTaskLayer';
import dailyPage from './dailyPage';
import growthPage from './growthPage';

const MARK = [56, 22] as const;

export default prefab(NewTaskLayer, (it) => {
  const [daily, growth] = [dailyPage(), growthPage()];
  const toggleButtons = [
    tab('task_daily', () => it.toggleEvent1()),
    tab('task_growth', () => it.toggleEvent2()),
  ] as const;
  const marks = [RedPointID.RP_DAILY_TASK, RedPointID.RP_GROW_TASK];
  toggleButtons.forEach(({ node }, i) => node.put(redMark([marks[i]!])).at(...MARK));
  for (const { node } of [daily, growth]) node.active = false;
  const node = panel(
    'task_title',
    LARGE,
    [daily.node.at(0, -16), growth.node.at(0, -16), column(12, toggleButtons).at(-349, 152)],
    () => it.closeBtnClick(),
  );
  tabGroup(toggleButtons);
  return { node, toggleButtons, daily, growth };
});
