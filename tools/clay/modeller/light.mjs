// Clay in the light: heights and colours become the pixels of a picture.
import { NONE, within } from './numbers.mjs';

const LIGHT = [-0.42, -0.72, 0.55].map((part) => part / Math.hypot(0.42, 0.72, 0.55));
/** Rounds off small creases, and leaves steps as they are. */
export function soften(heights, wide, high, step) {
  for (const next of [1, wide, 1, wide]) {
    const before = heights.slice();
    for (let i = next * 2; i < wide * high - next * 2; i++) {
      const h = before[i];
      if (h === NONE) continue;
      let [sum, count] = [h, 1];
      for (const away of [1, 2]) {
        // both sides or none: else a steep slope gets a seam
        const [one, other] = [before[i - away * next], before[i + away * next]];
        if (Math.abs(one - h) > step * away || Math.abs(other - h) > step * away) break;
        sum += one + other;
        count += 2;
      }
      heights[i] = sum / count;
    }
  }
}

/** What polished metal mirrors, from away from the light to towards it: [slope, tone]; 1 is its own colour. */
const MIRRORED = [
  [-1, 0.7],
  [-0.62, 0.5],
  [-0.3, 0.16],
  [0, 0.34],
  [0.3, 0.72],
  [0.52, 0.98],
  [0.66, 1.2],
  [0.78, 1.62],
  [0.86, 1.16],
  [0.93, 1.3],
  [1, 1.7],
];
function mirrored(slope) {
  const i = Math.max(
    1,
    MIRRORED.findIndex(([end]) => end >= slope),
  );
  const [[a, from], [b, to]] = [MIRRORED[i - 1], MIRRORED[i]];
  const t = within(0, (slope - a) / (b - a), 1);
  return from + (to - from) * t * t * (3 - 2 * t);
}

/** Lights the map of heights: soft light, short shadows, a gloss, a warm rim. */
export function shine({ heights, colours, cover, gloss, glow, metal }, wide, high, scale) {
  const pixels = new Uint8ClampedArray(wide * high * 4);
  const edges = [];
  // what is around the figure lies below all of it
  let floor = -30 * scale;
  for (const h of heights) if (h !== NONE && h < floor) floor = h;
  floor -= 6 * scale;
  const at = (x, y) => (x < 0 || y < 0 || x >= wide || y >= high ? floor : Math.max(floor, heights[y * wide + x]));
  const [lx, ly, lz] = LIGHT;
  const half = Math.hypot(lx, ly, lz + 1);
  const steep = 3.2;
  for (let y = 0; y < high; y++) {
    for (let x = 0; x < wide; x++) {
      const i = y * wide + x;
      if (!cover[i]) continue;
      const h = at(x, y);
      let bend = 0;
      /** The slope, mostly of the gentler side. */
      const lean = (before, after) => {
        const [a, b] = [h - before, after - h];
        bend = Math.max(bend, Math.abs(a - b));
        const [less, more] = Math.abs(a) < Math.abs(b) ? [a, b] : [b, a];
        return within(-steep, less * 0.75 + within(-steep, more, steep) * 0.25, steep);
      };
      const [dx, dy] = [lean(at(x - 1, y), at(x + 1, y)), lean(at(x, y - 1), at(x, y + 1))];
      const long = Math.hypot(dx, dy, 1);
      const [nx, ny, nz] = [-dx / long, -dy / long, 1 / long];
      if (bend > 1.6) edges.push(i);
      // what stands between it and the light
      let dark = 0;
      for (let step = 1; step <= 7; step += 0.25) {
        const far = step * step * 0.55 * scale;
        const above = at(Math.round(x + lx * far), Math.round(y + ly * far)) - h - far * lz * 0.9;
        if (above > 0) dark = Math.max(dark, Math.min(1, above / (5 * scale)) * (1 - step / 9));
      }
      // what stands around it
      let deep = 0;
      for (let k = 0; k < 8; k++) {
        const far = (k % 2 ? 4 : 9) * scale;
        const above = at(Math.round(x + Math.cos(k * 0.785) * far), Math.round(y + Math.sin(k * 0.785) * far)) - h;
        deep += within(0, above / far, 1) / 8;
      }
      const slope = nx * lx + ny * ly + nz * lz;
      const lit = Math.max(0, 0.5 + 0.5 * slope) ** 1.25 * (1 - 0.5 * dark) * (1 - 0.55 * deep);
      const glance = Math.max(0, (slope + nz) / half);
      // no sparks on an edge between two lumps
      const spot = gloss[i] * (1 - dark) * (bend > 6 ? 0.15 : 1) * (0.62 * glance ** 70 + 0.2 * glance ** 14);
      const rim = (1 - nz) ** 2.5 * Math.max(0, ny * 0.7 + nx * 0.5) * 0.275;
      const tone = metal[i] && mirrored(slope) * (1 - 0.35 * dark) * (1 - 0.4 * deep);
      for (let k = 0; k < 3; k++) {
        const base = colours[i * 3 + k];
        const shade = base * [0.36, 0.26, 0.46][k] + [14, 0, 34][k];
        const bright = base + (255 - base) * 0.38;
        let value = lit < 0.62 ? shade + (base - shade) * (lit / 0.62) : base + (bright - base) * ((lit - 0.62) / 0.38);
        value += (Math.min(255, base * (0.82 + 0.3 * nz)) - value) * glow[i];
        if (metal[i]) {
          const dull = base * [0.5, 0.2, 0.04][k] + [26, 4, 0][k];
          const cast = tone < 1 ? dull + (base - dull) * tone : base + ([255, 252, 216][k] - base) * (tone - 1);
          value += (cast - value) * metal[i];
        }
        value += (255 - value) * spot;
        pixels[i * 4 + k] = value + ([255, 190, 220 - 150 * metal[i]][k] - value) * rim;
      }
      pixels[i * 4 + 3] = cover[i] * 255;
    }
  }
  settle(pixels, edges, wide, high);
  hem(pixels, heights, cover, wide, high);
  return pixels;
}

