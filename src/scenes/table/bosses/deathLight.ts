// Light and explosions around a dying boss. They stand on the same layer as the boss, above the dusk of the stage.
import { sineOut } from '../../../engine/ease';
import { delay, fadeTo, leave, parallel, scaleTo, sequence } from '../../../engine/motion';
import { Node } from '../../../engine/node';
import { glow, moving, rays, spin } from '../../../ui';
import { type BlastKind, explosion } from '../../../ui/table';
import type { Fish } from '../sea/Fish';

/** Colours of the glow, and of the rays. */
const LIGHTS = {
  gold: ['255,206,90', '#fffbe0 #ffe27a #ffb92e'],
  violet: ['190,110,255', '#ffffff #e0b0ff #9a4dff'],
  red: ['255,110,70', '#fff3d0 #ffb060 #ff4a2a'],
  ice: ['150,225,255', '#ffffff #c8f4ff #5cc0ff'],
  green: ['120,255,160', '#ffffff #c0ffb0 #3ad06a'],
} as const;
export type Light = keyof typeof LIGHTS;

/** Light behind a fish. It grows for so many seconds, and fades at their end. */
export function lightBehind({ node }: Fish, radius: number, seconds: number, light: Light = 'gold') {
  const [shine, colours] = LIGHTS[light];
  const beams = moving(rays(radius, 16, colours, 0.85), spin(9));
  const behind = new Node().add(glow(radius * 0.8, shine, 1), beams).at(0, 0, { z: -1, scale: 0.25, opacity: 0 });
  const shines = sequence(fadeTo(0.3, 255), delay(seconds - 0.6), fadeTo(0.3, 0));
  node.put(behind).run(sequence(parallel(shines, scaleTo(seconds, 1, 1, sineOut)), leave()));
}

interface Burst {
  readonly x?: number;
  readonly y?: number;
  readonly radius?: number;
  readonly kind?: BlastKind;
  /** Behind the fish, which stays visible. */
  readonly isBehind?: true;
}

/** An explosion on a fish; `x` and `y` count from its middle. */
export function burstOn({ node }: Fish, { x = 0, y = 0, radius = 70, kind = 'gold', isBehind }: Burst = {}) {
  node.parent?.put(explosion(radius, kind)).at(node.x + x, node.y + y, { z: node.zIndex + (isBehind ? -1 : 1) });
}
