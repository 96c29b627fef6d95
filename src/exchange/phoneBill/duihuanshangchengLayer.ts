// The small exchange for phone credit, with the way to what has been exchanged.
import { MyCommonpent } from '../../base/MyCommonpent';
import type { Sprite } from '../../engine/sprite';
import type { Label } from '../../engine/text/label';
import { PackManger } from '../../items/PackManger';
import { PlayerData } from '../../player/PlayerData';
import { PopLayerManger } from '../../popups/PopLayerManger';
import { ViewConstantVals } from '../../popups/ViewConstantVals';

/** Stands for the credit; whoever has one pays with it. */
const CARD = 100044;

export class duihuanshangchengLayer extends MyCommonpent {
  /** What it costs, in fish tickets at first. */
  readonly costIcon!: Sprite;
  readonly costLabel!: Label;

  override refreshProperty() {
    if (!PlayerData.getItemByKey(CARD)) return;
    this.costIcon.picture = PackManger.loadPropSpriteFrame(CARD);
    this.costLabel.text = 1;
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
