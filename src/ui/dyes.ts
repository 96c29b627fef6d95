// Other colours for pictures, pixel by pixel: not every browser knows filters on a canvas.
import { DEGREE } from '../engine/geometry';

export interface Dye {
  /** Degrees by which the hue is turned; saturation and brightness are factors. */
  readonly hue?: number;
  readonly saturation?: number;
  readonly brightness?: number;
  /** Cast in gold, whatever its colours were. */
  readonly gold?: boolean;
}

/** Whether there is anything to dye. */
export const isDyed = ({ hue, saturation = 1, brightness = 1, gold }: Dye) =>
  !!(hue || saturation !== 1 || brightness !== 1 || gold);

export function dye(pixels: Uint8ClampedArray, { hue = 0, saturation = 1, brightness = 1, gold }: Dye) {
  if (gold) gild(pixels);
  else recolour(pixels, hue, saturation, brightness);
}

/** How much red, green and blue count for the eye. */
const LIGHT = [0.213, 0.715, 0.072] as const;
const lightOf = (red: number, green: number, blue: number) => red * LIGHT[0] + green * LIGHT[1] + blue * LIGHT[2];

/** Light above this is pressed together instead of cut off. */
const BRIGHT = 190;
const pressed = (light: number) =>
  light > BRIGHT ? 255 - (255 - BRIGHT) * Math.exp((BRIGHT - light) / (255 - BRIGHT)) : light;

const cut = (value: number) => Math.min(255, Math.max(0, value));

function recolour(pixels: Uint8ClampedArray, hue: number, saturation: number, brightness: number) {
  const [cos, sin] = [Math.cos(hue * DEGREE) * saturation, Math.sin(hue * DEGREE) * saturation];
  const swing = [
    [-0.213, -0.715, 0.928],
    [0.143, 0.14, -0.283],
    [-0.787, 0.715, 0.072],
  ] as const;
  // from a colour to what sets the new one apart from grey
  const [a, b, c, d, e, f, g, h, i] = swing.flatMap((row, to) =>
    row.map((part, from) => brightness * (cos * ((to === from ? 1 : 0) - LIGHT[from]!) + sin * part)),
  ) as [number, number, number, number, number, number, number, number, number];
  for (let at = 0; at < pixels.length; at += 4) {
    if (!pixels[at + 3]) continue;
    const [red, green, blue] = [pixels[at]!, pixels[at + 1]!, pixels[at + 2]!];
    const bright = lightOf(red, green, blue) * brightness;
    const light = brightness > 1 ? pressed(bright) : bright;
    const toRed = a * red + b * green + c * blue;
    const toGreen = d * red + e * green + f * blue;
    const toBlue = g * red + h * green + i * blue;
    // what no screen can show: cut off, a colour loses its shading; faded, it loses its strength; so it is halfway between
    const most = Math.max(toRed, toGreen, toBlue);
    const least = Math.min(toRed, toGreen, toBlue);
    const part = Math.min(1, most > 0 ? (255 - light) / most : 1, least < 0 ? light / -least : 1);
    pixels[at] = (cut(light + toRed) + light + toRed * part) / 2;
    pixels[at + 1] = (cut(light + toGreen) + light + toGreen * part) / 2;
    pixels[at + 2] = (cut(light + toBlue) + light + toBlue * part) / 2;
  }
}

/** Gold from its shadows to its shine, in even steps. */
const GOLD = [
  [140, 58, 8],
  [208, 108, 12],
  [255, 166, 26],
  [255, 206, 66],
  [255, 230, 126],
  [255, 248, 204],
] as const;
/** Darker than this are eyes, not shadows. */
const EYES = 70;
const EYE = [40, 14, 10] as const;

function gild(pixels: Uint8ClampedArray) {
  const [darkest, lightest] = rangeOf(pixels);
  for (let at = 0; at < pixels.length; at += 4) {
    if (!pixels[at + 3]) continue;
    const light = lightOf(pixels[at]!, pixels[at + 1]!, pixels[at + 2]!);
    const step = Math.min(1, Math.max(0, (light - darkest) / (lightest - darkest))) * (GOLD.length - 1);
    const from = GOLD[Math.floor(step)]!;
    const to = GOLD[Math.ceil(step)]!;
    const part = step % 1;
    const eye = Math.max(0, 1 - light / EYES);
    for (let i = 0; i < 3; i++) {
      const gold = from[i]! + (to[i]! - from[i]!) * part;
      pixels[at + i] = gold + (EYE[i]! - gold) * eye;
    }
  }
}

/** In a picture with little light and shade, more than this would bring out the traces of its compression. */
const LEAST_RANGE = 120;

/** The light of a picture from its shadows to its shine, a few odd pixels left out. */
function rangeOf(pixels: Uint8ClampedArray) {
  const counts = new Uint32Array(256);
  let all = 0;
  for (let at = 0; at < pixels.length; at += 4) {
    if (pixels[at + 3]! < 200) continue;
    counts[Math.floor(lightOf(pixels[at]!, pixels[at + 1]!, pixels[at + 2]!))]!++;
    all++;
  }
  const brighterThan = (part: number) => {
    let seen = 0;
    const light = counts.findIndex((count) => (seen += count) > all * part);
    return Math.max(0, light);
  };
  const [darkest, lightest] = [brighterThan(0.03), brighterThan(0.98)];
  const lacking = Math.max(0, LEAST_RANGE - (lightest - darkest)) / 2;
  return [darkest - lacking, lightest + lacking] as const;
}
