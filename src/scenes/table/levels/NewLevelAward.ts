// The usual window for a new level and its rewards. It closes when the player touches it, or after a few seconds.

import { PackManager } from '#core/items/PackManager';
import { BulletPause } from '#core/popups/BulletPause';
import { dataOf } from '#core/popups/PopDataLayer';
import type { Animation } from '#engine/clips';
import type { Node } from '#engine/node';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import type { CustomBtn } from '#ui';
import { inOrder, type LevelUpData, wordsFor } from './awards';

/** Distance between two rewards. */
const STEP = 120;
/** Seconds after which the window closes by itself. */
const COUNT_DOWN = 5;

export class NewLevelAward extends BulletPause {
  readonly actNode!: Animation;
  readonly levelLabel!: Label;
  readonly nodeList!: readonly Node[];
  readonly nameList!: readonly Label[];
  readonly spList!: readonly Sprite[];
  /** Tells that a tap takes the rewards, and how long there is time for it. */
  readonly desNode!: Node;
  readonly timeLabel!: Label;
  /** Covers the whole screen. */
  readonly anywhere!: CustomBtn;
  private left = COUNT_DOWN;

  override onLoad() {
    super.onLoad();
    this.anywhere.interactable = false;
    this.desNode.active = false;
    this.actNode.once('finished', () => this.wait(), this);
    this.showItems();
  }

  private showItems() {
    const { item, level } = dataOf<LevelUpData>(this);
    this.levelLabel.text = level;
    const shown = inOrder(item).slice(0, this.nodeList.length);
    this.nodeList.forEach((node, i) => {
      const one = shown[i];
      node.active = !!one;
      if (!one) return;
      node.x = STEP * (i - (shown.length - 1) / 2);
      this.spList[i]!.picture = PackManager.loadPropSpriteFrame(one.itemId);
      this.nameList[i]!.text = wordsFor(one);
    });
  }

  private wait() {
    this.anywhere.interactable = true;
    this.desNode.active = true;
    this.showLeft();
    this.schedule(this.countDown, 1);
  }

  private countDown() {
    this.left--;
    if (this.left < 0) this.listener();
    else this.showLeft();
  }

  private showLeft() {
    this.timeLabel.text = `(${this.left}s)`;
  }

  /** The player has tapped anywhere. */
  listener() {
    this.closeBtnClick();
  }
}
