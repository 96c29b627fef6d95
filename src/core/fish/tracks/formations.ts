// Groups of fish: schools that swim side by side, and the figures that come with a tide.
import { LOOKS } from '../looks';
import {
  BOTH_WAYS,
  FROM_RIGHT,
  RING_DANCE,
  STRAIGHT,
  UPSIDE_DOWN,
  WAVE,
  WAY_OUT_OF_THE_MIDDLE,
  WINDING,
} from './paths';

/**
 * One fish of a group: how many frames after the group it starts, its track, its type, and how far beside the track it
 * swims.
 */
export type ScriptItemRow = readonly [delay: number, track: number, type: number, x: number, y: number];

type Rows = readonly ScriptItemRow[];

// the fish that swim in groups, called like their records in `ordinary/`
const greenMinnow = 87;
const sardine = 84;
const clownfish = 85;
const blueTang = 86;
const butterflyfish = 82;
const angelfish = 64;
const tropicalFish = 4;
const prawn = 28;
const jellyfish = 12;
const pufferfish = 2;
const squid = 22;
const lanternfish = 61;
const lionfish = 56;
const lobster = 57;
const crab = 15;
const seaTurtle = 5;
const seal = 7;
const dolphin = 18;
const goldenShark = 23;
const goldenCroc = 27;
const goldenTurtle = 51;
const goldenOctopus = 52;

const { cos, PI, round, sin } = Math;
const times = <T>(count: number, make: (i: number) => T) => Array.from({ length: count }, (_, i) => make(i));
const around = (i: number, count: number) => (i / count) * 2 * PI;

// ── figures ──

const one = (type: number, track: number, delay = 0, x = 0, y = 0): Rows => [[delay, track, type, x, y]];

const ring = (type: number, count: number, radius: number, track: number): Rows =>
  times(count, (i) => {
    const angle = around(i, count);
    return [0, track, type, round(radius * cos(angle)), round(radius * sin(angle))];
  });

const heart = (type: number, count: number, size: number, track: number): Rows => {
  const fine = times(360, (i) => {
    const t = around(i, 360);
    const y = 13 * cos(t) - 5 * cos(2 * t) - 2 * cos(3 * t) - cos(4 * t);
    return [size * sin(t) ** 3, (size * y) / 16] as const;
  });
  const steps = fine.map(([x, y], i) => Math.hypot(x - fine.at(i - 1)![0], y - fine.at(i - 1)![1]));
  const gap = steps.reduce((sum, step) => sum + step) / count;
  const rows: ScriptItemRow[] = [];
  let way = gap; // so that there is a fish in each tip of the heart
  fine.forEach(([x, y], i) => {
    way += steps[i]!;
    if (way < gap) return;
    way -= gap;
    rows.push([0, track, type, round(x), round(y)]);
  });
  return rows;
};

/** Fish one after the other. */
const line = (type: number, count: number, gap: number, track: number, delay = 0, y = 0): Rows =>
  times(count, (i) => [delay + i * gap, track, type, 0, y]);

/** Fish that swim out of the middle in all directions. */
const burst = (type: number): Rows =>
  times(12, (i) => [1 + ((i * 5) % 12), WAY_OUT_OF_THE_MIDDLE + i * 10, type, 0, 0]);

const sizeOf = (type: number) => LOOKS[type]!.size;
/** Units a frame of a fish that swims straight on. */
const PACE = 2.7;

/** An arrow: the largest fish is ahead, and the others follow in pairs, as close as their size allows. */
function arrow([first, ...others]: readonly [number, ...number[]], track: number): Rows {
  let behind = 0;
  let aside = 0;
  let size = sizeOf(first);
  const pairs = others.flatMap((type): Rows => {
    const apart = (size + sizeOf(type)) / 2;
    size = sizeOf(type);
    behind += apart * 0.78;
    aside += apart * 0.68;
    return [-aside, aside].map((y) => [round(behind / PACE), track, type, 0, round(y)] as const);
  });
  return [...one(first, track), ...pairs];
}

