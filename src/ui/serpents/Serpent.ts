// A great serpent: its long body winds through the sea behind its head, and follows where that has swum. It is not mirrored when it
// turns round: it looks round, always nearly level, and its body rolls. Whoever moves it tells it where it goes (`steer`).
import { Container, Sprite as PixiSprite, Texture } from 'pixi.js';
import { Component } from '#engine/component';
import { clamp, DEGREE, lerp } from '#engine/geometry';
import { Node } from '#engine/node';
import { expect } from '#engine/picture';
import { inBrowser, platform } from '#engine/platform';
import { Whole } from '../figures/Whole';
import { evenStops, once, painted, verticalGradient, wash } from '../paint';
import { Band, type Edge } from './Band';
import { Head, SHADOW } from './Head';
import { Heading } from './Heading';
import { type Joint, jointsOf, Line, markBends, PIECES, place, pointsOn, turnBetween } from './joints';
import { boxOf, type Face, KINDS, type Kind, type Kit, kitsFor } from './kits';
import { Sparks } from './Sparks';
import { BODY, bentBy, JOINTS, ROOMY, SHOULDERS, Spine, TAIL } from './Spine';
import { Tube } from './Tube';

/** Joints of each neck, where it has two heads. */
const NECK = 18;
/** How long it is, as a part of its size. */
const LENGTH = 0.73;
/** So many of them lie within the body, in its own bend: nobody sees where a neck begins. */
const ROOTED = 2;
const POINTS = pointsOn(JOINTS);
/** While heads look round, their necks point to us, and are seen shorter: this part of their length. */
const SHORTER = 0.45;
/** Necks leave the shoulders at this angle, in radians; one that would have to bend by more than that for it begins beside its body. */
const LEAVES = 0.8;
const BENDS = 1.3;
/** The part of the body's own rise that its necks join in. */
const TILTS = 0.4;
/** Heads look up or down by so many radians at most, however steeply it swims. */
const LEVEL = 0.45;
/** Its heads keep below the upper cannons and bars, and above the buttons and the player's cannon. */
const OPEN = { low: 140, high: 550 };
/** Half the height of a head with its horns, and how far its middle is ahead of the neck, as parts of its size. */
const HEAD = { half: 0.27, ahead: 0.17 };
/** Joints that a picture of the skin covers, and one of the comb: they repeat. */
const SKIN = 5.75;
const COMB = 6.5;
/** Joints over which a comb grows to its full height. */
const COMB_GROWS = 14;
/** Where the back is as hollow as can be, a comb sinks by so much, in parts of the radius, but never to the middle: it would be crushed. */
const COMB_SINKS = 1.6;
const COMB_LOWEST = -0.5;
/** Before and behind a hollow, it sinks and rises by so much at each point. */
const COMB_SLOPES = 0.1;
/** Points over which it comes back to its height at the end: the fin begins there, as high. */
const COMB_ENDS = 8;
/** Joints of the fin that the body reaches over: so its end is not seen. */
const OVERLAPS = 3;
/** Circles for hits: one on each head, the others along the body. */
const SPOTS = 10;
/** As it dies, the upper neck sinks by this part, or its head would leave the sea. */
const UPPER_SINKS = 0.4;
/** Legs: the joint, whether it is on our side, and how large it is. */
const LEGS = [
  [14, false, 1],
  [32, false, 0.84],
  [11, true, 1],
  [29, true, 0.84],
] as const;
/** The leg that is still seen when it has curled up. The others would lie in a heap in the middle of the coil. */
const LAST_LEG = 2;
/** What is behind the body is a little darker. */
const BEHIND = 0xa8a0c8;
/** Where its shadow falls, as parts of its size. */
const SHADE = [0.09, 0.2] as const;
/** Seconds in which it curls up as it dies, from the end of its tail on: curling all at once, it would stand upright, taller than the sea. */
const CURLS = 0.5;
/** The pain of a hit begins at 1, and loses so much of that in a second. */
const EASES = 1.6;
/** How far it throws its head back as it laughs, in radians, and how fast. */
const LAUGHS = { back: 0.14, rate: 13 };
/** Then it can be frightened anew, however often it is hit: 0.9 s later, like other great fish. */
const RECOVERED = 1 - 0.9 * EASES;
/** Radians a second by which its waves run on, at half of its usual pace. */
const WAVES = 2.1;

