// The drill fish as a shot: he himself flies ahead, behind his turning drill.
import { Node } from '#engine/node';
import { puppet } from './figures/puppets';
import { glow } from './marks';

/** He looks up, his drill at the top; `size` is his length. */
export function drill(size: number) {
  const fish = puppet('drillFish', size * 0.92, { shadow: 0 }).place({ angle: -90 });
  return new Node().add(glow(size * 0.42, '120,220,255', 0.8), fish);
}
