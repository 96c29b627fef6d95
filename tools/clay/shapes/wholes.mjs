// What is done to many lumps at once: gold, moving and turning, and the frames of whole figures.
import { along } from '../modeller/ways.mjs';
import { lids, struck } from './faces.mjs';
import { GOLD } from './lumps.mjs';

/** What a golden palette makes of lumps: metal where they have the colours of GOLD; small fish need light in their shadows (`glow`). */
export const polished = (lumps, { gloss = 1, glow = 0.12, metal = 0 } = {}) =>
  lumps.map((l) => {
    const dull = metal && l.colour === GOLD.belly;
    return {
      ...l,
      metal: l.metal ?? (CAST.has(l.colour) ? metal * (dull ? 0.55 : 1) : 0),
      glow: l.glow ?? (dull ? 0.5 : glow),
      gloss: (l.gloss ?? 1) * (l.paint ? 1 : gloss),
    };
  });
const CAST = new Set(Object.values(GOLD));

/** Lumps turned (degrees clockwise) and made larger around a place, then moved. */
const placed = (lumps, x, y, degrees, by, dx, dy, dz) => {
  const [c, s] = [Math.cos((degrees * Math.PI) / 180), Math.sin((degrees * Math.PI) / 180)];
  const to = ([px, py, z, r]) => [
    x + dx + ((px - x) * c - (py - y) * s) * by,
    y + dy + ((px - x) * s + (py - y) * c) * by,
    ...(z === undefined ? [] : [z * by + dz]),
    ...(r === undefined ? [] : [r * by]),
  ];
  return lumps.map((l) => {
    const made = { ...l };
    if (l.way) made.way = l.way.map(to);
    if (l.area) Object.assign(made, { area: l.area.map(to), z: (l.z ?? 0) * by + dz, round: (l.round ?? 6) * by });
    if (l.spun)
      made.spun = { from: to(l.spun.from), to: to(l.spun.to), wide: l.spun.wide.map(([part, r]) => [part, r * by]) };
    if (l.halo) made.halo = [...to(l.halo.slice(0, 2)), l.halo[2] * by];
    if (l.blend) made.blend = l.blend * by;
    if (l.dig) made.dig = l.dig * by;
    if (l.cut) {
      const [a, b] = [l.cut[0] * c - l.cut[1] * s, l.cut[0] * s + l.cut[1] * c];
      made.cut = [a, b, (l.cut[2] - l.cut[0] * x - l.cut[1] * y) * by + a * (x + dx) + b * (y + dy)];
    }
    return made;
  });
};
export const moved = (lumps, dx, dy, dz = 0) => placed(lumps, 0, 0, 0, 1, dx, dy, dz);
/** Turned (degrees clockwise), and so many times as large, around a place. */
export const turned = (lumps, x, y, degrees, size = 1) => placed(lumps, x, y, degrees, size, 0, 0, 0);
/** Their mirror images. */
export const mirror = (lumps, axis) => {
  const flip = ([x, ...rest]) => [2 * axis - x, ...rest];
  return lumps.map((l) => ({
    ...l,
    ...(l.way && { way: l.way.map(flip) }),
    ...(l.area && { area: l.area.map(flip) }),
  }));
};

// ── figures ──

/** Ordinary fish are shown large when they die, and rounder lids would be taken for noses. */
const LIDS_FLAT = 0.5;
/**
 * An ordinary fish: a body of one layer, its closed eyes, and its face when it is hit. A palette of gold also says how its metal shines, as
 * METAL does. When it is hit, it `stares` with eyes so many times as large, and lumps that are marked as `cry` take the place of its `smile`.
 * That face is laid over the calm one: it has to cover all that is gone.
 */
export const swimmer = (lumps, colours, lidColour, { stares } = {}) => {
  const calm = lumps.filter((l) => !l.cry);
  return {
    body: polished(calm, colours),
    lid: polished(lids(calm, lidColour, undefined, undefined, LIDS_FLAT), colours),
    gasp: polished(struck(lumps, stares), colours),
  };
};

const each = (those, what) => Object.fromEntries(Object.entries(those).map(([name, one]) => [name, what(one)]));
/** All layers and joints of a figure, moved as one. */
export const shifted = ({ layers, joints }, dx, dy) => ({
  layers: each(layers, (lumps) => moved(lumps, dx, dy)),
  joints: each(joints, ([x, y, ...on]) => [x + dx, y + dy, ...on]),
});
/** Puts a figure in a frame that it fills. `parts`: colours → layers. */
export const framed = (parts, palettes, joints) => {
  let [left, top, right, bottom] = [1e9, 1e9, -1e9, -1e9];
  for (const { way, paint, dig } of Object.values(parts(Object.values(palettes)[0])).flat()) {
    if (!paint && !dig)
      for (const [x, y, , r] of along(way))
        [left, top, right, bottom] = [
          Math.min(left, x - r),
          Math.min(top, y - r),
          Math.max(right, x + r),
          Math.max(bottom, y + r),
        ];
  }
  const [dx, dy] = [Math.round(5 - left), Math.round(5 - top)];
  return {
    size: [Math.ceil(right + dx + 5), Math.ceil(bottom + dy + 5)],
    layers: (colours) => shifted({ layers: parts(colours), joints }, dx, dy).layers,
    joints: shifted({ layers: {}, joints }, dx, dy).joints,
  };
};
