// One account in the list of those that this device remembers.

import { showFace } from '#core/base/webPictures';
import type { LoginHistoryEntry } from '#core/session/history';
import { Component } from '#engine/component';
import type { Node } from '#engine/node';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';

/**
 * Fills one row from a history entry and shows or hides its mark of being chosen. It doesn't act
 * on taps itself: the prefab calls onChoose and onDelete, which SwitchAccount sets after initItem.
 */
export class SwitchAccountItem extends Component {
  readonly selectNode!: Node;
  readonly face!: Sprite;
  readonly accountLabel!: Label;
  readonly idLabel!: Label;
  readonly deleteBtn!: Node;
  /**
   * The very object passed in, not a copy, because SwitchAccount finds the chosen row by
   * reference.
   */
  itemInfo?: LoginHistoryEntry;
  onChoose?: () => void;
  onDelete?: () => void;

  initItem(entry: LoginHistoryEntry, canBeDeleted: boolean) {
    this.itemInfo = entry;
    this.accountLabel.text = entry.nickName;
    showFace(this.face, Number(entry.userId), entry.faceIcon);
    this.idLabel.text = `ID ${entry.userId}`;
    this.deleteBtn.active = canBeDeleted;
  }

  set selected(selected: boolean) {
    this.selectNode.active = selected;
  }
}
