// The page of a daily pack: what it brings on each of three days in a row, with a mark on today's.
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

export class DailyGiftPage extends Component {
  readonly iconPrefab!: Prefab<DailyGiftIcon>;
  /** The parts of the days: each of these lists has one entry for each day. */
  readonly layoutNodeArr!: readonly Node[];
  readonly desNodeArr!: readonly Label[];
  readonly floorSpList!: readonly Sprite[];
  readonly tickList!: readonly Node[];
  readonly nodeZindexList!: readonly Node[];
  /** The grounds of a day: today, already bought, and still to come. */
  readonly floorSpriteList!: readonly [Picture, Picture, Picture];

  refresh({ showItem, leftTime, level }: DayGift) {
    const next = Math.min(level, LAST);
    this.layoutNodeArr.forEach((column, day) => {
      column.clear();
      for (const award of showItem) if (award.day === day) column.put(this.iconPrefab()).refresh(award);
      setWords(this.desNodeArr[day]!, wordsFor(day, next, leftTime, level));
      this.floorSpList[day]!.picture = this.groundOf(day, next);
      this.tickList[day]!.active = day < next || level > LAST;
      this.nodeZindexList[day]!.place({ z: day === next ? 1 : 0, scale: day === next ? 1.05 : 1 });
    });
  }

  private groundOf(day: number, next: number) {
    const [now, bought, toCome] = this.floorSpriteList;
    if (day === next) return now;
    return day < next ? bought : toCome;
  }
}

function wordsFor(day: number, next: number, leftTime: number, level: number) {
  if (day !== next) return day < next ? 'dailyGift_bought' : TO_COME[day]!;
  if (leftTime) return 'dailyGift_buyToday';
  return level > LAST ? 'dailyGift_keepBuying' : 'dailyGift_tomorrow';
}
