// The drill fish as a shot: he himself flies ahead, behind his turning drill.
import { Node } from '#engine/node';
import { puppet } from './figures/puppets';
import { glow } from './marks';

/** The colour of metal that glows. */
const RED_HOT = 0xff6a30;

/** He looks up, his drill at the top; `size` is his length. The drill of a hot one glows: it is about to burst. */
export function drill(size: number, isHot = false) {
  const fish = puppet('drillFish', size * 0.92, { shadow: 0 }).place({ angle: -90 });
  if (!isHot) return new Node().add(glow(size * 0.42, '120,220,255', 0.8), fish);
  return new Node().add(fish.dye('drill', RED_HOT), glow(size * 0.3, '255,110,30', 0.7).at(0, size * 0.3));
}
