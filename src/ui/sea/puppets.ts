// Great ones, alive: they swim in a slow play of sines, each layer a little later than what it hangs on; they blink, flinch, boast and
// die in the poses of their figures.
import { Container, type MeshGeometry, Sprite as PixiSprite, Texture } from 'pixi.js';
import { Component } from '../../engine/component';
import { DEGREE } from '../../engine/geometry';
import { Node } from '../../engine/node';
import { expect } from '../../engine/picture';
import { inBrowser, platform } from '../../engine/platform';
import { gridOver, Skin } from '../bending';
import { once } from '../paint';
import { glowFace } from '../surfaces';
import { FIGURES, type Figure, type Layer, type Pieces, type Pose, piecesAtHand, piecesOf } from './figures';
import { momentOf, type OwnLife } from './ownLives';
import { type FishLook, GLOW, shadeFalls } from './swimming';

/** Points along each side of a layer that bends. */
const GRID = 5;
/** Radians by which a layer is later than what it hangs on, and the end of a soft one later than its joint. */
const [LATER, TRAILS] = [0.8, 1.7];
/** Seconds: a flinch, and until the next one. */
const [FLINCH, HARDENED] = [0.42, 0.9];
/** Seconds: eyes stay closed, until they close again, until it shows off again, and for how long. */
const [BLINK, BLINKS_EVERY, BOASTS_EVERY, BOASTS] = [0.13, 3.7, 8.5, 1.3];
/** A second, of layers that take turns. */
const TURNS = 14;
/** Seconds in which it takes its last pose, and its winner's pose. */
const [FALLS, RISES] = [0.5, 0.25];

const smooth = (part: number) => part * part * (3 - 2 * part);
const within = (low: number, value: number, high: number) => Math.min(high, Math.max(low, value));
/** Rises from 0 at the start, and falls back to it at the end. */
const bump = (time: number, length: number, edge: number) => smooth(within(0, Math.min(time, length - time) / edge, 1));

/** Four numbers a layer: right, down, radians, and what is added to its size. */
const numbersOf = (pose: Pose) =>
  Float32Array.from(pose.flatMap((it) => (it ? [it[0], it[1], it[2] * DEGREE, it[3] - 1] : [0, 0, 0, 0])));

/** Layers that take turns, like drill0, drill1 and drill2: which one it is, and of how many. */
function turnOf(name: string, layers: readonly Layer[]) {
  const [, stem, turn] = /^(\D+)(\d)$/.exec(name) ?? [];
  return stem ? { at: Number(turn), of: layers.filter((layer) => layer.name.startsWith(stem)).length } : undefined;
}

/** What all puppets of a kind share. */
const rigOf = once((name: string) => {
  const { layers, poses } = FIGURES[name]!;
  const depthOf = (i: number): number => (layers[i]!.on === undefined ? 0 : depthOf(layers[i]!.on!) + 1);
  const depths = layers.map((_, i) => depthOf(i));
  return {
    depths,
    /** Whoever carries others comes first. */
    order: layers.map((_, i) => i).sort((a, b) => depths[a]! - depths[b]!),
    swim: numbersOf(poses.swim),
    hit: numbersOf(poses.hit),
    win: numbersOf(poses.win),
    die: numbersOf(poses.die),
    /** What is seen while the eyes are shut, and only while they are open. */
    isShut: layers.map((layer) => layer.name === 'lid'),
    isOpen: layers.map((layer) => layer.name === 'eyelids'),
    turns: layers.map((layer) => turnOf(layer.name, layers)),
  };
});

/** A layer that bends: its points, from its joint, and how far out each of them is. */
interface Soft {
  readonly grid: MeshGeometry;
  readonly rest: Float32Array;
  readonly far: Float32Array;
  readonly bend: number;
}

function softOf({ frame: [, , width, height], at, joint, soft = 0 }: Layer): Soft {
  const grid = gridOver(GRID, GRID);
  const rest = new Float32Array(GRID * GRID * 2);
  const far = new Float32Array(GRID * GRID);
  for (let i = 0; i < far.length; i++) {
    rest[i * 2] = at[0] - joint[0] + ((i % GRID) / (GRID - 1)) * width;
    rest[i * 2 + 1] = at[1] - joint[1] + (Math.floor(i / GRID) / (GRID - 1)) * height;
    far[i] = Math.hypot(rest[i * 2]!, rest[i * 2 + 1]!);
  }
  const most = Math.max(...far);
  grid.positions.set(rest);
  return { grid, rest, far: far.map((it) => it / most), bend: soft * DEGREE };
}

