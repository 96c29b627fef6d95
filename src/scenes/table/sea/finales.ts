// The death animations of bosses that have no skeleton clip for it. In the first 0.7 seconds the boss stays where it was hit.
// Then it sinks, shrinks or floats away, and makes room for its coins and its sum.

import { speciesWith } from '#core/fish/species';
import { Animation, type Key, type Track } from '#engine/clips';
import { backOut, easeIn, quadOut, sineIn, sineInOut, sineOut } from '#engine/ease';
import { frame } from '#engine/frame';
import type { Node } from '#engine/node';
import { bubbleStream, clip, glow, moving, sparkle } from '#ui';
import { type BlastKind, strike } from '#ui/table';
import type { Fish } from './Fish';
import { FishUtil } from './FishUtil';
import { burstOn, eddy, looksRight, putBehind } from './fireworks';

export interface Finale {
  /** Moves the body. The track is written for a boss that looks to the left. */
  readonly body: Track;
  /** Creates nodes behind the body, which animate by themselves. */
  readonly behind?: () => readonly Node[];
  readonly bursts?: readonly (readonly [after: number, radius: number, kind: BlastKind])[];
}

const keys = (...all: Key[]) => all;

/** A flash of lightning in that direction, from and until so many seconds. */
const crack = (angle: number, after: number, until: number) =>
  moving(
    strike('215,150,255').place({ angle, scale: 1.1 }),
    { on: keys([0, 0], [after, 0], [after, 1], [until, 1], [until, 0]) },
    { loop: false, length: until },
  );

/** Smallest height of a body that rolls over sideways, as a part of its full height. Without it, the body would look flat. */
const GIRTH = 0.55;

/** Keys of `scaleY` for a body that rolls over sideways, faster and faster. With whole turns, it ends belly up. */
function rolls(turns: number, seconds: number): Key[] {
  const at = (halves: number) => seconds * (halves / turns / 2) ** 0.7;
  return Array.from({ length: turns * 2 }, (_, i) => {
    const side = i % 2 ? -1 : 1;
    return keys([at(i), side * GIRTH], [at(i + 0.5), side, sineOut], [at(i + 1), side * GIRTH, sineIn]);
  }).flat();
}

/** Seconds after which a body that sinks has gone. */
const GONE = 1.6;
/** How far down it sinks: not behind the buttons below. */
const DEEP = 90;
/** Its size at the end, since it sinks away from the player. */
const FAR = 0.35;

/** Trembles while lightning breaks out of its shell, and explodes after so many seconds. */
const shatters = (at: number): Finale => ({
  body: {
    x: Array.from({ length: Math.round(at * 20) }, (_, i): Key => [i * 0.05, (i % 2 ? 1 : -1) * i * 0.9]),
    scale: keys([0, 1], [0.1, 0.92], [at - 0.1, 1.2, sineIn], [at, 1.3], [at + 0.1, 0]),
    opacity: keys([at, 1], [at + 0.1, 0]),
  },
  behind: () => [
    moving(glow(300, '200,120,255', 1), { scale: keys([0, 0.2], [at, 1.2, sineIn], [at + 0.35, 0]) }, { loop: false }),
    ...[35, 100, 160, 215, 280, 335].map((angle, i) => crack(angle, 0.15 + i * 0.12, at + 0.05)),
  ],
  bursts: [
    [at - 0.05, 190, 'dark'],
    [at + 0.03, 120, 'dark'],
  ],
});

