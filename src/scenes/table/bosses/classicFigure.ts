// Animations of the bosses in the classic rooms. A boss can replace single ones.
import type { Clip, Key } from '#engine/clips';
import { backOut, sineIn, sineInOut } from '#engine/ease';
import { Node } from '#engine/node';
import { Skeleton, type SkeletonData } from '#engine/skeleton';
import { clip, floating, group, shake } from '#ui';

const keys = (...all: Key[]) => all;

/** The boss trembles more and more, and disappears in a flash after so many seconds. */
export function dying(seconds: number): Clip {
  const ends = seconds - 0.3;
  // a shake dies away: played backwards, it grows
  const trembling = shake(12, ends)
    .x!.map(([time, by, ease]) => [ends - time, by, ease] as const)
    .reverse();
  const scale = keys([0, 1], [ends, 1.06, sineIn], [seconds, 0.1, sineIn]);
  const opacity = keys([seconds - 0.2, 1], [seconds, 0]);
  return clip({ body: { x: trembling, scale }, light: { opacity, scale } });
}

const ANIMATIONS = {
  appear: clip({
    body: { scale: keys([0, 0.3], [0.7, 1, backOut]) },
    light: { opacity: keys([0, 0], [0.7, 0], [1, 1]) },
  }),
  idle: clip({ body: floating(10, 2.6) }),
  disappear: clip({
    body: { y: keys([0, 0], [0.3, -20, sineInOut], [1.1, 320, sineIn]), opacity: keys([0.5, 1], [1.1, 0]) },
    light: { opacity: keys([0, 1], [0.3, 0]) },
  }),
  die: dying(1.6),
};

/**
 * Used instead of `disappear` if a banner shows the boss again while it leaves: the boss is gone before the banner
 * appears.
 */
export const vanishing = clip({
  body: { scale: keys([0, 1], [0.2, 0.6, sineIn]), opacity: keys([0, 1], [0.2, 0]) },
  light: { opacity: keys([0, 1], [0.2, 0]) },
});

/** A boss's figure with its animations, in front of a light; for `asFish`. */
export function classicFigure(body: () => Node, light: () => Node, own: SkeletonData['animations'] = {}) {
  const build = () => {
    const figure = body();
    const node = new Node().add(light().place({ name: 'light' }), figure.place({ name: 'body' }));
    node.setSize(figure.width, figure.height);
    return node;
  };
  const { width, height } = body();
  return group([width, height], new Skeleton({ build, animations: { ...ANIMATIONS, ...own } }));
}
