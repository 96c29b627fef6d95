// The shots of the other seats: they come in bursts over the net, and are shown one by one as their cannons fire.

import { TableConfig } from '../../../core/fish/TableConfig';
import { Fish } from '../sea/Fish';
import { FishUtil } from '../sea/FishUtil';
import type { BulletLayer } from './BulletLayer';
import { BulletType, type FireAnswer, NO_FISH } from './FireRequests';

interface Waiting {
  /** The newest first. */
  readonly queue: FireAnswer[];
  /** Seconds since the last one was shown. */
  dt: number;
}

/** Older ones are not shown any more: a cannon that has stopped must not go on firing. */
const MOST_WAITING = 8;

/** Seconds; a little less than between the shots themselves, so that none piles up. */
const FREE_INTERVAL = 0.08;

export class OtherShots {
  /** By chair. */
  private readonly otherFireQueue: (Waiting | undefined)[] = [];

  constructor(private readonly layer: BulletLayer) {}

  push(shot: FireAnswer) {
    this.otherFireQueue[shot.charid] ??= { queue: [], dt: 0 };
    const { queue } = this.otherFireQueue[shot.charid]!;
    queue.unshift(shot);
    if (queue.length > MOST_WAITING) queue.pop();
  }

  /** It has caught something already. */
  forget(bulletId: number, chair: number) {
    const queue = this.otherFireQueue[chair]?.queue;
    const place = queue?.findIndex((shot) => shot.bulletId === bulletId) ?? -1;
    if (place >= 0) queue!.splice(place, 1);
  }

  clear() {
    this.otherFireQueue.length = 0;
  }

  /** One shot for each seat whose time has come. */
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

  /** Those of a free gun come as fast as they are fired: the others would be lost, and with them what they catch. */
  private intervalOf({ bulletType }: FireAnswer) {
    return bulletType === BulletType.free ? FREE_INTERVAL : this.layer.touchFireInterval;
  }

  private show({ charid, bulletId, bulletType, bulletangle, mainId, subId, isKuangBaoBullet }: FireAnswer) {
    const { layer } = this;
    const seat = layer.seatLayer.getPlayerInfo(charid);
    if (!seat || !layer.seatLayer.cannonNodeOf(charid)?.active) return;
    // everybody sees himself at the bottom
    const turned = FishUtil.isAcross(charid) ? 180 : 0;
    const pos = TableConfig.BULLETS_POS[FishUtil.getRelativeChairId(charid)]!;
    const aimed = mainId === NO_FISH.mainId ? null : layer.fishLayer.getFishByMainID(mainId, subId);
    const barrel = aimed ? FishUtil.getFireDegree(aimed, pos) + turned : bulletangle;
    layer.turnAndFire(charid, barrel - 90);
    layer.add(seat.cannonSkin, {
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