/** How much broader than a body its soft shadow is. */
const SPREADS = 1.35;
/** So many joints before the fin, the shadow begins to widen into that of the fin: slowly, or its edge would look like a saw. */
const WIDENS = 6;
/** How much broader than the body its shadow is at each point, as a part of its size. */
const WIDTHS = Float32Array.from({ length: POINTS }, (_, i) => {
  const along = (i / PIECES - BODY + WIDENS) / (TAIL + WIDENS);
  return Math.sin(clamp(along, 0, 1) * Math.PI) ** 2 * 0.09;
});
/** Joints over which a shadow fades away at its ends. */
const FADES = 5;

/** From nothing to full darkness and back, in so many steps of which some fade. */
const softly = (steps: number, fades: number) =>
  Array.from({ length: steps }, (_, i) => {
    const share = Math.min(1, i / fades, (steps - 1 - i) / fades);
    return `rgba(0,0,0,${share * share * (3 - 2 * share)})`;
  });

/** Soft on all sides, for so many joints. */
const softLine = once((joints: number) =>
  painted(128, 64, 0, (ctx) => {
    wash(ctx, [0, 0, 128, 64], verticalGradient(ctx, 0, 64, ...softly(13, 6)));
    ctx.globalCompositeOperation = 'destination-in';
    wash(ctx, [0, 0, 128, 64], evenStops(ctx.createLinearGradient(0, 0, 128, 0), softly(joints, FADES)));
  }),
);

/** A soft shadow along joints. */
function softBand(count: number) {
  const band = new Band(count);
  band.mesh.texture = softLine(count).texture;
  band.mesh.alpha = SHADOW;
  return band;
}

/** One of several necks, from its head to the shoulders. */
class Neck {
  readonly joints = jointsOf(NECK);
  readonly line = new Line(NECK);
  readonly comb = new Band(NECK - 5, 2);
  readonly shade = softBand(NECK);
  readonly tube: Tube;
  readonly root: Edge = new Float32Array(pointsOn(NECK));
  readonly crest: Edge = new Float32Array(pointsOn(NECK));
  readonly shadow: Edge = new Float32Array(pointsOn(NECK));

  /** The first one grows from behind the shoulders, the others lie above them. */
  constructor(readonly which: number) {
    this.tube = new Tube(NECK, 3.4, which > 0 ? [1, 1] : [0, 0]);
  }
}

/** How far from the middle of a body its comb grows, in parts of its radius: from within the back. */
const ROOT = 0.4;
/** How far the combs of necks reach. */
const NECK_CREST = 2;

export class Serpent extends Node {
  /** 0 holds it still, as ice does. */
  pace: number;
  /** Where it can be hit, from its middle, with y upwards: the heads, then the body. They move with it. */
  readonly spots = Array.from({ length: SPOTS }, () => ({ x: 0, y: 0, r: 0 }));
  readonly whole = new Whole();
  private readonly spine: Spine;
  private readonly joints: readonly Joint[];
  private readonly line = new Line(JOINTS);
  private readonly root: Edge = new Float32Array(POINTS);
  private readonly crest: Edge = new Float32Array(POINTS);
  private readonly fin: Edge = new Float32Array(POINTS);
  private readonly shadow: Edge = new Float32Array(POINTS);
  /** Joints before its body begins. */
  private readonly ahead: number;
  /** How much of its height the comb has reached at each point. */
  private readonly grown: Float32Array;
  private readonly body: Tube;
  private readonly comb: Band;
  private readonly tail = new Band(TAIL);
  private readonly shade: Band;
  private readonly heads: readonly Head[];
  private readonly necks: readonly Neck[];
  readonly legs: readonly PixiSprite[];
  private readonly sparks?: Sparks;
  private readonly heading = new Heading();
  private phase = platform.random() * 6;
  private time = 0;
  /** Below 0, it hurts no more, and it can't be frightened again yet. */
  private pain = RECOVERED;
  /** How far it has curled up. */
  private dying = 0;
  private isAwake = false;
  /** Until then, it makes another face than usual. */
  private faceUntil = 0;

