// Finds the bullets that have hit a fish in this frame. It checks every bullet against every fish, so a quick test
// comes first, and no objects are created.
import type { Node } from '#engine/node';
import { Fish } from '../sea/Fish';
import { FishTrack } from '../sea/FishTrack';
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
    const fish = hittable(fishes[i]!);
    const bullet = fish && firstAt(fish, bullets, ownChair);
    if (bullet) hit(bullet, fish);
  }
}

/** The fish of a node, if it can be hit now. */
function hittable(node: Node) {
  const fish = node.isValid ? node.get(Fish) : undefined;
  if (!fish || fish.isDie || fish.isBigPiranhaDie || !node.get(FishTrack)?.isAct) return undefined;
  return fish.checkAttack() && !fish.isFishOutScreen() ? fish : undefined;
}

/** The nearest fish that can be hit there and that nothing covers, if there is one. */
export function nearestFish(fishes: readonly Node[], { x, y }: Bullet) {
  let nearest: Fish | undefined;
  let least = Number.POSITIVE_INFINITY;
  for (const node of fishes) {
    const fish = hittable(node);
    const away = fish ? Math.hypot(fish.middleX() - x, fish.middleY() - y) : least;
    if (away < least && fish?.isInOpenField()) [nearest, least] = [fish, away];
  }
  return nearest;
}

/** The oldest bullet that has reached a fish. */
function firstAt(fish: Fish, bullets: readonly Bullet[], ownChair: number) {
  const x = fish.middleX();
  const y = fish.middleY();
  const reach = (fish.sizeBox.r + RADIUS) ** 2;
  for (let i = 0; i < bullets.length; i++) {
    const bullet = bullets[i]!;
    if (bullet.waits) continue;
    const across = bullet.x - x;
    const up = bullet.y - y;
    if (across * across + up * up > reach) continue;
    if (bullet.target && bullet.target !== fish) continue;
    point.x = bullet.x;
    point.y = bullet.y;
    if (fish.collisionDetect(point, RADIUS, bullet.chairId === ownChair, !!bullet.target)) return bullet;
  }
  return undefined;
}
