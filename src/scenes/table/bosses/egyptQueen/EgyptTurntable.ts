// The desert queen's prize wheel. It spins once for each part of the prize; sometimes the sum is multiplied at the end. A tap brings
// the next number sooner, and the player still reads it.
import { random, randomArray } from '#core/base/chance';
import { BulletPause } from '#core/popups/BulletPause';
import { AudioManager } from '#core/sound/AudioManager';
import { backOut, bounceOut, sineIn, sineInOut, sineOut } from '#engine/ease';
import { wholeTurn } from '#engine/geometry';
import {
  delay,
  during,
  fadeIn,
  fadeOut,
  forever,
  moveBy,
  moveTo,
  paced,
  parallel,
  played,
  rotateTo,
  scaleTo,
  sequence,
} from '#engine/motion';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { countUp, livingIn, type StyleName, swell, text, wordsOf } from '#ui';
import type { Shower, Wheel } from '#ui/table';
import type { Prize } from '../../effects/Prize';
import { FishLayer } from '../../sea/FishLayer';
import { comeFrom } from '../comeFrom';
import { HURRIES, isMeant } from '../hurry';
import { multipleText } from '../wheelHeart';

/** What leaps up as the wheel hits the ground. */
export const ROCKS = 'game/egyptQueen/boss_EgyptQueen_rock';

/** Numbers on the wheel. */
export const SLOTS = 10;
/** The slots without a prize get random multiples of ten: from 5 to 100 tens. */
const FILLER_TENS = [5, 100] as const;

/** Seconds in which the wheel falls into its place, and how high it begins. */
const FALLS = 0.9;
const ABOVE = 620;
/** Seconds until it first hits the ground: so late does `bounceOut` bounce. */
const HITS = (FALLS * 4) / 11;
/** Seconds from then on until the first spin. */
const RESTS = 0.6;
/** Seconds and whole turns of the first spin, and of all others: the player knows by then what they are for. */
const SPINS = { first: { seconds: 2, turns: 5 }, next: { seconds: 1.1, turns: 2 } };
/** Seconds until the next spin: each new sum stays in the middle of the wheel as it turns. */
const SUM_READ = 0.4;
/** So much larger is it for a moment. */
const SUM_LEAPS = 1.2;
/** Seconds for which the queen is pleased with a number; with the last one, she stays so. */
const PLEASED = 1;
/** What greets a number. */
interface Cheer {
  /** So many burst out. */
  readonly stones: number;
  /** Seconds for which its field is read before the number leaves it. */
  readonly read: number;
  /** How it is written in the list. */
  readonly line: StyleName;
}
const USUAL: Cheer = { stones: 20, read: 0.4, line: 'gold' };
/** For the greatest number of the wheel, which the player has hoped for. */
const GREATEST: Cheer = { stones: 90, read: 1, line: 'bigWin' };
/** Seconds in which a number flies to the middle. The sum that was there has gone before that. */
const LANDS = 0.4;
/** Seconds for which the factor for the whole prize is read; then it draws back, and strikes the sum. */
const JACKPOT_READ = 1.2;
const DRAWS_BACK = { seconds: 0.25, up: 14, grows: 1.08 };
const STRIKES = 0.18;
/** So large does the sum leap up when it is struck, and so large is the whole prize. */
const STRUCK = 2.4;
const WHOLE = 1.9;
/** Seconds for which the wheel then stays with the whole prize. */
const TOTAL_READ = 1.5;

/** Distance between two lines of the list of numbers beside the wheel. */
const LINE = 54;
/** At the last spin, the wheel comes nearer: it grows by this factor. */
const NEARER = 1.07;

type Spin = (typeof SPINS)[keyof typeof SPINS];

/** The angle of the wheel during a spin: it speeds up, turns a third of a slot too far, and swings back. */
function spinning(from: number, to: number) {
  const points = [from, from - 10, from - 30, to - 100, to - 50, to]; // of a Bézier curve
  return (t: number) => {
    const line = [...points];
    for (let last = line.length - 1; last > 0; last--) {
      for (let i = 0; i < last; i++) line[i] = line[i]! + (line[i + 1]! - line[i]!) * t;
    }
    return line[0]!;
  };
}

