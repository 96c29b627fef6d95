// The Egyptian queen's prize wheel. It spins once for each part of the prize; sometimes the sum is multiplied at the end.
import { random, randomArray } from '#core/base/chance';
import { BulletPause } from '#core/popups/BulletPause';
import { AudioManager } from '#core/sound/AudioManager';
import { backOut, bounceOut, sineInOut } from '#engine/ease';
import { wholeTurn } from '#engine/geometry';
import { delay, during, forever, moveBy, moveTo, parallel, played, rotateTo, scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { countUp, swell, wordsOf } from '#ui';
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
const RESTS = 1;
/** Seconds of a spin. */
const SPINS = 2;
/** Seconds from the end of a spin to the next one, while the sum counts up. */
const SUM_READ = 2;
/** Seconds for which the jackpot is announced. */
const JACKPOT_READ = 2;
/** Seconds in which the wheel then rises. */
const RISES = 1.2;
/** How far it rises. */
const HEIGHT = 24;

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
  readonly wheel!: Wheel;
  readonly gold!: Shower;
  readonly sumLabel!: Label;
  /** The spins still to come. */
  readonly leftNum!: Label;
  /** Announces the jackpot, and then shows the factor for the whole prize. */
  readonly extraLabel!: Label;

  override start() {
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
    this.leftNum.text = parts.length;
    await this.fallDown();
    let sum = 0;
    for (const [i, value] of parts.entries()) {
      await this.spin(slots.indexOf(value));
      sum += value;
      this.leftNum.text = parts.length - i - 1;
      await this.showSum(sum);
    }
    this.leftNum.parent!.active = false;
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

  private async spin(slot: number) {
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
    await played(ring, spin);
    ring.mark(slot);
  }

  private async showSum(sum: number) {
    this.gold.burst(20);
    await played(this.sumLabel, parallel(countUp(sum, 0.6), swell(1.35), delay(SUM_READ)));
  }

  /** The whole prize is multiplied: after the announcement, the wheel rises and shakes beside the factor. */
  private async jackpot(extra: number, total: number) {
    const { body, wheel, extraLabel } = this;
    extraLabel.text = wordsOf('queen_jackpot');
    extraLabel.place({ active: true, scale: 0.2 });
    await played(extraLabel, scaleTo(0.4, 1, 1, backOut), delay(JACKPOT_READ - 0.4));
    extraLabel.text = `×${extra}`;
    wheel.run(forever(sequence(rotateTo(0.016, 0.8), rotateTo(0.032, 0))));
    await played(body, moveBy(RISES, 0, HEIGHT, sineInOut));
    wheel.stop();
    wheel.angle = 0;
    extraLabel.active = false;
    await this.showSum(total);
  }
}
