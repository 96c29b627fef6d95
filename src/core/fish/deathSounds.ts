// What a fish is heard to say when it is caught, below "sound/". Those that have a record say so there.
import { speciesWith } from './species';

const HEARD: Readonly<Record<string, readonly number[]>> = {
  deadfish_5: [0, 2, 15, 20, 39, 57],
  deadfish_18: [22, 28, 45, 46, 47, 49, 50, 66],
  deadfish_1: [4, 64],
  deadfish_2: [5, 61],
  6: [7],
  deadfish_3: [12],
  deadfish_19: [13, 55, 56, 62, 63, 73],
  deadfish_gold_9: [16, 30, 40, 43, 58, 71, 72, 74, 77, 78, 81, 88, 89, 90, 91, 92, 93, 94, 95, 96, 97, 98, 99, 203],
  deadfish_100: [18, 24],
  deadfish_gold_8: [19],
  deadfish_12: [21, 130, 131, 132, 133, 134, 135],
  deadfish_gold_7: [23],
  deadfish_gold_2: [27],
  deadfish_gold_3: [31],
  deadfish_gold_1: [32],
  FishDying12: [33],
  deadfish_13: [41, 42, 54],
  explosion: [53, 204],
  deadfish_300: [59],
  deadfish_6: [60],
  deadfish_8: [70],
  deadfish_gold_10: [200],
  deadfish_gold_4: [201],
  deadfish_gold_5: [202],
};

/** By type; some die without a word. */
export const deathSounds: Readonly<Record<number, string>> = Object.fromEntries([
  ...Object.entries(HEARD).flatMap(([sound, types]) => types.map((type) => [type, `sound/${sound}`])),
  ...Object.entries(speciesWith('cry')).map(([type, sound]) => [type, `sound/${sound}`]),
]);