  constructor(
    private readonly kind: Kind,
    size: number,
    { pace = 1 }: { pace?: number } = {},
  ) {
    const art = new Container();
    super(art);
    art.addChild(this.whole);
    this.pace = pace;
    this.spine = new Spine(kind, this.heading);
    this.joints = this.spine.joints;
    const { heads, paws, whiskers, head, cries } = kind;
    this.heads = heads.map((colours) => new Head(colours, head, cries, !!whiskers));
    this.necks = heads.length > 1 ? heads.map((_, i) => new Neck(i)) : [];
    this.legs = paws ? LEGS.map(([, isNear]) => this.leg(isNear)) : [];
    this.ahead = this.necks.length ? SHOULDERS : 0;
    this.grown = Float32Array.from({ length: POINTS }, (_, i) =>
      clamp((i / PIECES - this.ahead - kind.combFrom) / COMB_GROWS, 0, 1),
    );
    const joints = BODY - this.ahead;
    this.body = new Tube(joints + OVERLAPS, (joints + OVERLAPS) / SKIN, [this.necks.length ? 1 : 0, 1]);
    this.comb = new Band(joints + 1, joints / COMB); // it meets the fin at its end
    this.shade = softBand(JOINTS - this.ahead);
    if (kind.sparks) this.sparks = new Sparks();
    this.pile();
    this.whole.visible = false; // it would be black without its skin
    this.setSize(size, size * 0.8);
    this.addComponent(new Life());
    this.swim(0);
  }

  private leg(isNear: boolean) {
    const [left, top, width, height] = boxOf(this.kind.body, 'paw');
    const anchor = { x: (74 - left) / width, y: (14 - top) / height };
    return new PixiSprite({ texture: Texture.EMPTY, anchor, tint: isNear ? 0xffffff : BEHIND });
  }

  private get shadows() {
    return [this.shade.mesh, ...this.necks.map((neck) => neck.shade.mesh), ...this.heads.map((it) => it.shade)];
  }

  /** From below: shadows, far legs, comb, tail, body, near legs, heads; the first neck behind the shoulders. */
  private pile() {
    const { necks, heads, legs, comb, tail, body, sparks } = this;
    const [far, near] = [legs.slice(0, 2), legs.slice(2)];
    const parts: Container[] = [...this.shadows];
    parts.push(...far);
    if (this.kind.comb) parts.push(comb.mesh);
    if (necks[0]) parts.push(necks[0].comb.mesh, necks[0].tube.mesh);
    parts.push(...(this.kind.rattles ? [body.mesh, tail.mesh] : [tail.mesh, body.mesh]), ...near);
    heads.forEach((head, i) => {
      if (i && necks[i]) parts.push(necks[i].comb.mesh, necks[i].tube.mesh);
      parts.push(head.art);
    });
    if (sparks) parts.push(...sparks.flashes);
    this.whole.addChild(...parts);
  }

  /** Many are built ahead and never shown: only the first frame of its life asks for its pictures. */
  wake() {
    if (this.isAwake || !inBrowser) return;
    this.isAwake = true;
    expect(kitsFor(this.kind).then((kits) => kits && this.isValid && this.dress(kits)));
  }

  private dress([own, ...kits]: readonly Kit[]) {
    this.whole.visible = true;
    this.body.dress(own!.skin);
    this.comb.mesh.texture = own!.comb;
    this.tail.mesh.texture = own!.parts.tail;
    for (const leg of this.legs) leg.texture = own!.parts.paw;
    this.heads.forEach((head, i) => {
      head.dress(kits[i]!);
    });
    for (const neck of this.necks) {
      const { skin, comb } = kits[neck.which]!;
      neck.tube.dress(skin, own!.skin);
      neck.comb.mesh.texture = comb;
    }
    this.carryLegs(this.width); // until now they were one pixel, stretched: a paw would cover the screen
  }

