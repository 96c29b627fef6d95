// The thief's prize game: the player turns five coins, one after the other. The server has decided their order,
// whichever coin he takes. One of them may double all coins that have been turned before it.
import { randomArray } from '#core/base/chance';
import { BulletPause } from '#core/popups/BulletPause';
import type { FishSpecialMul } from '#core/proto/schema';
import { AudioManager } from '#core/sound/AudioManager';
import { backOut, sineIn } from '#engine/ease';
import { pause } from '#engine/frame';
import { call, delay, leave, moveTo, parallel, played, repeat, rotateTo, scaleTo, sequence } from '#engine/motion';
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
/** What a coin that doubles shows above itself, and throws at all earlier ones. */
export const TWICE = '×2';
/** Its size, how high above the coin it is, and seconds for which it is read there. */
const SIGN = { size: 84, y: 92, read: 0.6 };
/** Seconds in which it flies to a coin, and between two flights. */
const FLIES = 0.35;
const DOUBLED_EVERY = 0.45;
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

  private async turn(
    { node, back, front, label }: HiddenCoin,
    { mul, color }: FishSpecialMul,
    face: Picture,
    sum: number,
  ) {
    sound(THIEF_TURNOVERCOIN);
    const before = [...this.opened].slice(0, -1);
    const doubles = color === DOUBLES;
    /** The earlier sum and this coin. It then rises with each number that is doubled. */
    let shown = doubles ? (sum + mul) / 2 : sum;
    livingIn(this.thief, (it) => (doubles ? it.writhe?.() : it.triumph?.(GLOATS)));
    if (doubles) await played(node, repeat(3, sequence(rotateTo(0.07, 9), rotateTo(0.07, -9))), rotateTo(0.05, 0));
    const show = call(() => {
      back.active = false;
      front.place({ active: true }).picture = face;
      label.place({ active: true }).text = multipleText(mul);
      this.count(shown);
    });
    await played(node, scaleTo(0.14, 0, 1.08, sineIn), show, scaleTo(0.26, 1, 1, backOut));
    if (!doubles) return;
    if (this.opened.size < this.coins.length) sound(THIEF_TIME);
    const rise = (by: number) => this.count((shown += by));
    const { x, y } = this.node.toLocal(node.toWorld(0, SIGN.y));
    const sign = this.node.put(text(TWICE, SIGN.size, { style: 'bigWin' })).at(x, y, { scale: 0 });
    await played(sign, scaleTo(0.3, 1, 1, backOut), delay(SIGN.read));
    sign.run(sequence(delay((before.length - 1) * DOUBLED_EVERY), leave())); // the last flight takes it along
    await Promise.all(before.map((coin, i) => this.double(coin, i, sign, rise)));
    this.gold.burst(40);
    livingIn(this.thief, (it) => it.glare?.());
    await pause(NEXT_AFTER, this);
  }

  /** The sign flies to a coin and doubles its number, whose light flies to the sum. */
  private async double({ node, label, spark }: HiddenCoin, i: number, sign: Node, rise: (by: number) => void) {
    const [{ x, y }, goal] = [sign, this.node.toLocal(node.toWorld(0, 0))];
    await pause(i * DOUBLED_EVERY, this);
    const thrown = this.node.put(text(TWICE, SIGN.size, { style: 'bigWin' })).at(x, y);
    await played(thrown, moveTo(FLIES, goal.x, goal.y, sineIn));
    thrown.destroy();
    node.put(explosion(130, 'gold', money())).zIndex = -1; // the number stays in sight
    const multiple = Number(label.text.slice(1));
    rise(multiple);
    node.run(swell(1.3));
    await played(label, countUp(2 * multiple, GROWS, multipleText));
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
