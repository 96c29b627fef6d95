// The bar that counts how long a boss will stay.
import type { Node } from '../../../engine/node';
import type { Prefab } from '../../../engine/prefab';
import { FishLayer } from '../sea/FishLayer';
import { BossCountDownBar } from './BossCountDownBar';
import type { EffectLayer } from './EffectLayer';
import { CENTRE, zIndexLevel1 } from './heights';

/** `bar` is the boss's own prefab, or its path; `bornTime` is the server's, in milliseconds, `lifeTime` is in seconds. */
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
  if (FishLayer.instance?.fishById.has(fishId) === false) return node.destroy(); // it has gone meanwhile
  this.node.put(node.at(CENTRE.x, CENTRE.y, { z: zIndexLevel1 }));
  node.get(BossCountDownBar)!.setContent(bornTime, lifeTime, fishId);
}
