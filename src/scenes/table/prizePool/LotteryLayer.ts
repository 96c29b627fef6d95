// The window of the prize pool: its stages with their prizes, the player's progress, and the button for the draw.
import { getWan } from '#core/base/amounts';
import { ITEM } from '#core/items/ids';
import { MySdk } from '#core/phone/MySdk';
import { fullCountOf } from '#core/player/fishTickets';
import { PlayerData } from '#core/player/PlayerData';
import { BulletPause } from '#core/popups/BulletPause';
import { dataOf } from '#core/popups/PopDataLayer';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import type { Probability } from '#core/popups/Probability';
import type { PropPrefab } from '#core/popups/PropPrefab';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { AudioManager } from '#core/sound/AudioManager';
import type { Toggle } from '#engine/button';
import { Animation } from '#engine/clips';
import { call, delay, fadeTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { showGiftShopLayer } from '#features/exchange/giftShop/openGiftShop';
import { guideEventClose, guideEventTrigger } from '#features/guide/guideEvents';
import { type ProgressBar, setWords, type WordButton } from '#ui';
import { DRAW_STEP, type Pool } from '../panel/LotteryDrawer';
import { costOf, getStages, reachedBy, type Stage } from './stages';

declare module '#core/popups/ViewConstantVals' {
  interface ViewData {
    /**
     * The opener hands the pool over once; this window reads it in `start` and keeps that reading
     * until it closes.
     */
    LotteryLayer: { readonly refreshData: Pool };
  }
}

/** Seconds between the prizes when they appear. */
const FOLLOWS = 0.15;
/** The step of the tour that points at the button. */
const BUTTON_STEP = DRAW_STEP + 1;

const { LotteryAwardAnimation, FishListLayer } = ViewConstantVals;

export class LotteryLayer extends BulletPause {
  /**
   * Entry i selects stage i, so the order must match `stages`.
   */
  readonly btnList!: readonly Toggle[];
  /**
   * Cell i shows row i of the selected stage.
   */
  readonly awardList!: readonly PropPrefab[];
  readonly poolLabel!: Label;
  readonly fishTicketLabel!: Label;
  readonly showBtn!: WordButton;
  /** Says what the player has to do for a draw, or for a better one. */
  readonly needLabel!: Label;
  readonly progress!: Node;
  readonly awardLabel!: Label;
  readonly progressBar!: ProgressBar;
  /** The next stage; empty while the player still collects bonus fish. */
  readonly stageLabel!: Label;
  readonly giftShopNode!: Node;
  readonly probability!: Probability;
  /**
   * Empty until `getStages` resolves in `start`.
   */
  private stages: readonly Stage[] = [];
  private pool?: Pool;
  /**
   * The stage being looked at, which may differ from the one that a draw would come from.
   */
  private index = 0;

  override async start() {
    this.refreshProperty();
    if (PlayerData.checkGuideById(DRAW_STEP)) guideEventClose(DRAW_STEP);
    this.pool = dataOf<Partial<{ refreshData: Pool }> | undefined>(this)?.refreshData;
    this.stages = await this.alive(getStages());
    // `reached` is negative while the pool is below the first stage; the window then opens on
    // stage 0.
    this.selectButton(Math.max(0, this.reached));
    if (!PlayerData.checkGuideById(BUTTON_STEP)) return;
    const goFunc = () => this.showFishAward();
    guideEventTrigger({ id: BUTTON_STEP, highlightNode: this.showBtn.node, goFunc });
  }

  /**
   * Needs neither the pool nor the stages, so `start` can call it before both are set.
   */
  override refreshProperty() {
    this.fishTicketLabel.text = getWan(PlayerData.getItemByKey(ITEM.ticket));
    this.giftShopNode.active = PlayerData.checkExchangeShop();
  }

  /** Index of the stage that a draw would come from. */
  private get reached() {
    return reachedBy(this.pool?.value ?? 0, this.stages);
  }

  /**
   * A window opened without a pool counts as collecting, so its button leads to the fish list and
   * not to a draw.
   */
  private get isCollecting() {
    return !this.pool || this.pool.killBonusFish < this.pool.fishCount;
  }

  /**
   * `index` has to be set first, because both redraws at the end read it.
   */
  selectButton(index: number) {
    this.index = index;
    this.btnList[index]!.isChecked = true;
    AudioManager.instance.playEffect(AudioManager.LOTTERY_SHOW);
    this.probability.setWordSpriteFrame(index);
    this.showPrizes();
    this.refreshItem();
  }

  private showPrizes() {
    this.awardList.forEach((cell, i) => {
      const row = this.stages[this.index]?.[i];
      // Resetting the clip and stopping the node cancels what an earlier selection began.
      // Otherwise its delayed fade could still run on a cell that now shows another prize.
      const clip = cell.node.get(Animation)!;
      clip.reset();
      cell.node.stop();
      cell.node.place({ active: !!row, opacity: 0 });
      if (!row) return;
      cell.show(row.awardId, row.awardCount).count.text = fullCountOf(row.awardId, row.awardCount);
      // Cells appear one after another: the third (i = 2) waits 0.3 seconds, then becomes opaque
      // at once and plays its clip.
      cell.node.run(
        sequence(
          delay(FOLLOWS * i),
          fadeTo(0, 255),
          call(() => clip.play('LotteryAwardNodeClip')),
        ),
      );
    });
  }

  private refreshItem() {
    const { pool, stages, index, reached, isCollecting } = this;
    if (!pool) return;
    // A stage below the reached one can't be drawn from, so its button and progress are hidden and
    // the label speaks of the higher stage.
    const isBelow = !isCollecting && index < reached;
    this.poolLabel.text = pool.value;
    setWords(this.showBtn.label, isCollecting ? 'lottery_look' : 'lottery_draw');
    this.showBtn.node.active = !isBelow;
    // While collecting, the button works on each stage, since it only opens the fish list. After
    // that it works on the reached stage alone; with none reached, `reached` matches no index and
    // it stays disabled.
    this.showBtn.interactable = isCollecting || (index === reached && !!stages[index]);
    this.progress.active = !isBelow;
    if (isCollecting) {
      setWords(this.needLabel, 'lottery_need');
      return this.showProgress(pool.killBonusFish, pool.fishCount);
    }
    setWords(this.needLabel, isBelow ? 'lottery_higher' : 'lottery_needMore');
    // On the reached stage the aim is the next one, elsewhere the selected one. With five stages
    // and stage 2 reached, selecting 2 aims at 3 and selecting 4 aims at 4; with stage 4 reached,
    // 5 is cut back to 4.
    const aim = Math.min(index === reached ? index + 1 : index, stages.length - 1);
    const cost = costOf(stages[aim]);
    const isLast = aim === reached; // there is no next stage: what is above its cost does not count
    // A pool of 700 at a last stage that costs 500 reads 500/500, so the bar stops at full. Word
    // keys count stages from 1, hence `aim + 1`.
    this.showProgress(isLast ? Math.min(pool.value, cost) : pool.value, cost, `lottery_stage${aim + 1}`);
  }

  /**
   * Without `aim` the stage label is hidden, as it is while bonus fish are being counted.
   */
  private showProgress(have: number, need: number, aim = '') {
    this.awardLabel.text = `${have}/${need}`;
    this.progressBar.progress = have / need;
    this.stageLabel.active = !!aim;
    if (aim) setWords(this.stageLabel, aim);
  }

  showFishAward() {
    if (PlayerData.checkGuideById(BUTTON_STEP)) guideEventClose(BUTTON_STEP);
    // The fish list opens on top, and this window is not closed here.
    if (this.isCollecting) return PopLayerManager.popView(FishListLayer);
    MySdk.ins.reportData('free_gacha', 'spin_button', '1');
    // The draw window gets the rows of the selected stage: it lays them out as cards and takes the
    // stage number for its request from the first row.
    PopLayerManager.popView(LotteryAwardAnimation, this.stages[this.index]!);
    this.onCloseClick();
  }

  openGiftShopListener() {
    void showGiftShopLayer(0);
  }

  onCloseClick() {
    this.closeBtnClick();
  }
}
