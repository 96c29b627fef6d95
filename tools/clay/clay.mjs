// Digital clay: lumps are laid over each other, later ones over earlier ones, into a map of heights, which is then lit from above left.
//
// A lump has one of these shapes (x to the right, y down, z towards the viewer, in units of the figure):
//   way: [[x, y, z, radius], …]            a ball dragged along a soft curve through these beads; one bead is a ball
//   area: [[x, y], …], z, round            a flat thing with an edge `round` wide; a corner named twice is sharp
//   spun: { from, to, wide: [[part, radius], …] }   turned on a lathe between the places `from` and `to` ([x, y, z])
//   halo: [x, y, radius], strength         light behind the whole layer
// and any of these:
//   colour, tip        '#rrggbb' where it starts, and where it ends
//   flat               1 is round; 0.5 half as high
//   blend              so many units of height melt into what is there
//   paint              colours only what is there: pupils, marks
//   soft               so many units of soft edge, for paint
//   dig                hollows out what is there, to this depth at most; below 0 it raises it
//   cut: [a, b, c]     only where a·x + b·y < c
//   fade               thins out what is there, so that a limb grows out of the layer below
//   groove: [n, depth] n furrows along it: hair, planks, feathers
//   facets             so many flat sides towards the viewer: crystal
//   sharp              straight lines from corner to corner (area, spun)
//   rough: [size, bend, depth, layer]  rock: its outline bends by so much, its skin has dents of that size and depth, and layers so high
//   gloss, glow, metal 1 shines as skin; 1 is a light itself; 1 is polished metal
//   maze: [size, depth]  furrows that wind like those of a brain coral

const NONE = -1e6;
const LIGHT = [-0.42, -0.72, 0.55].map((part) => part / Math.hypot(0.42, 0.72, 0.55));
const rgb = (colour) => [1, 3, 5].map((at) => Number.parseInt(colour.slice(at, at + 2), 16));
const within = (low, value, high) => Math.min(high, Math.max(low, value));
/** Between b and c, on a soft curve that comes from a and goes on to d. */
const curve = (a, b, c, d, t) => b + 0.5 * t * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a)));

/** The soft curve through all beads, one at least every `step` units and `more` of its radius: [x, y, z, radius, part of the way]. */
export function along(way, step = 1.6, more = 0) {
  if (way.length === 1) return [[...way[0], 0]];
  const last = way.length - 1;
  const beads = [];
  for (let i = 0; i < last; i++) {
    const [a, b, c, d] = [way[Math.max(0, i - 1)], way[i], way[i + 1], way[Math.min(last, i + 2)]];
    const steps = Math.max(
      5,
      Math.ceil(Math.hypot(c[0] - b[0], c[1] - b[1], c[2] - b[2]) / (step + more * Math.min(b[3], c[3]))),
    );
    for (let k = i ? 1 : 0; k <= steps; k++) {
      beads.push([...[0, 1, 2, 3].map((n) => curve(a[n], b[n], c[n], d[n], k / steps)), (i + k / steps) / last]);
    }
  }
  return beads;
}

const grain = (x, y) => {
  const at = Math.sin(x * 127.1 + y * 311.7) * 43758.5453;
  return at - Math.floor(at);
};
/** A soft field of chance, from 0 to 1. */
function cloud(x, y) {
  const [i, j] = [Math.floor(x), Math.floor(y)];
  const [u, v] = [x - i, y - j].map((t) => t * t * (3 - 2 * t));
  const row = (k) => grain(i, k) + (grain(i + 1, k) - grain(i, k)) * u;
  return row(j) + (row(j + 1) - row(j)) * v;
}
const clouds = (x, y) =>
  cloud(x, y) * 0.6 + cloud(x * 2.1 + 9, y * 2.1 + 4) * 0.27 + cloud(x * 4.3 + 3, y * 4.3 + 7) * 0.13;
/** Where a place of rock is taken from, and how high its skin stands there. */
const bent = ({ rough }, x, y, scale) => {
  if (!rough) return [x, y];
  const [u, v, by] = [x / rough[0] / scale, y / rough[0] / scale, rough[1] * 2 * scale];
  return [x + (clouds(u, v) - 0.5) * by, y + (clouds(u + 41, v + 17) - 0.5) * by];
};
const maze = ([size, depth], x, y) =>
  -depth *
  (1 -
    Math.min(
      1,
      1.5 * Math.abs(Math.sin(((y * 0.8 + x * 0.5 + (cloud(x / size, y / size) - 0.5) * size * 2.6) / size) * 8)),
    ));