  /** Its way: where it goes in degrees, the side that it swims to (1 is right), and where it is. */
  steer(angle: number, side: number, x: number, y: number) {
    this.heading.steer(-angle * DEGREE, side, x, y);
  }

  /** Takes the place of another serpent, in the midst of its movement. */
  takesAfter(former: Serpent) {
    this.phase = former.phase;
    this.time = former.time;
    this.pain = former.pain;
    this.heading.takesAfter(former.heading);
    this.heads.forEach((head, i) => {
      head.takesAfter(former.heads[i]!);
    });
    this.swim(0);
  }

  /** It has been hit. */
  flinch() {
    if (this.pain <= RECOVERED) this.pain = 1;
  }

  /** It has been caught: it cries out with wide eyes, and curls up. */
  writhe() {
    if (!this.dying) this.heading.settle();
    this.dying ||= 0.001;
    this.faceUntil = 0;
    for (const head of this.heads) head.isCaught = true;
  }

  /** It throws what it has at its enemies, until it has won. */
  strike() {
    this.makeFace('roar');
  }

  /** It has won. */
  triumph(seconds = Number.POSITIVE_INFINITY) {
    this.makeFace('glad', seconds);
  }

  private makeFace(face: Face, seconds = Number.POSITIVE_INFINITY) {
    this.faceUntil = this.time + seconds;
    for (const head of this.heads) head.face = face;
  }

  /** The face that it makes by itself: who swims freely taunts its hunters, and begins anew after any face that it was told to make. */
  private taunt() {
    const { taunts } = this.kind;
    if (!taunts || this.dying) return;
    let left = (this.time - this.faceUntil) % taunts.reduce((sum, [seconds]) => sum + seconds, 0);
    for (const [seconds, face] of taunts) {
      left -= seconds;
      if (left < 0) return face;
    }
  }

  /** One frame of its life. */
  swim(dt: number) {
    const size = this.width;
    if (!size || (!this.pace && dt)) return;
    this.time += dt;
    this.phase += dt * WAVES * (0.5 + this.pace);
    if (this.dying) this.dying = Math.min(1, this.dying + dt / CURLS);
    if (this.time > this.faceUntil) for (const head of this.heads) head.face = this.taunt();
    this.castShade();
    this.pain = this.dying ? 1 : Math.max(RECOVERED, this.pain - dt * EASES);
    this.heading.turn(dt, size);
    this.spine.wind(size, this.phase, this.dying);
    for (const neck of this.necks) this.fork(neck.joints, neck.which, size);
    this.keepInSight(size * this.kind.head);
    this.layBody(size);
    this.carryLegs(size);
    const isStriking = this.heads[0]!.face === 'roar' && !this.dying; // caught, it has other lightning around it
    this.sparks?.flash(this.joints, BODY - 6, this.time, isStriking);
    this.markBody();
    if (this.necks.length) for (const neck of this.necks) this.carryNeck(neck, size);
    else this.carryHead(this.heads[0]!, 0, this.joints[1]!, 0.5, size);
  }

  /** There is light behind whoever dies: a shadow on it would be a grey patch in the middle of the coil. */
  private castShade() {
    const alpha = SHADOW * (1 - this.dying);
    if (alpha !== this.shade.mesh.alpha) for (const it of this.shadows) it.alpha = alpha;
  }

  private layBody(size: number) {
    const { joints, line, kind, ahead } = this;
    line.follow(joints);
    this.spread(size);
    this.shade.lay(line, ahead, this.shadow);
    this.shade.mesh.position.set(SHADE[0] * size, SHADE[1] * size);
    if (kind.comb) this.comb.lay(line, ahead, this.root, this.crest);
    this.tail.lay(line, BODY, this.fin);
    this.body.lay(line, ahead);
  }

