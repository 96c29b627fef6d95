// The drill fish as a shot: he himself flies ahead, behind his turning drill.
import { Node } from '#engine/node';
import { character } from './figures/characters';
import { glow } from './marks';

/** He looks up, his drill at the top; `size` is his length. A hot one is about to burst. */
export function drill(size: number, isHot = false) {
  const fish = character('drillFish', size * 0.92).place({ angle: -90 });
  if (isHot) fish.tint = 0xff7050;
  return new Node().add(glow(size * 0.42, isHot ? '255,90,40' : '120,220,255', 0.8), fish);
}