const skin = ([size, , depth, layer], x, y) => {
  const dents = Math.abs(clouds(x / size / 1.3 + 7, y / size / 0.8 + 3) - 0.5) * 2.4;
  if (!layer) return -depth * (1 - Math.min(1, dents * 2.2));
  const up = y / layer + (clouds(x / size / 2.2, y / size / 2.2 + 5) - 0.5) * 2.2;
  const part = up - Math.floor(up);
  const out = grain(Math.floor(up), 3) * 0.5 + 0.5;
  return depth * (out * Math.min(1, part * 5, (1 - part) * 2.2) - 1) - depth * 0.5 * (1 - Math.min(1, dents * 2.5));
};

/** Models lumps into the pixels of a picture, `scale` pixels a unit: { pixels (rgba), wide, high }. */
export function model(lumps, width, height, scale) {
  const [wide, high] = [Math.ceil(width * scale), Math.ceil(height * scale)];
  const size = wide * high;
  const clay = {
    heights: new Float32Array(size).fill(NONE),
    colours: new Float32Array(size * 3),
    cover: new Float32Array(size),
    gloss: new Float32Array(size),
    glow: new Float32Array(size),
    metal: new Float32Array(size),
  };
  // the lump in hand: how much of a pixel it covers, how high it stands there, and which part of it that is
  const own = {
    cover: new Float32Array(size),
    heights: new Float32Array(size).fill(NONE),
    parts: new Float32Array(size),
  };
  const put = (x, y, cover, h, part) => {
    const at = y * wide + x;
    if (cover > own.cover[at]) own.cover[at] = cover;
    if (h <= own.heights[at]) return;
    own.heights[at] = h;
    own.parts[at] = part;
  };
  /** Calls `each` for the pixels of a box, and remembers the box. */
  let box;
  const over = (left, top, right, bottom, each) => {
    const [x0, y0, x1, y1] = [
      Math.max(0, Math.floor(left)),
      Math.max(0, Math.floor(top)),
      Math.min(wide, Math.ceil(right)),
      Math.min(high, Math.ceil(bottom)),
    ];
    box = [Math.min(box[0], x0), Math.min(box[1], y0), Math.max(box[2], x1), Math.max(box[3], y1)];
    for (let y = y0; y < y1; y++) for (let x = x0; x < x1; x++) each(x, y);
  };
  for (const lump of lumps) {
    if (lump.halo) continue;
    box = [wide, high, 0, 0];
    (lump.way ? drag : lump.area ? fill : spin)(lump, scale, over, put);
    lay(lump, scale, box, wide, clay, own);
  }
  soften(clay.heights, wide, high, 2.2 * scale);
  const pixels = shine(clay, wide, high, scale);
  for (const { halo, colour, strength = 0.9 } of lumps)
    if (halo)
      light(
        pixels,
        wide,
        high,
        halo.map((v) => v * scale),
        rgb(colour),
        strength,
      );
  return { pixels, wide, high };
}

