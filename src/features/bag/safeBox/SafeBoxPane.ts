// Fills a safe box: up to six kinds of items, which leave the bag when the server has made a code for them.

import { ConstantVals } from '#core/base/ConstantVals';
import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { umCounter } from '#core/phone/counter';
import { tellPlayer } from '#core/popups/messageBox';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import type { Node } from '#engine/node';
import type { Prefab } from '#engine/prefab';
import type { WordButton } from '#ui';
import { fillGoods, type GoodsNode } from '../GoodsNode';
import { type Owned, ownedThat } from '../owned';
import { SAFE_BOX, Transfer } from '../rules';

export class SafeBoxPane extends MyComponent {
  /** The items in the box, and those left in the bag. */
  readonly leftLayout_SB!: Node;
  readonly rightLayout_SB!: Node;
  readonly rightEmpty!: Node;
  /** The cells for the bag's items, and the larger ones for the box. */
  readonly goodsPrefab!: Prefab<GoodsNode>;
  readonly goodsPreY!: Prefab<GoodsNode>;
  readonly makeCodeBtn!: WordButton;
  /** How many of each item are in the box. */
  private readonly boxed = new Map<number, number>();

  override onLoad() {
    super.onLoad();
    this.regEvent(ConstantVals.SAFEBOX_SAVE, (id, count) => this.put(id, count));
  }

  empty() {
    this.boxed.clear();
    this.refresh();
  }

  /** Draws both sides anew. What is in the box no longer counts as in the bag. */
  refresh() {
    const inBag = ownedThat(({ canGive }) => canGive);
    const left = inBag.map(({ id, count }) => ({ id, count: count - (this.boxed.get(id) ?? 0) }));
    const boxed = [...this.boxed].map(([id, count]) => ({ id, count }));
    const rest = left.filter(({ count }) => count > 0);
    this.rightEmpty.active = !rest.length;
    fillGoods(this.rightLayout_SB, this.goodsPrefab, rest, (item) => this.pick(item));
    fillGoods(this.leftLayout_SB, this.goodsPreY, boxed, ({ id }) => this.takeOut(id), SAFE_BOX.kinds);
  }

  private pick({ id, count }: Owned) {
    const hasRoom = this.boxed.size < SAFE_BOX.kinds || this.boxed.has(id);
    if (hasRoom) PopLayerManager.popView(ViewConstantVals.SafeBoxAccessLayer, [id, Transfer.putIn, count]);
    else tellPlayer(Language.lang('SafeBoxIsFull'));
  }

  private put(id: number, count: number) {
    this.boxed.set(id, (this.boxed.get(id) ?? 0) + count);
    this.refresh();
  }

  private takeOut(id: number) {
    this.boxed.delete(id);
    this.refresh();
  }

  async makeVoucherCode() {
    if (!this.boxed.size) {
      const counted = () => umCounter('A_SafeBoxIsEmpty', '新保险箱未放入道具提示确定');
      return void tellPlayer(Language.lang('SafeBoxIsEmpty'), counted);
    }
    this.makeCodeBtn.interactable = false;
    const items = [...this.boxed].map(([id, count]) => ({ id, count }));
    const done = ({ code }: Answer<ClientCmd.REQ_SECURITYBOX_PUTITEMS>) => {
      umCounter('A_BagMakeVoucherCodeSuccess', '新成功生成领取凭证按钮');
      if (this.isValid) this.empty();
      PopLayerManager.popView(ViewConstantVals.SaveToBoxSuccessLayer, code);
    };
    await this.ask(ClientCmd.REQ_SECURITYBOX_PUTITEMS, { items }, { done });
    this.makeCodeBtn.interactable = true;
  }

  checkRecordBtnClick() {
    PopLayerManager.popView(ViewConstantVals.StoringRecordsLayer);
  }
}
