// What of each figure can be hit: a few circles that cover what is seen of it, and little else. They are found by trying.
import { existsSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { PUPPETS } from '../cast.mjs';
import { atRest, figureOf, outlineOf, palettesOf, swimmers } from '../figures.mjs';

const fileAt = (path) => fileURLToPath(new URL(`../../../${path}`, import.meta.url));
const FILE = fileAt('src/core/fish/shapes.json');
/** For a test: each figure as rows of letters. */
const OUTLINES = fileAt('test/outlines.json');

/** The outline is looked at on a grid of so many cells, across and down. */
const CELLS = 56;
/** The grid is so many times as wide as the fish: arms reach beyond it. */
const WIDE = 1.6;
/** Another circle has to make it better by so much. */
const WORTH = 0.015;
/** Circles that a figure can have. */
const MOST = 4;

/** All that swim, in the order of the tables. */
export const jobs = async () => [...(await swimmers()), ...(await palettesOf(Object.keys(PUPPETS)))];

/** 1 where the figure is. */
function maskOf(figure, isPuppet) {
  const scale = 0.5;
  const picture = atRest(figure, scale);
  const { width, middle } = isPuppet
    ? outlineOf(figure, picture)
    : { width: figure.size[0], middle: figure.size.map((side) => side / 2) };
  return Uint8Array.from({ length: CELLS * CELLS }, (_, i) => {
    const [column, row] = [i % CELLS, Math.floor(i / CELLS)].map((at) => ((at + 0.5) / CELLS - 0.5) * WIDE * width);
    const [x, y] = [Math.floor((middle[0] + column) * scale), Math.floor((middle[1] + row) * scale)];
    if (x < 0 || y < 0 || x >= picture.wide || y >= picture.high) return 0;
    return picture.pixels[(y * picture.wide + x) * 4 + 3] > 127 ? 1 : 0;
  });
}

/** The middle of each cell, from that of the figure, in its widths. */
const PLACES = Array.from({ length: CELLS * CELLS }, (_, i) => ({
  x: ((i % CELLS) + 0.5 - CELLS / 2) * (WIDE / CELLS),
  y: (CELLS / 2 - Math.floor(i / CELLS) - 0.5) * (WIDE / CELLS),
}));

const isHit = (circles, { x, y }) => {
  for (const it of circles) if ((x - it[0]) ** 2 + (y - it[1]) ** 2 < it[2] * it[2]) return true;
  return false;
};

/** The part that circles and figure have in common, of all that either of them covers. */
function fit(mask, circles) {
  let [both, either] = [0, 0];
  for (let i = 0; i < mask.length; i++) {
    const hit = isHit(circles, PLACES[i]);
    if (hit && mask[i]) both++;
    if (hit || mask[i]) either++;
  }
  return both / either;
}

/** Moves and resizes circles as long as that helps. */
function improve(mask, circles) {
  let best = fit(mask, circles);
  for (let step = 0.12; step > 0.008; step /= 2) {
    for (let isBetter = true; isBetter; ) {
      isBetter = false;
      for (let k = 0; k < circles.length * 3; k++) {
        for (const by of [step, -step]) {
          const tried = circles.map((circle, i) =>
            i === Math.floor(k / 3) ? circle.map((value, j) => (j === k % 3 ? value + by : value)) : circle,
          );
          const now = fit(mask, tried);
          if (now <= best + 1e-6 || tried.some(([, , r]) => r < 0.08)) continue;
          [circles, best, isBetter] = [tried, now, true];
        }
      }
    }
  }
  return { circles, best };
}

/** So many places spread over the figure, each in the middle of what is nearest to it. */
function spread(mask, count, turn) {
  const cells = [...mask.keys()].filter((i) => mask[i]).map((i) => [i % CELLS, Math.floor(i / CELLS)]);
  let middles = Array.from({ length: count }, (_, i) => cells[Math.floor(((i + turn) / count) * (cells.length - 1))]);
  for (let round = 0; round < 12; round++) {
    const near = middles.map(() => [0, 0, 0]);
    for (const [x, y] of cells) {
      const away = middles.map(([mx, my]) => (x - mx) ** 2 + (y - my) ** 2);
      const own = near[away.indexOf(Math.min(...away))];
      own[0] += x;
      own[1] += y;
      own[2]++;
    }
    middles = near.map(([x, y, n], i) => (n ? [x / n, y / n] : middles[i]));
  }
  const radius = Math.sqrt(cells.length / count / Math.PI) * (WIDE / CELLS);
  return middles.map(([x, y]) => [
    (x + 0.5) * (WIDE / CELLS) - WIDE / 2,
    WIDE / 2 - (y + 0.5) * (WIDE / CELLS),
    radius,
  ]);
}

function cover(mask) {
  let found = improve(mask, [[0, 0, 0.35]]);
  for (let count = 2; count <= MOST; count++) {
    const starts = [0, 0.4, 0.8].map((turn) => spread(mask, count, turn));
    const beside = [0, 1, 2, 3, 4, 5, 6, 7].map((i) => [Math.cos(i * 0.8) * 0.36, Math.sin(i * 0.8) * 0.36, 0.13]);
    if (found.circles.length === count - 1) starts.push(...beside.map((one) => [...found.circles, one]));
    const tries = starts.map((start) => improve(mask, start));
    const more = tries.sort((a, b) => b.best - a.best)[0];
    if (more.best > found.best + WORTH * (count - found.circles.length)) found = more;
  }
  return found;
}

/** Every other cell of a mask: `#` where the figure is. */
const rowsOf = (mask) =>
  Array.from({ length: CELLS / 2 }, (_, row) =>
    Array.from({ length: CELLS / 2 }, (_, column) => (mask[row * 2 * CELLS + column * 2] ? '#' : '.')).join(''),
  );

export async function bake({ figure, palette }, file) {
  const mask = maskOf(await figureOf(figure, palette), figure in PUPPETS);
  const { circles, best } = cover(mask);
  const shape = circles.map((circle) => circle.map((value) => Math.round(value * 100) / 100));
  writeFileSync(`${file}.json`, JSON.stringify({ shape, outline: rowsOf(mask) }));
  return `${circles.length} circles, ${Math.round(best * 100)} % alike`;
}

/** Puts what has been found into both tables; all other figures keep what they have there. */
export async function finish(folder) {
  const [shapes, { outlines }] = [FILE, OUTLINES].map((file) => JSON.parse(readFileSync(file, 'utf8')));
  const found = { shapes: {}, outlines: {} };
  for (const { name } of await jobs()) {
    const own = `${folder}/${name}.json`;
    const { shape, outline } = existsSync(own)
      ? JSON.parse(readFileSync(own, 'utf8'))
      : { shape: shapes[name], outline: outlines[name] };
    found.shapes[name] = shape;
    found.outlines[name] = outline;
  }
  rmSync(folder, { recursive: true });
  writeFileSync(FILE, `${JSON.stringify(found.shapes)}\n`);
  writeFileSync(OUTLINES, `${JSON.stringify({ wide: WIDE, outlines: found.outlines }, null, 1)}\n`);
}