function rowsOf(count: number) {
  if (count < 4) return count;
  return count > 9 ? 3 : 2;
}

/** A school in staggered rows. No two fish overlap, whichever way the school turns. */
function school(type: number, count: number): Rows {
  const size = sizeOf(type);
  const rows = rowsOf(count);
  const columns = Math.ceil(count / rows);
  return times(count, (i) => {
    const [column, row] = [Math.floor(i / rows), i % rows];
    const along = (column - (columns - 1) / 2) * 1.14 + ((row % 2) - 0.5) * 0.57;
    const up = row - (rows - 1) / 2 + 0.3 * sin(column * 1.1);
    return [0, STRAIGHT, type, round(along * size), round(up * size)];
  });
}

// ── groups that the server can ask for ──

/** Which fish swim in schools, and how many: the smaller the fish, the more. */
const COMPANIES: readonly (readonly [types: readonly number[], counts: readonly number[]])[] = [
  [
    [greenMinnow, sardine],
    [8, 11, 14],
  ],
  [
    [clownfish, blueTang, butterflyfish, angelfish, tropicalFish],
    [4, 5, 6],
  ],
  [
    [prawn, jellyfish],
    [3, 4, 5],
  ],
  [
    [pufferfish, squid, lanternfish, lionfish, lobster, crab],
    [2, 3],
  ],
];

/** The number of a school is made of its type and its size: 8711 means eleven green minnows. */
const schools = COMPANIES.flatMap(([types, counts]) =>
  types.flatMap((type) => counts.map((count) => ({ type, count, id: type * 100 + count }))),
);

/** Numbers of the schools of a type, for `SCRIPTS`. They can follow any track. */
export const schoolsFor = (type: number): readonly number[] =>
  schools.filter((one) => one.type === type).map(({ id }) => id);

/** Lists the numbers of a text such as "27-30 162". */
const numbers = (text: string) =>
  text.split(' ').flatMap((part) => {
    const [first = 0, last = first] = part.split('-').map(Number);
    return times(last - first + 1, (i) => first + i);
  });

/** Fish that swim in every room, from the smallest to the largest. */
const COMMON = [
  greenMinnow,
  sardine,
  clownfish,
  blueTang,
  butterflyfish,
  angelfish,
  tropicalFish,
  prawn,
  jellyfish,
  pufferfish,
  squid,
  lanternfish,
  lionfish,
  lobster,
  crab,
] as const;
const common = (i: number) => COMMON[i % COMMON.length]!;

/** A ring of small fish around a larger one, as many as fit without touching. */
const guarded = (i: number): Rows => {
  const type = common(i);
  const radius = 150 + (i % 3) * 25;
  const count = Math.min(24, Math.floor((2 * PI * radius) / (sizeOf(type) * 1.25)));
  const track = STRAIGHT + (i % 4);
  return [...ring(type, count, radius, track), ...one([dolphin, seal, seaTurtle][i % 3]!, track)];
};

const procession = (i: number) => line(common(i), 14, Math.ceil((sizeOf(common(i)) * 1.3) / PACE), WAVE + (i % 4));

/** Fish that come two by two from all sides. */
const crossing = (i: number): Rows =>
  times(8, (k) => [k * 22, (k % 2 ? WAVE : STRAIGHT) + ((k >> 1) % 4), common(i), 0, 0]);

/** Groups that follow a pattern, by their numbers. `SCRIPTS` adds those that are written out. */
const FAMILIES: readonly (readonly [ids: string, rows: (i: number) => Rows])[] = [
  ['27-30', (i) => school(common(i), 8).map(([, track, ...fish], k) => [30 + k * 8, track + i, ...fish])],
  ['130-139', (i) => burst(common(i))],
  [
    '150 151 162 209 225-227 285 286 354-357 382-384 425-427',
    (i) => one([crab, lanternfish][i % 2]!, WINDING + (i % 4), 30),
  ],
  ['218 219 304 320 321', crossing],
  ['140-149 231-237 281-284 287 290-292', procession],
  ['306-309 322 323 350-353 377-381 385 420-424 428', guarded],
  ['2012-2034', guarded],
  ['2035-2057', procession],
];

