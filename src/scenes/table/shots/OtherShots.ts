// Shots of the other seats. They arrive in bursts over the network, and are shown one by one, in the rhythm of their
// cannons.

import { TableConfig } from '#core/fish/TableConfig';
import { BulletType } from '#core/proto/enums';
import { Fish } from '../sea/Fish';
import { FishUtil } from '../sea/FishUtil';
import type { BulletLayer } from './BulletLayer';
import { type FireAnswer, NO_FISH } from './FireRequests';

interface Waiting {
  /** Waiting shots. The newest one is shown first. */
  readonly queue: FireAnswer[];
  /** Seconds since the last shot was shown. */
  dt: number;
}

/** Older shots are dropped, so that a cannon that has stopped does not go on firing here. */
const MOST_WAITING = 8;

/** Seconds between two shots of a free gun: a little less than the gun needs, so that none pile up. */
const FREE_INTERVAL = 0.08;

export class OtherShots {
  /** Waiting shots by chair. */
  private readonly otherFireQueue: (Waiting | undefined)[] = [];

  constructor(private readonly layer: BulletLayer) {}

  push(shot: FireAnswer) {
    this.otherFireQueue[shot.charid] ??= { queue: [], dt: 0 };
    const { queue } = this.otherFireQueue[shot.charid]!;
    queue.unshift(shot);
    if (queue.length > MOST_WAITING) queue.pop();
  }

  /** The shot has caught something already, so it needs no bullet any more. */
  forget(bulletId: number, chair: number) {
    const queue = this.otherFireQueue[chair]?.queue;
    const place = queue?.findIndex((shot) => shot.bulletId === bulletId) ?? -1;
    if (place >= 0) queue!.splice(place, 1);
  }

  clear() {
    this.otherFireQueue.length = 0;
  }

  /** Shows one shot of each seat that is due. */
  update(dt: number) {
    for (const waiting of this.otherFireQueue) {
      if (!waiting) continue;
      waiting.dt += dt;
      const [shot] = waiting.queue;
      if (!shot || waiting.dt <= this.intervalOf(shot)) continue;
      waiting.dt = 0;
      waiting.queue.shift();
      this.show(shot);
    }
  }

  /**
   * Shots of a free gun are shown as fast as they are fired. Otherwise some would be dropped, and their catches with
   * them.
   */
  private intervalOf({ bulletType }: FireAnswer) {
    return bulletType === BulletType.free ? FREE_INTERVAL : this.layer.touchFireInterval;
  }

  private show({ charid, bulletId, bulletType, bulletangle, mainId, subId, isKuangBaoBullet }: FireAnswer) {
    const { layer } = this;
    const seat = layer.seatLayer.getPlayerInfo(charid);
    if (!seat || !layer.seatLayer.cannonNodeOf(charid)?.active) return;
    // the upper seats see themselves at the bottom, so their angles are turned round
    const turned = FishUtil.isAcross(charid) ? 180 : 0;
    const pos = TableConfig.BULLETS_POS[FishUtil.getRelativeChairId(charid)]!;
    const aimed = mainId === NO_FISH.mainId ? null : layer.fishLayer.getFishByMainID(mainId, subId);
    const barrel = aimed ? FishUtil.getFireDegree(aimed, pos) + turned : bulletangle;
    layer.turnAndFire(charid, barrel - 90);
    layer.bullets.add(seat.cannonSkin, {
      degrees: bulletangle + turned,
      pos,
      bulletId,
      chairId: charid,
      isFreeBullet: bulletType === BulletType.free,
      isInRage: isKuangBaoBullet,
      target: aimed?.get(Fish),
    });
  }
}