/** A ball dragged from bead to bead: the exact hull, without ribs where the radius changes. */
function drag(lump, scale, over, put) {
  const { way, flat = 1, soft = 0, cut, groove, facets, dig } = lump;
  const beads = along(way, 5 / scale, 0.03).map(([x, y, z, r, part]) => [
    x * scale,
    y * scale,
    z * scale,
    r * scale,
    part,
  ]);
  for (let k = 0; k < Math.max(1, beads.length - 1); k++) {
    const [x, y, z, r, part] = beads[k];
    const [endX, endY, endZ, endR, endPart] = beads[k + 1] ?? beads[k];
    const long = Math.hypot(endX - x, endY - y);
    const [ux, uy] = long ? [(endX - x) / long, (endY - y) / long] : [1, 0];
    const grow = long ? (endR - r) / long : 0;
    const rise = long ? (endZ - z) / long : 0;
    const narrow = 1 - grow * grow;
    const lean = narrow > 0.02 ? grow / Math.sqrt(narrow) : 0;
    const most = Math.max(r, endR) + 1 + (lump.rough?.[1] ?? 0) * scale;
    over(
      Math.min(x, endX) - most,
      Math.min(y, endY) - most,
      Math.max(x, endX) + most,
      Math.max(y, endY) + most,
      (px, py) => {
        const [bx, by] = bent(lump, px, py, scale);
        const [dx, dy] = [bx + 0.5 - x, by + 0.5 - y];
        const ahead = dx * ux + dy * uy;
        const side = dy * ux - dx * uy;
        // where the ball stands whose rim is nearest
        const near = narrow > 0.02 ? within(0, ahead + Math.abs(side) * lean, long) : grow > 0 ? long : 0;
        let cover = Math.min(1, (r + grow * near - Math.hypot(side, ahead - near) + 0.5) / (1 + soft * scale));
        if (cut) cover = Math.min(cover, cut[2] * scale - cut[0] * (px + 0.5) - cut[1] * (py + 0.5) + 0.5);
        if (cover <= 0) return;
        // where the ball stands that is highest here
        let at = near;
        if (narrow > 0.02) {
          const middle = (ahead + r * grow) / narrow;
          const free = r * r - side * side - ahead * ahead + middle * middle * narrow;
          at = within(
            0,
            middle + (free > 0 ? rise * Math.sqrt(free / (narrow * (flat * flat * narrow + rise * rise))) : 0),
            long,
          );
        }
        const radius = r + grow * at;
        const rest = radius * radius - side * side - (ahead - at) ** 2;
        let dome = rest > 0 ? Math.sqrt(rest) : -Math.sqrt(-rest); // falls on beyond the rim: else it gets a bright hem
        const across = radius > 0 ? within(-0.999, side / radius, 0.999) : 0;
        if (facets) {
          const [turn, one] = [Math.asin(across), Math.PI / facets];
          const from = Math.floor((turn + Math.PI / 2) / one) * one - Math.PI / 2;
          const share = (across - Math.sin(from)) / (Math.sin(from + one) - Math.sin(from));
          dome *= (Math.cos(from) + (Math.cos(from + one) - Math.cos(from)) * share) / Math.cos(turn);
        }
        const here = part + (endPart - part) * (long ? at / long : 0);
        let h = dig ? Math.max(0, dome) : z + rise * at + flat * dome;
        if (groove) {
          const wave = Math.sin(Math.asin(across) * groove[0] + 1.3 * Math.sin(here * 5 + groove[0]));
          h +=
            groove[1] * scale * (wave - 1) * 0.5 * Math.min(1, dome / (3 * scale)) * Math.min(1, radius / (5 * scale));
        }
        put(px, py, cover, h, here);
      },
    );
  }
}

/** A flat thing with a round edge. */
function fill({ area, z = 0, round = 6, sharp, flat = 1, soft = 0, dig }, scale, over, put) {
  const at = (i) => area[(i + area.length) % area.length];
  const corners = area.flatMap((b, i) => {
    const [a, c, d] = [at(i - 1), at(i + 1), at(i + 2)];
    const straight = sharp || (b[0] === c[0] && b[1] === c[1]);
    return (straight ? [0] : [0, 0.2, 0.4, 0.6, 0.8]).map((t) =>
      [0, 1].map((k) => curve(a[k], b[k], c[k], d[k], t) * scale),
    );
  });
  const [root] = corners;
  const far = Math.max(...corners.map(([x, y]) => Math.hypot(x - root[0], y - root[1])));
  const [xs, ys] = [0, 1].map((k) => corners.map((corner) => corner[k]));
  const edge = round * scale;
  over(Math.min(...xs) - 1, Math.min(...ys) - 1, Math.max(...xs) + 1, Math.max(...ys) + 1, (px, py) => {
    let [inside, least] = [false, Infinity];
    for (let k = 0, j = corners.length - 1; k < corners.length; j = k++) {
      const [[ax, ay], [bx, by]] = [corners[j], corners[k]];
      const [ex, ey, qx, qy] = [bx - ax, by - ay, px + 0.5 - ax, py + 0.5 - ay];
      const part = within(0, (qx * ex + qy * ey) / (ex * ex + ey * ey || 1), 1);
      least = Math.min(least, (qx - ex * part) ** 2 + (qy - ey * part) ** 2);
      if (ay > py + 0.5 !== by > py + 0.5 && px + 0.5 < ax + (ex * (py + 0.5 - ay)) / ey) inside = !inside;
    }
    const deep = Math.sqrt(least) * (inside ? 1 : -1);
    if (deep <= -0.5) return;
    const dome = flat * Math.sqrt(edge * edge - (edge - within(0, deep, edge)) ** 2);
    put(
      px,
      py,
      Math.min(1, (deep + 0.5) / (1 + soft * scale)),
      dig ? dome : z * scale + Math.min(0, 3 * deep) + dome,
      Math.hypot(px - root[0], py - root[1]) / far,
    );
  });
}

