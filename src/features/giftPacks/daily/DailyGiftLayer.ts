// The window of the daily gifts: a free one, three times a day, and packs that give more on each day that they are bought in a
// row.

import { Language } from '#core/base/Language';
import { getJsonByFileName } from '#core/base/tables';
import { umCounter } from '#core/phone/counter';
import { countDownTo, minutesAndSeconds } from '#core/player/countDown';
import { PlayerData } from '#core/player/PlayerData';
import { BulletPause } from '#core/popups/BulletPause';
import { dataOf } from '#core/popups/PopDataLayer';
import { popCongratulationsLayer } from '#core/popups/popRewards';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import { RedPointID } from '#core/proto/RedPointID';
import { setRedMark } from '#core/redMarks/setRedMark';
import type { Node } from '#engine/node';
import type { Prefab } from '#engine/prefab';
import type { Label } from '#engine/text/label';
import { evenLetters, type WordButton } from '#ui';
import { moduleEventClose, moduleEventTrigger } from '../../guide/guideEvents';
import { type HallMallRow, priceOf, realPay } from '../../shop/purchase';
import type { DailyFreePage } from './DailyFreePage';
import type { DailyGiftLeftBtn } from './DailyGiftLeftBtn';
import type { DailyGiftPage } from './DailyGiftPage';
import { type DayGift, type DayGifts, type DayGiftTable, dayGiftsOf, firstOf, isAvailable } from './dayGifts';

interface DailyGiftData {
  readonly data: DayGifts;
  /** True: the window opens at a gift that the player can take. */
  readonly jump?: boolean;
}

declare module '#core/popups/ViewConstantVals' {
  interface ViewData {
    DailyGiftLayer: DailyGiftData;
  }
}

/** The guide's step that points at the free gift. */
const CLAIM_GUIDE = 10005;
/** The guide's step that explains the packs. */
const PACKS_GUIDE = 10006;

/** The names under which the statistics count taps, by the gift's id. */
const TAKEN: Readonly<Record<number, readonly [event: string, label: string]>> = {
  1: ['A_DailyGiftFreeGold', '每日礼包免费金币按钮'],
  2: ['A_DailyGift6Buy', '每日礼包6元购买按钮'],
  3: ['A_DailyGift30Buy', '每日礼包30元购买按钮'],
  4: ['A_DailyGift128Buy', '每日礼包128元购买按钮'],
  5: ['A_DailyGift328Buy', '每日礼包328元购买按钮'],
};

export class DailyGiftLayer extends BulletPause {
  readonly leftTabNode!: Node;
  readonly leftBtnPrefab!: Prefab<DailyGiftLeftBtn>;
  readonly freePage!: DailyFreePage;
  readonly payPage!: DailyGiftPage;
  /** The button that takes the free gift or buys the pack. */
  readonly getNode!: WordButton;
  /** How often the player can still do so today. */
  readonly getNodeLabel!: Label;
  readonly noNode!: Node;
  readonly limitNode!: Node;
  readonly desNode!: Node;
  readonly notEnoughNode!: Node;
  readonly leftTimeLabel!: Label;
  private gifts: readonly DayGift[] = [];
  private chosen?: number;
  private mall: Readonly<Record<string, HallMallRow>> = {};

  override onLoad() {
    super.onLoad();
    this.regCmd(ClientCmd.HALL_MALL_PAY_SUCCESS, () => void this.askAnew());
    this.regCmd(ClientCmd.REDPOINT_ONLINE_SYNC, () => void this.askAnew()); // at midnight, there are new gifts
  }

  override start() {
    const { data, jump } = dataOf<DailyGiftData | undefined>(this) ?? {};
    if (data) void this.show(data, jump);
  }

  private async askAnew() {
    const gifts = await this.ask(ClientCmd.CHARGE_DAYGIFT_INFO_REQ, undefined, { anew: true });
    if (gifts) await this.show(gifts);
  }

  private async show(gifts: DayGifts, jump = false) {
    const tables = [
      getJsonByFileName<DayGiftTable>('recharge_daygift'),
      getJsonByFileName<Record<string, HallMallRow>>('hall_mall'),
    ] as const;
    const [table, mall] = await this.alive(Promise.all(tables));
    if (!table || !mall) return;
    this.mall = mall;
    const now = PlayerData.getServerTime();
    this.gifts = dayGiftsOf(gifts, table, now);
    if (!this.gift) this.chosen = firstOf(this.gifts, now, jump)?.id;
    this.freePage.refresh(table);
    this.mark();
    this.refresh();
  }

