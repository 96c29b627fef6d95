// What a sandstorm is made of: clouds, wisps and grains, which cross the screen from right to left. The nearer they are, the larger and
// the faster.
import type { Track } from '#engine/clips';
import { Node } from '#engine/node';
import { HEIGHT, stage } from '#engine/stage';
import { face, moving } from '#ui';
import {
  drawLine,
  fillEllipse,
  horizontalGradient,
  once,
  painted,
  radialGradient,
  seededRandom,
  wash,
} from '#ui/paint';

/** Seconds until a sandstorm is thickest, and until it is over. */
export const THICKEST = 1.4;
export const BLOWS = 2.5;

const CLOUD = [420, 240] as const;
const WISP = [640, 110] as const;
const GRAINS = [640, 400] as const;
const PUFFS = 54;
const GRAIN_COUNT = 220;

/** A billow of sand: many puffs, which are lit from above. */
const cloudFace = once((light: string, shade: string) =>
  painted(
    ...CLOUD,
    0,
    (ctx) => {
      const random = seededRandom(5);
      const [width, height] = CLOUD;
      for (let i = 0; i < PUFFS; i++) {
        const up = 1 - i / PUFFS; // the shaded ones lie below, and are painted first
        const radius = 26 + random() * 44;
        const x = radius + (random() + random()) * (width / 2 - radius);
        const y = radius + (random() * 0.45 + up * 0.55) * (height - 2 * radius);
        const colour = up > 0.45 ? shade : light;
        const soft = [`rgba(${colour},.42)`, `rgba(${colour},.26)`, `rgba(${colour},0)`];
        wash(ctx, [x - radius, y - radius, radius * 2, radius * 2], radialGradient(ctx, x, y, 0, radius, ...soft));
      }
    },
    0.6,
  ),
);

/** A breath of wind, seen by the fine sand in it. */
const wispFace = once((form: number) =>
  painted(
    ...WISP,
    0,
    (ctx) => {
      const [width, height] = WISP;
      const bend = form % 2 ? height * 0.75 : height * 0.25;
      const way = (y: number) => `M0 ${y} C${width * 0.3} ${bend} ${width * 0.6} ${height - bend} ${width} ${y}`;
      drawLine(ctx, way(height / 2), ['rgba(255,226,160,.1)', 40], ['rgba(255,232,176,.16)', 18]);
      for (const beside of [-13, -4, 6, 15]) drawLine(ctx, way(height / 2 + beside), ['rgba(255,244,210,.5)', 1.6]);
      ctx.globalCompositeOperation = 'destination-in';
      const ends = { 0: 'rgba(0,0,0,0)', 0.25: '#000', 0.55: 'rgba(0,0,0,.7)', 1: 'rgba(0,0,0,0)' };
      wash(ctx, [0, 0, width, height], horizontalGradient(ctx, 0, width, ends));
    },
    1,
  ),
);

const grainsFace = once(() =>
  painted(
    ...GRAINS,
    0,
    (ctx) => {
      const random = seededRandom(11);
      const [width, height] = GRAINS;
      for (let i = 0; i < GRAIN_COUNT; i++) {
        const long = 1 + random() ** 2 * 6;
        const x = 10 + ((random() + random()) / 2) * (width - 20); // fewer at both ends, so that none of them is seen
        const colour = i % 6 ? '255,240,200' : '120,66,30';
        fillEllipse(
          ctx,
          x,
          6 + random() * (height - 12),
          long,
          1 + random(),
          `rgba(${colour},${0.2 + random() * 0.5})`,
        );
      }
    },
    1,
  ),
);

/** How near something is. `size`: so many times as large as it was painted; `seconds`: in which it crosses the screen. */
interface Depth {
  readonly size: number;
  readonly seconds: number;
  readonly opacity: number;
}

interface Sheet {
  readonly clouds: number;
  readonly wisps: number;
  readonly grains: number;
  /** From the farthest to the nearest. */
  readonly depths: readonly Depth[];
  readonly seed: number;
}

/** Colours of the clouds, lit and shaded: the farther away, the more of the light is in them. */
const SANDS: readonly (readonly [lit: string, shaded: string])[] = [
  ['255,212,124', '190,108,60'],
  ['250,180,92', '134,66,46'],
  ['238,152,70', '88,40,48'],
];

/** Sand that blows by. `still` lies behind it. */
export function blowing({ clouds, wisps, grains, depths, seed }: Sheet, still?: Node, stillTrack: Track = {}) {
  const random = seededRandom(seed);
  const half = stage.visibleWidth / 2;
  const height = Math.max(HEIGHT, stage.visibleHeight);
  const tracks: Record<string, Track> = { still: stillTrack };
  const node = new Node();
  if (still) node.put(still).place({ name: 'still' });
  /** Lets things cross the screen one after another, the farthest first. */
  const cross = (kind: string, count: number, [width, tall]: readonly [number, number], make: (i: number) => Node) => {
    for (let i = 0; i < count; i++) {
      const { size, seconds, opacity } = depths[Math.floor((i * depths.length) / count)]!;
      const name = `${kind}${i}`;
      const beyond = half + (width * size) / 2;
      const begins = (((i * 0.618) % 1) + random() * 0.1) * (BLOWS - seconds) * 0.9;
      const y = (((i * 0.382 + random() * 0.2) % 1) - 0.5) * height;
      const one = node.put(make(i)).at(beyond, y, { name, opacity });
      one.setSize(width * size, tall * size);
      tracks[name] = {
        x: [
          [begins, 0],
          [begins + seconds, -2 * beyond],
        ],
        y: [
          [begins, 0],
          [begins + seconds, (random() - 0.5) * 90],
        ],
      };
    }
  };
  cross('cloud', clouds, CLOUD, (i) => face(cloudFace(...SANDS[Math.floor((i * SANDS.length) / clouds)]!)));
  cross('wisp', wisps, WISP, (i) => face(wispFace(i % 2)));
  cross('grains', grains, GRAINS, () => face(grainsFace()));
  return moving(node, tracks, { loop: false, length: BLOWS });
}
