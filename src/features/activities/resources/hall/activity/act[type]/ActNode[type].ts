import { prefab } from '#engine/prefab';
import { ROW_GAP, ROW_HEIGHT } from '#features/tasks/resources/hall/new_task_layer/taskPieces';
import { group, icon, pill, row, text } from '#ui';
import { list } from '#ui/lists/ListViewCtrl';
import { ActBase } from '../../../../ActBase';
import { stageRow } from '../stageRow';

/** The room that a window has to leave for the page of an activity; the page is centred in it. */
const PAGE = [702, 470] as const;
/** The height of three rows that fill it. */
const HIGH_ROW = 122;

/** The page of an activity of any type; a type whose page looks different has a file of its own. */
export default (type: string) =>
  prefab(ActBase, () => {
    const timeLabel = text('', 20, { style: 'gold', maxWidth: 420 });
    const stages = (itemHeight: number) =>
      list(stageRow(itemHeight), { size: [702, 400], itemHeight, spacing: ROW_GAP });
    const few = stages(HIGH_ROW);
    const many = stages(ROW_HEIGHT);
    const time = group(
      [682, 46],
      pill([682, 46], { fill: 'rgba(72,74,206,.85)', line: '#8fe0ff', radius: 18 }),
      row(10, [icon('calendar', 32), timeLabel]),
    );
    return {
      node: group(PAGE, time.at(0, 208), few.at(0, -27), many.at(0, -27)).place({ name: `act${type}` }),
      timeLabel,
      few,
      many,
      activityType: Number(type),
    };
  });
