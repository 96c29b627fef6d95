// The thief's prize game: the player turns five coins, one after the other. The server has decided their order,
// whichever coin he takes. One of them may double all coins that have been turned by then, and so their sum.
import { randomArray } from '#core/base/chance';
import { BulletPause } from '#core/popups/BulletPause';
import type { FishSpecialMul } from '#core/proto/schema';
import { AudioManager } from '#core/sound/AudioManager';
import { backOut, quadOut, sineIn } from '#engine/ease';
import { pause } from '#engine/frame';
import { call, delay, jumpBy, moveTo, parallel, played, repeat, rotateTo, scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Picture } from '#engine/picture';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import { countUp, livingIn, swell, text } from '#ui';
import { explosion, type Shower } from '#ui/table';
import type { Prize } from '../../effects/Prize';
import { money } from '../../effects/winnings';
import { ChoiceTimer } from '../timeToChoose';
import { multipleText } from '../wheelHeart';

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
/** Seconds until he may turn the next coin. */
const NEXT_AFTER = 0.3;
/** Stands on the rim of a coin that doubles, rises from it, falls back onto it, and jumps on from one coin to the next. */
export const TWICE = '×2';
/** Seconds for which that coin's own number is read before. */
const NUMBER_READ = 0.6;
/** Where the sign stands on the rim, and how large it is there, as a part of its later size. */
const ON_RIM = { x: 46, y: 66, scale: 0.55 };
/** The size of the sign, how high it rises and in how many seconds, and for how many it is read there. */
const SIGN = { size: 84, height: 118, rises: 0.25, read: 0.55 };
/** Seconds of a jump, and its height. */
const JUMPS = { seconds: 0.45, height: 110 };
/** Seconds in which the number there then grows. */
const GROWS = 0.35;
/** Seconds for which the thief laughs at each coin that is all he loses. One that doubles the others horrifies him. */
const GLOATS = 1.2;
/** Seconds in which the sum counts up. */
const COUNTS = 0.7;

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
  readonly thief!: Node;
  readonly gold!: Shower;
  readonly sumLabel!: Label;
  /** The plate of that sum. It comes with the first coin. */
  readonly sumNode!: Node;
  readonly timeLabel!: Label;
  /** Shows the colour that doubles; it is another one each time. */
  readonly doubleSprite!: Sprite;
  readonly colorList!: readonly Picture[];
  private readonly opened = new Set<HiddenCoin>();
  private choose?: (coin: HiddenCoin) => void;
  private timer?: ChoiceTimer;

  /** Resolves when all coins have been turned and read. */
  async play({ fish }: Prize) {
    const prizes = fish.fishStateItem.speMuls;
    sound(THIEF_DEAD);
    const faces = randomArray([...this.colorList]);
    this.doubleSprite.picture = faces[0]!;
    await pause(ENTRANCE, this);
    const sums = totals(prizes);
    const turning: Promise<void>[] = [];
    const picks = prizes.slice(0, this.coins.length);
    for (const [i, prize] of picks.entries()) {
      const coin = await this.choice();
      if (i === picks.length - 1 || prize.color === DOUBLES) this.invite(false);
      const turned = this.turn(coin, prize, faces[prize.color - 1] ?? faces[0]!, sums[i]!);
      turning.push(turned);
      await (prize.color === DOUBLES ? turned : pause(NEXT_AFTER, this));
    }
    await Promise.all(turning);
    await pause(COUNTS + 0.3, this);
  }

  // ── the choice ──

  private choice() {
    this.invite(true);
    this.timer ??= new ChoiceTimer(this.timeLabel, () =>
      this.openCard(this.coins.find((coin) => !this.opened.has(coin))!),
    );
    this.timer.start(this.coins.length - this.opened.size);
    return new Promise<HiddenCoin>((chosen) => {
      this.choose = chosen;
    });
  }

  /** While earlier coins double, no other can be turned: the rest is dim. */
  private invite(isOpen: boolean) {
    for (const coin of this.coins) if (!this.opened.has(coin)) coin.back.opacity = isOpen ? 255 : 120;
  }

  /** A coin was tapped, or the time for a choice is over. */
  openCard(coin: HiddenCoin) {
    const { choose } = this;
    if (!choose || this.opened.has(coin)) return;
    this.choose = undefined;
    this.timer?.stop();
    this.opened.add(coin);
    choose(coin);
  }

  // ── the coins ──

  private async turn(coin: HiddenCoin, { mul, color }: FishSpecialMul, face: Picture, sum: number) {
    sound(THIEF_TURNOVERCOIN);
    const { node, back, front, label } = coin;
    const doubles = color === DOUBLES;
    livingIn(this.thief, (it) => (doubles ? it.writhe?.() : it.triumph?.(GLOATS)));
    if (doubles) await played(node, repeat(3, sequence(rotateTo(0.07, 9), rotateTo(0.07, -9))), rotateTo(0.05, 0));
    const sign = doubles ? text(TWICE, SIGN.size, { style: 'bigWin' }) : undefined;
    const factor = doubles ? 2 : 1; // this coin is the first that its ×2 will double
    const show = call(() => {
      back.active = false;
      front.place({ active: true }).picture = face;
      label.place({ active: true }).text = multipleText(mul / factor);
      if (sign) node.put(sign).at(ON_RIM.x, ON_RIM.y, { scale: ON_RIM.scale });
      this.count(sum / factor);
    });
    await played(node, scaleTo(0.14, 0, 1.08, sineIn), show, scaleTo(0.26, 1, 1, backOut));
    if (!sign) return;
    await pause(NUMBER_READ, this);
    if (this.opened.size < this.coins.length) sound(THIEF_TIME);
    await this.double(sign, sum / factor);
    this.gold.burst(40);
    livingIn(this.thief, (it) => it.glare?.());
    await pause(NEXT_AFTER, this);
  }

  /** The sign rises from the last coin, and doubles the number of each that it lands on: that one first, then those before it. */
  private async double(sign: Label, sum: number) {
    const coins = [...this.opened].reverse();
    const placeOf = ({ node }: HiddenCoin) => this.node.toLocal(node.toWorld(0, 0));
    const { height, rises, read } = SIGN;
    const from = placeOf(coins[0]!);
    this.node.adopt(sign);
    const up = moveTo(rises, from.x, from.y + height, quadOut);
    await played(sign, parallel(up, scaleTo(rises, 1, 1, backOut)), delay(read));
    const growing: Promise<void>[] = [];
    let shown = sum;
    for (const coin of coins) {
      const { x, y } = placeOf(coin);
      await played(sign, jumpBy(JUMPS.seconds, x - sign.x, y - sign.y, JUMPS.height));
      const multiple = Number(coin.label.text.slice(1));
      this.count((shown += multiple));
      growing.push(this.grow(coin, 2 * multiple));
    }
    sign.destroy();
    await Promise.all(growing);
  }

  /** A coin comes to a new number, whose light flies to the sum. */
  private async grow({ node, label, spark }: HiddenCoin, multiple: number) {
    node.put(explosion(130, 'gold', money())).zIndex = -1; // the number stays in sight
    node.run(swell(1.3));
    await played(label, countUp(multiple, GROWS, multipleText));
    const home = node.toLocal(this.sumLabel.toWorld(0, 0));
    spark.active = true;
    await played(spark, parallel(moveTo(0.45, home.x, home.y, sineIn), scaleTo(0.45, 0.5)));
    spark.active = false;
  }

  private count(sum: number) {
    sound(THIEF_ADDSCORE);
    this.sumNode.active = true;
    this.sumLabel.stop();
    this.sumLabel.run(countUp(sum, COUNTS, multipleText));
    this.sumLabel.run(swell());
  }
}
