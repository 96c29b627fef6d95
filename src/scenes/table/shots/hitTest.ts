// Which bullets have met which fish in this frame. It runs for every bullet and every fish, so the rough test stands first
// and nothing is made on the way.
import type { Node } from '../../../engine/node';
import { Fish } from '../sea/Fish';
import { FishTrack } from '../sea/FishTrack';
import type { Bullet } from './Bullet';

/** How near a bullet must come to the body of a fish. */
const RADIUS = 25;

const point = { x: 0, y: 0 };

/**
 * Calls `hit` for each fish that a bullet has reached, with the oldest of them: a second one flies on. `hit` takes the
 * bullet out of the list.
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
    if (!fish || fish.isDie || fish.isBigPiranhaDie || !node.get(FishTrack)?.isAct) continue;
    if (!fish.checkAttack() || fish.isFishOutScreen()) continue;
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
