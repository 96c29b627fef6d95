// A tab of the daily gifts. The free one counts down to the next gift; that of a pack calls for the next day of a row that has
// begun.

import { timeToClock } from '#core/base/amounts';
import { umCounter } from '#core/phone/counter';
import { countDownTo } from '#core/player/countDown';
import { PlayerData } from '#core/player/PlayerData';
import { Component } from '#engine/component';
import type { Node } from '#engine/node';
import type { Picture } from '#engine/picture';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import { setWords, wordsOf } from '#ui';
import { type DayGift, isAvailable } from './dayGifts';

/** The names of the packs, by purchase id. */
const NAMES: Readonly<Record<string, string>> = {
  MR_01: 'smallDailyGift',
  MR_02: 'medDailyGift',
  MR_03: 'bigDailyGift',
  MR_04: 'superDailyGift',
};

/** The names under which the statistics count taps, by the gift's id. */
const OPENED: Readonly<Record<number, readonly [event: string, label: string]>> = {
  1: ['A_DailyGift6', '新每日礼包6元按钮'],
  2: ['A_DailyGift6', '新每日礼包6元按钮'],
  3: ['A_DailyGift30', '新每日礼包30元按钮'],
  4: ['A_DailyGift128', '新每日礼包128元按钮'],
  5: ['A_DailyGift328', '新每日礼包328元按钮'],
};

/** The middle of the words. Chests are larger than the free gift. */
const WORDS = { besideGift: 20, besideChest: 30 } as const;

export class DailyGiftLeftBtn extends Component {
  readonly ground!: Sprite;
  /** The grounds of a tab: chosen, not chosen, and while the player has begun a row of days. */
  readonly freeBtnSpList!: readonly [Picture, Picture, Picture];
  readonly payLabel!: Label;
  readonly leftTimeLabel!: Label;
  /** The pictures, by the gift's id. */
  readonly pictures!: Readonly<Record<number, Node>>;
  /** The mark that calls for the next day of the row. */
  readonly upNode!: Node;
  readonly redPointNode!: Node;
  onChoose?: () => void;
  private id = 0;

  refreshData(gift: DayGift, isChoose: boolean) {
    const { id, isFree, leftTime, level, pId } = gift;
    const [chosen, plain, going] = this.freeBtnSpList;
    this.id = id;
    const unchosen = level > 0 ? going : plain;
    this.ground.picture = isChoose ? chosen : unchosen;
    for (const [task, picture] of Object.entries(this.pictures)) picture.active = Number(task) === id;
    setWords(this.payLabel, isFree ? 'dailyGift_free' : (NAMES[pId] ?? ''));
    this.upNode.active = !isFree && leftTime > 0 && level > 0;
    this.redPointNode.active = false;
    if (isFree) this.showFree(gift);
    this.payLabel.y = this.leftTimeLabel.text ? 10 : 0;
    this.payLabel.x = this.leftTimeLabel.x = isFree ? WORDS.besideGift : WORDS.besideChest;
  }

  private showFree(gift: DayGift) {
    const isReady = isAvailable(gift, PlayerData.getServerTime());
    this.redPointNode.active = isReady;
    if (isReady) return setWords(this.leftTimeLabel, 'dailyGiftLeftBtn_des1');
    if (!gift.leftTime) return setWords(this.leftTimeLabel, 'dailyGiftLeftBtn_des3');
    const write = (seconds: number) => wordsOf('dailyGiftLeftBtn_des') + timeToClock(seconds);
    countDownTo(this.leftTimeLabel, gift.freeTime, () => this.showFree(gift), write);
  }

  clickListener() {
    const counted = OPENED[this.id];
    if (counted) umCounter(...counted);
    this.onChoose?.();
  }
}
