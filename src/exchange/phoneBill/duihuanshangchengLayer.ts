// The small exchange for phone credit, with the way to what has been exchanged.
import { MyCommonpent } from '../../base/MyCommonpent';
import type { Sprite } from '../../engine/sprite';
import type { Label } from '../../engine/text/label';
import { PackManger } from '../../items/PackManger';
import { ENUM_ITEM } from '../../player/items';
import { PlayerData } from '../../player/PlayerData';
import { PopLayerManger } from '../../popups/PopLayerManger';
import { ViewConstantVals } from '../../popups/ViewConstantVals';
import { CREDIT_TICKETS } from '../giftShop/giftRows';

/** Stands for the credit; whoever has one pays with it. */
const CARD = 100044;

export class duihuanshangchengLayer extends MyCommonpent {
  /** What it costs. */
  readonly costIcon!: Sprite;
  readonly costLabel!: Label;

  override refreshProperty() {
    const hasCard = PlayerData.getItemByKey(CARD) > 0;
    this.costIcon.picture = PackManger.loadPropSpriteFrame(hasCard ? CARD : ENUM_ITEM.FISH_TICKET);
    this.costLabel.text = hasCard ? 1 : CREDIT_TICKETS;
  }

  override onLoad() {
    super.onLoad();
    this.refreshProperty();
  }

  phoneClick() {
    PopLayerManger.popView(ViewConstantVals.InputPhoneNumLayer);
  }

  recordClick() {
    PopLayerManger.popView(ViewConstantVals.duihuanjiluLayer);
  }

  closeBtnClick() {
    PopLayerManger.closeView(ViewConstantVals.duihuanshangchengLayer);
  }
}
