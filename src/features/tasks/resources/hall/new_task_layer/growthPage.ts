import { Animation } from '#engine/clips';
import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import {
  bar,
  clip,
  column,
  floating,
  glow,
  glowing,
  group,
  icon,
  moving,
  pill,
  pulse,
  rays,
  row,
  rowGround,
  scroll,
  spin,
  tab,
  tabGroup,
  text,
  tick,
} from '#ui';
import { list } from '#ui/lists/ListViewCtrl';
import { animatedList } from '#ui/lists/ListViewCtrlAnim';
import { type ChestColour, chestFace } from '#ui/prizes/chests';
import { GrowthChains } from '../../../GrowthChains';
import { GrowthChest } from '../../../GrowthChest';
import { GrowthTasks } from '../../../GrowthTasks';
import growthTask, { WIDTH } from './growthTask';
import { ROW_GAP, ROW_HEIGHT } from './taskPieces';

/** The tabs above the lists. */
const SIDE = [210, 22, 50] as const;
/** The width of a chain: two stand side by side. */
const HALF = 270;
const ROWS = { size: [WIDTH + 20, 396], itemHeight: ROW_HEIGHT, spacing: ROW_GAP } as const;

function chain() {
  const taskName = text('', 19, { style: 'ink', align: 0, maxWidth: 212 });
  const progressBar = bar([226, 18], 0, '');
  const claimedNode = tick(28);
  const node = group(
    [HALF, ROW_HEIGHT],
    rowGround([HALF, ROW_HEIGHT]),
    taskName.at(-113, 17),
    progressBar.at(0, -16),
    claimedNode.at(115, 18),
  );
  return { node, progressBar, progressLabel: progressBar.label!, taskName, claimedNode };
}

const chains = prefab(GrowthChains, () => {
  const places = [chain(), chain()];
  const node = group([WIDTH, ROW_HEIGHT]);
  places.forEach((place, i) => node.put(place.node).at((i - 0.5) * (WIDTH - HALF), 0));
  return { node, places };
});

/** The colours of the chests, from the top of the column down. */
const COLOURS: readonly ChestColour[] = [
  ...Array<ChestColour>(4).fill('wood'),
  ...Array<ChestColour>(3).fill('blue'),
  ...Array<ChestColour>(3).fill('violet'),
];

const chest = prefab(GrowthChest, () => {
  const boxSpriteFrames = COLOURS.map((colour) => chestFace(colour, 'closed'));
  const boxIcon = new Sprite(boxSpriteFrames[0], [72, 60]);
  const beckon = boxIcon.addComponent(new Animation({ beckon: { ...clip(pulse(1.12, 0.8)), loop: true } }));
  const openNode = group([80, 80], moving(rays(58), spin(14)), moving(glow(48), glowing(1.4)));
  const dimMask = pill([78, 66], { fill: 'rgba(10,34,84,.5)', line: 'rgba(0,0,0,0)', radius: 16 });
  const label = text('', 18, { style: 'white', maxWidth: 70 });
  const arrowHead = text('▼', 15, { colour: '#6db9f2' });
  const claimedNode = tick(28);
  const node = group(
    [104, 127],
    openNode.at(0, 20),
    boxIcon.at(0, 20),
    dimMask.at(0, 20),
    claimedNode.at(28, 0),
    pill([76, 27], { fill: '#1459a8', line: '#ffd764' }).at(0, -27),
    label.at(0, -27),
    arrowHead.at(0, -53),
  );
  return { node, boxIcon, beckon, boxSpriteFrames, dimMask, claimedNode, label, openNode, arrowHead };
});

/** The page, which also holds what stands below the tabs. */
export default prefab(GrowthTasks, (it) => {
  const toggle1 = tab('task_current', () => it.toggleEvent1(), SIDE);
  const toggle2 = tab('task_progress', () => void it.toggleEvent2(), SIDE);
  tabGroup([toggle1, toggle2]);
  const currentNode = animatedList(growthTask, ROWS);
  const totalNode = list(chains, ROWS);
  const chests = column(0);
  const pane = scroll([108, 452], chests);
  const activityLabel = text('0', 26, { style: 'gold', maxWidth: 64 });
  const node = group(
    [860, 488],
    row(12, [toggle1, toggle2]).at(8, 196),
    currentNode.at(8, -40),
    totalNode.at(8, -40),
    pill([120, 464], { fill: 'rgba(6,33,74,.5)', radius: 20 }).at(354, -2),
    pane.at(354, -2),
    moving(icon('octopusKing', 133).at(-349, -60), floating(6, 3)),
    icon('star', 84).at(-349, -162),
    activityLabel.at(-349, -166),
    text('task_growthPoints', 17, { style: 'white', maxWidth: 120 }).at(-349, -214),
  );
  return {
    node,
    toggle1,
    toggle2,
    currentNode,
    totalNode,
    activityScrollView: pane.scroller,
    chests,
    rightItemPrefab: chest,
    activityLabel,
  };
});
