// The living sea behind every screen: painted once, then only light, plants and bubbles move.
import type { MeshGeometry } from 'pixi.js';
import { Component } from '#engine/component';
import { bus } from '#engine/events';
import { Node } from '#engine/node';
import { Particles } from '#engine/particles';
import type { Sprite } from '#engine/sprite';
import { HEIGHT, RESIZE, stage, WIDTH } from '#engine/stage';
import { face } from '../basics';
import { gridOver, Skin } from '../bending';
import { between, dyed } from '../paint';
import { backdrop } from './backdrop';
import type { Standing } from './landscapes';
import { landOf, MOODS, type Mood, type MoodName } from './moods';
import { thing, thingFace } from './things';
import { bubbleFace, lightNetFace, SEA_HEIGHT, SEA_WIDTH, shaftFace } from './water';

const SHAFTS = 10;
/** Degrees over which they spread. */
const FAN = 122;

/** About where the ground begins: high in the middle, where nothing stands on it. */
const crest = (x: number) =>
  SEA_HEIGHT - 24 - 84 * Math.cos(Math.min(1, Math.abs(x / SEA_WIDTH - 0.5) * 2.6) * Math.PI * 0.5);

/** The net of light that the waves throw on the ground, and into open water: there it is wide and hardly seen. */
class LightNet extends Node {
  private readonly grid: MeshGeometry;
  private readonly mesh: Skin;

  constructor(
    private readonly onGround: boolean,
    private readonly tile: number,
    /** Tiles a second, to the left and up; on the ground, it only moves sideways. */
    private readonly drift: readonly [x: number, y: number],
  ) {
    const columns = 41;
    const { texture } = lightNetFace(onGround);
    texture.source.addressMode = 'repeat';
    const grid = gridOver(columns, 2);
    const mesh = new Skin({ geometry: grid, texture });
    mesh.blendMode = 'add';
    super(mesh);
    this.grid = grid;
    this.mesh = mesh;
    for (let i = 0; i < columns; i++) {
      const x = (SEA_WIDTH * i) / (columns - 1);
      const top = onGround ? crest(x) : 0;
      grid.positions.set([x - SEA_WIDTH / 2, top - SEA_HEIGHT / 2], i * 2);
      grid.positions.set([x - SEA_WIDTH / 2, SEA_HEIGHT / 2], (columns + i) * 2);
    }
    this.flow(0);
  }

  flow(time: number) {
    const { positions, uvs } = this.grid;
    const [driftX, driftY] = [(time * this.drift[0]) % 1, (time * this.drift[1]) % 1];
    // tiles at the upper and the lower edge
    const [top, bottom] = this.onGround ? [0.01, 0.99] : [0, 2];
    const half = uvs.length / 2;
    for (let i = 0; i < positions.length; i += 2) {
      uvs[i] = positions[i]! / this.tile + driftX;
      uvs[i + 1] = (i < half ? top : bottom) + driftY;
    }
    this.mesh.moved();
  }
}

function lightNets(sunlight: number) {
  const nets = [
    new LightNet(true, 380, [0.02, 0]),
    new LightNet(true, 270, [-0.03, 0]),
    new LightNet(false, 440, [0.012, 0.016]),
  ];
  nets.forEach((net, i) => {
    net.opacity = [24, 16, 7][i]! * sunlight;
  });
  return nets;
}

const lightShafts = (sun: number) =>
  Array.from({ length: SHAFTS }, (_, i) => {
    const shaft = face(shaftFace(), [150 + ((i * 5) % 4) * 60, 960 + (i % 3) * 60]);
    shaft.setAnchor(0.5, 1);
    shaft.glowing = true;
    return shaft.at(sun, HEIGHT / 2 + 150);
  });

/** Moves the light, all of it by one clock, and keeps the window covered. */
class Daylight extends Component {
  private time = 0;

  constructor(
    private readonly shafts: readonly Sprite[],
    private readonly strength: number,
    private readonly nets: readonly LightNet[],
  ) {
    super();
  }

