// The window of the value packs, each on a page of its own.
import type { Toggle } from '../../engine/button';
import { dataOf } from '../../popups/PopDataLayer';
import { PopLayerManger } from '../../popups/PopLayerManger';
import { ViewConstantVals } from '../../popups/ViewConstantVals';
import { AudioManager } from '../../sound/AudioManager';
import { PauseFire } from '../../table/levels/PauseFire';
import { ValuePack, type ValuePacks } from '../openValuePacks';
import type { ChengZhangLiBao } from './ChengZhangLiBao';
import type { TouZi } from './TouZi';

/** Types of activities. */
const TYPES = { [ValuePack.growth]: 301, [ValuePack.investment]: 302 } as const;

/**
 * Shows one page at a time, out of the packs whose activity stands in the list that the view was
 * opened with. That data is a pair: the list, and the pack to begin with. Without data no activity
 * is found, so both toggles are hidden and no page is chosen.
 */
export class ChaoZhiLiBao extends PauseFire {
  readonly czlbNode!: ChengZhangLiBao;
  readonly touziNode!: TouZi;
  readonly toggles!: Readonly<Record<ValuePack, Toggle>>;

  private get pages() {
    return { [ValuePack.growth]: this.czlbNode, [ValuePack.investment]: this.touziNode } as const;
  }

  private activityOf(pack: ValuePack) {
    const [list] = dataOf<ValuePacks | undefined>(this) ?? [];
    return list?.LoginQueryActivity.find(({ activityType }) => activityType === TYPES[pack]);
  }

  override onLoad() {
    super.onLoad();
    // Once for each opening: the base class undoes it in onDestroy, so that needs no call here.
    this.stopFire();
  }

  override start() {
    PopLayerManger.closeToast(PopLayerManger.POPVIEWLOGIC);
    const [, first = ValuePack.growth] = dataOf<ValuePacks | undefined>(this) ?? [];
    const packs = [ValuePack.growth, ValuePack.investment].filter((pack) => this.activityOf(pack));
    for (const pack of [ValuePack.growth, ValuePack.investment]) this.toggles[pack].node.active = packs.includes(pack);
    // The wanted pack gives way if its activity is missing: with investment wanted and only growth
    // listed, growth is shown. The test against undefined lets a pack numbered 0 count too.
    const shown = packs.includes(first) ? first : packs[0];
    if (shown !== undefined) this.show(shown);
  }

  show(pack: ValuePack) {
    this.toggles[pack].isChecked = true;
    // Object.entries gives the keys as text, so they become numbers before the comparison.
    for (const [other, page] of Object.entries(this.pages)) page.node.active = Number(other) === pack;
    if (pack === ValuePack.investment) AudioManager.instance.playOnlyOnceAudio(AudioManager.GUIDE_10TIME_INVEST);
    const activity = this.activityOf(pack);
    // A page asks the server when it first gets its activity; later calls return at once, so going
    // back and forth between the toggles does not ask again.
    if (activity) this.pages[pack].setActivityInfo(activity);
  }

  closeBtnClick() {
    PopLayerManger.closeView(ViewConstantVals.chaoZhiLiBaoLayer);
  }
}
