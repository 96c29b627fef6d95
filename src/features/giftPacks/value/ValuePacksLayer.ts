// The window of the value packs, with a page for each kind.

import { BulletPause } from '#core/popups/BulletPause';
import { dataOf } from '#core/popups/PopDataLayer';
import { AudioManager } from '#core/sound/AudioManager';
import type { Toggle } from '#engine/button';
import { ValuePack, type ValuePacks } from '../openValuePacks';
import type { GrowthPack } from './GrowthPack';
import type { InvestmentPage } from './InvestmentPage';

/** The types of the activities behind the pages. */
const TYPES: Readonly<Record<ValuePack, number>> = { [ValuePack.growth]: 301, [ValuePack.investment]: 302 };

export class ValuePacksLayer extends BulletPause {
  readonly growthPackNode!: GrowthPack;
  readonly investmentNode!: InvestmentPage;
  readonly toggles!: Readonly<Record<ValuePack, Toggle>>;

  private get pages() {
    return [this.growthPackNode, this.investmentNode] as const; // in the order of `ValuePack`
  }

  private activityOf(pack: ValuePack) {
    const [list] = dataOf<ValuePacks | undefined>(this) ?? [];
    return list?.LoginQueryActivity.find(({ activityType }) => activityType === TYPES[pack]);
  }

  override start() {
    const [, first = ValuePack.growth] = dataOf<ValuePacks | undefined>(this) ?? [];
    const packs = [ValuePack.growth, ValuePack.investment].filter((pack) => this.activityOf(pack));
    for (const pack of [ValuePack.growth, ValuePack.investment]) this.toggles[pack].node.active = packs.includes(pack);
    const shown = packs.includes(first) ? first : packs[0];
    if (shown !== undefined) this.show(shown);
  }

  show(pack: ValuePack) {
    this.toggles[pack].isChecked = true;
    this.pages.forEach((page, other) => {
      page.node.active = other === pack;
    });
    if (pack === ValuePack.investment) AudioManager.instance.playOnlyOnceAudio(AudioManager.GUIDE_10TIME_INVEST);
    const activity = this.activityOf(pack);
    const page = this.pages[pack];
    if (activity) page.setActivityInfo(activity);
  }
}
