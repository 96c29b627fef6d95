// The page of a daily pack: what it brings on each of three days in a row. All but today's are dimmed.
import { Component } from '#engine/component';
import type { Node } from '#engine/node';
import type { Picture } from '#engine/picture';
import type { Prefab } from '#engine/prefab';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import { setWords } from '#ui';
import type { DailyGiftIcon } from './DailyGiftIcon';
import type { DayGift } from './dayGifts';

/** The words on days that have not been bought yet, from the first day on. */
const TO_COME = ['dailyGift_buyToday', 'dailyGift_day2', 'dailyGift_day3'];
/** The last of the days, counted from 0 on. */
const LAST = 2;
/** How wide the pedestal of a day is, and that of the last one when all have been bought: more is written there. */
const PEDESTAL = 176;
const WIDE_PEDESTAL = 260;
/** The mask lies above all other days, and below today's. */
const [BELOW, ABOVE] = [0, 2];

export class DailyGiftPage extends Component {
  readonly iconPrefab!: Prefab<DailyGiftIcon>;
  /** The parts of the days: each of these lists has one entry for each day. */
  readonly layoutNodeArr!: readonly Node[];
  readonly desNodeArr!: readonly Label[];
  readonly floorSpList!: readonly Sprite[];
  readonly nodeZindexList!: readonly Node[];
  readonly maskNode!: Node;
  /** The pedestal of today, and that of the other days. */
  readonly floorSpriteList!: readonly [Picture, Picture];

  refresh({ showItem, leftTime, level }: DayGift) {
    const next = Math.min(level, LAST);
    const [today, other] = this.floorSpriteList;
    this.layoutNodeArr.forEach((column, day) => {
      column.clear();
      for (const award of showItem) if (award.day === day) column.put(this.iconPrefab()).refresh(award);
      setWords(this.desNodeArr[day]!, wordsFor(day, next, leftTime, level));
      const pedestal = this.floorSpList[day]!;
      pedestal.picture = day === next ? today : other;
      pedestal.width = day === LAST && level > LAST ? WIDE_PEDESTAL : PEDESTAL;
      this.nodeZindexList[day]!.zIndex = day === next ? ABOVE : BELOW;
    });
  }
}

function wordsFor(day: number, next: number, leftTime: number, level: number) {
  if (day !== next) return day < next ? 'dailyGift_bought' : TO_COME[day]!;
  if (leftTime) return 'dailyGift_buyToday';
  return level > LAST ? 'dailyGift_keepBuying' : 'dailyGift_tomorrow';
}
