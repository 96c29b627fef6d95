// The thief's prize game: the player turns five coins, one after the other. The server has decided their order,
// whichever coin he takes. One of them may double all coins that have been turned before it.

import { randomArray } from '#core/base/chance';
import { countDownFor } from '#core/player/countDown';
import { BulletPause } from '#core/popups/BulletPause';
import type { FishSpecialMul } from '#core/proto/schema';
import { AudioManager } from '#core/sound/AudioManager';
import { backOut, sineIn } from '#engine/ease';
import { pause } from '#engine/frame';
import { call, delay, moveTo, parallel, played, repeat, rotateTo, scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Picture } from '#engine/picture';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import { countUp, swell } from '#ui';
import type { Shower } from '#ui/table';
import type { Prize } from '../../effects/Prize';

export interface HiddenCoin {
  readonly node: Node;
  readonly back: Node;
  readonly front: Sprite;
  readonly label: Label;
  /** Flies to the sum when the coin is doubled. */
  readonly spark: Node;
}

/** `color` of a coin that doubles the others. */
const DOUBLES = 1;

/** Seconds until the coins have fallen. */
const ENTRANCE = 0.9;
/** Seconds that the player has to choose a coin. After that, one turns by itself. */
const CHOICE = 10;
/** Seconds until he may turn the next coin. */
const NEXT_AFTER = 0.3;
/** Seconds from the tap on the coin that doubles until the earlier coins do so, all at once. */
const DOUBLES_AFTER = 1;
/** Seconds in which their lights then fly to the sum. */
const LIGHT_FLIES = 1;
/** Seconds in which the sum counts up. */
const COUNTS = 0.96;
/** Seconds until the coins go when all have been turned. */
const GOES_AFTER = 0.5;

const { THIEF_DEAD, THIEF_TURNOVERCOIN, THIEF_ADDSCORE, THIEF_TIME } = AudioManager;
const sound = (path: string) => AudioManager.instance.playEffect(path);

/** The sum after each coin. A coin that doubles adds the earlier sum once more. */
export function totals(coins: readonly Pick<FishSpecialMul, 'mul' | 'color'>[]) {
  let sum = 0;
  return coins.map(({ mul, color }) => {
    sum = (color === DOUBLES ? sum * 2 : sum) + mul;
    return sum;
  });
}

export class FishThiefAward extends BulletPause {
  readonly coins!: readonly HiddenCoin[];
  readonly gold!: Shower;
  readonly sumLabel!: Label;
  readonly timeLabel!: Label;
  /** Shows the colour that doubles; it is another one each time. */
  readonly doubleSprite!: Sprite;
  readonly colorList!: readonly Picture[];
  private readonly opened = new Set<HiddenCoin>();
  private choose?: (coin: HiddenCoin) => void;
  private stopTimer = () => {};

  /** Resolves a moment after all coins have been turned. */
  async play(prize: Prize) {
    const prizes = prize.fish.fishStateItem.speMuls;
    sound(THIEF_DEAD);
    const faces = randomArray([...this.colorList]);
    this.doubleSprite.picture = faces[0]!;
    await pause(ENTRANCE, this);
    const sums = totals(prizes);
    const turning: Promise<void>[] = [];
    const picks = prizes.slice(0, this.coins.length);
    for (const [i, hidden] of picks.entries()) {
      const coin = await this.choice();
      if (i === picks.length - 1 || hidden.color === DOUBLES) this.invite(false);
      const turned = this.turn(coin, hidden, faces[hidden.color - 1] ?? faces[0]!, sums[i]!);
      turning.push(turned);
      await (hidden.color === DOUBLES ? turned : pause(NEXT_AFTER, this));
    }
    await Promise.all(turning);
    prize.settle();
    await pause(GOES_AFTER, this);
  }

  // ── the choice ──

  private choice() {
    this.invite(true);
    const pick = () => this.openCard(this.coins.find((coin) => !this.opened.has(coin))!);
    this.stopTimer = countDownFor(this.timeLabel, CHOICE, pick);
    return new Promise<HiddenCoin>((chosen) => {
      this.choose = chosen;
    });
  }

  /** While earlier coins double, no other can be turned: the rest is dim, and no time runs. */
  private invite(isOpen: boolean) {
    this.timeLabel.active = isOpen;
    for (const coin of this.coins) if (!this.opened.has(coin)) coin.back.opacity = isOpen ? 255 : 120;
  }

  /** A coin was tapped, or the time for a choice is over. */
  openCard(coin: HiddenCoin) {
    const { choose } = this;
    if (!choose || this.opened.has(coin)) return;
    this.choose = undefined;
    this.stopTimer();
    this.opened.add(coin);
    choose(coin);
  }

  // ── the coins ──

  private async turn(
    { node, back, front, label }: HiddenCoin,
    { mul, color }: FishSpecialMul,
    face: Picture,
    sum: number,
  ) {
    sound(THIEF_TURNOVERCOIN);
    const before = [...this.opened].slice(0, -1);
    const doubles = color === DOUBLES;
    const waited = pause(DOUBLES_AFTER, this);
    if (doubles) await played(node, repeat(3, sequence(rotateTo(0.07, 9), rotateTo(0.07, -9))), rotateTo(0.05, 0));
    const show = call(() => {
      back.active = false;
      front.place({ active: true }).picture = face;
      label.place({ active: true }).text = `×${mul}`;
      if (!doubles) this.count(sum);
    });
    await played(node, scaleTo(0.14, 0, 1.08, sineIn), show, scaleTo(0.26, 1, 1, backOut));
    if (!doubles) return;
    await waited;
    if (this.opened.size < this.coins.length) sound(THIEF_TIME);
    for (const coin of before) void this.double(coin);
    await pause(LIGHT_FLIES, this);
    this.gold.burst(40);
    this.count(sum);
    await pause(NEXT_AFTER, this);
  }

  /** Doubles the number on a coin, and lets its light fly to the sum. */
  private async double({ node, label, spark }: HiddenCoin) {
    const doubled = call(() => {
      label.text = `×${2 * Number(label.text.slice(1))}`;
    });
    node.run(sequence(delay(0.1), doubled, swell()));
    const home = node.toLocal(this.sumLabel.toWorld(0, 0));
    spark.active = true;
    await played(spark, parallel(moveTo(LIGHT_FLIES, home.x, home.y, sineIn), scaleTo(LIGHT_FLIES, 0.5)));
    spark.active = false;
  }

  private count(sum: number) {
    sound(THIEF_ADDSCORE);
    this.sumLabel.stop();
    this.sumLabel.run(countUp(sum, COUNTS));
    this.sumLabel.run(swell());
  }
}
