// Rays around a point. Only one is painted, and a weaker one below it: all others are the same picture, laid around the middle.
import { MeshGeometry } from 'pixi.js';
import { Sprite } from '#engine/sprite';
import { Skin } from './bending';
import { evenStops, horizontalGradient, once, painted, unevenStops, wash } from './paint';

/** Length of the painted ray, from the middle outwards. */
const LONG = 300;
/** Its width at the far end. */
const WIDE = 64;
/** Light of the weaker ray, as a part of the other's. */
const WEAKER = 0.68;
const HALF_ANGLE = Math.atan(WIDE / 2 / LONG);

/** All rays have an equal share of the circle. Each begins at this part of its own. */
const BEGINS = 0.08;
/** There it ends. */
const ENDS = 0.54;

/** Stops of a gradient, from how much light is left at each place: 0 is its start, and 1 its end, or where `end` says. */
const fading = (lights: Record<number, number>, end = 1) =>
  Object.fromEntries(Object.entries(lights).map(([at, light]) => [Number(at) * end, `rgba(0,0,0,${light})`]));

const rayFace = once((colours: string, strength: number) => {
  const all = [0, 0, LONG, WIDE * 2] as const;
  return painted(
    LONG,
    WIDE * 2,
    0,
    (ctx) => {
      [strength, strength * WEAKER].forEach((light, i) => {
        const across = ctx.createConicGradient(-HALF_ANGLE, 0, WIDE * (i + 0.5));
        // the light fills the whole angle of the ray, as a part of the circle
        const soft = fading({ 0: 0, 0.26: light, 0.74: light, 1: 0 }, HALF_ANGLE / Math.PI);
        wash(ctx, [0, WIDE * i, LONG, WIDE], unevenStops(across, soft));
      });
      ctx.globalCompositeOperation = 'source-in';
      wash(ctx, all, evenStops(ctx.createLinearGradient(0, 0, LONG, 0), colours.split(' ')));
      ctx.globalCompositeOperation = 'destination-in'; // from here on, painting only cuts away
      // where they meet they would be thinner than a pixel, and flicker
      const along = fading({ 0: 0, 0.025: 0, 0.13: 0.92, 0.33: 0.8, 0.67: 0.42, 1: 0 });
      wash(ctx, all, horizontalGradient(ctx, 0, LONG, along));
    },
    1,
  );
});

/** A triangle for each ray, in a circle of radius 1. Every second one shows the weaker ray. */
const wheel = once((count: number) => {
  const positions: number[] = [];
  const uvs: number[] = [];
  const share = (Math.PI * 2) / count;
  for (let i = 0; i < count; i++) {
    const from = (i + BEGINS) * share;
    const to = (i + ENDS) * share;
    positions.push(0, 0, Math.cos(from), Math.sin(from), Math.cos(to), Math.sin(to));
    const top = (i % 2) / 2;
    uvs.push(0, top + 0.25, 1, top, 1, top + 0.5);
  }
  const indices = Uint32Array.from({ length: count * 3 }, (_, i) => i);
  return new MeshGeometry({ positions: new Float32Array(positions), uvs: new Float32Array(uvs), indices });
});

export class Rays extends Sprite {
  /** The colours run outwards, joined by a space. */
  constructor(radius: number, count = 26, colours = '#fffbe0 #ffe27a #ffb92e', strength = 0.6) {
    super();
    this.setArt(new Skin({ geometry: wheel(count), texture: rayFace(colours, strength).texture }));
    this.setSize(radius * 2, radius * 2);
  }

  protected override fitArt() {
    this.stretchArt(this.width / 2, this.height / 2);
  }
}
