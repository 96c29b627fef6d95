// Shows what was in the newcomer's chest. The button claims it; then it flies into the bag, and the player goes to his first
// table.

import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { umCounter } from '#core/phone/counter';
import { GameUtil } from '#core/player/GameUtil';
import { type Hold, heldBack } from '#core/player/heldBack';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import type { PropPrefab } from '#core/popups/PropPrefab';
import { popCongratulationsLayer } from '#core/popups/popRewards';
import { ViewConstantVals as views } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import type { Animation } from '#engine/clips';
import { bus } from '#engine/events';
import type { Layout } from '#engine/layout';
import type { Prefab } from '#engine/prefab';
import type { WordButton } from '#ui';
import { guideEventClose } from '../guide/guideEvents';
import { showFirstStep } from './firstSteps';

type Rewards = Answer<ClientCmd.SAILING_PACKAGE>['rewards'];

const BEGIN_THE_JOURNEY = 2;

export class StartNewAwardLayer extends MyComponent {
  /** Everything in this window. It appears together with the gifts. */
  readonly content!: Animation;
  readonly itemList!: Layout;
  readonly itemPrefab!: Prefab<PropPrefab>;
  readonly guideNode!: WordButton;
  private refreshData?: Rewards;
  /** The gifts, held back from the balances until they have reached the bag. */
  private hold?: Hold;

  override onLoad() {
    super.onLoad();
    this.content.node.active = false;
    void this.load();
  }

  /** If the player doesn't go to a table, nothing flies, and the balances show the gifts at once. */
  override onDestroy() {
    this.hold?.release();
    super.onDestroy();
  }

  private async load() {
    const done = ({ rewards }: Answer<ClientCmd.SAILING_PACKAGE>, isLate: boolean) =>
      isLate && popCongratulationsLayer(rewards);
    const got = await this.ask(ClientCmd.SAILING_PACKAGE, undefined, { done });
    // the player has been told why; the chest comes again when he next enters the hall
    if (!got) return this.closeBtnClick();
    this.refreshData = got.rewards;
    const amounts = Object.fromEntries(got.rewards.map(({ id, count }) => [id, count]));
    this.hold = heldBack.hold(GameUtil.instance.myChairId, amounts);
    for (const { id, count } of got.rewards) this.itemList.put(this.itemPrefab().show(id, count));
    this.content.node.active = true;
    this.content.once('finished', this.pointAtButton, this);
    this.content.play();
  }

  private pointAtButton() {
    const { node: highlightNode } = this.guideNode;
    showFirstStep({ id: BEGIN_THE_JOURNEY, goFunc: () => this.btnListener(), parentNode: this.node, highlightNode });
  }

  btnListener() {
    const { refreshData, hold } = this;
    if (!refreshData) return;
    this.refreshData = this.hold = undefined;
    for (const view of [views.StartGiftLayer, views.StartAwardLayer]) PopLayerManager.closeView(view);
    guideEventClose(BEGIN_THE_JOURNEY);
    umCounter('A_StartGameTrip', '新开启旅程');
    popCongratulationsLayer(refreshData, () => void flyToBag(refreshData, hold), { released: true });
  }
}

/**
 * Lets the gifts fly to the bag, which ends at the first table. If the player stays in the hall, the balances there show them.
 */
async function flyToBag(rewards: Rewards, hold?: Hold) {
  const items = rewards.map(({ id, count }) => [id, count] as const);
  bus.emit(ConstantVals.PROP_TO_PACK, items);
  await PopLayerManager.gone(views.PropToPackAnimNode);
  hold?.release();
}