/** A wave runs through it, from its joint to its end. */
function bend({ grid, rest, far, bend }: Soft, phase: number) {
  const points = grid.positions;
  for (let i = 0; i < far.length; i++) {
    const angle = bend * far[i]! * Math.sin(phase - LATER - far[i]! * TRAILS);
    const [x, y] = [rest[i * 2]!, rest[i * 2 + 1]!];
    points[i * 2] = x - y * angle;
    points[i * 2 + 1] = y + x * angle;
  }
}

/** Clay is rich in colour: the red of a hit would turn a blue one black. So tints go only half the way. */
const paler = (colour: number) => 0x808080 + ((colour >> 1) & 0x7f7f7f);

export class Puppet extends Node {
  /** 0 holds it still, as ice does. */
  pace: number;
  private readonly figure: Figure;
  private readonly rig: ReturnType<typeof rigOf>;
  private readonly parts: (PixiSprite | Skin)[] = [];
  private readonly softs: (Soft | undefined)[] = [];
  /** Place, angle and size of each layer. */
  private readonly stands: Float32Array;
  private readonly shade?: PixiSprite;
  private time = 0;
  private phase = platform.random() * 6;
  private hitFor = HARDENED;
  private winsFor = -1;
  private deadFor = -1;
  private isAwake = false;

  constructor(
    private readonly kind: string,
    size: number,
    { shadow = 0.28, pace = 1, glow }: FishLook = {},
  ) {
    const art = new Container();
    super(art);
    this.figure = FIGURES[kind]!;
    this.rig = rigOf(kind);
    this.pace = pace && 1; // each has a beat of its own
    const { layers, shade, width } = this.figure;
    this.stands = new Float32Array(layers.length * 4);
    if (glow) {
      const light = new PixiSprite({ texture: glowFace(glow, GLOW).texture, anchor: 0.5, blendMode: 'screen' });
      art.addChild(light).setSize(width * 2.5, width * 2.5);
    }
    if (shadow) {
      this.shade = art.addChild(new PixiSprite({ texture: Texture.EMPTY, alpha: shadow, scale: shade.size }));
    }
    for (const layer of layers) {
      const soft = layer.soft ? softOf(layer) : undefined;
      const { frame, at, joint } = layer;
      const anchor = { x: (joint[0] - at[0]) / frame[2], y: (joint[1] - at[1]) / frame[3] };
      this.softs.push(soft);
      const part = soft ? new Skin({ geometry: soft.grid, texture: Texture.EMPTY }) : new PixiSprite({ anchor });
      this.parts.push(art.addChild(part));
    }
    this.setSize(size, size);
    this.addComponent(new Life());
    this.swim(0);
    this.dress(piecesAtHand(kind));
  }

  /** Many are built ahead and never shown: only the first frame of its life asks for its sheet. */
  wake() {
    if (this.isAwake) return;
    this.isAwake = true;
    const atHand = piecesAtHand(this.kind);
    if (atHand || !inBrowser) this.dress(atHand);
    else expect(piecesOf(this.kind).then((pieces) => this.dress(pieces)));
  }

  private dress(pieces?: Pieces | null) {
    if (!pieces || !this.isValid) return;
    this.parts.forEach((part, i) => {
      part.texture = pieces[i]!;
    });
    if (this.shade) this.shade.texture = pieces.at(-1)!;
  }

  protected override fitArt() {
    if (this.figure) this.stretchArt(this.width / this.figure.width, this.height / this.figure.width);
  }

  override get tint() {
    return super.tint;
  }
  override set tint(colour: number) {
    super.tint = colour;
    if (this.art) this.art.tint = paler(colour);
  }

  /** It has been hit. */
  flinch() {
    if (this.hitFor >= HARDENED) this.hitFor = 0;
  }

  /** It has won, and stays like that. */
  triumph() {
    if (this.winsFor < 0) this.winsFor = 0;
  }

  /** It has been caught. */
  writhe() {
    if (this.deadFor < 0) this.deadFor = 0;
  }

