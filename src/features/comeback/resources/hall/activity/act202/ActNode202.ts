/*
 * Builds the task page: a header with three chests above a scrolling list of task rows. Act202
 * receives the list and the chests, splits the server's stages between them, and fills each chest
 * through MilestoneChest's `show`. Nothing here depends on progress.
 */
import { Animation } from '#engine/clips';
import { built, prefab } from '#engine/prefab';
import { stageRow } from '#features/activities/resources/hall/activity/stageRow';
import { ROW_GAP, ROW_HEIGHT } from '#features/tasks/resources/hall/new_task_layer/taskPieces';
import { bounce, clip, glow, glowing, group, moving, pill, rays, spin, text, tick } from '#ui';
import { list } from '#ui/lists/ListViewCtrl';
import { chest, chestFace } from '#ui/table';
import { Act202 } from '../../../../Act202';
import { MilestoneChest } from '../../../../MilestoneChest';

const HEADER = [682, 122] as const;

/**
 * `hint` is a key, not the text itself; MilestoneChest looks the words up when it sets the tip.
 */
const chestOf = (colour: Parameters<typeof chestFace>[0], hint: string) =>
  built(MilestoneChest, () => {
    const faces = { closed: chestFace(colour, 'closed'), open: chestFace(colour, 'open') };
    const box = chest(82, colour);
    // The clip sits on the box alone, so the tick, the light and the progress stay still while the
    // chest hops.
    const beckon = box.addComponent(new Animation({ hop: { ...clip(bounce(12, 0.9)), loop: true } }));
    const open = group([10, 10], moving(rays(74), spin(14)), moving(glow(54), glowing(1.4)));
    const dimMask = tick(34);
    const progress = text('', 19, { style: 'white' });
    const node = group(
      [150, 118],
      open.at(0, 12),
      box.at(0, 12),
      dimMask.at(34, -4),
      pill([76, 28], { fill: '#1459a8', line: '#ffd764' }).at(0, -40),
      progress.at(0, -40),
    );
    return { node, box, faces, beckon, open, dimMask, progress, hint };
  });

export default prefab(Act202, () => {
  const activityNode = [
    chestOf('wood', 'comeback_chest1'),
    chestOf('blue', 'comeback_chest2'),
    chestOf('violet', 'comeback_chest3'),
  ];
  const layoutNode = list(stageRow(), { size: [702, 330], itemHeight: ROW_HEIGHT, spacing: ROW_GAP });
  // The index runs from 0 to 2, which puts the chests at -210, 0 and 210.
  const header = group(
    HEADER,
    pill(HEADER, { fill: 'rgba(72,74,206,.85)', line: '#8fe0ff', radius: 20 }),
    ...activityNode.map(({ node }, i) => node.at((i - 1) * 210, 0)),
  );
  // The header spans 111 to 233 and the list -229 to 101, which leaves 10 between them.
  return { node: group([702, 470], header.at(0, 172), layoutNode.at(0, -64)), layoutNode, activityNode };
});
