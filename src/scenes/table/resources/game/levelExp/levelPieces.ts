// What both windows for a new level are made of: a golden star in its light, and a card for each reward.
import { propOf } from '#resources/common/propPrefab';
import { glow, group, icon, moving, rays, sparkle, spin } from '#ui';

export const rewardCard = propOf(0.9, false);

/** The light behind a star. */
export const starlight = () =>
  group(
    [0, 0],
    moving(rays(430), spin(26)),
    glow(300, '255,214,110', 0.7),
    moving(sparkle(30), spin(5)).at(-128, 76),
    moving(sparkle(22), spin(4)).at(136, -38),
  );

export const star = () => icon('luckyStarClose', 216);
