// A sea as a painting: what lies behind a table, and on the cards of the rooms.
import { collage } from '../collage';
import { type Ctx, once } from '../paint';
import { landOf, MOODS, type Mood, type MoodName } from './moods';
import { paintShadow, paintThing, type Thing } from './things';
import { paintDark, paintHaze, paintWater, SEA_HEIGHT, SEA_SHARPNESS, SEA_WIDTH, waterGradient } from './water';

/** Paints all that stands in the distance, or `only` some of it. */
export function paintSea(ctx: Ctx, name: MoodName, only?: readonly Thing[]) {
  const { water, light = '235,255,255', sunlight, sun = 0, mist, dye }: Mood = MOODS[name];
  paintWater(ctx, water, SEA_WIDTH / 2 + sun, light, sunlight);
  if (mist) paintHaze(ctx, mist[0]);
  for (const it of landOf(name).behind) {
    if (only && !only.includes(it[0])) continue;
    paintShadow(ctx, it, water[3]);
    paintThing(ctx, it, (on, top) => waterGradient(on, mist ?? water, -top), dye);
  }
}

export const backdrop = once((name: MoodName) => {
  const { water, dark }: Mood = MOODS[name];
  return collage(
    SEA_WIDTH,
    SEA_HEIGHT,
    0,
    (ctx) => {
      paintSea(ctx, name);
      for (const it of landOf(name).near) paintShadow(ctx, it, water[3]);
      if (dark) paintDark(ctx, water[3], dark);
    },
    SEA_SHARPNESS,
  );
});
