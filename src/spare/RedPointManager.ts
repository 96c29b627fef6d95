// Shows and hides red marks by name, whether or not their nodes exist yet.
// Spare: nothing in the game uses it at present.
import { Component } from '#engine/component';
import type { Node } from '#engine/node';

interface Mark {
  target?: Node;
  active: boolean;
}

/** This red mark, on the player's own page, is never shown. */
const ALWAYS_DARK = 'RD_ROOM_UserCenter';

const marks = new Map<string, Mark>();

function show({ target, active }: Mark) {
  if (target?.isValid) target.active = active;
}

export const RedPointManager = {
  /** Registers the node of a red mark. If the mark was switched on or off before, the node follows that. */
  putNodeByKey(key: string, target: Node) {
    const known = marks.get(key);
    const mark = { target, active: known?.active ?? false };
    marks.set(key, mark);
    if (known) show(mark);
  },

  setNodeVisibleByKey(key: string, visible: boolean) {
    const mark = { target: marks.get(key)?.target, active: visible && key !== ALWAYS_DARK };
    marks.set(key, mark);
    show(mark);
  },

  getRedPointByKey: (key: string) => marks.get(key)?.active ?? false,
  /** Shows and hides all nodes as they should be. */
  init: () => marks.forEach(show),
  clearMapData: () => marks.clear(),
};

/** Makes its node a red mark, with the node's name. */
export class RedPointScript extends Component {
  override start() {
    this.node.active = false;
    RedPointManager.putNodeByKey(this.node.name, this.node);
  }
}