/** The ten different numbers on the wheel: those that the player will win, and random ones. */
export function slotsFor(won: readonly number[]) {
  const slots = new Set(won.slice(0, SLOTS));
  while (slots.size < SLOTS) slots.add(10 * random(...FILLER_TENS));
  return randomArray([...slots]);
}

export class EgyptTurntable extends BulletPause {
  readonly queen!: Node;
  /** How wide she stands beside it, in the sea's units. */
  readonly queenSize!: number;
  /** Rises behind both. */
  readonly light!: Node;
  /** Behind the queen and her wheel. */
  readonly ground!: Node;
  readonly wheel!: Wheel;
  readonly gold!: Shower;
  readonly sumLabel!: Label;
  readonly leftNum!: Label;
  /** The number of each spin is added here, from top to bottom. */
  readonly wonNode!: Node;
  /** Says that a tap brings the next number sooner. */
  readonly hint!: Node;
  /** A factor for the whole prize. Nobody knows of it before it comes: without one, nothing is missing. */
  readonly bonus!: Node;
  readonly extraLabel!: Label;
  /** After a tap, the wheel turns faster until its next spin. */
  private pace = 1;

  override start() {
    this.node.on('watchstart', this.hurry, this);
    FishLayer.instance?.playBossBgm(AudioManager.EGYPT_SOUND_TURNTABLE_BG);
  }

  override onDestroy() {
    super.onDestroy();
    FishLayer.instance?.endBossBgm(AudioManager.EGYPT_SOUND_TURNTABLE_BG);
  }

  private hurry() {
    if (isMeant()) this.pace = HURRIES;
  }

  /** Resolves when the player has seen the whole prize. */
  async play({ fish, hub }: Prize) {
    const { fishDeadSubMuls: parts, fishExtraMul: extra, fishDeadMultiple: total } = fish;
    AudioManager.instance.playEffect(AudioManager.EGYPT_SOUND_ROCK);
    this.scheduleOnce(() => void hub.show(ROCKS, { x: 0, y: 0 }, { into: this.ground }), HITS);
    const slots = slotsFor(parts);
    const greatest = Math.max(...slots);
    this.label(slots);
    this.wheel.rings[0]!.crown(...(parts.includes(greatest) ? [slots.indexOf(greatest)] : [])); // nobody hopes in vain
    await this.fallDown(fish.node);
    this.showLeft(parts.length);
    this.hint.active = true;
    let sum = 0;
    for (const [i, value] of parts.entries()) {
      const spin = SPINS[i ? 'next' : 'first'];
      const isLast = i === parts.length - 1;
      if (i && isLast) this.wheel.run(scaleTo(spin.seconds, NEARER, NEARER, sineInOut));
      await this.spin(slots.indexOf(value), spin);
      sum += value;
      this.showLeft(parts.length - i - 1);
      const cheer = value === greatest ? GREATEST : USUAL;
      this.note(`+${value}`, cheer);
      await this.win(value, slots.indexOf(value), cheer, isLast ? undefined : PLEASED + cheer.read);
      this.sumLabel.text = multipleText(sum);
      await this.showSum();
    }
    this.hint.active = false;
    if (extra) await this.jackpot(extra, total);
    await hub.pause(TOTAL_READ);
  }

  private label(slots: readonly number[]) {
    for (const [slot, value] of slots.entries()) {
      const field = this.wheel.rings[0]!.fields[slot] as Label;
      field.text = value;
      field.angle += 180; // upside down, since the pointer is at the bottom
    }
  }

  /** The queen comes from where she was caught, and her wheel falls down beside her. */
  private async fallDown(caught: Node | null) {
    const { queen, queenSize, light, wheel } = this;
    if (caught?.live) comeFrom(caught, queen, queenSize);
    light.place({ opacity: 0 }).run(fadeIn(FALLS));
    await played(wheel.at(0, ABOVE), moveTo(FALLS, 0, 0, bounceOut), delay(RESTS));
  }

