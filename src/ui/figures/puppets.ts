// Great ones, alive: they swim in a slow play of sines, blink, flinch, boast and die in the poses of their figures.
import { Container, Sprite as PixiSprite, Texture } from 'pixi.js';
import { Component } from '#engine/component';
import { clamp } from '#engine/geometry';
import { Node } from '#engine/node';
import { expect } from '#engine/picture';
import { inBrowser, platform } from '#engine/platform';
import { BLOW } from '../sea/living';
import { type FishLook, GLOW, shadeFalls } from '../sea/swimming';
import { glowFace } from '../surfaces';
import { Limbs } from './Limbs';
import { type Layer, type Pieces, type Sheet, Sheets } from './sheets';
import { Whole } from './Whole';

/** All in pixels of the sheet. */
interface Figure extends Sheet {
  /** So many pixels count as its width. */
  readonly width: number;
  /** Seconds of a stroke. */
  readonly beat: number;
  /** Who uses his weapon by himself does so every so many seconds. */
  readonly strikes?: number;
  /** Its shadow is so many times as large as on the sheet. */
  readonly shade: {
    readonly frame: readonly [number, number, number, number];
    readonly at: readonly [number, number];
    readonly size: number;
  };
}

export const puppets = new Sheets<Figure>(
  import.meta.glob('../cast/puppets/*.json', { eager: true, import: 'default' }),
  import.meta.glob('../cast/puppets/*.webp', { eager: true, import: 'default', query: '?url' }),
);

/** Seconds of a flinch. */
const FLINCH = 0.55;
/** Seconds from one flinch to the next, however often it is hit. */
const HARDENED = 0.9;
/** The same for those who come out of it scolding: they have their say first. */
const DEFIES = 1.5;
/** Seconds from a flinch until they have calmed down: while shots go on hitting them, they don't. */
const SCOLDS = 2.2;
/** Seconds in which they take and leave that pose. */
const BRISTLES = 0.25;
/** Seconds until it shows off again. */
const BOASTS_EVERY = 8.5;
/** Seconds for which it shows off. */
const BOASTS = 1.3;
/** Seconds in which it takes its last pose. */
const FALLS = 0.5;
/** Seconds in which it takes its winner's pose. */
const RISES = 0.25;

/** Where it has its weapon before a blow: 0 is at rest, 1 on the ground, and this is behind its back. */
const BACK = -0.4;
/** Seconds in which its weapon comes down, the last ones of `BLOW`. */
const STRIKES = 0.15;
/** Seconds for which it rests on the ground. */
const RESTS = 0.15;
/** Seconds until it is up again. */
const LIFTS = 0.25;

const smooth = (part: number) => part * part * (3 - 2 * part);
/** Rises from 0 at the start, and falls back to it at the end. */
const bump = (time: number, length: number, edge: number) => smooth(clamp(Math.min(time, length - time) / edge, 0, 1));

/** A blow, so many seconds after it began: back, down with all its weight, and up again. */
function blowAt(time: number) {
  const raised = smooth(clamp(time / (BLOW - STRIKES), 0, 1)) * BACK;
  const down = clamp((time - BLOW + STRIKES) / STRIKES, 0, 1) ** 2;
  const up = smooth(clamp((time - BLOW - RESTS) / LIFTS, 0, 1));
  return (raised + (1 - raised) * down) * (1 - up);
}

/** Clay is rich in colour: the red of a hit would turn a blue one black. So tints go only half the way. */
const paler = (colour: number) => 0x808080 + ((colour >> 1) & 0x7f7f7f);

export class Puppet extends Node {
  /** 0 holds it still, as ice does. */
  pace: number;
  readonly whole = new Whole();
  private readonly figure: Figure;
  private readonly limbs: Limbs;
  private readonly stance = {
    hit: 0,
    win: 0,
    proud: 0,
    won: 0,
    die: 0,
    raise: 0,
    strike: 0,
    sweep: 0,
    scold: 0,
  };
  private readonly shade?: PixiSprite;
  private readonly shadow: number;
  private time = 0;
  private phase = platform.random() * 6;
  /** Seconds since its last flinch. */
  private hitFor = SCOLDS;
  /** Seconds since it has won; below 0, it has not. */
  private winsFor = -1;
  /** Seconds for which it shows that. */
  private winLasts = Number.POSITIVE_INFINITY;
  /** Seconds since it raised its weapon. At first, it rests. */
  private strikesFor = BLOW + RESTS + LIFTS;
  /** From the ground to the height of its face: where that blow hits. */
  private strikesHigh = 0;
  /** Seconds since it was caught; below 0, it lives. */
  private deadFor = -1;
  private isAwake = false;

  constructor(
    private readonly kind: string,
    size: number,
    { shadow = 0.28, pace = 1, glow }: FishLook = {},
  ) {
    const art = new Container();
    super(art);
    this.figure = puppets.tables[kind]!;
    this.shadow = shadow;
    this.pace = pace && 1; // how fast it swims is up to the beat of its figure
    const { shade, width } = this.figure;
    if (shadow) this.shade = art.addChild(new PixiSprite({ texture: Texture.EMPTY, scale: shade.size }));
    if (glow) {
      const light = new PixiSprite({ texture: glowFace(glow, GLOW).texture, anchor: 0.5, blendMode: 'screen' });
      art.addChild(light).setSize(width * 2.5, width * 2.5);
    }
    this.limbs = new Limbs(this.figure, 'swim');
    this.limbs.addTo(art.addChild(this.whole));
    this.setSize(size, size);
    this.addComponent(new Life());
    this.swim(0);
    this.dress(puppets.atHand(kind));
  }

