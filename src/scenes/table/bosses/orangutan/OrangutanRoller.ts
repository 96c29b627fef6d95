// The orangutan's prize game. Ten coins lie around four empty places. Each coin that the player picks shows a digit,
// from the last one to the first, and together they are the multiple that the server has decided. If the player does
// not pick, the game picks for him.

import { countDownFor } from '#core/player/countDown';
import { BulletPause } from '#core/popups/BulletPause';
import type { FishStateItem } from '#core/proto/schema';
import { backOut, sineIn } from '#engine/ease';
import { call, curveTo, delay, parallel, scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { swell } from '#ui';
import type { Prize } from '../../effects/Prize';

/** A coin with a digit below it. */
export interface HiddenDigit {
  readonly node: Node;
  /** The bright side of the coin, which turns away. */
  readonly cover: Node;
  readonly digit: Label;
  isTouched?: boolean;
}

/** Places to fill, and so coins to pick. */
const DIGITS = 4;
/** The largest number that they can show. */
const HIGHEST = 9999;
/** Icons of dropped items below them. */
const ICONS = 4;

/** Seconds of the entrance. After that, coins can be picked. */
const ENTRANCE = 1;
/** Seconds that the player has for his first pick before the count-down begins. */
const COUNTS_AFTER = 5;
/** Seconds of each count-down. */
const COUNTS_FROM = 10;

/** Seconds in which a picked coin turns. */
const TURNS = 0.3;
/** Seconds in which its digit flies to its place. */
const FLIES = 0.5;
/** Seconds for which the whole number is shown. */
const READ = 1.8;

export class OrangutanRoller extends BulletPause {
  readonly outCircle!: readonly HiddenDigit[];
  /** Labels from the thousands to the units. */
  readonly middleCircles!: readonly Label[];
  readonly countDownLabel!: Label;
  readonly wordTips!: Node;
  /** Icons of the items that the orangutan has dropped. */
  readonly iconNodes!: Node;
  readonly addIcon!: (item: number) => void;
  /** Creates a copy of a turned coin, which flies to the place of its digit. */
  readonly flyer!: (digit: string) => Node;
  /** Light behind the complete number. */
  readonly mainAnimNode!: Node;
  readonly drum!: Node;
  private end = () => {};
  private stopTimer = () => {};
  private isClickable = false;
  /** Number of coins that the player has picked. */
  private picks = 0;
  /** The multiple, from the thousands to the units. */
  private digits = '';
  private dropItems: FishStateItem['dropItems'] = [];

  /** Resolves when the player has read the number. */
  play({ fish }: Prize) {
    const { fishDeadMultiple, dropItems } = fish.fishStateItem;
    if (fishDeadMultiple > HIGHEST) console.error('金刚玩法：服务器发了一个不合理的数字', fishDeadMultiple);
    this.digits = String(Math.min(HIGHEST, fishDeadMultiple)).padStart(DIGITS, '0');
    this.dropItems = dropItems;
    return new Promise<void>((read) => {
      this.end = read;
    });
  }

  override onLoad() {
    super.onLoad();
    this.countDownLabel.active = this.iconNodes.active = false;
    this.scheduleOnce(() => {
      this.isClickable = true;
      this.scheduleOnce(this.startCountDown, COUNTS_AFTER);
    }, ENTRANCE);
  }

  private readonly startCountDown = () => {
    this.countDownLabel.active = true;
    const pick = () => this.onTouchCoin(this.outCircle.find(({ isTouched }) => !isTouched)!);
    this.stopTimer = countDownFor(this.countDownLabel, COUNTS_FROM, pick);
  };

  onTouchCoin(coin: HiddenDigit) {
    if (!this.isClickable || coin.isTouched) return;
    this.isClickable = false;
    coin.isTouched = true;
    this.unschedule(this.startCountDown);
    this.stopTimer();
    this.countDownLabel.active = false;
    const place = DIGITS - 1 - this.picks++;
    const digit = this.digits[place]!;
    coin.digit.text = digit;
    coin.cover.run(
      sequence(
        scaleTo(TURNS / 2, 0, 1, sineIn),
        call(() => this.fly(coin, place)),
      ),
    );
  }

  /** A copy of the coin flies to the place of its digit. */
  private fly({ node, cover, digit }: HiddenDigit, place: number) {
    cover.active = false;
    digit.place({ active: true, scale: [0.1, 1] }).run(scaleTo(TURNS / 2, 1, 1, backOut));
    const goal = this.middleCircles[place]!;
    const words = digit.text;
    const flyer = this.drum.put(this.flyer(words)).at(node.x, node.y);
    const to = [goal.parent!.x, goal.parent!.y] as const;
    const bend = [(node.x + to[0]) / 2, to[1] + 200] as const;
    const arrive = () => {
      flyer.destroy();
      goal.text = words;
      goal.place({ scale: 0.2 }).run(scaleTo(0.35, 1, 1, backOut));
      if (this.picks === DIGITS) return this.showAll();
      this.isClickable = true;
      this.startCountDown();
    };
    const flight = parallel(curveTo(FLIES, [[node.x, node.y], bend, to]), scaleTo(FLIES, 0.3));
    flyer.run(sequence(delay(TURNS / 2), flight, call(arrive)));
  }

  private showAll() {
    this.wordTips.active = false;
    const items = this.dropItems.map(({ id }) => id);
    // the last item fills the places that are left
    if (items.length) for (let i = 0; i < ICONS; i++) this.addIcon(items[i] ?? items.at(-1)!);
    this.iconNodes.active = items.length > 0;
    this.mainAnimNode.active = true;
    this.middleCircles.forEach(({ parent }, i) => void parent!.run(sequence(delay(i * 0.08), swell())));
    this.scheduleOnce(() => this.end(), READ);
  }
}
