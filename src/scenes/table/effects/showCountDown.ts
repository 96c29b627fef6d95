// Opens the bar that counts down how long a boss stays.
import type { Node } from '#engine/node';
import type { Prefab } from '#engine/prefab';
import { FishLayer } from '../sea/FishLayer';
import { BossCountDownBar } from './BossCountDownBar';
import type { EffectLayer } from './EffectLayer';
import { CENTRE, zIndexLevel0 } from './heights';

/**
 * `bar` is the prefab of the bar, or its path. `bornTime` is a server time in milliseconds, `lifeTime` is in seconds.
 * `_seconds` are left of it now: the bar counts them itself.
 */
export async function showCountDown(
  this: EffectLayer,
  bar: Prefab | string,
  _seconds: number,
  bornTime: number,
  lifeTime: number,
  fishId: string,
) {
  const node: Node | null = typeof bar === 'string' ? await this.create(bar) : bar().node;
  if (!node) return;
  // the boss has gone while the bar was loading
  if (FishLayer.instance?.fishById.has(fishId) === false) return node.destroy();
  this.node.put(node.at(CENTRE.x, CENTRE.y, { z: zIndexLevel0 }));
  node.get(BossCountDownBar)!.setContent(bornTime, lifeTime, fishId);
}
