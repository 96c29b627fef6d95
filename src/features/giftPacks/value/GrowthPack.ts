// The growth pack: each cannon that the player reaches brings a gift, and a second, larger one if he has bought the pack.

import { ConstantVals } from '#core/base/ConstantVals';
import { Language } from '#core/base/Language';
import { Status } from '#core/base/status';
import { getJsonByFileName } from '#core/base/tables';
import { RedPointID } from '#core/proto/RedPointID';
import { clearRedMark } from '#core/redMarks/setRedMark';
import { AudioManager } from '#core/sound/AudioManager';
import type { Animation } from '#engine/clips';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import type { WordButton } from '#ui';
import type { ListViewCtrlHorizontal } from '#ui/lists/ListViewCtrlHorizontal';
import { type ActivityInfo, ALL } from '../../activities/ActivityPage';
import { openBatteryGiftLayer } from '../../cannons/gift/openBatteryGiftLayer';
import { type HallMallRow, priceOf, realPay } from '../../shop/purchase';
import type { GrowthPackItem } from './GrowthPackItem';
import { firstColumn, type GrowthStage, growthStages, isReady } from './growthStages';
import type { RewardCell } from './RewardCell';
import { ValuePage } from './ValuePage';

/** The seconds from one prize that unlocks to the next. */
const OPENS_EVERY = 0.3;
/** The width of the list when nothing stands beside it. */
const WHOLE_WIDTH = 704.6;

/**
 * Each answer of the server goes through `show`, which hands the stages to the list and then sets
 * the prices, the buttons and the cover. `hasShown` and `isUnlocking` are what it remembers
 * between two answers.
 */
export class GrowthPack extends ValuePage {
  readonly scrollView!: ListViewCtrlHorizontal<GrowthPackItem>;
  /** The prizes of the next great cannon, beside the list, and the price of the pack that brings it at once. */
  readonly rightNode!: Node;
  readonly titleLabel!: Label;
  /**
   * The free prize of that cannon; `icon2` is the first of its paid ones.
   */
  readonly icon1!: RewardCell;
  readonly icon2!: RewardCell;
  readonly remainingPrice!: WordButton;
  readonly oneKeyGetAllBtn!: WordButton;
  readonly buyBtn!: WordButton;
  readonly boughtBtn!: Node;
  /** The cover over the paid prizes, which opens when the pack has been bought. */
  readonly addedValueLock!: Animation;
  /**
   * The product id from the latest answer. It is what the player buys, what a paid claim names,
   * and the key of the price.
   */
  private product = '';
  private hasShown = false;
  /**
   * Set by the purchase event and used up by `showBought`, so the cover opens with a show only
   * once, right after buying.
   */
  private isUnlocking = false;

  override start() {
    // The event says only that the pack was paid for. The new states come with the refresh, so the
    // animation has to wait, and the flag must be set before it.
    this.regEvent(ConstantVals.GROWTHPACK_PAY_OK, () => {
      this.isUnlocking = true;
      void this.refresh();
    });
    AudioManager.instance.playOnlyOnceAudio(AudioManager.GUIDE_GROWTH_GIFT);
  }

  protected show({ footer, ctivityBaseInfo }: ActivityInfo) {
    const stages = growthStages(ctivityBaseInfo);
    this.product = footer;
    void this.showPrices(stages.find(({ isGreat, isReached }) => isGreat && !isReached));
    const refreshData = { stages, claim: this.claimOne };
    const totalCount = stages.length;
    // Only the first time does the list jump to the column that matters; later updates, such as
    // after a claim, leave the player where he has scrolled to.
    if (this.hasShown) this.scrollView.updateData({ totalCount, refreshData });
    else this.scrollView.reloadData({ totalCount, refreshData, index: firstColumn(stages) });
    this.hasShown = true;
    this.oneKeyGetAllBtn.interactable = stages.some(isReady);
    if (!stages.some(isReady)) clearRedMark(RedPointID.RP_SP_GROW_PACK);
    // The last stage tells whether the pack is bought. With no stages at all it counts as not
    // bought.
    this.showBought(stages.at(-1)?.paid.jfdStatus === 1);
  }

  /**
   * An arrow function, because the cells call it without this object. A free claim of stage 3
   * sends `{ stage: 3 }`; a paid one adds the product as `str`.
   */
  private claimOne = ({ taskId }: GrowthStage, isPaid: boolean) =>
    void this.claim({ stage: taskId, ...(isPaid && { str: this.product }) });

  private showBought(isBought: boolean) {
    this.buyBtn.node.active = !isBought;
    this.boughtBtn.active = isBought;
    // Without a fresh purchase the cover simply matches the state. If the answer still says that
    // the pack is not bought, the flag stays set and the opening comes with a later one.
    if (!isBought || !this.isUnlocking) {
      this.addedValueLock.node.active = !isBought;
      return;
    }
    this.isUnlocking = false;
    this.addedValueLock.once('finished', () => (this.addedValueLock.node.active = false));
    this.addedValueLock.play();
    const opened = this.scrollView.items.filter(({ paidStatus }) => paidStatus === Status.ready);
    // The prizes open from the highest `itemID` down: 5, 4 and 3 start after 0, 0.3 and 0.6
    // seconds. `filter` has made a new array, so sorting leaves the list's own order alone.
    opened.sort((a, b) => b.itemID - a.itemID).forEach((cell, i) => void cell.playUnLockAnim(i * OPENS_EVERY));
  }

  private async showPrices(next?: GrowthStage) {
    // This is done before waiting for the table, so that the layout is right at once. When every
    // great cannon has been reached, the list takes the free space.
    this.rightNode.active = !!next;
    if (!next) this.scrollView.node.width = WHOLE_WIDTH;
    const mall = await this.alive(getJsonByFileName<Record<string, HallMallRow>>('hall_mall'));
    this.buyBtn.label.text = `${Language.lang('common_buy')} ${priceOf(mall?.[this.product])}`;
    if (!next) return;
    const pack = mall?.[next.paid.jump ?? ''];
    this.titleLabel.text = Language.lang('valuePack_cannon', '', [next.multiple]);
    // Only the first paid reward has room here; if there is none, both its id and its count are
    // undefined.
    const [paid] = Object.entries(next.paid.payRewards);
    this.icon1.show(next.award?.id, next.award?.count);
    this.icon2.show(paid?.[0], paid?.[1]);
    this.remainingPrice.label.text = priceOf(pack);
  }

  buyOperation() {
    if (this.product) realPay(this.product);
  }

  oneKeyGetAll() {
    void this.claim(ALL);
  }

  rightBtnClick() {
    void openBatteryGiftLayer();
  }
}
