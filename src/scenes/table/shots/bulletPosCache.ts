// The angle at which each fish was last hit, by fish id: some fish are knocked back that way.

import { platform } from '#engine/platform';

/** Seconds for which a hit is remembered at least. */
export const HIT_KEPT = 1;

/** `t` is the time of the hit, in milliseconds. */
export const bulletPosCache = new Map<string, { t: number; angle: number }>();

/** Forgets all older hits. */
export function forgetHits() {
  const before = platform.ticks() - HIT_KEPT * 1000;
  for (const [fish, { t }] of bulletPosCache) if (t < before) bulletPosCache.delete(fish);
}
