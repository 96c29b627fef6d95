// Windows onto something longer than themselves.
import { type Item, nodeOf } from '#engine/node';
import { ScrollView } from '#engine/scroll';
import { group, type Size } from './basics';
import { ScrollMark } from './scrollMark';

/** Shows as much of an item as fits, and lets a finger move it: up and down, or sideways. Its `scroller` can be sent on. */
export function scroll(size: Size, item: Item, horizontal = false) {
  const scroller = new ScrollView(horizontal);
  const [width, height] = size;
  const pane = group(size).place({ name: 'view' });
  pane.addComponent(scroller);
  pane.addComponent(new ScrollMark(scroller));
  pane.setPosition(horizontal ? -width / 2 : 0, horizontal ? 0 : height / 2);

  const node = scroller.content.put(nodeOf(item));
  const fit = () => {
    scroller.content.setSize(node.width, node.height);
    if (horizontal) node.setPosition(node.anchorX * node.width, (node.anchorY - 0.5) * node.height);
    else node.setPosition((node.anchorX - 0.5) * node.width, (node.anchorY - 1) * node.height);
  };
  node.on('sizechange', fit);
  fit();
  return Object.assign(group(size, pane), { scroller });
}
