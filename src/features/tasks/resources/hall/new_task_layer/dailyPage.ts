import { Animation } from '#engine/clips';
import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import {
  bar,
  clip,
  floating,
  glow,
  glowing,
  group,
  icon,
  moving,
  pill,
  popOut,
  pulse,
  rays,
  spin,
  text,
  tick,
} from '#ui';
import { animatedList } from '#ui/lists/ListViewCtrlAnim';
import { DailyTasks } from '../../../DailyTasks';
import { DailyTasksItemUp } from '../../../DailyTasksItemUp';
import dailyTask from './dailyTask';
import { ROW_GAP, ROW_HEIGHT } from './taskPieces';

const HEADER = [682, 122] as const;
const CHESTS = 5;

const chest = prefab(DailyTasksItemUp, () => {
  const propIcon = new Sprite(undefined, [54, 54]);
  const beckon = propIcon.addComponent(new Animation({ beckon: { ...clip(pulse(1.14, 0.8)), loop: true } }));
  const openNode = group([70, 70], moving(rays(56), spin(14)), moving(glow(44), glowing(1.4)));
  const dimMask = pill([58, 58], { fill: 'rgba(10,34,84,.5)', line: 'rgba(0,0,0,0)', radius: 14 });
  const tickMark = tick(26).at(18, -8);
  const upLabel = text('', 17, { style: 'white', maxWidth: 44 });
  const bottomLabel = text('', 19, { style: 'gold', maxWidth: 66 });
  const needed = pill([50, 26], { fill: '#1459a8', line: '#ffd764' });
  const node = group(
    [70, 104],
    openNode.at(0, 16),
    propIcon.at(0, 18),
    dimMask.at(0, 18),
    bottomLabel.at(0, -8),
    tickMark.at(20, 4),
    needed.at(0, -36),
    upLabel.at(0, -36),
  );
  return { node, propIcon, beckon, dimMask, tickMark, openNode, upLabel, bottomLabel };
});

/** The page, which also holds what stands below the tabs. */
export default prefab(DailyTasks, () => {
  const todayActivity = text('0', 28, { style: 'gold', maxWidth: 66 });
  const progressBar = bar([470, 16], 0, undefined, 'gold');
  const activityNodes = Array.from({ length: CHESTS }, () => chest());
  const flash = glow(90).place({ opacity: 0 });
  const flashNode = flash.addComponent(new Animation({ flash: clip({ ...popOut(0.5) }) }));
  const mScrollView = animatedList(dailyTask, { size: [702, 326], itemHeight: ROW_HEIGHT, spacing: ROW_GAP });
  const arrowAnimNode = icon('star', 44).place({ active: false });
  const header = group(
    HEADER,
    pill(HEADER, { fill: 'rgba(72,74,206,.85)', line: '#8fe0ff', radius: 20 }),
    icon('star', 84).at(-284, 10),
    flash.at(-284, 10),
    todayActivity.at(-284, 6),
    text('task_activity', 17, { style: 'white', maxWidth: 110 }).at(-284, -42),
    progressBar.at(50, -37),
    ...activityNodes.map((one) => one.node.at(0, -1)),
  );
  const node = group(
    [860, 488],
    header.at(73, 156),
    mScrollView.at(73, -73),
    moving(icon('octopusKing', 133).at(-349, -166), floating(6, 3)),
    arrowAnimNode,
  );
  return {
    node,
    todayActivity,
    progressBar,
    activityNodes,
    mScrollView,
    arrowAnimNode,
    flashNode,
  };
});
