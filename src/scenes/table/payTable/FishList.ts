// The whole pay table on one board. The cannon stops while it is open. Spare: nothing opens it at present.

import { TableConfig } from '#core/fish/TableConfig';
import { room } from '#core/player/room';
import { BulletPause } from '#core/popups/BulletPause';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import type { Layout } from '#engine/layout';
import type { Node } from '#engine/node';
import { addFish } from './fishPortrait';

/** Kinds of cells that show no multiple. */
const [SPECIAL, BLANK] = ['3', '-1'];
/** Label of a special fish without a title. */
const UNTITLED = '-1';
/** Size of the fish on the compact board. */
const COMPACT = 0.92;

/** A cell, and the place of its fish. */
export interface Item {
  readonly node: Node;
  readonly icon: Node;
}

export class FishList extends BulletPause {
  readonly layoutNode!: Layout;
  /** Makes the cell of a fish with its multiple, in the frame of that kind. */
  readonly itemNode!: (kind: string, label: string) => Item;
  /** Makes the cell of a special fish; the title is a word. */
  readonly itemNode2!: (titleIcon?: string) => Item;

  override start() {
    for (const [picture, kind, label] of TableConfig.fishLists[room.gameTypeId] ?? []) {
      const type = Number(picture.split('_')[1]);
      const title = label === UNTITLED ? undefined : `fish_${type}`;
      const { node, icon } = kind === SPECIAL ? this.itemNode2(title) : this.itemNode(kind, label);
      this.layoutNode.put(node);
      if (kind === BLANK) node.opacity = 0;
      else void addFish(icon, type, [100, 66]);
      if (this.isCompact) icon.scale = COMPACT;
    }
  }

  private get isCompact() {
    return this.node.name === ViewConstantVals.fishList2.name;
  }

  onCloseClick() {
    this.closeBtnClick();
  }
}
