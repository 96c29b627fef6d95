// A row of the window in which the player chooses his table, with two tables side by side.

import { prefab } from '#engine/prefab';
import { type SeatHalf, SeatItem } from '#scenes/hall/seats/SeatItem';
import { tableFace } from '#scenes/hall/seats/tableFaces';
import { bar, CustomBtn3, face, group, rowGround, type Size, text } from '#ui';

/**
 * Builds a row from two equal halves and hands them to SeatItem, from left to right. The list of
 * tables uses this height as well: 88 and a spacing of 4 make 92 from row to row.
 */
export const ROW: Size = [624, 88];
const HALF: Size = [306, 80];

function half(): SeatHalf {
  const picture = face(tableFace(0));
  const seatNum = text('', 22, { style: 'ink', align: 0, maxWidth: 140 });
  const progressBar = bar([144, 18]);
  const countLabel = text('', 21, { style: 'ink', colour: '#1459a8', align: 1, maxWidth: 60 });
  const node = group(
    HALF,
    rowGround(HALF, 'open'),
    picture.at(-106, 0),
    seatNum.at(-58, 15),
    progressBar.at(14, -15),
    countLabel.at(136, -14),
  );
  // The button sits on the whole half, so a tap anywhere on it counts.
  return { node, button: node.addComponent(new CustomBtn3()), picture, seatNum, progressBar, countLabel };
}

export default prefab(SeatItem, () => {
  const halves = [half(), half()];
  const [left, right] = halves.map(({ node }) => node);
  // With halves 306 wide, the left one ends at -4 and the right one begins at 4.
  return { node: group(ROW, left!.at(-157, 0), right!.at(157, 0)), halves };
});