  /** How far its edges lie from its line. */
  private spread(size: number) {
    const { root, crest, fin, shadow } = this;
    const { radius, roll, bend } = this.line;
    const { comb, tail } = this.kind;
    let high = comb;
    for (let i = 0; i < POINTS; i++) {
      const back = -roll[i]! * radius[i]!;
      const hollow = clamp(-back * bend[i]! * ROOMY, 0, 1) * clamp((BODY * PIECES - i) / COMB_ENDS, 0, 1);
      high = Math.min(high + COMB_SLOPES, Math.max(COMB_LOWEST, comb - COMB_SINKS * hollow));
      crest[i] = high;
      root[i] = back * ROOT;
      shadow[i] = radius[i]! * SPREADS + WIDTHS[i]! * size;
    }
    for (let i = POINTS - 1; i >= 0; i--) {
      high = Math.min(high + COMB_SLOPES, crest[i]!);
      crest[i] = -roll[i]! * radius[i]! * (1 + this.grown[i]! * high);
    }
    // it turns over as a whole, so that light falls on it from above
    fin.fill(size * tail * (this.joints[BODY]!.roll < 0 ? -1 : 1), BODY * PIECES);
  }

  private carryHead(head: Head, which: number, neck: Joint, follows: number, size: number) {
    const { towards, roll } = this.heading;
    const ahead = size * HEAD.ahead * this.kind.head;
    const radius = size * 0.2 * this.kind.head;
    this.mark(which, neck.x - roll * ahead, neck.y, radius);
    const laughs = head.face === 'glad' ? LAUGHS.back * Math.sin(this.time * LAUGHS.rate) ** 2 : 0;
    const turn = towards + turnBetween(towards, neck.turn) * follows;
    const up = clamp(Math.asin(-Math.sin(turn)), -LEVEL, LEVEL) + laughs;
    head.carry(neck, roll, up, size, this.phase + which * 2, this.time, Math.max(0, this.pain));
  }

  /** However steeply it climbs or turns round, the whole serpent makes room before a head would be hidden. */
  private keepInSight(size: number) {
    const { height } = this.heading;
    if (height === undefined) return; // it is not in the sea
    const rows = [this.joints, ...this.necks.map(({ joints }) => joints)];
    const heads = (this.necks.length ? rows.slice(1) : rows).map((row) => height - row[1]!.y);
    const half = HEAD.half * size;
    const under = Math.max(0, OPEN.low + half - Math.min(...heads));
    const over = Math.max(0, Math.max(...heads) - OPEN.high + half);
    const away = (under - over) * (1 - this.dying);
    for (const row of rows) for (const it of row) it.y -= away;
  }

  private carryNeck(neck: Neck, size: number) {
    const { joints, line, which, root, crest, shadow } = neck;
    line.follow(joints);
    for (let i = 0; i < root.length; i++) {
      const radius = line.radius[i]!;
      root[i] = -line.roll[i]! * radius * ROOT;
      crest[i] = -line.roll[i]! * radius * NECK_CREST;
      shadow[i] = radius * SPREADS;
    }
    neck.tube.lay(line);
    neck.comb.lay(line, 0, root, crest);
    neck.shade.lay(line, 0, shadow);
    neck.shade.mesh.position.set(SHADE[0] * size, SHADE[1] * size);
    this.carryHead(this.heads[which]!, which, joints[1]!, 0.6, size);
  }

