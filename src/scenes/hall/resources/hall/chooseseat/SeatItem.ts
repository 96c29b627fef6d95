import { prefab } from '../../../../../engine/prefab';
import { bar, CustomBtn3, face, group, rowGround, type Size, text } from '../../../../../ui';
import { type SeatHalf, SeatItem } from '../../../seats/SeatItem';
import { tableFace } from '../../../seats/tableFaces';

export const ROW: Size = [624, 88];
const HALF: Size = [306, 80];

function half(): SeatHalf {
  const picture = face(tableFace(0));
  const seatNum = text('', 22, { style: 'ink', align: 0, maxWidth: 140 });
  const progressBar = bar([170, 20], 0, ' ', 'gold');
  const full = group(HALF, rowGround(HALF, 'done'), text('seat_full', 20, { style: 'white' }).at(112, 14));
  const node = group(
    HALF,
    rowGround(HALF, 'open'),
    full,
    picture.at(-106, 0),
    seatNum.at(-58, 15),
    progressBar.at(28, -17),
  );
  return { node, button: node.addComponent(new CustomBtn3()), picture, seatNum, progressBar, full };
}

export default prefab(SeatItem, () => {
  const halves = [half(), half()];
  const [left, right] = halves.map(({ node }) => node);
  return { node: group(ROW, left!.at(-157, 0), right!.at(157, 0)), halves };
});
