// The screens that show something of the player: each is told whenever it changes.
import type { Component } from '#engine/component';
import { guarded } from '#engine/frame';
import type { Node } from '#engine/node';
import type { Changes } from '../player/account';

/** One entry for each component that has asked, so two on one node can leave one by one. */
const nodes: Node[] = [];

export const screens = {
  /** From now on, every component on this node that has a `refreshProperty` is told. */
  registerUI: (node: Node) => void nodes.push(node),

  destroyUI(node: Node) {
    const place = nodes.indexOf(node);
    if (place >= 0) nodes.splice(place, 1);
  },
};

/** Without changes, everything may have changed. A screen that fails does not keep the news from the others. */
export function tellScreens(changes?: Changes) {
  for (const node of new Set(nodes)) {
    for (const component of [...node.components] as Informed[]) {
      if (component.isValid) guarded(() => component.refreshProperty?.(changes));
    }
  }
}

type Informed = Component & { refreshProperty?: (changes?: Changes) => void };
