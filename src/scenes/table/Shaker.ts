// How the screen shakes: clips for whatever is shaken, by the names that events call them.
import { Animation, type Clip, type Key } from '../../engine/clips';
import { sineInOut } from '../../engine/ease';

/** No edge of what is shaken moves further. */
export const REACH = 18;

/** Dwindling jolts, to both sides and up and down. */
function shake(reach: number, seconds: number): Clip {
  const jolts = Math.round(seconds / 0.05);
  const along = (phase: number): Key[] => [
    [0, 0],
    ...Array.from({ length: jolts - 1 }, (_, i): Key => {
      const fading = 1 - (i + 1) / jolts;
      return [(i + 1) * 0.05, Math.sin((i + 1) * 2.4 + phase) * reach * fading];
    }),
    [seconds, 0],
  ];
  return { length: seconds, tracks: { '': { x: along(0), y: along(1.7) } } };
}

/** The sea rolls for as long as it is told to. */
const SWAY: Clip = {
  length: 1.2,
  loop: true,
  tracks: {
    '': {
      angle: [
        [0, 0],
        [0.3, 1.2, sineInOut],
        [0.9, -1.2, sineInOut],
        [1.2, 0, sineInOut],
      ],
    },
  },
};

const SHAKES: Readonly<Record<string, Clip>> = {
  screenshake_n1: shake(5, 0.4),
  screenshake_n2: shake(10, 0.6),
  screenshake: shake(REACH, 0.9),
  screen_shake_down: shake(9, 0.3),
  screen_shake_up: shake(9, 0.3),
  screen_shake_die: shake(16, 2),
  bg: SWAY,
};

/** For the node that it is put on. */
export function shaker() {
  const animation = new Animation();
  animation.clips = SHAKES;
  return animation;
}
