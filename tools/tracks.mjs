// Finds the ways that fish swim, and writes them to src/core/fish/tracks/curves.json. The same run gives the same ways:
// change a seed or a kind below, and run `node tools/tracks.mjs`.
//
// A way is found by trial: many are drawn at random, those that turn too sharply, leave the sea or hardly cross it are
// dropped, and of the rest the one is kept that goes where the fewest have gone so far.
import { writeFileSync } from 'node:fs';
import { createServer } from 'vite';

const WIDTH = 1136;
const HEIGHT = 640;
/** What wide and tall windows show beyond the field. */
const RIM = 140;
/** The sea is divided into squares of this size, to see where few have gone. */
const CELL = 80;

/**
 * `half`: half the size of the largest fish that swims there; `stride` and `veer`: how far it swims between two changes of
 * mind, and by how many degrees it may turn then; `bend`: the sharpest turn in one frame.
 */
const KINDS = {
  small: { id: 100010, count: 12, speed: 3, half: 50, stride: 190, veer: 85, bend: 2.4, seconds: [22, 36] },
  middle: { id: 100210, count: 10, speed: 2.5, half: 100, stride: 240, veer: 75, bend: 1.6, seconds: [28, 44] },
  large: { id: 100410, count: 7, speed: 2.1, half: 190, stride: 300, veer: 70, bend: 1, seconds: [34, 54] },
  boss: { id: 100610, count: 5, speed: 1.8, half: 260, stride: 290, veer: 85, bend: 1, seconds: [46, 74] },
  // these begin in the middle, where they have made their entrance
  centre: {
    id: 100810,
    count: 4,
    speed: 1.8,
    half: 260,
    stride: 210,
    veer: 110,
    bend: 1.2,
    seconds: [36, 64],
    inside: true,
  },
};

let seed = 20;
function random() {
  seed = (seed + 0x6d2b79f5) | 0;
  let t = Math.imul(seed ^ (seed >>> 15), 1 | seed);
  t = (t + Math.imul(t ^ (t >>> 7), 61 | t)) ^ t;
  return ((t ^ (t >>> 14)) >>> 0) / 2 ** 32;
}
const within = (low, high) => Math.round(low + random() * (high - low));

/** Comes in, changes its mind now and then without leaving the sea, and goes out straight on. */
function draft({ half, stride, veer, speed, seconds, inside }) {
  const away = RIM + half;
  const side = within(0, 9);
  let [x, y, heading] = [-away, within(80, HEIGHT - 80), within(-35, 35)];
  if (inside) [x, y] = [WIDTH / 2, HEIGHT / 2];
  else if (side > 6) [x, y, heading] = [within(150, WIDTH - 400), -away, within(30, 80)];
  const points = [[x, y]];
  let left = (within(seconds[0] + 2, seconds[1] - 4) * 20 * speed - away) / stride;
  while (left-- > 0 || isInside([x, y], away)) {
    if (left > 0) heading += within(-veer, veer);
    x = Math.round(x + stride * Math.cos((heading * Math.PI) / 180));
    y = Math.round(y + stride * Math.sin((heading * Math.PI) / 180));
    points.push([x, y]);
    if (left > 0 && points.length > 2 && !isInside([x, y], -half * 0.4)) return undefined;
  }
  points[points.length - 1] = leaving(points.at(-2), points.at(-1), away);
  return points;
}

/** Where the last stretch is far enough outside. */
function leaving([fromX, fromY], [x, y], away) {
  const part = Math.min(
    ...[
      [x > WIDTH + away, (WIDTH + away - fromX) / (x - fromX)],
      [x < -away, (-away - fromX) / (x - fromX)],
      [y > HEIGHT + away, (HEIGHT + away - fromY) / (y - fromY)],
      [y < -away, (-away - fromY) / (y - fromY)],
    ].map(([isOut, part]) => (isOut ? part : 1)),
  );
  return [Math.round(fromX + (x - fromX) * part), Math.round(fromY + (y - fromY) * part)];
}

const turn = (from, to) => Math.abs(((to - from + 540) % 360) - 180);
const isInside = ([x, y], rim = 0) => x > -rim && x < WIDTH + rim && y > -rim && y < HEIGHT + rim;

/** Behind the panel of skills, of the seats below or of those across. So many frames of a way may pass there. */
const isHidden = ([x, y]) => Math.abs(x - WIDTH / 2) < 210 && Math.abs(y - HEIGHT / 2) > 150 && isInside([x, y], 60);
const HIDDEN = 90;

/** Why a way is no good, or how much it is worth. */
function judge(track, { bend, seconds, half }, trodden) {
  if (half > 200 && track.filter(isHidden).length > HIDDEN) return -1; // who is so large has come to be seen
  const seen = track.filter((point) => isInside(point));
  if (track.length < seconds[0] * 20 || track.length > seconds[1] * 20 || seen.length < track.length * 0.58) return -1;
  if (track.some((point, i) => i && turn(track[i - 1][2], point[2]) > bend)) return -1;
  // once in, it stays in until it leaves
  const [first, last] = [track.indexOf(seen[0]), track.indexOf(seen.at(-1))];
  if (track.slice(first, last).some((point) => !isInside(point, -20))) {
    if (track.slice(first + 30, last - 30).some((point) => !isInside(point, -20))) return -1;
  }
  const cells = new Set(seen.map(cellOf));
  const fresh = [...cells].reduce((sum, cell) => sum + 1 / (1 + (trodden.get(cell) ?? 0)), 0);
  return fresh / Math.sqrt(cells.size);
}

const cellOf = ([x, y]) => `${Math.floor(x / CELL)},${Math.floor(y / CELL)}`;

const vite = await createServer({ configFile: false, server: { middlewareMode: true }, logLevel: 'error' });
const { curve } = await vite.ssrLoadModule('/src/core/fish/tracks/curve.ts');
const lines = [];
for (const [name, kind] of Object.entries(KINDS)) {
  const trodden = new Map();
  for (let i = 0; i < kind.count; i++) {
    let best = { worth: 0 };
    for (let trial = 0, good = 0; good < 60; trial++) {
      if (trial > 400_000) throw new Error(`There is no good way for ${name}`);
      const points = draft(kind);
      if (!points) continue;
      const track = curve(points, kind.speed);
      const worth = judge(track, kind, trodden);
      if (worth > 0) good++;
      if (worth > best.worth) best = { worth, points, track };
    }
    for (const cell of new Set(best.track.map(cellOf))) trodden.set(cell, (trodden.get(cell) ?? 0) + 1);
    const way = best.points.map((point) => point.join(',')).join(' ');
    lines.push(`  "${kind.id + i * 10}": "${name} ${kind.speed} ${way}"`);
  }
}
await vite.close();
writeFileSync(new URL('../src/core/fish/tracks/curves.json', import.meta.url), `{\n${lines.join(',\n')}\n}\n`);
console.log(`${lines.length} ways, each of them in four directions`);
