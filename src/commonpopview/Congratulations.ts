// The reward pop-up: five things a page, each page until it is touched or has been seen for long enough.

import { ToolsUtil } from '../config/ToolsUtil';
import type { Animation } from '../engine/clips';
import { backOut } from '../engine/ease';
import type { Layout } from '../engine/layout';
import { delay, scaleTo, sequence } from '../engine/motion';
import type { Node } from '../engine/node';
import type { Prefab } from '../engine/prefab';
import type { Label } from '../engine/text/label';
import { AudioManager } from '../manager/AudioManager';
import { PackManger } from '../manager/pack/PackManger';
import { PlayerData } from '../player/PlayerData';
import { closeOwnView } from '../util/BgLayer';
import { ConstantVals } from '../util/ConstantVals';
import { MyCommonpent } from '../util/MyCommonpent';
import { dataOf } from '../util/PopDataLayer';
import type { propPrefab } from './propPrefab';
import type { Award, CongratulationsData } from './rewards';

const PAGE = 5;
/** Seconds from one thing to the next. */
const STEP = 0.07;
const COUNT_DOWN = 3;

/**
 * Works through one list: playAwardAct takes a page off its front, and both the countdown and the
 * AUTO_GETREWARDS event lead to sureBtnEvent, which shows the next page or closes.
 */
export class Congratulations extends MyCommonpent {
  readonly awardsNode!: Layout;
  readonly itemPre!: Prefab<propPrefab>;
  readonly titleNode!: Node;
  readonly exchangedNode!: Node;
  readonly doubleNode!: Node;
  readonly countDownLabel!: Label;
  /** Lights up with every page. */
  readonly actNode!: Animation;
  private awards: Award[] = [];
  private timeoutCount = COUNT_DOWN;

  override onLoad() {
    super.onLoad();
    this.regEvent(ConstantVals.AUTO_GETREWARDS, this.sureBtnEvent);
  }

  startFinish() {
    const [awards, , , double, , exchanged] = dataOf<CongratulationsData>(this);
    // New pairs in a new list, so neither the doubling here nor the splicing in playAwardAct
    // changes the data handed in.
    this.awards = awards.map(([id, count]) => [id, count * (double ? 2 : 1)]);
    // The exchange heading takes the place of the title, while the sign for doubling has its own
    // flag and can go with either.
    this.titleNode.active = !exchanged;
    this.exchangedNode.active = !!exchanged;
    this.doubleNode.active = !!double;
    this.playAwardAct();
  }

  /** The next page, or the end: `PopLayerManger` knows what follows. */
  sureBtnEvent() {
    if (this.awards.length) this.playAwardAct();
    else closeOwnView(this, undefined, true);
  }

  private playAwardAct() {
    AudioManager.instance.playEffect(AudioManager.CONGRATULATION);
    // Starts over with each page, so one that was turned early takes no time from the next.
    this.timeoutCount = COUNT_DOWN;
    this.showCount();
    this.schedule(this.countDown, 1);
    this.awardsNode.clear();
    this.actNode.play();
    // Splicing removes what is shown, so the rest tells sureBtnEvent whether a page follows: 12
    // awards come as 5, 5 and 2.
    this.awards.splice(0, PAGE).forEach(([id, count], i) => {
      const cell = this.itemPre();
      cell.propSprite.picture = PackManger.loadPropSpriteFrame(id);
      cell.count.text = PlayerData.checkFishScore(id) ? ToolsUtil.getFishTickNum(count) : count;
      cell.itemName.text = PackManger.getItemName(id);
      this.awardsNode.put(cell);
      // Unseen at this scale until its own delay is over; the fifth begins to grow after 0.28
      // seconds.
      cell.body.scale = 0;
      cell.body.run(sequence(delay(STEP * i), scaleTo(0.25, 1, 1, backOut)));
    });
  }

  /**
   * Shows the number before lowering it: the ticks of a page read 3, 2, 1 and 0, and the fourth
   * moves on.
   */
  private countDown() {
    this.showCount();
    if (this.timeoutCount > 0) this.timeoutCount--;
    else this.sureBtnEvent();
  }

  private showCount() {
    this.countDownLabel.text = `（${this.timeoutCount}s）`;
  }
}
