// Marks that are shown and hidden by name, whether or not their node is there yet.
// Spare: nothing in the game uses it at present.
import { Component } from '../engine/component';
import type { Node } from '../engine/node';

interface Mark {
  target?: Node;
  active: boolean;
}

/** The player's own page never has news. */
const ALWAYS_DARK = 'RD_ROOM_UserCenter';

const marks = new Map<string, Mark>();

function show({ target, active }: Mark) {
  if (target?.isValid) target.active = active;
}

export const RedPointManager = {
  /** Says which node the mark is. A new one stays as it is; one that has been spoken of is brought in line. */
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
  /** Brings all nodes in line. */
  init: () => marks.forEach(show),
  clearMapData: () => marks.clear(),
};

/** A mark that goes by the name of its node. */
export class RedPointScript extends Component {
  override start() {
    this.node.active = false;
    RedPointManager.putNodeByKey(this.node.name, this.node);
  }
}
