// The backbone of a serpent, from its neck to the end of its tail: it follows the way of the head in waves, and curls up when the serpent
// has been caught.
import { clamp } from '#engine/geometry';
import type { Heading } from './Heading';
import { jointsOf, markBends, place, turnBetween } from './joints';
import type { Kind } from './kits';

/** Joints of the body. */
export const BODY = 46;
/** Joints of the fin at its end. */
export const TAIL = 9;
export const JOINTS = BODY + TAIL;
/** The joint that necks grow from; the body begins there. */
export const SHOULDERS = 5;
/** A bend turns around a point that lies so many times the radius of its body away, or its skin would be crushed within. */
export const ROOMY = 1.3;
/** How far two heads reach out of a coil: so far ahead lies the middle of it all, as a part of its size. */
const HEADS_REACH = 0.28;
/** The part of its body that is half curled up meanwhile. */
const CURLING = 0.5;

/** How much tighter a body coils whose tail doesn't, and by how many radians that flicks at each joint. */
const TIGHT = 1.2;
const FLICKS = 0.05;

/** A body begins round, with these parts of its radius: whoever looks round turns his head away from that end. */
const ROUND = [0.36, 0.84, 0.98];

/** A body is full up to a third of the way, then thinner and thinner, down to what it `ends` with. */
function girthAt(part: number, ends = 0.24) {
  const thin = part < 0.35 ? 1 : Math.max(ends, 1 - 0.78 * ((part - 0.35) / 0.65) ** 1.4);
  return Math.min(1, 0.84 + part * 1.2) * thin;
}

/** The direction after a joint that turns by so much `at most`. */
export const bentBy = (before: number, wanted: number, most: number) =>
  before + clamp(turnBetween(before, wanted), -most, most);

/** Where it turns round, it points to us, and is seen shorter: this part of its length at least. */
const SHORTEST = 0.4;
const foreshortened = (roll: number) => Math.max(SHORTEST, Math.min(1, Math.abs(roll)));

/** How far it bends aside there. */
function wave(i: number, phase: number) {
  if (i >= BODY) return 0;
  const bend = 0.3 + 0.85 * Math.min(1, (i / BODY) * 3.2);
  return bend * Math.sin(i * 0.285 - phase + 0.6);
}

export class Spine {
  readonly joints = jointsOf(JOINTS);
  /** The radius of the body at each joint, as a part of its size. */
  private readonly girth: Float32Array;
  private readonly hasNecks: boolean;

  constructor(
    private readonly kind: Kind,
    private readonly heading: Heading,
  ) {
    this.girth = Float32Array.from(
      { length: JOINTS },
      (_, i) => girthAt(i / BODY, kind.ends) * (ROUND[i] ?? 1) * kind.thick,
    );
    this.hasNecks = kind.heads.length > 1;
  }

  /** Waves run through its joints, along the way that the head has taken. `dying`: how far it has curled up, up to 1. */
  wind(size: number, phase: number, dying: number) {
    const { joints, kind, heading } = this;
    const step = (size * kind.long) / BODY;
    const ahead = size * (this.hasNecks ? 0.12 : 0.4);
    const stiff = this.hasNecks ? SHOULDERS + 2 : 0; // necks fan out only where their shoulders look ahead
    let [x, y] = [Math.cos(heading.towards) * ahead, Math.sin(heading.towards) * ahead];
    for (let i = 0; i < JOINTS; i++) {
      const it = joints[i]!;
      const part = i / BODY;
      heading.follow(it, Math.max(0, i - stiff) * step * 0.8, size);
      let turn = it.turn + wave(i, phase);
      let roll = it.roll + (heading.roll - it.roll) * dying; // or who was just turning round would be tied in a knot
      it.radius = size * this.girth[i]!;
      const before = joints[i - 1];
      if (before) {
        const curled = clamp((dying * (1 + CURLING) - 1 + part) / CURLING, 0, 1);
        turn += (before.turn + this.curl(part, phase) * roll - turn) * curled;
        const most = i < BODY ? 0.29 + 0.25 * curled * part : 0.07;
        roll = before.roll + clamp(roll - before.roll, -0.11, 0.11); // or its skin would tear
        const shorter = Math.min(before.step, step * foreshortened(roll));
        turn = bentBy(before.turn, turn, Math.min(most, shorter / (it.radius * ROOMY)));
      }
      it.roll = roll;
      it.step = step * foreshortened(roll);
      place(it, x, y, turn);
      x -= Math.cos(turn) * it.step;
      y -= Math.sin(turn) * it.step;
    }
    this.centre(Math.round(ahead / step));
    if (dying) this.gather(size, dying);
    markBends(joints, BODY); // the fin is nearly stiff
  }

  /** How it lies when it has curled up, its belly within and its head on top: who is thick lies in wide bends, or would become a disc. */
  private curl(part: number, phase: number) {
    const { long, thick, uncoils } = this.kind;
    const bend = ((0.6 + 0.8 * part) * long) / (BODY * thick * 2.1);
    if (!uncoils) return bend;
    return part < uncoils ? bend * TIGHT : -bend * TIGHT + FLICKS * Math.sin(phase * 2 - part * 6);
  }

  /** What is aimed at its middle meets its body, however that winds. */
  private centre(heart: number) {
    const { x, y } = this.joints[heart]!;
    const [cos, sin] = [Math.cos(this.heading.towards), Math.sin(this.heading.towards)];
    const beside = y * cos - x * sin;
    for (const it of this.joints) {
      it.x += sin * beside;
      it.y -= cos * beside;
    }
  }

  /** It curls up around its middle: the light of its death is there, and its coins. Who has necks needs room for them, too. */
  private gather(size: number, dying: number) {
    const { joints, hasNecks } = this;
    const { towards } = this.heading;
    const ahead = hasNecks ? HEADS_REACH * size : 0;
    const middle = (axis: 'x' | 'y') => {
      const body = joints.reduce((sum, it) => sum + it[axis], 0) / JOINTS;
      return hasNecks ? (body + joints[SHOULDERS]![axis]) / 2 : body;
    };
    const [x, y] = [
      (middle('x') + Math.cos(towards) * ahead) * dying,
      (middle('y') + Math.sin(towards) * ahead) * dying,
    ];
    for (const it of joints) {
      it.x -= x;
      it.y -= y;
    }
  }
}
