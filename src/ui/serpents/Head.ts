// The head of a serpent: mane, jaw, skull and eyelid turn around the neck; whiskers bow out of the nose and stream back.
import { Container, Sprite as PixiSprite, Texture } from 'pixi.js';
import { platform } from '#engine/platform';
import { gridOver, Skin } from '../bending';
import { fillCircle, once, painted, radialGradient } from '../paint';
import { isBlinking } from '../sea/living';
import { Band } from './Band';
import { type Joint, jointsOf, Line, place } from './joints';
import { AHEAD, boxOf, canLookAhead, type Face, facesOf, type Kit } from './kits';

// places in the picture of a head
const NECK = [186, 150] as const;
/** The jaw turns around it. */
const HINGE = [168, 168] as const;
/** The whiskers grow from it. */
const NOSE = [34, 132] as const;
/** Parts that are one picture each. */
const TURNING = ['jaw', 'skull', 'lid', 'startled'] as const;
/** So many units of the size of a serpent fill its head. */
const UNITS = 455;

/** Joints of a whisker. */
const STRAND = 11;
/** How far along a whisker each joint lies, from 0 to 9. */
const ALONG = Array.from({ length: STRAND }, (_, i) => (i / (STRAND - 1)) * 9);
/** By how many radians a whisker turns at each joint: by `bow` away from the nose, then round and back along the head. */
const bowed = (bow: number, straightFrom: number) =>
  ALONG.map((along) => bow * (1 - Math.min(1, along / straightFrom)) ** 1.1);
/** How each whisker bows, and the length of a piece. */
const WHISKERS = [
  { bows: bowed(-2.1, 5), piece: 19 },
  { bows: bowed(2.5, 6.5), piece: 24.3 },
] as const;
/** Points of the mane, across. */
const COLUMNS = 6;
/** Points of the mane, down. */
const ROWS = 4;
/** Up to this x, the skull holds the mane. */
const HELD = 170;
/** So much further back, it flies with its whole strength. */
const FLIES = 170;

/** As long as it is in more pain than this, it stares. */
const STARTLED = 0.2;

/** While it looks round, it keeps this part of its width: nobody sees one as thin as paper. */
const THINNEST = 0.6;
/** Below 1: who is just mirrored stays broad for long, and then turns quickly. */
const TURNS_LATE = 0.3;
/** Halfway round, it looks at us: between these parts of its way to either side, that face is seen. */
const AHEAD_FROM = 0.62;
/** How far its middle is ahead of the neck then, in the picture of a head, if it looked to the side. */
const AHEAD_OF_NECK = 46;

const softSpot = once(() =>
  painted(64, 64, 0, (ctx) =>
    fillCircle(ctx, 32, 32, 32, radialGradient(ctx, 32, 32, 0, 32, 'rgba(0,0,0,1)', 'rgba(0,0,0,.7)', 'rgba(0,0,0,0)')),
  ),
);

/** How dark the shadow of a serpent is. */
export const SHADOW = 0.3;

export class Head {
  readonly art = new Container();
  readonly shade = new PixiSprite({ texture: softSpot().texture, anchor: 0.5, alpha: SHADOW });
  private readonly turned = new Container();
  private readonly mane = new Skin({ geometry: gridOver(COLUMNS, ROWS), texture: Texture.EMPTY });
  private readonly jaw: PixiSprite;
  private readonly skull: PixiSprite;
  private readonly lid: PixiSprite;
  /** The eye of one who is hit or caught. */
  private readonly startled: PixiSprite;
  /** Its face when it looks at us. */
  private readonly ahead?: PixiSprite;
  private readonly faces: readonly { readonly name: Face; readonly art: PixiSprite }[];
  private readonly whiskers: readonly Band[];
  private readonly strands = [jointsOf(STRAND), jointsOf(STRAND)];
  private readonly line = new Line(STRAND);
  isCaught = false;
  /** What it shows instead of its usual face, if it has that one. */
  face?: Face;
  /** Seconds by which it breathes and blinks ahead of others. */
  private age = platform.random() * 4;

  constructor(
    private readonly colours: string,
    private readonly large: number,
    /** Radians by which it opens its mouth when it is hurt. */
    private readonly cries: number,
    hasWhiskers: boolean,
  ) {
    const part = (name: (typeof TURNING)[number] | Face | typeof AHEAD, [x, y]: readonly [number, number]) => {
      const [left, top, width, height] = boxOf(colours, name);
      const sprite = new PixiSprite({
        texture: Texture.EMPTY,
        anchor: { x: (x - left) / width, y: (y - top) / height },
      });
      sprite.position.set(x, y);
      return sprite;
    };
    this.jaw = part('jaw', HINGE);
    this.skull = part('skull', NECK);
    this.lid = part('lid', NECK);
    this.turned.pivot.set(...NECK);
    this.startled = part('startled', NECK);
    this.faces = facesOf(colours).map((name) => ({ name, art: part(name, NECK) }));
    this.turned.addChild(this.mane, this.jaw, this.skull, this.lid, this.startled, ...this.faces.map(({ art }) => art));
    if (canLookAhead(colours)) this.ahead = part(AHEAD, NECK);
    this.whiskers = hasWhiskers ? [new Band(STRAND), new Band(STRAND)] : [];
    this.art.addChild(this.turned);
    if (hasWhiskers) {
      this.art.addChildAt(this.whiskers[0]!.mesh, 0);
      this.art.addChild(this.whiskers[1]!.mesh);
    }
    if (this.ahead) this.art.addChild(this.ahead);
  }

