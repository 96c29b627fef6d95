// The reward pop-up: five things a page, each page until it is touched or has been seen for long enough.

import type { Animation } from '#engine/clips';
import { backOut } from '#engine/ease';
import type { Layout } from '#engine/layout';
import { delay, scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Picture } from '#engine/picture';
import type { Prefab } from '#engine/prefab';
import type { Label } from '#engine/text/label';
import { setWords } from '#ui';
import { ConstantVals } from '../base/ConstantVals';
import { MyComponent } from '../base/MyComponent';
import { PackManager } from '../items/PackManager';
import { fullCountOf } from '../player/fishTickets';
import { AudioManager } from '../sound/AudioManager';
import { closeOwnView } from './BgLayer';
import { dataOf } from './PopDataLayer';
import type { PropPrefab } from './PropPrefab';
import type { Award, CongratulationsData } from './rewards';

const PAGE = 5;
/** Cells that fit side by side; more than that become smaller. */
const SIDE_BY_SIDE = 8;
/** Seconds from one thing to the next. */
const STEP = 0.07;
/** Seconds until it closes by itself. */
const COUNT_DOWN = 3;

export class Congratulations extends MyComponent {
  readonly awardsNode!: Layout;
  readonly itemPrefab!: Prefab<PropPrefab>;
  readonly titleNode!: Node;
  readonly exchangedNode!: Node;
  readonly doubleNode!: Node;
  readonly hintLabel!: Label;
  readonly countDownLabel!: Label;
  /** Lights up with every page. */
  readonly actNode!: Animation;
  /** Stands for what a task brings besides items. */
  readonly activitySprite!: Picture;
  private awards: Award[] = [];
  private timeoutCount = COUNT_DOWN;

  override onLoad() {
    super.onLoad();
    this.regEvent(ConstantVals.AUTO_GETREWARDS, this.sureBtnEvent);
  }

  startFinish() {
    const [awards, , task, double, , exchanged] = dataOf<CongratulationsData>(this);
    this.awards = awards.map(([id, count]) => [id, count * (double ? 2 : 1)]);
    this.titleNode.active = !exchanged;
    this.exchangedNode.active = !!exchanged;
    this.doubleNode.active = !!double;
    if (awards.every(([id]) => PackManager.isCurrency(id))) setWords(this.hintLabel, 'common_tapOn');
    if (task) this.playTaskAct(task);
    else this.playAwardAct();
  }

  /** The next page, or the end: `PopLayerManager` knows what follows. */
  sureBtnEvent() {
    if (this.awards.length) this.playAwardAct();
    else closeOwnView(this, undefined, true);
  }

  private playAwardAct() {
    this.actNode.play();
    this.showPage(this.awards.splice(0, PAGE).map((award) => this.cellOf(award)));
  }

  /** What the task has brought besides, with all its rewards, which then come page by page as well. */
  private playTaskAct(task: string) {
    const cell = this.itemPrefab();
    cell.propSprite.picture = this.activitySprite;
    cell.count.text = task;
    this.showPage([...this.awards.map((award) => this.cellOf(award)), cell]);
  }

  private cellOf([id, count]: Award) {
    const cell = this.itemPrefab();
    cell.propSprite.picture = PackManager.loadPropSpriteFrame(id);
    cell.count.text = fullCountOf(id, count);
    cell.itemName.text = PackManager.getItemName(id);
    return cell;
  }

  private showPage(cells: readonly PropPrefab[]) {
    AudioManager.instance.playEffect(AudioManager.CONGRATULATION);
    this.timeoutCount = COUNT_DOWN;
    this.showCount();
    this.schedule(this.countDown, 1);
    this.awardsNode.clear();
    this.awardsNode.scale = Math.min(1, SIDE_BY_SIDE / cells.length);
    cells.forEach(({ node, body }, i) => {
      this.awardsNode.put(node);
      body.scale = 0;
      body.run(sequence(delay(STEP * i), scaleTo(0.25, 1, 1, backOut)));
    });
  }

  private countDown() {
    this.showCount();
    if (this.timeoutCount > 0) this.timeoutCount--;
    else this.sureBtnEvent();
  }

  private showCount() {
    this.countDownLabel.text = `（${this.timeoutCount}s）`;
  }
}
