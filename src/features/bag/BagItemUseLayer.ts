// The player chooses how many of an item he buys, sells, takes apart or uses.
import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { PackManager } from '#core/items/PackManager';
import { PlayerData } from '#core/player/PlayerData';
import { askPlayer, tellPlayer } from '#core/popups/messageBox';
import { dataOf } from '#core/popups/PopDataLayer';
import { popCongratulationsLayer } from '#core/popups/popRewards';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import type { Node } from '#engine/node';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import { setWords, type WordButton } from '#ui';
import { amountWords, type BagHandleType, type Deal, isAllowed, itemActions, mostSteps } from './itemDeals';
import type { Owned } from './owned';
import type { Stepper } from './Stepper';

interface Handled {
  readonly itemId: number;
  readonly type: BagHandleType;
}

declare module '#core/popups/ViewConstantVals' {
  interface ViewData {
    BagItemUseLayer: Handled;
  }
}

/**
 * `onLoad` works out the deal for the item and the action, and the stepper then calls `showDeal`
 * to keep price, gain and button in line with the chosen number. Pressing the button asks the
 * player first if the action has a question, then `send` makes the request.
 */
export class BagItemUseLayer extends MyComponent {
  readonly typeLabel!: Label;
  readonly titleName!: Label;
  readonly iconSprite!: Sprite;
  readonly ownLabel!: Label;
  readonly stepper!: Stepper;
  /** What the chosen number costs, and what the player gets for it. */
  readonly takesIcon!: Sprite;
  readonly takesLabel!: Label;
  readonly bringsNode!: Node;
  readonly bringsIcon!: Sprite;
  readonly bringsLabel!: Label;
  readonly desLabel!: Label;
  readonly useBtn!: WordButton;
  private itemId = 0;
  private type: BagHandleType = 0;
  /**
   * What one step takes and brings. It is undefined if the item is not known or the action offers
   * no deal for it, and the window can then do nothing.
   */
  private deal?: Deal;

  private get action() {
    return itemActions[this.type];
  }

  override onLoad() {
    super.onLoad();
    const { itemId, type } = dataOf<Handled>(this);
    const item = PackManager.getItem(itemId);
    // Must come before `action` is read, because that getter looks up `this.type`, which is still
    // 0 until here.
    Object.assign(this, { itemId, type });
    this.deal = item && this.action.dealOf(item);
    setWords(this.typeLabel, this.action.name);
    setWords(this.useBtn.label, this.action.name);
    this.titleName.text = PackManager.getItemName(itemId);
    this.iconSprite.picture = PackManager.loadPropSpriteFrame(itemId);
    // Without a deal the limit is 0. The callback redraws the deal for the stepper's current
    // number.
    this.stepper.begin(this.deal ? mostSteps(this.deal) : 0, () => this.showDeal());
    this.refreshProperty();
  }

  override refreshProperty() {
    this.ownLabel.text = `${Language.lang('BagItemUseLayer_own')}: ${PlayerData.getItemByKey(this.itemId)}`;
  }

  /**
   * Redraws everything that depends on the chosen number. Without a deal it disables the button,
   * clears the description, hides the gain and stops there.
   */
  private showDeal() {
    const { deal } = this;
    // The limit is worked out anew each time, since what the player owns may have changed after a
    // request.
    const isEnough = !!deal && this.stepper.count <= mostSteps(deal);
    this.useBtn.interactable = isEnough && isAllowed(deal);
    this.desLabel.text = deal?.words ?? '';
    this.bringsNode.active = !!deal?.brings;
    if (!deal) return;
    this.show(deal.takes, this.takesIcon, this.takesLabel);
    if (deal.brings) this.show(deal.brings, this.bringsIcon, this.bringsLabel);
  }

  private show({ id, count }: Owned, icon: Sprite, label: Label) {
    icon.picture = PackManager.loadPropSpriteFrame(id);
    // The deal holds the amount for one step: with a count of 3 and 4 steps chosen, the label
    // shows 12.
    label.text = count * this.stepper.count;
  }

  useBtnListener() {
    const { deal, action } = this;
    if (!deal) return;
    // Actions without a question are sent at once; the others only when the player confirms.
    if (!action.question) return void this.send();
    // Keeps two entries even if the deal brings nothing, so the words for what it takes and what
    // it brings stay in their positions in the question.
    const words = [deal.takes, deal.brings].map((one) =>
      one ? amountWords(one.id, one.count * this.stepper.count) : '',
    );
    askPlayer(Language.lang(action.question, '', words), [action.name, () => void this.send()]);
  }

  private async send() {
    // Stops a second press from sending the same deal again while the answer is awaited.
    // `showDeal` at the end decides afresh whether the button works.
    this.useBtn.interactable = false;
    const { itemId, stepper, action } = this;
    // A falsy result leaves the window open with a message. Otherwise the received items are shown
    // and the window closes; `toolsId` is renamed to the `id` that the rewards window is given.
    const done = ({ result, item }: Answer<ClientCmd.SPECIAL_ITEM_HANDLE>) => {
      if (!result) return void tellPlayer(Language.lang('bagItemLayer_cannotOpen'));
      popCongratulationsLayer(item.map(({ toolsId, count }) => ({ id: toolsId, count })));
      this.closeBtnListener();
    };
    // The server gets `action.code`, which is not the `type` used here to look up the action.
    await this.ask(ClientCmd.SPECIAL_ITEM_HANDLE, { itemId, type: action.code, count: stepper.count }, { done });
    this.showDeal();
  }
}
