// The desert queen's prize wheel. It spins once for each part of the prize; sometimes the sum is multiplied at the end. A tap brings
// the next number sooner.
import { random, randomArray } from '#core/base/chance';
import { BulletPause } from '#core/popups/BulletPause';
import { AudioManager } from '#core/sound/AudioManager';
import { backOut, bounceOut, sineIn, sineInOut } from '#engine/ease';
import { wholeTurn } from '#engine/geometry';
import {
  delay,
  during,
  fadeIn,
  forever,
  type Motion,
  moveTo,
  parallel,
  played,
  rotateTo,
  scaleTo,
  sequence,
} from '#engine/motion';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { countUp, livingIn, swell, text, wordsOf } from '#ui';
import type { Shower, Wheel } from '#ui/table';
import { CENTRE } from '../../effects/heights';
import type { Prize } from '../../effects/Prize';
import { FishLayer } from '../../sea/FishLayer';

/** Rocks that fall together with the wheel. */
export const ROCKS = 'game/egyptQueen/boss_EgyptQueen_rock';

/** Numbers on the wheel. */
export const SLOTS = 10;
/** The slots without a prize get random multiples of ten: from 5 to 100 tens. */
const FILLER_TENS = [5, 100] as const;

/** Seconds in which the wheel falls into its place. */
const FALLS = 0.9;
/** Seconds from then on until the first spin. */
const RESTS = 0.6;
/** Seconds of a spin. */
const SPINS = 2;
/** Seconds for which each new sum can be read. */
const SUM_READ = 1.4;
/** Seconds for which the factor for the whole prize is shown. */
const JACKPOT_READ = 2;

/** After a tap, everything goes so many times as fast, until the next spin. */
const HURRIES = 5;

/** Height at which the number of a spin appears: above the pointer at the bottom of the wheel. */
const GAIN_Y = -118;
/** Distance between two lines of the list of numbers beside the wheel. */
const LINE = 58;
/** At the last spin, the player comes nearer: everything grows by this factor. */
const NEARER = 1.07;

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
  private pace = 1;

  override start() {
    this.node.on('watchstart', () => void (this.pace = HURRIES), this);
    FishLayer.instance?.playBossBgm(AudioManager.EGYPT_SOUND_TURNTABLE_BG);
  }

  override onDestroy() {
    super.onDestroy();
    FishLayer.instance?.endBossBgm(AudioManager.EGYPT_SOUND_TURNTABLE_BG);
  }

  /** Resolves when the player has seen the whole prize. */
  async play({ fish, hub, stage }: Prize) {
    const { fishDeadSubMuls: parts, fishExtraMul: extra, fishDeadMultiple: total } = fish;
    AudioManager.instance.playEffect(AudioManager.EGYPT_SOUND_ROCK);
    void hub.show(ROCKS, CENTRE, { into: stage, z: 1 });
    const slots = slotsFor(parts);
    this.label(slots);
    this.showLeft(parts.length);
    await this.fallDown();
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

  private label(slots: readonly number[]) {
    for (const [slot, value] of slots.entries()) {
      const field = this.wheel.rings[0]!.fields[slot] as Label;
      field.text = `×${value}`;
      field.angle += 180; // upside down, since the pointer is at the bottom
    }
  }

  private async fallDown() {
    const { x, y } = this.body;
    this.body.y = y + 700;
    await played(this.body, moveTo(FALLS, x, y, bounceOut), delay(RESTS));
  }

  /** These motions, one after the other, at the pace that the player wants. */
  private paced(...motions: Motion[]): Motion {
    return (node) => {
      const run = sequence(...motions)(node);
      return (dt) => run(dt * this.pace) / this.pace;
    };
  }

  private async spin(slot: number) {
    this.pace = 1;
    const ring = this.wheel.rings[0]!;
    AudioManager.instance.playEffect(AudioManager.EGYPT_SOUND_TURNTABLE_ROTATE);
    ring.mark(-1);
    const goal = (slot * 360) / SLOTS - 5.5 * 360; // half a turn more, since the pointer is at the bottom
    const spin = during(SPINS, () => {
      const way = spinning(wholeTurn(ring.angle), goal);
      return (part) => {
        ring.angle = way(part);
      };
    });
    await played(ring, this.paced(spin));
    ring.mark(slot);
  }

  /** The number of a spin rises from the bottom of the wheel to its middle. */
  private async fly(value: number) {
    const gain = text(`+${value}`, 60, { style: 'bigWin' });
    this.gold.burst(20);
    livingIn(this.queen, (it) => it.triumph?.(SUM_READ));
    this.wheel.put(gain.at(0, GAIN_Y, { scale: 0.3 }));
    const lands = parallel(moveTo(0.3, 0, 0, sineIn), scaleTo(0.3, 0.5));
    await played(gain, this.paced(scaleTo(0.25, 1, 1, backOut), delay(0.35), lands));
    gain.destroy();
  }

  /** Adds a line to the list beside the wheel. */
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
    await played(sumLabel, this.paced(parallel(countUp(sum, 0.6), swell(1.35), delay(SUM_READ))));
  }

  /** The wheel shakes, and the whole prize is multiplied. */
  private async jackpot(extra: number, total: number) {
    const { wheel, extraLabel } = this;
    extraLabel.text = `${wordsOf('queen_bonus')} ×${extra}`;
    extraLabel.place({ active: true, scale: 0.2 });
    wheel.run(forever(sequence(rotateTo(0.03, 0.8), rotateTo(0.03, -0.8))));
    AudioManager.instance.playEffect(AudioManager.EGYPT_SOUND_ROCK);
    this.gold.burst(60);
    const grows = scaleTo(0.4, 1.25, 1.25, sineInOut);
    await played(extraLabel, this.paced(scaleTo(0.4, 1, 1, backOut), delay(JACKPOT_READ - 0.8), grows));
    this.note(`×${extra}`);
    wheel.angle = 0;
    extraLabel.active = false;
    await this.showSum(total);
  }
}
