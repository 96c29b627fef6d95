// A day of an investment, with its prize. The first day has the button that buys the investment.

import { getWan } from '#core/base/amounts';
import { Language } from '#core/base/Language';
import { Status } from '#core/base/status';
import { PackManager } from '#core/items/PackManager';
import { addTips } from '#core/popups/hints';
import { Component } from '#engine/component';
import type { Node } from '#engine/node';
import type { Picture } from '#engine/picture';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import type { WordButton } from '#ui';
import type { Stage } from '../../activities/ActivityPage';

/**
 * Task ids run on from one plan to the next, so the remainder gives the day: ids 1 and 8 are both
 * day 0, and 7 and 14 are both day 6.
 */
const DAYS = 7;

export class InvestmentItem extends Component {
  readonly smallBg!: Sprite;
  /** The grounds, by the state of the prize. */
  readonly grounds!: Readonly<Record<Status, Picture>>;
  readonly dayLabel!: Label;
  readonly propSprite!: Sprite;
  readonly propCount!: Label;
  readonly claimBtn!: WordButton;
  readonly buyNode!: WordButton;
  readonly claimedIcon!: Node;
  readonly boughtIcon!: Node;
  readonly lockNode!: Node;
  /**
   * Both callbacks are set by the page for each new cell; the buttons call whichever is there at
   * the click.
   */
  onClaim?: () => void;
  onBuy?: () => void;

  setItemData({ taskId, status, awards }: Stage, price: string) {
    const day = (taskId - 1) % DAYS;
    const isPurchase = day === 0;
    const [award] = awards;
    // The first day is the purchase itself, so for it `ahead` means that it can still be bought,
    // while other days open only when `ready`. An open cell gets the ready ground in both cases.
    const isOpen = isPurchase ? status === Status.ahead : status === Status.ready;
    this.smallBg.picture = this.grounds[isOpen ? Status.ready : (status as Status)];
    this.dayLabel.text = isPurchase ? Language.lang('invest_now') : Language.lang('invest_day', '', [day + 1]);
    this.buyNode.node.active = isPurchase && isOpen;
    this.buyNode.label.text = price;
    this.claimBtn.node.active = !isPurchase && isOpen;
    // For the first day `claimed` means bought, so it gets its own words.
    this.boughtIcon.active = isPurchase && status === Status.claimed;
    this.claimedIcon.active = !isPurchase && status === Status.claimed;
    this.lockNode.active = !isPurchase && status === Status.ahead;
    this.propSprite.active = this.propCount.active = !!award;
    // The marks and the ground are already set by now, so a day without a prize still shows its
    // state, just with no picture or count.
    if (!award) return;
    this.propSprite.picture = PackManager.loadPropSpriteFrame(award.id);
    this.propCount.text = getWan(award.count);
    addTips(this.propSprite, award.id);
  }
}
