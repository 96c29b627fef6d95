// The death animations of bosses that have no skeleton clip for it. The boss stays where it was hit, as large as it was, until his
// sum takes its place; where none does, light swallows it.

import { speciesWith } from '#core/fish/species';
import { Animation, type Key, type Track } from '#engine/clips';
import { backOut, easeIn, quadOut, sineIn, sineInOut, sineOut } from '#engine/ease';
import { frame } from '#engine/frame';
import type { Node } from '#engine/node';
import { bubbleStream, clip, glow, moving } from '#ui';
import { type BlastKind, strike } from '#ui/table';
import { CENTRE } from '../effects/heights';
import type { Fish } from './Fish';
import { FishUtil } from './FishUtil';
import { burstOn, eddy, farStar, looksRight, putBehind } from './fireworks';

export interface Finale {
  /** Moves the body. The track is written for a boss that looks to the left, or is thrown to the right. */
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
export const GIRTH = 0.55;

/** Keys of `scaleY` for a body that rolls over sideways, faster and faster. With whole turns, it ends belly up. */
function rolls(turns: number, seconds: number): Key[] {
  const at = (halves: number) => seconds * (halves / turns / 2) ** 0.7;
  return Array.from({ length: turns * 2 }, (_, i) => {
    const side = i % 2 ? -1 : 1;
    return keys([at(i), side * GIRTH], [at(i + 0.5), side, sineOut], [at(i + 1), side * GIRTH, sineIn]);
  }).flat();
}

/** Seconds after which a body has gone. */
export const GONE = 1.6;

/** Keys of a body's size that end at that time: it swells once more, and is gone. `side`: -1 for one that lies on its back. */
const swallowed = (at = GONE, side = 1) => keys([at - 0.25, side], [at - 0.1, side * 1.15, sineOut], [at, 0, sineIn]);

/** Keys of `scaleX` for a body that turns round upright, between those times. */
const spins = (rounds: number, from: number, until: number) =>
  Array.from({ length: rounds * 2 }, (_, i): Key[] => {
    const at = (halves: number) => from + ((until - from) * halves) / rounds / 2;
    const side = i % 2 ? -1 : 1;
    return keys([at(i + 0.5), side * GIRTH, sineIn], [at(i + 0.5), -side * GIRTH], [at(i + 1), -side, sineOut]);
  }).flat();

/** How much further it trembles in the end. */
const TREMBLES = 18;

/** Is thrown back, trembles while lightning breaks out of its shell, and explodes after so many seconds. */
export const shatters = (at: number): Finale => ({
  body: {
    x: [
      ...Array.from(
        { length: Math.round(at * 20) },
        (_, i): Key => [i * 0.05, (i % 2 ? 1 : -1) * (9 + (TREMBLES * i * 0.05) / at)],
      ),
      [at, 0],
    ],
    angle: keys([0, 0], [0.15, -32, quadOut], [at, -44]),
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
      scale: keys([0, 1], [0.12, 1.2, quadOut], [0.35, 1], [1.2, 1.04], [1.58, 0.06, sineIn]),
      y: keys([1.2, 0], [1.58, -40, sineIn]),
    },
    behind: () => [eddy(0.1, 420, '120,225,255'), eddy(0.3, 320, '190,120,255'), eddy(0.5, 220, '120,225,255')],
    bursts: [[1.48, 80, 'dark']],
  },
  /** Is thrown on its back, kicks, and sinks. */
  overturn: {
    body: {
      y: keys([0, 0], [0.2, 56, quadOut], [0.45, -12, sineIn], [0.54, 12], [0.64, -12]),
      scale: swallowed(),
      angle: keys(
        [0, 0],
        [0.45, 180],
        ...[164, 196, 168, 192, 170, 188, 174].map((to, i): Key => [0.57 + i * 0.13, to]),
      ),
    },
    bursts: [
      [0.42, 110, 'water'],
      [GONE - 0.1, 130, 'gold'],
    ],
  },
  /** Leans back on its shell, as its own last pose has it, and spins on it like a top: its face stays upright. */
  spinOnShell: {
    body: {
      y: keys([0, 0], [0.2, 30, quadOut], [0.42, -14, sineIn], [0.52, 8], [0.62, -14]),
      angle: keys([0, 0], [0.2, 14, quadOut], [0.42, 0, sineIn], [0.7, -8], [1, 8], [1.3, -6], [GONE, 4]),
      scaleX: keys([0.42, 1], ...spins(3, 0.42, GONE - 0.25), ...swallowed().slice(1)),
      scaleY: swallowed(),
    },
    behind: () => [eddy(0.3, 420, '255,226,140')],
    bursts: [
      [0.4, 120, 'water'],
      [GONE - 0.1, 130, 'gold'],
    ],
  },
  /** Swells with water, and blows it out. */
  spout: {
    body: {
      scaleX: keys([0, 1], [0.12, 0.86], [0.5, 1.3, sineOut], [0.64, 0.84, quadOut], [0.85, 1], ...swallowed()),
      scaleY: keys([0, 1], [0.12, 0.86], [0.5, 1.34, sineOut], [0.64, 0.8, quadOut], [0.85, 1], ...swallowed()),
      angle: keys([0.7, 0], [1.3, 24, sineInOut]),
      y: keys([0.5, 0], [0.6, 26], [0.75, 0]),
    },
    behind: () => [-60, 60].map((x) => bubbleStream().at(x, 70, { scale: 2 })),
    bursts: [
      [0.5, 150, 'water'],
      [0.66, 100, 'water'],
      [GONE - 0.1, 130, 'gold'],
    ],
  },
  /** Rolls over sideways like a crocodile with its prey, and ends belly up. */
  deathRoll: {
    body: {
      scaleX: swallowed(),
      scaleY: [...rolls(4, 0.95), [1.1, -1, sineOut], ...swallowed(GONE, -1)],
      angle: keys([0, 0], [0.95, 14], [GONE, -10, sineInOut]),
      y: keys([0, 0], [0.95, -20]),
    },
    behind: () => [eddy(0.1, 400, '150,235,255')],
    bursts: [
      [0.3, 80, 'water'],
      [0.75, 110, 'water'],
      [GONE - 0.1, 130, 'gold'],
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
        farStar(),
        { scale: keys([0, 0], [1.4, 0], [1.57, 1.3, backOut], [1.9, 0, sineIn]), angle: keys([1.4, 0], [1.9, 90]) },
        { loop: false },
      ),
    ],
  },
  /** Leaps back three times, then falls over stiffly like a soldier. */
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
      ),
      scale: swallowed(),
      angle: keys([0.6, 0], [0.72, 12], [0.95, -86, sineIn], [1.02, -78], [1.1, -86]),
    },
    bursts: [
      [0.93, 90, 'water'],
      [GONE - 0.1, 130, 'gold'],
    ],
  },
  /** Reels like a ship in a storm, and turns over. */
  capsize: {
    body: {
      angle: keys([0, 0], [0.16, 30, quadOut], [0.45, -34, sineInOut], [1.2, 380, sineInOut], [1.4, 352, sineInOut]),
      y: keys([0, 0], [0.16, 46, quadOut], [0.45, -10, sineIn], [0.8, 44, quadOut], [1.15, 0, sineIn]),
      scale: swallowed(1.45),
    },
    behind: () => [eddy(0.15, 460, '255,206,90'), eddy(0.4, 330, '120,225,255')],
    bursts: [
      [0.42, 120, 'water'],
      [1.05, 100, 'water'],
      [1.35, 150, 'gold'],
    ],
  },
  shatter: shatters(1.45),
  /** The same for one who strikes others meanwhile. */
  thunder: shatters(1.7),
  /** Snaps three times, and turns on its back. */
  bellyUp: {
    body: {
      x: keys([0, 0], [0.1, -70, quadOut], [0.24, 0], [0.34, -50, quadOut], [0.48, 0], [0.56, -26, quadOut], [0.66, 0]),
      angle: keys([0, 0], [0.1, 10], [0.24, -6], [0.34, 8], [0.56, 0], [1, 188, sineInOut], [1.8, 172, sineInOut]),
      y: keys([0.56, 0], [0.7, -16], [1.8, 20, sineInOut]),
      scale: swallowed(1.8),
    },
    behind: () => [-70, 50].map((x) => bubbleStream().at(x, 0, { scale: 1.7 })),
    bursts: [[1.7, 130, 'gold']],
  },
};

