// The pop-up with the daily award for players who have the monthly card.
import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { dataOf } from '#core/popups/PopDataLayer';
import type { PropPrefab } from '#core/popups/PropPrefab';
import type { Layout } from '#engine/layout';
import type { Node } from '#engine/node';
import type { Prefab } from '#engine/prefab';
import type { Label } from '#engine/text/label';

export interface AwardData {
  readonly item: readonly { readonly itemId: number; readonly count: number }[];
  readonly title?: string;
  /** The player has taken the award. It is called on `target`, and not at all without one. */
  readonly closeCallBack?: (view: VipAward) => void;
  readonly target?: unknown;
}

declare module '#core/popups/ViewConstantVals' {
  interface ViewData {
    nobleAwardLayer: AwardData;
  }
}

/** The most items that fit side by side; more of them are in a list that scrolls. */
const ROOM = 4;
/** The scale of the items. */
const SMALLER = 0.7;
/** The width of the row's ground. */
const GROUND = { margin: 80, forEachCell: 166 } as const;

export class VipAward extends MyComponent {
  readonly proPrefab!: Prefab<PropPrefab>;
  readonly titleLabel!: Label;
  readonly layoutNode!: Layout;
  readonly bg!: Node;
  readonly scoreNode!: Node;
  readonly scoreLayout!: Layout;

  override onLoad() {
    super.onLoad();
    const { item, title } = dataOf<AwardData>(this);
    this.titleLabel.text = title ?? Language.lang('vipAward_title');
    const fits = item.length <= ROOM;
    this.layoutNode.active = fits;
    this.scoreNode.active = !fits;
    if (fits) this.bg.width = GROUND.margin + GROUND.forEachCell * item.length * SMALLER;
    const place = fits ? this.layoutNode : this.scoreLayout;
    for (const { itemId, count } of item) {
      const cell = this.proPrefab().show(itemId, count);
      cell.count.text = count;
      place.put(cell.node);
    }
  }

  sureBtnListener() {
    const { closeCallBack, target } = dataOf<AwardData>(this);
    if (target) closeCallBack?.call(target, this);
    this.closeBtnClick();
  }
}
