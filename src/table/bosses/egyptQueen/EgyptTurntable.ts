// The queen's wheel of the sun. It spins once for each part of her prize, and sometimes she multiplies them all.
import { ToolsUtil } from '../../../base/ToolsUtil';
import { backOut, bounceOut, sineInOut } from '../../../engine/ease';
import { DEGREE } from '../../../engine/geometry';
import { delay, during, forever, moveTo, rotateTo, scaleTo, sequence } from '../../../engine/motion';
import { Node } from '../../../engine/node';
import type { Label } from '../../../engine/text/label';
import { AudioManager } from '../../../sound/AudioManager';
import { countUp, text, wordsOf } from '../../../ui';
import type { Wheel } from '../../../ui/table';
import { played } from '../../effects/played';
import { PauseFire } from '../../levels/PauseFire';
import { FishLayer } from '../../sea/FishLayer';

const SLOTS = 10;
const STEP = 360 / SLOTS;
/** The slot at the bottom, where numbers are read, as long as the wheel has not turned. */
const BOTTOM = 7;
/** The other slots show tens from 50 to 1000. */
const FILLERS = [5, 100] as const;

/** Radius of the digits and of the sign before them, their size, and degrees from digit to digit. */
const DIGITS = { radius: 236, size: 37, step: 8 };
const SIGN = { radius: 176, size: 30 };

/** Seconds: it comes down, waits, spins, and lets each number be read. */
const FALLS = 0.9;
const WAITS = 0.6;
const SPINS = 2;
const READ = 1.6;
const JACKPOT = 2;

/** The angle's way through a spin: it gathers speed, runs past its goal by a third of a slot, and swings back. */
function spinning(from: number, to: number) {
  const points = [from, from - 10, from - 30, to - 100, to - 50, to];
  return (t: number) => {
    const line = [...points];
    for (let last = line.length - 1; last > 0; last--) {
      for (let i = 0; i < last; i++) line[i] = line[i]! + (line[i + 1]! - line[i]!) * t;
    }
    return line[0]!;
  };
}

/** Ten different numbers: those that will be won, and others that might have been. */
export function slotsFor(won: readonly number[]) {
  const slots = new Set(won.slice(0, SLOTS));
  while (slots.size < SLOTS) slots.add(10 * ToolsUtil.random(...FILLERS));
  return ToolsUtil.randomArray([...slots]);
}

export class EgyptTurntable extends PauseFire {
  readonly body!: Node;
  readonly wheel!: Wheel;
  readonly sumLabel!: Label;
  readonly leftNum!: Label;
  /** Announces by how much all of it is multiplied. */
  readonly extreLabel!: Label;

  override start() {
    this.stopFire();
    FishLayer.instance?.playBossBgm(AudioManager.EGYPT_SOUND_TURNTABLE_BG);
  }

  override onDestroy() {
    super.onDestroy();
    FishLayer.instance?.endBossBgm(AudioManager.EGYPT_SOUND_TURNTABLE_BG);
  }

  /** Goes on when the whole prize has been read. */
  async play(parts: readonly number[], extra: number, total: number) {
    const slots = slotsFor(parts);
    const ring = this.wheel.rings[0]!;
    for (const [slot, value] of slots.entries()) buildLabel(ring, slot, value);
    const { y } = this.body;
    this.showLeft(parts.length);
    this.body.y = y + 700;
    await played(this.body, moveTo(FALLS, this.body.x, y, bounceOut), delay(WAITS));
    let sum = 0;
    for (const [i, value] of parts.entries()) {
      await this.spin(slots.indexOf(value));
      sum += value;
      this.showLeft(parts.length - i - 1);
      await this.showSum(sum);
    }
    if (extra) await this.jackpot(extra, total);
  }

  private async spin(slot: number) {
    const ring = this.wheel.rings[0]!;
    AudioManager.instance.playEffect(AudioManager.EGYPT_SOUND_TURNTABLE_ROTATE);
    ring.mark(-1);
    const goal = -(5 * 360 + STEP * (BOTTOM - slot));
    const spin = during(SPINS, () => {
      const way = spinning(((ring.angle % 360) + 360) % 360, goal);
      return (part) => {
        ring.angle = way(part);
      };
    });
    await played(ring, spin);
    ring.mark((slot + SLOTS - 2) % SLOTS);
  }

  private showLeft(spins: number) {
    this.leftNum.text = wordsOf('boss_leftPicks', [spins]);
    this.leftNum.parent!.active = spins > 0;
  }

  private async showSum(sum: number) {
    const { sumLabel } = this;
    AudioManager.instance.playEffect(AudioManager.THIEF_ADDSCORE);
    sumLabel.run(countUp(sum, 0.6));
    await played(sumLabel, scaleTo(0.15, 1.35), scaleTo(0.3, 1, 1, backOut), delay(READ - 0.45));
  }

  /** The wheel trembles, and all that it has given is multiplied. */
  private async jackpot(extra: number, total: number) {
    const { wheel, extreLabel } = this;
    extreLabel.text = `${wordsOf('boss_jackpot')} ×${extra}`;
    extreLabel.place({ active: true, scale: 0.2 });
    wheel.run(forever(sequence(rotateTo(0.03, 0.8), rotateTo(0.03, -0.8))));
    AudioManager.instance.playEffect(AudioManager.EGYPT_SOUND_ROCK);
    await played(extreLabel, scaleTo(0.4, 1, 1, backOut), delay(JACKPOT - 0.8), scaleTo(0.4, 1.25, 1.25, sineInOut));
    wheel.angle = 0;
    extreLabel.active = false;
    await this.showSum(total);
  }
}

/** Writes a number along the ring, digit by digit, so that it stands upright at the bottom. */
function buildLabel(ring: Node, slot: number, value: number) {
  const middle = STEP * (slot + 0.5);
  const put = (letter: string, clockwise: number, { radius, size }: typeof SIGN) => {
    const [x, y] = [-radius * Math.cos(clockwise * DEGREE), radius * Math.sin(clockwise * DEGREE)];
    const label = text('', size, { style: 'white' });
    label.text = letter;
    ring.put(new Node().add(label)).at(x, y, { angle: -(clockwise + 90) });
  };
  const letters = [...String(value)].reverse();
  letters.forEach((letter, i) => put(letter, middle + DIGITS.step * (i - (letters.length - 1) / 2), DIGITS));
  put('x', middle, SIGN);
}
