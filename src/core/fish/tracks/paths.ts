// Tracks of groups, written like those in curves.json: a kind, units a frame, and points.
import { HEIGHT, WIDTH } from '#engine/geometry';

export const STRAIGHT = 200110;
export const WAVE = 200220;
export const RING_DANCE = 303400;
export const WINDING = 301010;
/** Number of the first of twelve tracks; the others follow in steps of ten. */
export const WAY_OUT_OF_THE_MIDDLE = 301100;

/** For a fish that has stood in the middle. */
export const WAY_OUT = 400109;

// added to a track's number, one of these mirrors it
export const FROM_RIGHT = 1;
export const UPSIDE_DOWN = 2;
export const BOTH_WAYS = FROM_RIGHT + UPSIDE_DOWN;

const MIDDLE_X = WIDTH / 2;
const MIDDLE_Y = HEIGHT / 2;

const around = (radius: number, angle: number) =>
  `${Math.round(MIDDLE_X + radius * Math.cos(angle))},${Math.round(MIDDLE_Y + radius * Math.sin(angle))}`;

/** A wave that goes up and down `halves` times in each half of the sea. */
function wave(height: number, halves: number) {
  const step = MIDDLE_X / halves;
  const inner = Array.from(
    { length: halves * 2 + 1 },
    (_, i) => `${Math.round(i * step)},${i % 2 ? MIDDLE_Y + height : MIDDLE_Y - height}`,
  );
  return `-190,${MIDDLE_Y} ${inner.join(' ')} 1326,${MIDDLE_Y}`;
}

/** A track that comes in along the upper edge, goes round the middle twice, and leaves along the upper edge. */
function ringDance() {
  const steps = 12;
  const circle = Array.from({ length: steps * 2 + 1 }, (_, i) => around(218, Math.PI / 2 - (i / steps) * 2 * Math.PI));
  return `-190,538 160,538 ${circle.join(' ')} 976,538 1326,538`;
}

const burst = Array.from({ length: 12 }, (_, i) => {
  const angle = (i / 12) * 2 * Math.PI + 0.13;
  const way = `way 2.4 ${around(46, angle)} ${around(300, angle + 0.5)} ${around(820, angle + 0.3)}`;
  return [WAY_OUT_OF_THE_MIDDLE + i * 10, way];
});

export const WAYS: Readonly<Record<number, string>> = {
  [STRAIGHT]: 'way 2.7 -380,320 1516,320',
  [WAVE]: `way 3 ${wave(330, 2)}`,
  [RING_DANCE]: `way 3 ${ringDance()}`,
  ...Object.fromEntries(burst),
  [WINDING]: 'way 2.4 -190,420 160,470 420,330 700,250 980,400 1326,460',
  [WAY_OUT]: 'way 2.2 568,320 760,330 950,270 1180,300 1536,330',
};
