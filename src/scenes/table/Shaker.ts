// Clips that shake the screen, by the names that events use.
import { Animation, type Clip, type Key } from '#engine/clips';
import { sineInOut } from '#engine/ease';

/** Farthest that anything is moved. Backgrounds are larger than the screen by so much, so that no gap appears. */
export const REACH = 18;

/** Jolts in all directions that become weaker. */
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

/** The sea rolls until the clip is stopped. */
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

/** An animation with these clips, for the node that has to shake. */
export function shaker() {
  const animation = new Animation();
  animation.clips = SHAKES;
  return animation;
}
