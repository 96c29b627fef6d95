// The window with the introductions of all rooms, a page for each.

import { prefab } from '#engine/prefab';
import type { Label } from '#engine/text/label';
import { LARGE, panel, ribbonTitle } from '#ui';
import { pages } from '#ui/lists/PageView';
import { RoomIntroduce } from '../../introduce/RoomIntroduce';
import createPage, { PAGE } from './introduce/RoomIntroduceItem';

/**
 * Builds the frame, the title and the pages, and hands the title's label and the pages to
 * RoomIntroduce. The words room_1 are only a start: RoomIntroduce sets the title of the room
 * shown.
 */
export default prefab(RoomIntroduce, (view) => {
  const title = ribbonTitle('room_1', 34);
  const pageNode = pages(createPage, { size: PAGE, dotsY: -PAGE[1] / 2 - 8 });
  const node = panel('', LARGE, [pageNode.at(0, -8), title.at(0, LARGE[1] / 2 - 2)], () => view.closeBtn());
  return { node, titleLabel: title.find(1) as Label, pageNode };
});
