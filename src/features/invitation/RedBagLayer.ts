// The window for inviting friends: how many have come, and the ways to the player's own code, to a friend's code and to the
// rewards.
import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { ITEM } from '#core/items/ids';
import { PackManager } from '#core/items/PackManager';
import { getFishTickNum } from '#core/player/fishTickets';
import { closeOwnView } from '#core/popups/BgLayer';
import { addTips } from '#core/popups/hints';
import { tellPlayer } from '#core/popups/messageBox';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals, type ViewEntry } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Component } from '#engine/component';
import type { Node } from '#engine/node';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';

/** What the player gets while his friends make progress. */
const AWARDS = [ITEM.diamond, ITEM.spirit, ITEM.friendEnvelope] as const;
/** The fish tickets that a newcomer gets for entering a friend's code. */
export const NEWCOMER_TICKETS = 50;

const { redBagLayer, RedBagCodeInputLayer, RedBagCodeShareLayer, RedBagCodeReceiveLayer } = ViewConstantVals;

export class RedBagLayer extends MyComponent {
  readonly inviteCount!: Label;
  readonly newPlayerNode!: Node;
  readonly oldPlayerNode!: Node;
  readonly newcomersNote!: Label;
  readonly friendsNote!: Label;
  /** The pictures of these rewards. */
  readonly awardSprites!: readonly Sprite[];
  private isOld = false;

  override onLoad() {
    super.onLoad();
    AWARDS.forEach((item, i) => {
      const sprite = this.awardSprites[i]!;
      sprite.picture = PackManager.loadPropSpriteFrame(item);
      addTips(sprite, item);
    });
    const gift = [getFishTickNum(NEWCOMER_TICKETS), PackManager.getItemName(ITEM.ticket)];
    this.newcomersNote.text = Language.lang('hongbao_des', '', gift);
    this.friendsNote.text = Language.lang('hongbao_des1', '', gift);
    this.showFriends(0);
  }

  override async start() {
    const answer = await this.ask(ClientCmd.CODE_RED_PACK_PEOPLE_COUNT, undefined, { anew: true });
    if (!answer) return;
    this.showFriends(answer.inviteCount);
    this.isOld = answer.isNewPlayer === 1; // the field means the opposite of its name
    this.newPlayerNode.active = !this.isOld;
    this.oldPlayerNode.active = this.isOld;
  }

  private showFriends(count: number) {
    this.inviteCount.text = Language.lang('redBag_friends', '', [count]);
  }

  inputClick() {
    if (this.isOld) tellPlayer(Language.lang('redbag_oldplayer'));
    else this.goTo(RedBagCodeInputLayer);
  }

  shareClick() {
    this.goTo(RedBagCodeShareLayer);
  }

  rewardsClick() {
    this.goTo(RedBagCodeReceiveLayer);
  }

  private goTo(view: ViewEntry<undefined>) {
    closeOwnView(this, undefined, true);
    PopLayerManager.popView(view);
  }
}

/** Closes one of the pages and opens the window again from which it was opened. */
export function backToHub(page: Component, atOnce = true) {
  closeOwnView(page, undefined, atOnce);
  PopLayerManager.popView(redBagLayer);
}
