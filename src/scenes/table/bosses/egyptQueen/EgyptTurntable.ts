// The desert queen's prize wheel. It spins once for each part of the prize; sometimes the sum is multiplied at the end.
import { random, randomArray } from '#core/base/chance';
import { BulletPause } from '#core/popups/BulletPause';
import { AudioManager } from '#core/sound/AudioManager';
import { backOut, bounceOut, sineIn, sineInOut } from '#engine/ease';
import { wholeTurn } from '#engine/geometry';
import { delay, during, fadeIn, forever, moveTo, parallel, played, rotateTo, scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { countUp, livingIn, swell, text, wordsOf } from '#ui';
import type { Shower, Wheel } from '#ui/table';
import { FishLayer } from '../../sea/FishLayer';

/** Numbers on the wheel. */
export const SLOTS = 10;
/** The other slots get random multiples of ten, from 50 to 1000. */
const FILLERS = [5, 100] as const;

/** Height at which the number of a spin appears. */
const GAIN = -118;

/** Seconds: the wheel falls down, waits, spins, and shows each number. */
const FALLS = 0.9;
const WAITS = 0.6;
const SPINS = 2;
const READ = 1.4;
const JACKPOT = 2;

/** Distance between two numbers that have been won, which stand beside the wheel. */
const LINE = 58;
/** At the last spin, the player comes nearer to the wheel. */
const NEARER = 1.07;

/** The angle of the wheel during a spin: it speeds up, turns a third of a slot too far, and swings back. */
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

/** The ten different numbers on the wheel: those that the player will win, and random ones. */
export function slotsFor(won: readonly number[]) {
  const slots = new Set(won.slice(0, SLOTS));
  while (slots.size < SLOTS) slots.add(10 * random(...FILLERS));
  return randomArray([...slots]);
}

export class EgyptTurntable extends BulletPause {
  readonly body!: Node;
  readonly queen!: Node;
  readonly wheel!: Wheel;
  readonly gold!: Shower;
  readonly sumLabel!: Label;
  readonly leftNum!: Label;
  /** The number of each spin is added here, from top to bottom, and at last the factor for all of them. */
  readonly wonNode!: Node;
  /** Shows the factor for the whole prize. */
  readonly extraLabel!: Label;

  override start() {
    FishLayer.instance?.playBossBgm(AudioManager.EGYPT_SOUND_TURNTABLE_BG);
  }

  override onDestroy() {
    super.onDestroy();
    FishLayer.instance?.endBossBgm(AudioManager.EGYPT_SOUND_TURNTABLE_BG);
  }

  /** Resolves when the player has seen the whole prize. */
  async play(parts: readonly number[], extra: number, total: number) {
    const slots = slotsFor(parts);
    const ring = this.wheel.rings[0]!;
    for (const [slot, value] of slots.entries()) {
      const field = ring.fields[slot] as Label;
      field.text = `×${value}`;
      field.angle += 180; // upside down, since the pointer is at the bottom
    }
    const { y } = this.body;
    this.showLeft(parts.length);
    this.body.y = y + 700;
    await played(this.body, moveTo(FALLS, this.body.x, y, bounceOut), delay(WAITS));
    let sum = 0;
    const { scale } = this.body;
    for (const [i, value] of parts.entries()) {
      if (i && i === parts.length - 1) this.body.run(scaleTo(SPINS, scale * NEARER, scale * NEARER, sineInOut));
      await this.spin(slots.indexOf(value));
      sum += value;
      this.showLeft(parts.length - i - 1);
      this.note(`+${value}`);
      await this.fly(value);
      await this.showSum(sum);
    }
    if (extra) await this.jackpot(extra, total);
  }

  private async spin(slot: number) {
    const ring = this.wheel.rings[0]!;
    AudioManager.instance.playEffect(AudioManager.EGYPT_SOUND_TURNTABLE_ROTATE);
    ring.mark(-1);
    const goal = (slot * 360) / SLOTS - 5.5 * 360;
    const spin = during(SPINS, () => {
      const way = spinning(wholeTurn(ring.angle), goal);
      return (part) => {
        ring.angle = way(part);
      };
    });
    await played(ring, spin);
    ring.mark(slot);
  }

  /** The number of a spin rises from the bottom of the wheel to its middle. */
  private async fly(value: number) {
    const gain = text(`+${value}`, 60, { style: 'bigWin' });
    this.gold.burst(20);
    livingIn(this.queen, (it) => it.triumph?.(READ));
    this.wheel.put(gain.at(0, GAIN, { scale: 0.3 }));
    await played(
      gain,
      scaleTo(0.25, 1, 1, backOut),
      delay(0.35),
      parallel(moveTo(0.3, 0, 0, sineIn), scaleTo(0.3, 0.5)),
    );
    gain.destroy();
  }

  private note(what: string) {
    const won = text(what, 46, { style: 'gold' });
    this.wonNode.put(won.at(0, -this.wonNode.children.length * LINE, { scale: 2.2, opacity: 0 }));
    won.run(parallel(scaleTo(0.35, 1, 1, backOut), fadeIn(0.15)));
  }

  private showLeft(spins: number) {
    this.leftNum.text = wordsOf('boss_leftPicks', [spins]);
    this.leftNum.parent!.active = spins > 0;
  }

  private async showSum(sum: number) {
    const { sumLabel } = this;
    AudioManager.instance.playEffect(AudioManager.THIEF_ADDSCORE);
    sumLabel.run(countUp(sum, 0.6));
    await played(sumLabel, parallel(swell(1.35), delay(READ)));
  }

  /** The wheel shakes, and the whole prize is multiplied. */
  private async jackpot(extra: number, total: number) {
    const { wheel, extraLabel } = this;
    extraLabel.text = `${wordsOf('boss_jackpot')} ×${extra}`;
    extraLabel.place({ active: true, scale: 0.2 });
    wheel.run(forever(sequence(rotateTo(0.03, 0.8), rotateTo(0.03, -0.8))));
    AudioManager.instance.playEffect(AudioManager.EGYPT_SOUND_ROCK);
    this.gold.burst(60);
    await played(extraLabel, scaleTo(0.4, 1, 1, backOut), delay(JACKPOT - 0.8), scaleTo(0.4, 1.25, 1.25, sineInOut));
    this.note(`×${extra}`);
    wheel.angle = 0;
    extraLabel.active = false;
    await this.showSum(total);
  }
}