  /** Breathes and blinks like another one. */
  takesAfter({ age }: Head) {
    this.age = age;
  }

  dress({ parts }: Kit) {
    this.mane.texture = parts.mane;
    const turning = TURNING.map((name) => ({ name, art: this[name] }));
    for (const { name, art } of [...turning, ...this.faces]) {
      const [, , width, height] = boxOf(this.colours, name);
      art.texture = parts[name];
      art.setSize(width, height);
    }
    for (const { mesh } of this.whiskers) mesh.texture = parts.whisker;
    if (this.ahead) this.ahead.texture = parts.ahead;
  }

  /** `side`: which way it faces, from left (1) to right (-1); `up`: by how many radians it looks up; `pain`: how wide it cries. */
  carry(neck: Joint, side: number, up: number, size: number, phase: number, time: number, pain: number) {
    const scale = (size / UNITS) * this.large;
    const { turned, shade } = this;
    const age = this.age + time;
    const broad = this.ahead ? Math.abs(side) : Math.abs(side) ** TURNS_LATE;
    const wide = Math.max(THINNEST, broad) * Math.sign(side || 1);
    const turn = side < 0 ? up * side : Math.PI + up * side;
    const ahead = size * 0.15;
    shade.position.set(neck.x + Math.cos(turn) * ahead + size * 0.09, neck.y + Math.sin(turn) * ahead + size * 0.2);
    shade.setSize(scale * 400, scale * 300);
    shade.rotation = turn;
    turned.position.set(neck.x, neck.y);
    turned.rotation = up * side;
    turned.scale.set(scale * wide, scale);
    this.jaw.rotation = -0.04 - 0.05 * Math.sin(age * 1.7) - this.cries * pain;
    this.look(pain, age);
    this.waveMane(phase);
    this.lookAhead(neck, side, scale);
    for (let i = 0; i < this.whiskers.length; i++) this.streamBack(i, neck, turn, scale, wide, phase);
  }

  private look(pain: number, age: number) {
    const isHurt = pain > STARTLED;
    const face = this.face ?? (isHurt && !this.isCaught ? 'fierce' : undefined);
    const isUsual = !this.faces.some(({ name }) => name === face);
    const isStartled = this.isCaught || isHurt;
    for (const { name, art } of this.faces) art.alpha = name === face ? 1 : 0;
    this.jaw.alpha = this.skull.alpha = isUsual ? 1 : 0;
    this.startled.alpha = isUsual && isStartled ? 1 : 0;
    this.lid.alpha = isUsual && !isStartled && isBlinking(age) ? 1 : 0;
  }

  private lookAhead({ x, y }: Joint, side: number, scale: number) {
    const { ahead, turned } = this;
    if (!ahead) return;
    const looksAhead = Math.abs(side) < AHEAD_FROM; // from one frame to the next: fading into each other, they would be a ghost
    ahead.visible = looksAhead;
    turned.visible = !looksAhead;
    for (const { mesh } of this.whiskers) mesh.visible = !looksAhead;
    if (!looksAhead) return;
    ahead.position.set(x - side * AHEAD_OF_NECK * scale, y);
    const [, , width, height] = boxOf(this.colours, AHEAD);
    ahead.setSize(width * scale * Math.sqrt(1 - side * side), height * scale);
  }

  private waveMane(phase: number) {
    const [left, top, width, height] = boxOf(this.colours, 'mane');
    const points = this.mane.geometry.positions;
    for (let i = 0; i < COLUMNS * ROWS; i++) {
      const [column, row] = [i % COLUMNS, Math.floor(i / COLUMNS)];
      const [x, y] = [left + (column / (COLUMNS - 1)) * width, top + (row / (ROWS - 1)) * height];
      const loose = Math.max(0, x - HELD) / FLIES;
      points[i * 2] = x + Math.sin(phase * 1.3 + row) * 7 * loose;
      points[i * 2 + 1] = y + Math.sin(phase * 1.6 - column * 0.9) * 15 * loose;
    }
    this.mane.moved();
  }

  private streamBack(which: number, neck: Joint, turn: number, scale: number, wide: number, phase: number) {
    const { rotation } = this.turned;
    const [cos, sin] = [Math.cos(rotation), Math.sin(rotation)];
    const fromX = (NOSE[0] + which * 20 - NECK[0]) * scale * wide;
    const fromY = (NOSE[1] + which * 8 - NECK[1]) * scale;
    let [x, y] = [neck.x + fromX * cos - fromY * sin, neck.y + fromX * sin + fromY * cos];
    const { bows, piece } = WHISKERS[which]!;
    const reach = scale * piece;
    const strand = this.strands[which]!;
    for (let i = 0; i < STRAND; i++) {
      const joint = strand[i]!;
      const along = ALONG[i]!;
      const sway = 0.5 * Math.sin(along * 0.7 - phase * 1.3 + which) * Math.min(1, along / 5);
      place(joint, x, y, turn + Math.sign(wide) * (bows[i]! + sway));
      x -= Math.cos(joint.turn) * reach;
      y -= Math.sin(joint.turn) * reach;
      joint.radius = scale * 9;
    }
    this.line.follow(strand);
    this.whiskers[which]!.lay(this.line, 0, this.line.radius);
  }
}
