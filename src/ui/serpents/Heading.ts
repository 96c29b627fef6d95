// Where the head of a serpent looks, and where it has looked on the way behind it: its body follows that.

import { clamp } from '#engine/geometry';
import { turnBetween } from './joints';

/** It climbs less steeply than its way, or its head would leave the sea. */
const LEVEL = 0.3;
/** Radians a second that it can turn. */
const TURNS = 1.9;
/** How fast it rolls over: from one side to the other is 2. */
const ROLLS = 1.6;
/** Its body follows its head at this pace at least, in parts of its size a second: it has unrolled soon after it has turned round. */
const UNROLLS = 0.5;
/** Whoever has been caught lies down so many times as fast. */
const HURRIES = 3;
/** It remembers its heading whenever it has swum this part of its size. */
const EVERY = 0.03;
/** How many headings it remembers. */
const MEMORIES = 80;
/** Units that it can swim in a frame; what jumps further has been put there. */
const STEP = 20;

interface Moment {
  turn: number;
  roll: number;
}

export class Heading {
  /** Radians, as the canvas counts. */
  towards = Math.PI;
  private wanted = Math.PI;
  private side = 1;
  roll = 1;
  private isCaught = false;
  private swum = 0;
  private last?: { x: number; y: number };
  /** The latest first. */
  private readonly trail: Moment[] = [];

  /** How high it is in the sea, if it swims there. */
  get height() {
    return this.last?.y;
  }

  /** Takes over all that it remembers, too: what is steered but never turned would do everything that it has missed at once. */
  takesAfter(former: Heading) {
    Object.assign(this, structuredClone({ ...former }));
  }

  /** It has been caught: wherever it was turning, it comes to lie upright, and looks straight to the side that is nearer. */
  settle() {
    const isRight = Math.cos(this.towards) > 0;
    this.side = isRight ? -1 : 1;
    this.wanted = isRight ? 0 : Math.PI;
    this.isCaught = true;
  }

  steer(angle: number, side: number, x: number, y: number) {
    if (this.isCaught) return;
    const level = side > 0 ? 0 : Math.PI;
    this.wanted = level + turnBetween(level, angle) * LEVEL;
    this.side = -side;
    if (!this.last) {
      this.towards = this.wanted;
      this.roll = this.side;
      this.trail.length = 0;
      this.last = { x, y };
    }
    this.swum += Math.min(STEP, Math.hypot(x - this.last.x, y - this.last.y));
    this.last.x = x;
    this.last.y = y;
  }

  turn(dt: number, size: number) {
    const hurried = this.isCaught ? dt * HURRIES : dt;
    this.roll += clamp(this.side - this.roll, -hurried * ROLLS, hurried * ROLLS);
    const turn = turnBetween(this.towards, this.wanted);
    this.towards += this.last ? clamp(turn, -hurried * TURNS, hurried * TURNS) : turn;
    this.swum += dt * size * UNROLLS;
    while (this.trail.length < MEMORIES) this.trail.push({ turn: this.towards, roll: this.roll });
    for (; this.swum > size * EVERY; this.swum -= size * EVERY) {
      this.trail.unshift(this.trail.pop()!);
      this.remember();
    }
    this.remember();
  }

  private remember() {
    const now = this.trail[0]!;
    now.turn = this.towards;
    now.roll = this.roll;
  }

  /** Turns something as the head was turned, so far behind it. */
  follow(it: Moment, way: number, size: number) {
    const at = way / (size * EVERY);
    const i = Math.min(this.trail.length - 2, Math.floor(at));
    const [here, there] = [this.trail[i]!, this.trail[i + 1]!];
    const share = at - Math.floor(at);
    it.turn = here.turn + turnBetween(here.turn, there.turn) * share;
    it.roll = here.roll + (there.roll - here.roll) * share;
  }
}
