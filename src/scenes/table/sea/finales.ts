// The death animations of bosses that have no skeleton clip for it. In the first 0.7 seconds the boss stays where it was hit.
// Then it sinks, shrinks or floats away, and makes room for its coins and its sum.

import { speciesWith } from '#core/fish/species';
import { Animation, type Key, type Track } from '#engine/clips';
import { easeIn, quadOut, sineIn } from '#engine/ease';
import { frame } from '#engine/frame';
import type { Node } from '#engine/node';
import { clip, glow, moving } from '#ui';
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
