// What a figure in the sea can be told: that it was hit, that it was caught, that it has won. Each answers in its own way,
// ordinary fish to few of these.
import type { Node } from '#engine/node';

interface Spot {
  readonly x: number;
  readonly y: number;
  readonly r: number;
}

export interface Living {
  /** Whether it is shown. */
  readonly active: boolean;
  /** Speed of its strokes; 0 holds it still. */
  pace: number;
  /** It has been hit. */
  flinch?(): void;
  /** It has won, and boasts for so many seconds, or from now on. */
  triumph?(seconds?: number): void;
  /** It raises its weapon, which comes down after `BLOW` seconds: on the ground, or with `high` 1 as high as its face. */
  strike?(high?: number): void;
  /** It has been caught. */
  writhe?(): void;
  /** Told of its way, it turns by itself: degrees, the side that it swims to (1 is right), its place. */
  steer?(angle: number, side: number, x: number, y: number): void;
  /** Where it can be hit, from its middle, with y upwards, if that moves with it. */
  readonly spots?: readonly Spot[];
}

/** Seconds from raising a weapon until it hits the ground. */
export const BLOW = 0.6;

/** Seconds between two blinks. */
const BLINKS_EVERY = 3.7;
/** Seconds for which eyes close. */
const BLINK = 0.13;
/** Whether the eyes of a figure are shut, so many seconds after its life began. */
export const isBlinking = (age: number) => age % BLINKS_EVERY > BLINKS_EVERY - BLINK;

/** Tells all figures in a node. */
export const livingIn = (node: Node, tell: (living: Living) => void) =>
  node.walk((it) => {
    if ('pace' in it) tell(it as unknown as Living);
  });
