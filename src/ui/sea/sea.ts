// The living sea behind every screen: painted once, then only light, plants and bubbles move.
import type { MeshGeometry } from 'pixi.js';
import { Component } from '../../engine/component';
import { bus } from '../../engine/events';
import { Node } from '../../engine/node';
import { Particles } from '../../engine/particles';
import type { Sprite } from '../../engine/sprite';
import { HEIGHT, RESIZE, stage, WIDTH } from '../../engine/stage';
import { face } from '../basics';
import { gridOver, Skin } from '../bending';
import { collage, recoloured } from '../collage';
import { once } from '../paint';
import { type Growth, MOODS, type Mood, type MoodName } from './moods';
import { Plant } from './plants';
import {
  bubbleFace,
  type Ground,
  kelpFace,
  lightNetFace,
  paintReef,
  paintSand,
  paintWater,
  SEA_HEIGHT,
  SEA_SHARPNESS,
  SEA_WIDTH,
  shaftFace,
} from './water';

const SHAFTS = 10;
/** Degrees over which they spread. */
const FAN = 122;

const backdrop = once((name: MoodName) => {
  const { water, light = '235,255,255', sunlight, sun = 0, far, near, sand, ground, more }: Mood = MOODS[name];
  return collage(
    SEA_WIDTH,
    SEA_HEIGHT,
    0,
    (ctx) => {
      paintWater(ctx, water, SEA_WIDTH / 2 + sun, light, sunlight);
      paintReef(ctx, far, near, name.length); // any seed will do, if it stays the same
      more?.(ctx);
      if (sand && ground) paintSand(ctx, ground, sand);
    },
    SEA_SHARPNESS,
  );
});

/** The net of light that the waves throw on the ground, or into open water: two layers that drift apart. */
class LightNet extends Node {
  private readonly grid: MeshGeometry;
  private readonly mesh: Skin;

  constructor(
    ground: Ground,
    private readonly tile: readonly [width: number, height: number],
    private readonly drift: readonly [x: number, y: number],
  ) {
    const columns = 41;
    const { texture } = lightNetFace();
    texture.source.addressMode = 'repeat';
    const grid = gridOver(columns, 2);
    const mesh = new Skin({ geometry: grid, texture });
    mesh.blendMode = 'add';
    super(mesh);
    this.grid = grid;
    this.mesh = mesh;
    for (let i = 0; i < columns; i++) {
      const x = (SEA_WIDTH * i) / (columns - 1);
      grid.positions.set([x - SEA_WIDTH / 2, ground(x) - SEA_HEIGHT / 2 + 1], i * 2);
      grid.positions.set([x - SEA_WIDTH / 2, SEA_HEIGHT / 2], (columns + i) * 2);
    }
    this.flow(0);
  }

  flow(time: number) {
    const { positions, uvs } = this.grid;
    const [driftX, driftY] = [(time * this.drift[0]) % 1, (time * this.drift[1]) % 1];
    for (let i = 0; i < positions.length; i += 2) {
      uvs[i] = positions[i]! / this.tile[0] + driftX;
      uvs[i + 1] = positions[i + 1]! / this.tile[1] + driftY;
    }
    this.mesh.moved();
  }
}

/** On sand, the net is small and clear; in open water, it is wide and hardly seen. */
function lightNets({ sand, ground, sunlight = 1 }: Mood) {
  const onSand = sand && ground;
  const nets = onSand
    ? [new LightNet(ground, [380, 96], [0.02, 0.03]), new LightNet(ground, [250, 64], [-0.03, 0.02])]
    : [new LightNet(() => 0, [440, 320], [0.012, 0.016]), new LightNet(() => 0, [620, 430], [-0.01, 0.012])];
  nets.forEach((net, i) => {
    net.opacity = onSand ? 27 - i * 8 : (9 - i * 2) * sunlight;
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

/** How far the tops of plants move, as a part of their height; corals move a little. */
const SWAY: { [what in Growth[0]]?: number } = { kelp: 0.12, rock: 0 };

/** A sea that covers the window, however wide it is. Its place is the middle of the field. */
export class Sea extends Node {
  private readonly left = new Node();
  private readonly right = new Node();

  constructor(
    readonly mood: MoodName,
    private readonly overhang: number,
  ) {
    super();
    const look: Mood = MOODS[mood];
    const { sun = 0, sunlight = 1 } = look;
    this.setSize(WIDTH, HEIGHT);
    const nets = lightNets(look);
    const shafts = lightShafts(sun);
    this.add(face(backdrop(mood)), ...nets, ...shafts, this.left, this.right);
    this.grow(look);
    this.addBubbles();
    this.addComponent(new Daylight(shafts, 0.62 * sunlight, nets)).update(0);
  }

  private grow({ growth, kelp = 0xffffff, tint = 0xffffff }: Mood) {
    growth.forEach(([what, hue, size, fromEdge, foot], i) => {
      const picture = what === 'kelp' ? kelpFace(i % 3) : recoloured(what, hue, 1.1, 1.05);
      const one = new Plant(picture, size, SWAY[what] ?? 0.045);
      one.tint = what === 'kelp' ? kelp : tint;
      (fromEdge > 0 ? this.left : this.right).add(one.at(fromEdge, foot - HEIGHT / 2));
    });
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

  /** A window of another shape shows more of the sea; one that is larger than the painting stretches it. */
  cover() {
    const { visibleWidth, visibleHeight } = stage;
    const more = this.overhang * 2;
    this.scale = Math.max(1, (visibleWidth + more) / SEA_WIDTH, (visibleHeight + more) / SEA_HEIGHT);
    const edge = visibleWidth / 2 / this.scale;
    this.left.x = -edge;
    this.right.x = edge;
  }
}

/** What is going to be shaken hangs so far over the window's edges. */
export const sea = (mood: MoodName, overhang = 0) => new Sea(mood, overhang);
