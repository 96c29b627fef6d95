// Pictures in memory ({ pixels, wide, high }, four bytes a pixel), and how they become files.
import sharp from 'sharp';

export const blank = (wide, high) => ({ pixels: new Uint8ClampedArray(wide * high * 4), wide, high });

/** Half as large: what was modelled at twice the size gets soft edges. */
export function halve({ pixels, wide, high }) {
  const half = blank(wide >> 1, high >> 1);
  for (let y = 0; y < half.high; y++) {
    for (let x = 0; x < half.wide; x++) {
      const four = [0, 1, wide, wide + 1].map((by) => (y * 2 * wide + x * 2 + by) * 4);
      const alpha = four.reduce((sum, i) => sum + pixels[i + 3], 0);
      const at = (y * half.wide + x) * 4;
      for (let k = 0; k < 3; k++) {
        half.pixels[at + k] = alpha && four.reduce((sum, i) => sum + pixels[i + k] * pixels[i + 3], 0) / alpha;
      }
      half.pixels[at + 3] = alpha / 4;
    }
  }
  return half;
}

/** The box around all that can be seen: [left, top, width, height]. */
export function boxOf({ pixels, wide, high }) {
  let [left, top, right, bottom] = [wide, high, 0, 0];
  for (let y = 0; y < high; y++) {
    for (let x = 0; x < wide; x++) {
      if (!pixels[(y * wide + x) * 4 + 3]) continue;
      [left, top] = [Math.min(left, x), Math.min(top, y)];
      [right, bottom] = [Math.max(right, x + 1), Math.max(bottom, y + 1)];
    }
  }
  return [left, top, right - left, bottom - top];
}

/** Lays a part of one picture over another one. */
export function draw(under, over, [left, top, width, height], x, y) {
  const [to, from] = [under.pixels, over.pixels];
  for (let row = 0; row < height; row++) {
    for (let column = 0; column < width; column++) {
      const [toX, toY] = [x + column, y + row];
      const [fromX, fromY] = [left + column, top + row];
      if (toX < 0 || toY < 0 || toX >= under.wide || toY >= under.high) continue;
      if (fromX < 0 || fromY < 0 || fromX >= over.wide || fromY >= over.high) continue;
      const a = (toY * under.wide + toX) * 4;
      const b = (fromY * over.wide + fromX) * 4;
      const share = from[b + 3] / 255;
      if (!share) continue;
      const whole = share + (to[a + 3] / 255) * (1 - share);
      for (let k = 0; k < 3; k++) to[a + k] += (from[b + k] - to[a + k]) * (share / whole);
      to[a + 3] = whole * 255;
    }
  }
}

export const crop = (picture, box) => {
  const part = blank(box[2], box[3]);
  draw(part, picture, box, 0, 0);
  return part;
};

/** The soft black outline of a picture, so many times as small, with `rim` pixels around it for its edge. */
export function shadeOf({ pixels, wide, high }, times, rim) {
  const shade = blank(Math.ceil(wide / times) + rim * 2, Math.ceil(high / times) + rim * 2);
  let alpha = new Float32Array(shade.wide * shade.high);
  for (let y = 0; y < high; y++) {
    for (let x = 0; x < wide; x++) {
      const at = (Math.floor(y / times) + rim) * shade.wide + Math.floor(x / times) + rim;
      alpha[at] += pixels[(y * wide + x) * 4 + 3] / (times * times);
    }
  }
  for (const step of [1, shade.wide, 1, shade.wide, 1, shade.wide]) {
    alpha = alpha.map((it, i) => ((alpha[i - step] ?? 0) + it + (alpha[i + step] ?? 0)) / 3);
  }
  alpha.forEach((it, i) => {
    shade.pixels[i * 4 + 3] = it;
  });
  return shade;
}

/** How good the steps from clear to solid are: few of them are no loss to an outline. */
const OUTLINE = 50;
/** The same for light, which would fall into rings. */
const LIGHT = 80;
/** The part of a picture from which on it counts as light. */
const LIT = 0.013;

/** Whether light fades there: over many pixels, where an outline takes one or two. */
function hasLight({ pixels, wide, high }) {
  let [lit, seen] = [0, 0];
  const fades = (x, y) => pixels[(y * wide + x) * 4 + 3] % 255 > 0; // neither clear nor solid
  for (let y = 3; y < high - 3; y++) {
    for (let x = 3; x < wide - 3; x++) {
      if (pixels[(y * wide + x) * 4 + 3]) seen++;
      if (fades(x, y) && fades(x - 3, y) && fades(x + 3, y) && fades(x, y - 3) && fades(x, y + 3)) lit++;
    }
  }
  return lit > seen * LIT;
}

/** How good colours are, so that nobody can tell them from the original. */
const SMALL = 60;
/** The same for large smooth things, which would fall into squares. */
export const LARGE = 74;

/** Writes a WebP file, and returns its bytes. */
export async function save(picture, file, quality = SMALL) {
  const { pixels, wide, high } = picture;
  const image = sharp(pixels, { raw: { width: wide, height: high, channels: 4 } });
  const alphaQuality = hasLight(picture) ? LIGHT : OUTLINE;
  return (await image.webp({ quality, alphaQuality, effort: 6 }).toFile(file)).size;
}