/** What comes off a lathe. */
function spin({ spun: { from, to, wide }, sharp, flat = 1 }, scale, over, put) {
  const [[ax, ay, az], [bx, by, bz]] = [from, to].map((end) => end.map((v) => v * scale));
  const [ex, ey] = [bx - ax, by - ay];
  const far = Math.hypot(ex, ey);
  const last = wide.length - 1;
  const most = Math.max(...wide.map(([, radius]) => radius)) * 1.1 * scale + 1;
  over(Math.min(ax, bx) - most, Math.min(ay, by) - most, Math.max(ax, bx) + most, Math.max(ay, by) + most, (px, py) => {
    const [dx, dy] = [px + 0.5 - ax, py + 0.5 - ay];
    const part = (dx * ex + dy * ey) / (far * far);
    const end = Math.min(part - wide[0][0], wide[last][0] - part) * far;
    if (end <= -0.5) return;
    let i = 0;
    while (i < last - 1 && wide[i + 1][0] < part) i++;
    const [b, c] = [wide[i], wide[i + 1]];
    const [a, d] = sharp ? [b, c] : [wide[Math.max(0, i - 1)], wide[Math.min(last, i + 2)]];
    const t = within(0, (part - b[0]) / (c[0] - b[0] || 1), 1);
    const radius = (sharp ? b[1] + (c[1] - b[1]) * t : curve(a[1], b[1], c[1], d[1], t)) * scale;
    const across = Math.abs(dx * ey - dy * ex) / far;
    const rim = Math.min(end, radius - across);
    if (rim <= -0.5) return;
    const dome = across < radius ? flat * Math.sqrt(radius * radius - across * across) : 3 * (radius - across);
    put(px, py, Math.min(1, rim + 0.5), az + (bz - az) * part + dome, within(0, part, 1));
  });
}

/** Lays the lump in hand over what is there, and takes it out of the hand. */
function lay(lump, scale, [left, top, right, bottom], wide, clay, own) {
  const { colour, tip = colour, blend = 0, paint, dig, fade, way } = lump;
  const { heights, colours, cover } = clay;
  const [from, to] = [rgb(colour), rgb(tip)];
  const soft = blend * scale;
  for (let y = top; y < bottom; y++) {
    for (let at = y * wide + left; at < y * wide + right; at++) {
      const part = own.cover[at];
      if (!part) continue;
      const [a, b] = [
        heights[at],
        own.heights[at] +
          (lump.rough ? skin(lump.rough, (at % wide) / scale, y / scale) * scale : 0) +
          (lump.maze ? maze(lump.maze, (at % wide) / scale, y / scale) * scale : 0),
      ];
      own.cover[at] = 0;
      own.heights[at] = NONE;
      if (fade) {
        const deep = within(0, (b - way[0][2] * scale) / (way[0][3] * scale), 1);
        cover[at] *= 1 - Math.min(1, deep * 1.25) ** 1.5;
        continue;
      }
      let share = part;
      if (paint || dig) {
        if (a === NONE) continue;
        if (dig) heights[at] = dig > 0 ? a - Math.min(b, dig * scale) : a + Math.min(b, -dig * scale);
      } else if (a === NONE) {
        heights[at] = b;
        share = 1;
      } else {
        const gap = soft ? (b - a) / soft : b > a ? 1 : -1;
        heights[at] = Math.max(a, b) + (soft && Math.abs(gap) < 1 ? (soft / 4) * (1 - Math.abs(gap)) ** 2 : 0);
        share = within(0, 0.5 + gap / 2, 1) * (soft ? 1 : part);
      }
      if (!paint && !dig) cover[at] = Math.max(cover[at], part);
      for (let k = 0; k < 3; k++)
        colours[at * 3 + k] += (from[k] + (to[k] - from[k]) * own.parts[at] - colours[at * 3 + k]) * share;
      clay.gloss[at] += ((lump.gloss ?? 1) - clay.gloss[at]) * share;
      clay.glow[at] += ((lump.glow ?? 0) - clay.glow[at]) * share;
      clay.metal[at] += ((lump.metal ?? 0) - clay.metal[at]) * share;
    }
  }
}

/** Rounds off small creases, and leaves steps as they are. */
function soften(heights, wide, high, step) {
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
function shine({ heights, colours, cover, gloss, glow, metal }, wide, high, scale) {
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
function light(pixels, wide, high, [x, y, r], colour, strength) {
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
