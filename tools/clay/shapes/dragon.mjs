// What young dragons share: they laugh, until they are hit.
import { tube } from './lumps.mjs';

const jaw = (skin, light, down) =>
  tube(
    [
      [112, 112, 34, 16],
      [84, 132 + down, 40, 14],
      [48, 134 + down, 42, 10],
    ],
    skin,
    light,
    { blend: 6 },
  );
/** The lower jaw of a dragon whose skull lies at 96, 78, with what is in it; and brows for one who cries. */
export const laughing = ({ skin, light, mouth, tongue, ink }) => [
  ...[
    jaw(skin, light, 0),
    {
      way: [
        [26, 114, 0, 4],
        [46, 122, 0, 10],
        [72, 122, 0, 12],
        [98, 104, 0, 4],
      ],
      colour: mouth,
      dig: 18,
      gloss: 0.3,
    },
    {
      way: [
        [54, 128, 0, 6],
        [76, 126, 0, 7],
      ],
      colour: tongue,
      paint: true,
    },
  ].map((l) => ({ ...l, smile: true })),
  ...[
    tube(
      [
        [46, 136, 0, 16],
        [70, 136, 0, 20],
        [96, 122, 0, 18],
      ],
      mouth,
      mouth,
      { gloss: 0.3 },
    ),
    jaw(skin, light, 24),
    tube(
      [
        [72, 28, 84, 5],
        [94, 20, 88, 7],
        [124, 34, 78, 3],
      ],
      ink,
    ),
    tube(
      [
        [28, 46, 66, 3],
        [42, 34, 74, 6],
        [60, 34, 76, 4],
      ],
      ink,
    ),
  ].map((l) => ({ ...l, cry: true })),
];