const FINALES: Readonly<Record<string, Finale>> = {
  /** Spins like a top, and disappears in a whirlpool. */
  whirl: {
    body: {
      angle: keys([0, 0], [0.2, 24, quadOut], [1.58, -1800, easeIn(2)]),
      scale: keys([0, 1], [0.12, 1.2, quadOut], [0.35, 1], [0.9, 1.04], [1.58, 0.06, sineIn]),
      y: keys([0.9, 0], [1.58, -70, sineIn]),
    },
    behind: () => [eddy(0.1, 420, '120,225,255'), eddy(0.3, 320, '190,120,255'), eddy(0.5, 220, '120,225,255')],
    bursts: [[1.48, 80, 'dark']],
  },
  /** Is thrown on its back, kicks, and sinks. */
  overturn: {
    body: {
      y: keys(
        [0, 0],
        [0.2, 56, quadOut],
        [0.45, -12, sineIn],
        [0.54, 12],
        [0.64, -12],
        [0.95, -12],
        [GONE, -DEEP, sineIn],
      ),
      scale: keys([0.95, 1], [GONE, FAR, sineIn]),
      angle: keys([0, 0], [0.45, 180], [0.57, 164], [0.7, 196], [0.83, 168], [0.95, 186], [1.6, 176]),
      opacity: keys([1.35, 1], [1.6, 0]),
    },
    bursts: [[0.42, 110, 'water']],
  },
  /** Swells with water, blows it out, and sinks. */
  spout: {
    body: {
      scaleX: keys([0, 1], [0.12, 0.86], [0.5, 1.3, sineOut], [0.64, 0.84, quadOut], [0.85, 1], [GONE, FAR, sineIn]),
      scaleY: keys([0, 1], [0.12, 0.86], [0.5, 1.34, sineOut], [0.64, 0.8, quadOut], [0.85, 1], [GONE, FAR, sineIn]),
      angle: keys([0.7, 0], [GONE, 48, sineIn]),
      y: keys([0.5, 0], [0.6, 26], [0.75, 0], [GONE, -DEEP, sineIn]),
      opacity: keys([1.3, 1], [1.6, 0]),
    },
    behind: () => [-60, 60].map((x) => bubbleStream().at(x, 70, { scale: 2 })),
    bursts: [
      [0.5, 150, 'water'],
      [0.66, 100, 'water'],
    ],
  },
  /** Rolls over sideways like a crocodile with its prey, and sinks belly up. */
  deathRoll: {
    body: {
      scaleX: keys([1.1, 1], [GONE, FAR, sineIn]),
      scaleY: [...rolls(4, 0.95), [1.1, -1, sineOut], [GONE, -FAR, sineIn]],
      angle: keys([0, 0], [0.95, 14], [GONE, 62, sineIn]),
      y: keys([0, 0], [0.95, -20], [GONE, -DEEP, sineIn]),
      opacity: keys([1.3, 1], [1.6, 0]),
    },
    behind: () => [eddy(0.1, 400, '150,235,255')],
    bursts: [
      [0.3, 80, 'water'],
      [0.75, 110, 'water'],
    ],
  },
  /** Flies off into the distance, where it becomes a twinkling star. */
  kickedOff: {
    body: {
      x: keys([0.12, 0], [1.5, 150, sineOut]),
      y: keys([0, 0], [0.12, -16], [1.5, 130, sineOut]),
      scale: keys([0, 1], [0.12, 1.22, quadOut], [1.5, 0.03, sineIn]),
      angle: keys([0.1, 0], [1.5, -1300]),
    },
    behind: () => [
      moving(
        sparkle(70).at(150, 130),
        { scale: keys([0, 0], [1.4, 0], [1.57, 1.3, backOut], [1.9, 0, sineIn]), angle: keys([1.4, 0], [1.9, 90]) },
        { loop: false },
      ),
    ],
  },
  /** Leaps back three times, then falls over stiffly like a soldier, and sinks. */
  topple: {
    body: {
      x: keys([0, 0], [0.2, 46], [0.4, 84], [0.58, 112]),
      y: keys(
        [0, 0],
        [0.1, 56, quadOut],
        [0.2, 0, sineIn],
        [0.3, 42, quadOut],
        [0.4, 0, sineIn],
        [0.49, 26, quadOut],
        [0.58, 0, sineIn],
        [1, -6],
        [GONE, -DEEP, sineIn],
      ),
      scale: keys([1.1, 1], [GONE, FAR, sineIn]),
      angle: keys([0.6, 0], [0.72, 12], [0.95, -86, sineIn], [1.02, -78], [1.1, -86], [1.6, -104]),
      opacity: keys([1.35, 1], [1.6, 0]),
    },
    bursts: [[0.93, 90, 'water']],
  },
  shatter: shatters(1.45),
  /** The same for one who takes others along: his sum comes later. */
  thunder: shatters(1.7),
  /** Snaps three times, turns on its back, and floats up. */
  bellyUp: {
    body: {
      x: keys([0, 0], [0.1, -70, quadOut], [0.24, 0], [0.34, -50, quadOut], [0.48, 0], [0.56, -26, quadOut], [0.66, 0]),
      angle: keys([0, 0], [0.1, 10], [0.24, -6], [0.34, 8], [0.56, 0], [1, 188, sineInOut], [1.8, 172, sineInOut]),
      y: keys([0.56, 0], [0.7, -16], [1.8, DEEP, sineIn]),
      scale: keys([1, 1], [1.8, FAR, sineIn]),
      opacity: keys([1.5, 1], [1.8, 0]),
    },
    behind: () => [-70, 50].map((x) => bubbleStream().at(x, 0, { scale: 1.7 })),
  },
};

/** The death animation by type of fish, for those that have one. */
export const OWN_FINALES: Readonly<Record<number, Finale>> = Object.fromEntries(
  Object.entries(speciesWith('finale')).map(([type, name]) => [type, FINALES[name]!]),
);

/** The same track for a boss that looks to the right. */
function mirrored(track: Track): Track {
  const turned = (all: readonly Key[] = [[0, 0]]) => all.map(([time, value, ease]): Key => [time, -value, ease]);
  return { ...track, x: turned(track.x), angle: turned(track.angle) };
}

/** Plays a death animation, then removes the fish. */
export function perform(fish: Fish, { body, behind, bursts = [] }: Finale) {
  const { node, fishNode } = fish;
  if (behind) putBehind(fish, behind());
  for (const [after, radius, kind] of bursts) {
    frame.after(after, () => burstOn(fish, { radius, kind, isBehind: true }), node);
  }
  const animation = fishNode.addComponent(new Animation({ finale: clip(looksRight(fish) ? mirrored(body) : body) }));
  animation.once('finished', () => FishUtil.removeFish(node));
  animation.play('finale');
}