/** The death animation by type of fish, for those that have one. */
export const OWN_FINALES: Readonly<Record<number, Finale>> = Object.fromEntries(
  Object.entries(speciesWith('finale')).map(([type, name]) => [type, FINALES[name]!]),
);

/** Who ends beside his place is thrown towards the middle of the sea, away from the buttons. All others act by the way they look. */
function isMirrored(fish: Fish, { x }: Track) {
  const thrown = x?.at(-1)?.[1];
  return thrown ? thrown * (CENTRE.x - fish.node.x) < 0 : looksRight(fish);
}

const STILL: readonly Key[] = [[0, 0]];
/** The same keys, or those of the mirror image. */
const turned = (isTurned: boolean, all = STILL) =>
  isTurned ? all.map(([time, value, ease]): Key => [time, -value, ease]) : all;

/** Plays a death animation, then removes the fish. */
export function perform(fish: Fish, { body, behind, bursts = [] }: Finale) {
  const { node, fishNode } = fish;
  const isTurned = isMirrored(fish, body);
  if (behind) putBehind(fish, behind(), isTurned);
  for (const [after, radius, kind] of bursts) {
    frame.after(after, () => burstOn(fish, { radius, kind, isBehind: true }), node);
  }
  const x = turned(isTurned, body.x);
  // wherever he is thrown: he falls on his back, never on his face
  const angle = turned(looksRight(fish), body.angle);
  const animation = fishNode.addComponent(new Animation({ finale: clip({ ...body, x, angle }) }));
  animation.once('finished', () => FishUtil.removeFish(node));
  animation.play('finale');
}
