// The ladder of cannons: those that the player has, the next one with its price, and question marks for those that follow.

import { ConstantVals } from '#core/base/ConstantVals';
import { PlayerData } from '#core/player/PlayerData';
import { BulletPause } from '#core/popups/BulletPause';
import { dataOf } from '#core/popups/PopDataLayer';
import { MALL, toMall } from '#core/popups/ways';
import { ClientCmd } from '#core/proto/ClientCmd';
import { bus } from '#engine/events';
import { fadeIn, fadeOut, forever, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { type Balance, markPrice, type WordButton } from '#ui';
import type { Cannon } from '#ui/table';
import { cannonLook, loadSkins } from '../skins/skins';
import { canPay, isNext, type Ladder, type Step, unlock } from './unlocking';

declare module '#engine/events' {
  interface Payloads {
    CANCEL_AUTO_UP_BATTERY_SCHEDULER: [];
  }
}

const SECRET = '???';
/** The seconds in which the frame of the next cannon fades out or in. */
const BLINK = 0.2;
/** The scale of all cards but the next cannon's. */
const ASIDE = 0.9;

export class BatteryUpLayer extends BulletPause {
  readonly diamonds!: Balance;
  /** The parts of the cards: each of these lists has one entry for each card. */
  readonly cardList!: readonly Node[];
  /** The cannons' multiples. */
  readonly multipleList!: readonly Label[];
  readonly outlineList!: readonly Node[];
  readonly checkList!: readonly Node[];
  readonly cannonList!: readonly Cannon[];
  /** A shadow over each cannon that is locked. */
  readonly maskList!: readonly Node[];
  readonly sendBgList!: readonly Node[];
  readonly sendNumList!: readonly Label[];
  readonly btnList!: readonly WordButton[];
  readonly lockImgList!: readonly Node[];
  readonly lockSuccessImgList!: readonly Node[];
  readonly diamondList!: readonly Node[];
  /** The prices. */
  readonly lockList!: readonly Label[];

  private jsonData: readonly Step[] = [];
  /** The index of the next cannon's card. */
  private index = 0;

  override onLoad() {
    super.onLoad();
    this.btnList.forEach((button, card) => {
      button.node.on('touchstart', () => button.interactable && this.sendLock(card), this);
    });
    this.recycleServer(dataOf<Ladder>(this));
    this.regCmd(ClientCmd.GAMESERVER_UNLOCK_CANNON_LIST, this.recycleServer);
    void this.dress();
  }

  /** Shows all cannons in the skin that the player's own cannon wears. */
  private async dress() {
    await this.alive(loadSkins());
    for (const icon of this.cannonList) icon.skin = cannonLook(PlayerData.getCurSkin());
  }

  override refreshProperty() {
    this.diamonds.value = PlayerData.getDiamond();
    const price = this.lockList[this.index];
    const step = this.jsonData[this.index];
    if (price && step) markPrice(price, canPay(step));
  }

  /** Receives the ladder. */
  private recycleServer({ items }: Ladder) {
    this.jsonData = items;
    this.index = Math.max(0, items.findLastIndex(isNext));
    items.slice(0, this.cardList.length).forEach((step, card) => this.fill(step, card));
    this.refreshProperty();
  }

  private fill({ num, winGold, costDiamond }: Step, card: number) {
    const isCurrent = card === this.index;
    const isTaken = card < this.index;
    this.cardList[card]!.place({ active: true, scale: isCurrent ? 1 : ASIDE });
    this.multipleList[card]!.text = num;
    this.sendNumList[card]!.text = isCurrent ? winGold : SECRET;
    this.lockList[card]!.text = isCurrent ? costDiamond : SECRET;
    for (const list of [this.checkList, this.lockSuccessImgList]) list[card]!.active = isTaken;
    const { lockImgList, maskList, sendBgList, sendNumList, diamondList, lockList } = this;
    for (const list of [lockImgList, maskList, sendBgList, sendNumList, diamondList, lockList]) {
      list[card]!.active = !isTaken;
    }
    const button = this.btnList[card]!;
    button.interactable = isCurrent;
    button.node.active = !isTaken;
    const outline = this.outlineList[card]!.place({ active: isCurrent, opacity: 255 });
    outline.stop();
    outline.run(forever(sequence(fadeOut(BLINK), fadeIn(BLINK))));
  }

  private sendLock(card: number) {
    const step = this.jsonData[card]!;
    if (canPay(step)) {
      bus.emit(ConstantVals.CANCEL_AUTO_UP_BATTERY_SCHEDULER);
      return void unlock(step);
    }
    toMall(MALL.diamonds);
    this.closeBtnClick();
  }

  onCloseClick() {
    bus.emit(ConstantVals.CHANGEBATTERYCLOSE);
    this.closeBtnClick();
  }
}
