/*
 * Builds the window with the newcomer's gifts. The component hides `content` while it asks the
 * server, puts one `itemPrefab` per reward into the empty `itemList`, and then plays the clip,
 * whose end lets the guide point at the button.
 */
import { Animation } from '#engine/clips';
import { prefab } from '#engine/prefab';
import propPrefab from '#resources/common/propPrefab';
import { button, clip, floating, glow, group, icon, moving, panel, popIn, rays, row, spin, text } from '#ui';
import { StartNewAwardLayer } from '../../../StartNewAwardLayer';

const SIZE = [720, 430] as const;

export default prefab(StartNewAwardLayer, (it) => {
  const itemList = row(16);
  const guideNode = button('yellow', 'startGift_go', () => it.btnListener(), [264, 76, 36]);
  const window = group(
    SIZE,
    moving(rays(430), spin(26)),
    glow(340, '255,214,110', 0.6),
    panel('startGift_title', SIZE, [
      text('startGift_des', 20, { wrap: 540 }).at(0, 130),
      itemList.at(0, 4),
      guideNode.node.at(0, -136),
    ]),
    moving(icon('boat', 120), floating(9, 3)).at(-334, 196),
  );
  // Sits on the inner window and not on the root, so hiding `content.node` during loading leaves
  // the component's own node active.
  const content = window.addComponent(new Animation({ show: clip(popIn(0.4)) }));
  return { node: group(SIZE, window), content, itemList, itemPrefab: propPrefab, guideNode };
});