  private async spin(slot: number, { seconds, turns }: Spin) {
    this.pace = 1;
    const ring = this.wheel.rings[0]!;
    AudioManager.instance.playEffect(AudioManager.EGYPT_SOUND_TURNTABLE_ROTATE);
    ring.mark(-1);
    const goal = (slot * 360) / SLOTS - (turns + 0.5) * 360; // half a turn more, since the pointer is at the bottom
    const spin = during(seconds, () => {
      const way = spinning(wholeTurn(ring.angle), goal);
      return (part) => {
        ring.angle = way(part);
      };
    });
    await played(
      ring,
      paced(() => this.pace, spin),
    );
    ring.mark(slot);
  }

  /** The field that has won can be read, and then its number takes the place of the old sum. */
  private async win(value: number, slot: number, cheer: Cheer, pleased?: number) {
    const field = this.wheel.rings[0]!.fields[slot]!;
    this.gold.burst(cheer.stones);
    if (cheer === GREATEST) {
      AudioManager.instance.playEffect(AudioManager.BOSS_BIGWIN);
      field.run(swell(1.5));
    }
    livingIn(this.queen, (it) => it.triumph?.(pleased));
    await played(this.wheel, delay(cheer.read));
    await this.fly(`+${value}`, field);
  }

  /** A number flies from there to the middle of the wheel. */
  private async fly(what: string, from: Node) {
    const placeOf = (node: Node) => this.node.toLocal(node.toWorld(0, 0));
    const { x, y } = placeOf(from);
    const goal = placeOf(this.sumLabel);
    const number = text(what, 60, { style: 'bigWin' });
    this.node.put(number.at(x, y, { scale: 0.8, opacity: 0 }));
    const lands = parallel(moveTo(LANDS, goal.x, goal.y, sineIn), scaleTo(LANDS, 0.6), fadeIn(LANDS / 2));
    await Promise.all([played(number, lands), played(this.sumLabel, fadeOut(LANDS / 2))]);
    number.destroy();
    this.sumLabel.opacity = 255;
  }

  /** Adds a line to the list beside the wheel. */
  private note(what: string, { line }: Cheer) {
    const won = text(what, 46, { style: line });
    this.wonNode.put(won.at(0, -this.wonNode.children.length * LINE, { scale: 2.2, opacity: 0 }));
    won.run(parallel(scaleTo(0.35, 1, 1, backOut), fadeIn(0.15)));
  }

  private showLeft(spins: number) {
    this.leftNum.text = wordsOf('queen_spins', [spins]);
    this.leftNum.parent!.active = spins > 0;
  }

  private async showSum() {
    AudioManager.instance.playEffect(AudioManager.THIEF_ADDSCORE);
    await played(this.sumLabel, parallel(swell(SUM_LEAPS), delay(SUM_READ)));
  }

  /** The wheel has done its part, and shakes. A factor comes, and strikes the sum: that leaps up, and grows to the whole prize. */
  private async jackpot(extra: number, total: number) {
    const { wheel, extraLabel, bonus, sumLabel } = this;
    const ring = wheel.rings[0]!;
    ring.mark(-1);
    ring.shut();
    extraLabel.text = multipleText(extra);
    wheel.run(forever(sequence(rotateTo(0.03, 0.8), rotateTo(0.03, -0.8))));
    AudioManager.instance.playEffect(AudioManager.EGYPT_SOUND_ROCK);
    this.gold.burst(60);
    await played(bonus.place({ active: true, scale: 0.2 }), scaleTo(0.4, 1, 1, backOut), delay(JACKPOT_READ));
    const { seconds, up, grows } = DRAWS_BACK;
    const goal = bonus.parent!.toLocal(sumLabel.toWorld(0, 0));
    await played(
      bonus,
      parallel(moveBy(seconds, 0, up, sineOut), scaleTo(seconds, grows)),
      parallel(moveTo(STRIKES, goal.x, goal.y, sineIn), scaleTo(STRIKES, 0.5)),
    );
    bonus.active = false;
    wheel.stop();
    wheel.angle = 0;
    AudioManager.instance.playEffect(AudioManager.BOSS_BIGWIN);
    this.gold.burst(GREATEST.stones);
    const leaps = sequence(scaleTo(0.1, STRUCK), scaleTo(0.5, WHOLE, WHOLE, backOut));
    await played(sumLabel, parallel(countUp(total, 0.6, multipleText), leaps));
  }
}
