// The sign at an empty seat: a head, and three dots that light up in turn while the game waits for a player.
import { face, group, moving, pill } from '#ui';
import { clippedToBox, fillCircle, fillEllipse, once, painted } from '#ui/paint';

const SIZE = [60, 32] as const;
/** Seconds until the dots begin anew. */
const ROUND = 1.8;

const headFace = once(() =>
  painted(24, 24, 0, (ctx) => {
    fillCircle(ctx, 12, 7, 5.5, '#fff');
    clippedToBox(ctx, [0, 0, 24, 23], 3, () => fillEllipse(ctx, 12, 23, 10.5, 9.5, '#fff'));
  }),
);

const dotFace = once(() => painted(6, 6, 0, (ctx) => fillCircle(ctx, 3, 3, 2.6, '#fff')));

export function awaited() {
  const dots = [0, 1, 2].map((i) => {
    const lit = 0.3 * (i + 1);
    const opacity = [
      [0, 0.35],
      [lit, 0.35],
      [lit + 0.15, 1],
      [ROUND - 0.2, 1],
      [ROUND, 0.35],
    ] as const;
    return moving(face(dotFace()).at(4 + i * 8, 0), { opacity });
  });
  const ground = pill(SIZE, { fill: 'rgba(6,33,74,.5)', line: 'rgba(140,215,255,.45)', lineWidth: 1.5 });
  return group(SIZE, ground, face(headFace()).at(-14, 0), ...dots);
}
