// A day of an investment. The first is the day of the purchase, and sells it.

import { type Stage, Status } from '../../activities/ActivityPage';
import { getWan } from '../../base/amounts';
import { Language } from '../../base/Language';
import { Component } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { Picture } from '../../engine/picture';
import type { Sprite } from '../../engine/sprite';
import type { Label } from '../../engine/text/label';
import { PackManger } from '../../items/PackManger';
import { addTips } from '../../popups/hints';
import type { WordButton } from '../../ui';

/**
 * Turns one stage of the investment into what its card shows. The place within a run of seven
 * decides whether the card sells or rewards, and the status then picks the ground, the button and
 * the icon. Each of these is set on every call, so a card can be filled again after a purchase or
 * a claim.
 */
const DAYS = 7;

export class TouZiItem extends Component {
  readonly xiaoBg!: Sprite;
  /** By state. */
  readonly grounds!: Readonly<Record<Status, Picture>>;
  readonly datesSpr!: Label;
  readonly propSpr!: Sprite;
  readonly propCount!: Label;
  readonly lingquBtn!: WordButton;
  readonly buyNode!: WordButton;
  readonly yilingquIcon!: Node;
  readonly yigoumaiIcon!: Node;
  readonly lockNode!: Node;
  onClaim?: () => void;
  onBuy?: () => void;

  setItemData({ taskId, status, awards }: Stage, price: string) {
    // Stages count from 1 and days from 0: stages 1 and 8 give day 0, the purchase, and stage 7
    // gives day 6.
    const day = (taskId - 1) % DAYS;
    const isPurchase = day === 0;
    const [award] = awards;
    // The same status means different things: `ahead` on the first day is a purchase still to be
    // made, on a later day a prize still locked.
    const isOpen = isPurchase ? status === Status.ahead : status === Status.ready;
    // A purchase that is open has the status `ahead`, but takes the ground of `ready`.
    this.xiaoBg.picture = this.grounds[isOpen ? Status.ready : (status as Status)];
    this.datesSpr.text = isPurchase ? Language.lang('invest_now') : Language.lang('invest_day', '', [day + 1]);
    this.buyNode.node.active = isPurchase && isOpen;
    this.buyNode.label.text = price;
    this.lingquBtn.node.active = !isPurchase && isOpen;
    this.yigoumaiIcon.active = isPurchase && status === Status.claimed;
    this.yilingquIcon.active = !isPurchase && status === Status.claimed;
    this.lockNode.active = !isPurchase && status === Status.ahead;
    this.propSpr.active = this.propCount.active = !!award;
    // With no award, picture and count are already hidden, and there is no id to look up.
    if (!award) return;
    this.propSpr.picture = PackManger.loadPropSpriteFrame(award.id);
    this.propCount.text = getWan(award.count);
    addTips(this.propSpr, award.id);
  }
}