/** On an edge between two lumps slopes mean nothing: each pixel there becomes the middle one of those around it. */
function settle(pixels, edges, wide, high) {
  const before = pixels.slice();
  for (const i of edges) {
    const [x, y] = [i % wide, Math.floor(i / wide)];
    if (!x || !y || x === wide - 1 || y === high - 1) continue;
    const around = [];
    for (const row of [i - wide, i, i + wide]) {
      for (const at of [row - 1, row, row + 1])
        if (before[at * 4 + 3]) around.push([before[at * 4] + before[at * 4 + 1] * 2 + before[at * 4 + 2] * 0.6, at]);
    }
    if (!around.length) continue;
    around.sort((a, b) => a[0] - b[0]);
    const from = around[around.length >> 1][1] * 4;
    for (let k = 0; k < 3; k++) pixels[i * 4 + k] = before[from + k];
  }
}

/** The two outermost pixels have no slope of their own: they take the light of those within. */
function hem(pixels, heights, cover, wide, high) {
  const depth = new Uint8Array(wide * high);
  const around = [-1, 1, -wide, wide, -wide - 1, -wide + 1, wide - 1, wide + 1];
  const each = (what) => {
    for (let i = wide + 1; i < wide * high - wide - 1; i++) what(i);
  };
  for (const pass of [1, 2])
    each((i) => {
      if (cover[i] && !depth[i] && around.some((by) => (pass === 1 ? !cover[i + by] : depth[i + by] === 1)))
        depth[i] = pass;
    });
  for (const pass of [2, 1])
    each((i) => {
      if (depth[i] !== pass) return;
      let from = i;
      for (const by of around) {
        if (
          (!depth[i + by] || depth[i + by] > pass) &&
          cover[i + by] &&
          (from === i || heights[i + by] > heights[from])
        )
          from = i + by;
      }
      for (let k = 0; k < 3; k++) pixels[i * 4 + k] = pixels[from * 4 + k];
    });
}

/** Light behind all that is there. */
export function light(pixels, wide, high, [x, y, r], colour, strength) {
  for (let py = 0; py < high; py++) {
    for (let px = 0; px < wide; px++) {
      const far = Math.hypot(px - x, py - y) / r;
      if (far >= 1) continue;
      const i = (py * wide + px) * 4;
      const [over, under] = [pixels[i + 3] / 255, strength * (1 - far) ** 2];
      const all = over + under * (1 - over);
      for (let k = 0; k < 3; k++) pixels[i + k] = (pixels[i + k] * over + colour[k] * under * (1 - over)) / (all || 1);
      pixels[i + 3] = all * 255;
    }
  }
}