  private get gift() {
    return this.gifts.find(({ id }) => id === this.chosen);
  }

  choose(id: number) {
    if (id === this.chosen) return;
    this.chosen = id;
    this.refresh();
  }

  private refresh() {
    this.leftTabNode.clear();
    const tabs = this.gifts.map((gift) => {
      const tab = this.leftTabNode.put(this.leftBtnPrefab());
      tab.refreshData(gift, gift.id === this.chosen);
      tab.onChoose = () => this.choose(gift.id);
      return tab;
    });
    evenLetters(tabs.map(({ payLabel }) => payLabel));
    const { gift } = this;
    this.freePage.node.active = !!gift?.isFree;
    this.payPage.node.active = !!gift && !gift.isFree;
    if (!gift) return;
    if (!gift.isFree) this.payPage.refresh(gift);
    this.refreshAction(gift);
    this.guide(gift);
  }

  /**
   * Lights the red marks of this window's buttons: for a gift to take, and for a row of days that ends if it isn't gone on with.
   * Only with a new list, and when a wait is over: in between, a gift that has just been taken would light them again.
   */
  private mark() {
    const now = PlayerData.getServerTime();
    setRedMark(
      RedPointID.RP_DAYGIFT_FREE,
      this.gifts.some((gift) => gift.isFree && isAvailable(gift, now)),
    );
    setRedMark(
      RedPointID.RP_DAYGIFT_UPLEVEL,
      this.gifts.some(({ isFree, level, leftTime }) => !isFree && level > 0 && leftTime > 0),
    );
  }

  private refreshAction(gift: DayGift) {
    const { isFree, leftTime, freeTime, pId } = gift;
    const isReady = isAvailable(gift, PlayerData.getServerTime());
    this.getNode.node.active = leftTime > 0;
    this.getNode.interactable = isReady;
    this.getNode.label.text = isFree
      ? Language.lang('dailyGift_take')
      : `${Language.lang('dailyGiftLeftBtn_des2')} ${priceOf(this.mall[pId])}`;
    this.getNodeLabel.text = leftTime;
    this.limitNode.active = isFree && !leftTime;
    this.noNode.active = !isFree && !leftTime;
    this.notEnoughNode.active = leftTime > 0 && !isReady;
    if (!this.notEnoughNode.active) return;
    const isOver = () => {
      this.mark();
      this.refresh();
    };
    countDownTo(this.leftTimeLabel, freeTime, isOver, minutes);
  }

  private guide(gift: DayGift) {
    if (!gift.isFree) this.explain(PACKS_GUIDE, () => {});
    else if (this.getNode.interactable) this.explain(CLAIM_GUIDE, () => void this.takeFree(), this.getNode.node);
  }

  private explain(id: number, act: () => void, highlightNode?: Node) {
    if (!PlayerData.checkModuleGuideById(id)) return;
    const goFunc = () => {
      act();
      moduleEventClose(id);
    };
    moduleEventTrigger({ id, goFunc, highlightNode });
  }

  // ── taking and buying ──

  btnListener() {
    const { gift } = this;
    if (!gift) return;
    const counted = TAKEN[gift.id];
    if (counted) umCounter(...counted);
    if (gift.isFree) void this.takeFree();
    else realPay(gift.pId);
  }

  private async takeFree() {
    const done = ({ awards }: Answer<ClientCmd.CHARGE_DAYGIFT_FREEAWARD_GET>, isLate: boolean) => {
      popCongratulationsLayer(awards);
      if (isLate && this.isValid) void this.askAnew();
    };
    await this.ask(ClientCmd.CHARGE_DAYGIFT_FREEAWARD_GET, undefined, { done });
    await this.askAnew(); // also after a refusal, which means that the window was out of date
  }

  desListener() {
    this.desNode.active = !this.desNode.active;
  }

  override closeBtnListener() {
    umCounter('A_DailyGiftClose,', '新每日礼包关闭按钮');
    if (PlayerData.checkModuleGuideById(CLAIM_GUIDE)) moduleEventClose(CLAIM_GUIDE);
    super.closeBtnListener();
  }
}

const minutes = (seconds: number) =>
  minutesAndSeconds(seconds, Language.lang('common_minute')) + Language.lang('common_second');