  /** From the shoulders to its head: up or down, then forward again. While it looks round, that is towards us. */
  private fork(joints: readonly Joint[], which: number, size: number) {
    const from = this.joints[SHOULDERS]!;
    const free = NECK - 1 - ROOTED;
    const { towards, roll } = this.heading;
    const up = which > 0 ? 1 : -1;
    const spread = which > 0 ? 1 - UPPER_SINKS * this.dying : 1;
    const tilt = Math.sin(towards) * TILTS;
    const step = ((size * LENGTH) / free) * lerp(SHORTER, 1, Math.abs(roll * Math.cos(towards)));
    // a body that rises or dives points away from where one of them goes: that one leaves it without a bend
    const leaves = turnBetween(from.turn, Math.atan2(-up * Math.sin(LEAVES), -roll * Math.cos(LEAVES)));
    const turned = leaves * clamp(Math.abs(leaves) - BENDS, 0, 1);
    const start = from.turn + turned;
    let { x, y } = from;
    for (let i = 0; i < ROOTED; i++) {
      const { turn, step } = this.joints[SHOULDERS + i]!;
      x -= Math.cos(turn + turned) * step;
      y -= Math.sin(turn + turned) * step;
      const it = Object.assign(joints[free + 1 + i]!, this.joints[SHOULDERS + 1 + i]);
      place(it, x, y, it.turn + turned);
    }
    ({ x, y } = from);
    let before = start;
    for (let i = free; i >= 0; i--) {
      const part = 1 - i / free;
      const out = Math.sin(Math.min(1, part * 1.25) * Math.PI) * 1.05 - Math.max(0, part - 0.8) * 1.6;
      const sway = Math.sin(this.phase * 0.8 + part * 3 + which * 2.2) * 0.22 * Math.min(1, part * 3);
      const rises = up * (out * spread + sway) - tilt;
      const own = Math.min(1, part * 3.5);
      const wanted = Math.atan2(
        lerp(Math.sin(start), -Math.sin(rises), own),
        lerp(Math.cos(start), -Math.cos(rises) * roll, own),
      );
      const it = joints[i]!;
      it.radius = size * this.kind.thick * (0.98 - 0.24 * part);
      it.step = step;
      it.roll = from.roll;
      before = bentBy(before, wanted, step / (it.radius * ROOMY));
      place(it, x, y, before);
      x += Math.cos(before) * step;
      y += Math.sin(before) * step;
    }
    markBends(joints);
  }

  // ── where it can be hit ──

  private markBody() {
    const heads = this.heads.length;
    const count = SPOTS - heads;
    for (let i = 0; i < count; i++) {
      const { x, y, radius } = this.joints[2 + Math.round((i * (BODY - 8)) / (count - 1))]!;
      this.mark(heads + i, x, y, radius * 1.25);
    }
  }

  private mark(i: number, x: number, y: number, r: number) {
    const spot = this.spots[i]!;
    spot.x = x;
    spot.y = -y;
    spot.r = r;
  }

  /** Legs hang half, follow half, and paddle. */
  private carryLegs(size: number) {
    for (let i = 0; i < this.legs.length; i++) {
      const leg = this.legs[i]!;
      const [at, isNear, large] = LEGS[i]!;
      const { x, y, ax, ay, radius, roll, turn } = this.joints[at]!;
      const [, , width, height] = boxOf(this.kind.body, 'paw');
      const scale = (size / 480) * large * (i === LAST_LEG ? 1 : 1 - this.dying);
      const side = Math.sign(roll) || 1;
      const level = side > 0 ? Math.PI : 0;
      const paddle = -0.3 + 0.35 * Math.sin(this.phase + at * 0.3 + (isNear ? 0 : 1.4));
      leg.position.set(x + ax * radius * 0.3 * roll, y + ay * radius * 0.3 * roll);
      leg.rotation = turnBetween(level, turn) * 0.5 + level - Math.PI + side * paddle;
      leg.setSize(width * scale, height * scale * Math.max(0.35, Math.abs(roll)));
      leg.scale.y = side * Math.abs(leg.scale.y); // a new size keeps the old sign
    }
  }
}

class Life extends Component {
  override update(dt: number) {
    const serpent = this.node as Serpent;
    serpent.wake();
    serpent.swim(dt);
  }

  /** When all others have set their opacity: a frame later, its shadow would be seen before itself. */
  override lateUpdate() {
    (this.node as Serpent).whole.fade();
  }
}

export const isSerpent = (skin: string) => skin in KINDS;

/** One whose body is a little more than twice as long as `size`. */
export const serpent = (skin: string, size: number, look?: { pace?: number }) => new Serpent(KINDS[skin]!, size, look);
