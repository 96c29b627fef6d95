// The window in which the player chooses his table.

import { prefab } from '#engine/prefab';
import { ChooseSeatLayer } from '#scenes/hall/seats/ChooseSeatLayer';
import { button, column, floating, icon, LARGE, moving, panel, scroll, text } from '#ui';
import { list } from '#ui/lists/ListViewCtrl';
import districtPrefab from './DistrictItem';
import createSeats, { ROW } from './SeatItem';

/**
 * Sets the districts at the left and the tables at the right. The column of districts starts empty
 * and districtPrefab is handed over beside it, so the buttons are made later by ChooseSeatLayer.
 */
export default prefab(ChooseSeatLayer, (seats) => {
  const districtLayout = column(10);
  const tableList = list(createSeats, { size: [660, 372], itemHeight: ROW[1], spacing: 4 });
  // Takes the same place as the list of tables, around the height 28, so the two would overlap if
  // both were filled and shown.
  const plz_chooseDistrict = text('plz_chooseDistrict', 28, { style: 'white', maxWidth: 600 });
  const quick = button('yellow', 'seat_quick', () => seats.clickFastChooseBtn(), [220, 62, 30]);
  quick.node.name = 'fastChoose';
  const node = panel(
    'seat_title',
    LARGE,
    [
      moving(icon('lordTurtle', 150).at(-326, -160), floating(5, 3)),
      scroll([166, 440], districtLayout).at(-326, -18),
      tableList.at(90, 28),
      plz_chooseDistrict.at(94, 28),
      quick.at(94, -206),
    ],
    () => seats.closeBtnClick(),
  );
  return { node, districtLayout, districtPrefab, tableList, plz_chooseDistrict };
});