  override onLoad() {
    const sea = this.node as Sea;
    bus.on(RESIZE, sea.cover.bind(sea), this);
    sea.cover();
  }

  override update(dt: number) {
    this.time += dt;
    this.shafts.forEach((shaft, i) => {
      shaft.angle = ((i + 0.5) / SHAFTS - 0.5) * FAN + Math.sin(this.time * 0.23 + i * 2.1) * 3.5;
      shaft.opacity = 255 * this.strength * (0.55 + 0.32 * Math.sin(this.time * 0.41 + i * 1.7));
    });
    for (const net of this.nets) net.flow(this.time);
  }
}

/** What stands near needs no painting: it is tinted, and what lies behind it shines through as the water before it would. */
function nearThing(it: Standing, { water, mist = water, dark = 0, dye: ofAll = '#ffffff' }: Mood) {
  const [, x, , , dye = '#ffffff', veil = 0] = it;
  const aside = Math.min(1, Math.max(0, (Math.abs(x) - 288) / 288));
  const veiled = between(dyed(dye, ofAll), mist[1], veil);
  const node = thing(it);
  node.tint = Number.parseInt(between(veiled, water[3], dark * (0.2 + 0.6 * aside)).slice(1), 16);
  node.opacity = 255 * (1 - veil / 2);
  return node;
}

/** A sea that covers the window, however wide it is. Its place is the middle of the field. */
export class Sea extends Node {
  /** What stands near, and where. */
  private readonly near: ReadonlyMap<Node, number>;

  constructor(
    readonly mood: MoodName,
    private readonly overhang: number,
    private readonly isRailed: boolean,
  ) {
    super();
    const look: Mood = MOODS[mood];
    const { sun = 0, sunlight = 1 } = look;
    this.setSize(WIDTH, HEIGHT);
    const nets = lightNets(sunlight);
    const shafts = lightShafts(sun);
    const near = landOf(mood).near.map((it) => nearThing(it, look));
    this.near = new Map(near.map((node) => [node, node.x]));
    this.add(face(backdrop(mood)), ...nets, ...shafts, ...near);
    this.addBubbles();
    this.addComponent(new Daylight(shafts, 0.62 * sunlight, nets)).update(0);
  }

  private addBubbles() {
    const pictures = [3, 3, 4, 6, 6, 9, 14].map((radius) => bubbleFace(radius));
    for (const x of [-470, -150, 110, 440]) {
      const spring = this.put(new Node().at(x, -HEIGHT / 2 - 20));
      const bubbles = new Particles({
        pictures,
        rate: 1.1,
        life: [7, 11],
        x: [-55, 55],
        speedY: [44, 84],
        sway: 7,
        scale: [0.7, 1.15],
        opacity: 0.85,
      });
      spring.addComponent(bubbles).warm(10);
    }
  }

  /**
   * A window of another shape shows more of the sea; one that is larger than the painting stretches it. What that would push
   * out at the sides steps in, and keeps its place on the screen.
   */
  cover() {
    const more = this.overhang * 2;
    const height = this.isRailed ? HEIGHT : stage.visibleHeight;
    this.scale = Math.max(1, (stage.visibleWidth + more) / SEA_WIDTH, (height + more) / SEA_HEIGHT);
    const seen = stage.visibleWidth / 2 / this.scale;
    const closer = Math.min(1, (seen * 2) / WIDTH);
    for (const [node, x] of this.near) node.x = Math.abs(x) > seen ? x * closer : x;
  }
}

/**
 * What is going to be shaken hangs so far over the window's edges. Where rails cover what a tall window shows above and
 * below the field, the sea needs not grow for that, and keeps what stands at its sides.
 */
export const sea = (mood: MoodName, overhang = 0, isRailed = false) => new Sea(mood, overhang, isRailed);

/** Fetches and paints all that a sea is made of, so that it is complete when it is shown. */
export function prepareSea(mood: MoodName) {
  backdrop(mood);
  for (const [what] of landOf(mood).near) thingFace(what);
}
