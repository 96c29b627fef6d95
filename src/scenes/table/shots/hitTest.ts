// Finds the bullets that have hit a fish in this frame. It checks every bullet against every fish, so a quick test
// comes first, and no objects are created.
import type { Node } from '#engine/node';
import { Fish } from '../sea/Fish';
import type { Bullet } from './Bullet';

/** How near a bullet must come to a fish's circles to hit it. */
const RADIUS = 25;

const point = { x: 0, y: 0 };

/**
 * Calls `hit` for each fish that was reached, with the oldest bullet that has reached it; other bullets fly on. `hit`
 * has to take the bullet out of the list.
 */
export function findHits(
  fishes: readonly Node[],
  bullets: readonly Bullet[],
  ownChair: number,
  hit: (bullet: Bullet, fish: Fish) => void,
) {
  for (let i = 0; i < fishes.length && bullets.length; i++) {
    const node = fishes[i]!;
    const fish = node.isValid ? node.get(Fish) : undefined;
    if (!fish?.canBeHit()) continue;
    const x = fish.middleX();
    const y = fish.middleY();
    const reach = (fish.sizeBox.r + RADIUS) ** 2;
    for (let j = 0; j < bullets.length; j++) {
      const bullet = bullets[j]!;
      const across = bullet.x - x;
      const up = bullet.y - y;
      if (across * across + up * up > reach) continue;
      if (bullet.target && bullet.target !== fish) continue;
      point.x = bullet.x;
      point.y = bullet.y;
      if (!fish.collisionDetect(point, RADIUS, bullet.chairId === ownChair, !!bullet.target)) continue;
      hit(bullet, fish);
      break;
    }
  }
}
