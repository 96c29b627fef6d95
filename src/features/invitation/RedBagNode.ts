// One of the rewards that friends have earned for the player.
import { getWan } from '#core/base/amounts';
import { Status } from '#core/base/status';
import { PackManager } from '#core/items/PackManager';
import type { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import { Component } from '#engine/component';
import type { Node } from '#engine/node';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import { setWords, type WordButton } from '#ui';

type Task = Answer<ClientCmd.CODE_RED_PACK_TASK>['task'][number];

export class RedBagNode extends Component {
  readonly readyNode!: Node;
  readonly descLabel!: Label;
  readonly awardSprite!: Sprite;
  readonly awardCount!: Label;
  readonly receivedNode!: WordButton;
  /**
   * Does nothing until show has supplied the real one.
   */
  private claim = () => {};

  /**
   * Only the first reward is shown, even if the task brings several. The row keeps the callback
   * for a later click.
   */
  show({ status, text, rewards: [first] }: Task, claim: () => void) {
    this.claim = claim;
    this.descLabel.text = text;
    this.readyNode.active = status === Status.ready;
    // A task without rewards hides both, so that no empty picture or count is left.
    this.awardSprite.active = this.awardCount.active = !!first;
    if (first) {
      this.awardSprite.picture = PackManager.loadPropSpriteFrame(first.id);
      this.awardCount.text = `x${getWan(first.count)}`;
    }
    this.receivedNode.interactable = status !== Status.claimed;
    setWords(this.receivedNode.label, status === Status.claimed ? 'common_claimed' : 'common_claim');
  }

  /**
   * The ready ground doubles as the state: show lights it only for a reward that can be claimed,
   * so a tap in any other state does nothing.
   */
  click() {
    if (this.readyNode.active) this.claim();
  }
}
