// The window of the value packs, with a page for each kind.

import { BulletPause } from '#core/popups/BulletPause';
import { dataOf } from '#core/popups/PopDataLayer';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import { AudioManager } from '#core/sound/AudioManager';
import type { Toggle } from '#engine/button';
import { ValuePack, type ValuePacks } from '../openValuePacks';
import type { GrowthPack } from './GrowthPack';
import type { InvestmentPage } from './InvestmentPage';
import type { PackShelf } from './PackShelf';

/** The types of the activities behind those pages that show one. */
const TYPES: { readonly [pack in ValuePack]?: number } = { [ValuePack.growth]: 301, [ValuePack.investment]: 302 };

export class ValuePacksLayer extends BulletPause {
  readonly growthPackNode!: GrowthPack;
  readonly investmentNode!: InvestmentPage;
  readonly limitedSaleNode!: PackShelf;
  readonly boostNode!: PackShelf;
  readonly toggles!: Readonly<Record<ValuePack, Toggle>>;

  private get pages() {
    // in the order of `ValuePack`
    return [this.growthPackNode, this.investmentNode, this.limitedSaleNode, this.boostNode] as const;
  }

  private activityOf(pack: ValuePack) {
    const [list] = dataOf<ValuePacks | undefined>(this) ?? [];
    return list?.LoginQueryActivity.find(({ activityType }) => activityType === TYPES[pack]);
  }

  /**
   * Fills the pages that sell packs, and hides the tab of a page that has none left; if that page is open, another one opens.
   */
  private async fillShelves() {
    const sale = this.limitedSaleNode.fill(ValuePack.sale, () => void this.fillShelves());
    this.toggles[ValuePack.sale].node.active = (await this.alive(sale)) > 0;
    this.toggles[ValuePack.boost].node.active = (await this.alive(this.boostNode.fill(ValuePack.boost))) > 0;
    const tabs = Object.values(this.toggles);
    const open = tabs.find(({ isChecked }) => isChecked);
    const next = tabs.findIndex(({ node }) => node.active);
    if (!open?.node.active && next >= 0) this.show(next);
  }

  override onLoad() {
    super.onLoad();
    this.regCmd(ClientCmd.HALL_MALL_PAY_SUCCESS, () => void this.fillShelves());
  }

  override start() {
    const [, first = ValuePack.growth] = dataOf<ValuePacks | undefined>(this) ?? [];
    const packs = [ValuePack.growth, ValuePack.investment].filter((pack) => this.activityOf(pack));
    for (const pack of [ValuePack.growth, ValuePack.investment]) this.toggles[pack].node.active = packs.includes(pack);
    const shown = packs.includes(first) ? first : packs[0];
    if (shown !== undefined) this.show(shown);
    void this.fillShelves();
  }

  show(pack: ValuePack) {
    this.toggles[pack].isChecked = true;
    this.pages.forEach((page, other) => {
      page.node.active = other === pack;
    });
    if (pack === ValuePack.investment) AudioManager.instance.playOnlyOnceAudio(AudioManager.GUIDE_10TIME_INVEST);
    const activity = this.activityOf(pack);
    const page = this.pages[pack];
    if (activity && 'setActivityInfo' in page) page.setActivityInfo(activity);
  }

  closeBtnClick() {
    PopLayerManager.closeView(ViewConstantVals.valuePacksLayer);
  }
}