/** All groups by number. */
export const SCRIPTS: Readonly<Record<number, Rows>> = {
  ...Object.fromEntries(FAMILIES.flatMap(([ids, rows]) => numbers(ids).map((id, i) => [id, rows(i)]))),
  ...Object.fromEntries(schools.map(({ type, count, id }) => [id, school(type, count)])),
  130: burst(butterflyfish),
  131: burst(angelfish),
  132: burst(pufferfish),
  133: burst(lanternfish),
  // a single special fish, which takes others along
  150: one(crab, WINDING, 30, 0, -110),
  151: one(lanternfish, WINDING + FROM_RIGHT, 30, 0, 90),
  2000: line(greenMinnow, 30, 50, STRAIGHT + UPSIDE_DOWN, 50),
  2001: [...ring(sardine, 20, 206, STRAIGHT), ...ring(tropicalFish, 11, 150, STRAIGHT), ...one(goldenShark, STRAIGHT)],
  2002: [
    ...ring(greenMinnow, 20, 192, STRAIGHT + FROM_RIGHT),
    ...ring(butterflyfish, 11, 138, STRAIGHT + FROM_RIGHT),
    ...one(goldenCroc, STRAIGHT + FROM_RIGHT),
  ],
  2003: [...line(blueTang, 15, 18, WAVE), ...line(clownfish, 15, 18, WAVE + UPSIDE_DOWN)],
  2004: [...line(prawn, 12, 24, WAVE + FROM_RIGHT), ...line(angelfish, 12, 24, WAVE + BOTH_WAYS)],
  2005: line(butterflyfish, 30, 21, RING_DANCE),
  2006: line(tropicalFish, 26, 24, RING_DANCE + FROM_RIGHT),
  2007: arrow([goldenOctopus, dolphin, seal, seaTurtle], STRAIGHT),
  2008: arrow([goldenCroc, dolphin, seal, seaTurtle], STRAIGHT + FROM_RIGHT),
  2009: [...heart(sardine, 24, 215, STRAIGHT), ...one(seal, STRAIGHT, 0, -72, 20), ...one(seal, STRAIGHT, 0, 72, 20)],
  2010: times(4, (i) => line(i % 2 ? blueTang : jellyfish, 7, 34, STRAIGHT + (i % 2), 0, i * 130 - 195)).flat(),
  2011: [goldenShark, goldenTurtle, goldenCroc, dolphin, goldenOctopus, seal].flatMap((type, i) =>
    one(type, STRAIGHT + (i % 2), i * 100, 0, i % 2 ? 120 : -120),
  ),
  2058: times(31, (i) => [i * 30 || 1, WAVE + FROM_RIGHT, greenMinnow, 0, 0]),
};

/**
 * The groups of each tide, and the seconds after which they start. The first groups are there as soon as the wave has
 * passed.
 */
export const TIDES: readonly (readonly (readonly [second: number, script: number])[])[] = [
  [
    [0, 2001],
    [3, 2002],
    [18, 2011],
    [22, 2007],
  ],
  [
    [0, 2003],
    [4, 2004],
    [16, 130],
    [20, 131],
    [24, 132],
    [26, 2010],
  ],
  [
    [-10, 2005],
    [2, 2007],
    [8, 2008],
    [22, 2009],
  ],
  [
    [0, 2009],
    [4, 2010],
    [14, 133],
    [20, 2002],
  ],
  [
    [-6, 2006],
    [-4, 2000],
    [4, 2001],
    [20, 2011],
  ],
  [
    [0, 2012],
    [3, 2021],
    [12, 218],
    [24, 2007],
  ],
];
