// The bullets that fly, and the pools from which they come: one for each skin.
import { type Bullet, CRAZY_TAG, type Flight, FREE_TAG } from './Bullet';
import type { BulletLayer } from './BulletLayer';

export class Bullets {
  /** The oldest first. */
  readonly flying: Bullet[] = [];
  private readonly pools = new Map<string, Bullet[]>();

  constructor(private readonly layer: BulletLayer) {}

  add(skin: number, flight: Omit<Flight, 'tagName'>) {
    let tagName = String(skin);
    if (flight.isFreeBullet) tagName = FREE_TAG;
    else if (flight.isInRage) tagName = CRAZY_TAG;
    const bullet = this.poolOf(tagName).pop() ?? this.layer.node.put(this.layer.bulletPrefab());
    bullet.setSkin(tagName, flight.bulletId);
    bullet.initBullet({ ...flight, tagName });
    bullet.node.active = true;
    this.flying.push(bullet);
  }

  /** False if the bullet has ended already. */
  end(bullet: Bullet) {
    const place = this.flying.indexOf(bullet);
    if (place < 0) return false;
    this.flying.splice(place, 1);
    bullet.target = undefined;
    bullet.node.active = false;
    this.poolOf(bullet.tagName).push(bullet);
    return true;
  }

  private poolOf(tag: string) {
    const pool = this.pools.get(tag) ?? [];
    this.pools.set(tag, pool);
    return pool;
  }
}
