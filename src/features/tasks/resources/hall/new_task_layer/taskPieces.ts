// The parts of a row with a task, for both pages.
import type { Item } from '#engine/node';
import { bar, face, group, icon, row, type Size, text, tick } from '#ui';
import { rowFace } from '#ui/surfaces';
import { rewardSlot } from '../../../rewardSlots';

export const ROW_HEIGHT = 84;
/** The gap between rows, which leaves room for the light around a row that can be claimed. */
export const ROW_GAP = 8;

/** The name, the goal and the progress of a task. */
export function taskWords(width: number) {
  const taskName = text('', 19, { style: 'ink', align: 0, maxWidth: width });
  // keeps a distance from the rewards beside it
  const taskDesc = text('', 15, { style: 'ink', colour: '#2f5c8c', align: 0, maxWidth: width + 2 });
  const progress = bar([width, 17], 0, '');
  const node = group([width, ROW_HEIGHT]).add(
    taskName.at(-width / 2, 25),
    taskDesc.at(-width / 2, 2),
    progress.at(0, -23),
  );
  return { node, taskName, taskDesc, progress, taskProgressLabel: progress.label! };
}

/** A row with so many slots for rewards. */
export function rewardRow(count: number, letters?: number) {
  const propNodes = Array.from({ length: count }, () => rewardSlot(letters));
  return {
    node: row(
      0,
      propNodes.map(({ node }) => node),
    ),
    propNodes,
  };
}

export function taskRow(size: Size, ...items: Item[]) {
  const ground = face(rowFace('open', size[1]), size);
  return { node: group(size, ground, ...items), ground };
}

/** The tick that takes the place of the button when the reward has been claimed. */
export const claimedMark = () => {
  const words = text('common_claimed', 18, { style: 'white', maxWidth: 76 });
  return row(6, [tick(26), words]);
};

/** A star with the points that a task adds. */
export function pointStar(size: number, letters: number) {
  const label = text('', letters, { style: 'gold', maxWidth: size * 0.9 });
  return { node: group([size, size], icon('star', size), label.at(0, -3)), label };
}