  /** One frame of its life. */
  swim(dt: number) {
    if (this.shade) this.castShade(this.shade);
    if (!this.pace && dt) return;
    this.time += dt;
    this.phase += (dt * this.pace * Math.PI * 2) / this.figure.beat;
    this.hitFor += dt;
    if (this.winsFor >= 0) this.winsFor += dt;
    if (this.deadFor >= 0) this.deadFor += dt;
    const die = this.deadFor < 0 ? 0 : smooth(Math.min(1, this.deadFor / FALLS));
    const hit = this.hitFor < FLINCH && !die ? Math.sin(Math.PI * Math.sqrt(this.hitFor / FLINCH)) : 0;
    const win = die ? 0 : this.pride() * (1 - hit);
    const isShut = die > 0.2 || hit > 0.35 || this.time % BLINKS_EVERY > BLINKS_EVERY - BLINK;
    this.pose(hit, win, die, isShut);
  }

  /** How much of a winner it is: now and then it shows off. */
  private pride() {
    if (this.winsFor >= 0) return smooth(Math.min(1, this.winsFor / RISES));
    return bump((this.time + BOASTS_EVERY - 0.5) % BOASTS_EVERY, BOASTS, 0.2);
  }

  private pose(hit: number, win: number, die: number, isShut: boolean) {
    const { figure, rig, stands, parts, softs } = this;
    const calm = 1 - 0.6 * Math.max(hit, win, die);
    for (const i of rig.order) {
      const { joint, on } = figure.layers[i]!;
      const at = i * 4;
      const phase = this.phase - rig.depths[i]! * LATER;
      const sway = Math.sin(phase) * calm;
      const { swim: swims, hit: hits, win: wins, die: dies } = rig;
      let x = joint[0] + swims[at]! * sway + hits[at]! * hit + wins[at]! * win + dies[at]! * die;
      let y = joint[1] + swims[at + 1]! * sway + hits[at + 1]! * hit + wins[at + 1]! * win + dies[at + 1]! * die;
      let turn = swims[at + 2]! * sway + hits[at + 2]! * hit + wins[at + 2]! * win + dies[at + 2]! * die;
      let size = 1 + swims[at + 3]! * sway + hits[at + 3]! * hit + wins[at + 3]! * win + dies[at + 3]! * die;
      if (on !== undefined) {
        const base = on * 4;
        const [angle, scale] = [stands[base + 2]!, stands[base + 3]!];
        const [right, down] = [x - figure.layers[on]!.joint[0], y - figure.layers[on]!.joint[1]];
        const [cos, sin] = [Math.cos(angle) * scale, Math.sin(angle) * scale];
        x = stands[base]! + right * cos - down * sin;
        y = stands[base + 1]! + right * sin + down * cos;
        turn += angle;
        size *= scale;
      }
      stands[at] = x;
      stands[at + 1] = y;
      stands[at + 2] = turn;
      stands[at + 3] = size;
      const part = parts[i]!;
      part.position.set(x, y);
      part.rotation = turn;
      part.scale.set(size);
      // hidden ones stay in the picture: leaving it would cost a new plan of all that is drawn
      if (rig.isShut[i]) part.alpha = isShut ? 1 : 0;
      else if (rig.isOpen[i]) part.alpha = isShut ? 0 : 1;
      if (figure.layers[i]!.does) this.liveOn(part, figure.layers[i]!.does!, die);
      const turns = rig.turns[i];
      if (turns) part.alpha = Math.floor(this.time * TURNS) % turns.of === turns.at ? 1 : 0;
      const soft = softs[i];
      if (soft) {
        bend(soft, phase);
        (part as Skin).moved();
      }
    }
  }

  private liveOn(part: PixiSprite | Skin, life: OwnLife, die: number) {
    const { down = 0, turn = 0, alpha = 1 } = momentOf(life, this.time, die);
    part.y += down * this.figure.width;
    part.rotation += turn;
    part.alpha = alpha;
  }

  private castShade(shade: PixiSprite) {
    const { width, shade: place } = this.figure;
    const [x, y] = shadeFalls(this.art!, width);
    shade.position.set(place.at[0] + x, place.at[1] + y);
  }
}

class Life extends Component {
  override update(dt: number) {
    const puppet = this.node as Puppet;
    puppet.wake();
    puppet.swim(dt);
  }
}

/** All that there are. */
export const PUPPETS = Object.keys(FIGURES);

export const isPuppet = (skin: string) => skin in FIGURES;

/** One that looks left, about as wide as `size`: crowns and arms reach beyond it. */
export const puppet = (name: string, size: number, look?: FishLook) => new Puppet(name, size, look);