  /** Many are built ahead and never shown: only the first frame of its life asks for its sheet. */
  wake() {
    if (this.isAwake) return;
    this.isAwake = true;
    const atHand = puppets.atHand(this.kind);
    if (atHand || !inBrowser) this.dress(atHand);
    else expect(puppets.piecesOf(this.kind).then((pieces) => this.dress(pieces)));
  }

  private dress(pieces?: Pieces | null) {
    if (!pieces || !this.isValid) return;
    this.limbs.dress(pieces);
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

  /** It has been hit. While it shows off, nothing can impress it. */
  flinch() {
    const unmoved = this.figure.poses.scold ? DEFIES : HARDENED;
    if (this.hitFor >= unmoved && !this.stance.win) this.hitFor = 0;
  }

  /** It has won, and stays like that, or for so many seconds. Who has not been seen yet is glad from his first frame. */
  triumph(seconds = Number.POSITIVE_INFINITY) {
    this.winLasts = seconds;
    if (this.winsFor < 0) this.winsFor = this.isAwake ? 0 : RISES;
    if (!this.isAwake) this.swim(0);
  }

  /** Whoever has a weapon brings it down. */
  strike(high = 0) {
    this.strikesFor = 0;
    this.strikesHigh = high;
  }

  /** It has been caught. */
  writhe() {
    if (this.deadFor < 0) this.deadFor = 0;
  }

  /** One frame of its life. */
  swim(dt: number) {
    if (this.shade) this.castShade(this.shade);
    if (!this.pace && dt) return;
    const { strikes = Number.POSITIVE_INFINITY } = this.figure;
    this.time += dt;
    this.phase += (dt * this.pace * Math.PI * 2) / this.figure.beat;
    this.hitFor += dt;
    this.strikesFor += dt;
    if (this.strikesFor > strikes && this.winsFor < 0) this.strike();
    if (this.winsFor >= 0) this.winsFor += dt;
    if (this.winsFor > this.winLasts) this.winsFor = -1;
    if (this.deadFor >= 0) this.deadFor += dt;
    const die = this.deadFor < 0 ? 0 : smooth(Math.min(1, this.deadFor / FALLS));
    if (this.shade) this.shade.alpha = this.shadow * (1 - die); // there is light behind whoever dies
    const hit = this.hitFor < FLINCH ? Math.sin(Math.PI * Math.sqrt(this.hitFor / FLINCH)) * (1 - die) : 0;
    const strike = die ? 0 : blowAt(this.strikesFor);
    const scold = this.hitFor < SCOLDS && !die ? 1 - hit : 0;
    const win = strike ? 0 : this.pride() * (1 - hit) * (1 - die);
    const { phase, time, stance } = this;
    stance.hit = hit;
    stance.win = win;
    stance.proud = this.winsFor < 0 ? win : 0; // by itself: as it comes, words and a bar leave it less room
    stance.won = this.winsFor >= 0 && this.winLasts === Number.POSITIVE_INFINITY ? win : 0;
    stance.die = die;
    stance.scold += clamp(scold - stance.scold, -dt / BRISTLES, dt / BRISTLES);
    const raises = strike < 0 && !!this.figure.poses.raise; // others just take their weapon back beyond its rest
    stance.raise = raises ? strike / BACK : 0;
    stance.strike = raises ? 0 : strike * (1 - this.strikesHigh);
    stance.sweep = raises ? 0 : strike * this.strikesHigh;
    this.limbs.take(phase, 1 - 0.6 * Math.max(hit, win, die, strike), time, stance);
  }

  /** How far it is in its winner's pose. Now and then it shows off without having won, unless it uses its weapon or has been caught. */
  private pride() {
    if (this.winsFor >= 0) return smooth(clamp(Math.min(this.winsFor, this.winLasts - this.winsFor) / RISES, 0, 1));
    if (this.figure.strikes) return 0;
    return bump((this.time + BOASTS_EVERY - 0.5) % BOASTS_EVERY, BOASTS, 0.2);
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

  /** When all others have set their opacity: a frame later, its shadow would be seen before itself. */
  override lateUpdate() {
    (this.node as Puppet).whole.fade();
  }
}

/** All that there are. */
export const PUPPETS = Object.keys(puppets.tables);

export const isPuppet = (skin: string) => skin in puppets.tables;

/** Left, right, lower and upper edge of all that is drawn of one that is 1 wide, seen from its middle. */
export function edgesOf(name: string) {
  const { layers, width } = puppets.tables[name]!;
  const edge = (most: (...all: number[]) => number, of: (layer: Layer) => number) => most(...layers.map(of)) / width;
  return [
    edge(Math.min, ({ at }) => at[0]),
    edge(Math.max, ({ at, frame }) => at[0] + frame[2]),
    -edge(Math.max, ({ at, frame }) => at[1] + frame[3]),
    -edge(Math.min, ({ at }) => at[1]),
  ] as const;
}

/** One that looks left, about as wide as `size`: crowns and arms reach beyond it. */
export const puppet = (name: string, size: number, look?: FishLook) => new Puppet(name, size, look);
