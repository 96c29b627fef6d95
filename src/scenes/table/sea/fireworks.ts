// Light, whirlpools and explosions around a fish that comes or dies. What is behind the fish outlives it by a moment, so
// that no light goes out at once and no explosion breaks off.

import { quadOut, sineIn, sineOut } from '#engine/ease';
import { DEGREE } from '#engine/geometry';
import { delay, fadeOut, fadeTo, leave, parallel, scaleTo, sequence } from '#engine/motion';
import { Node } from '#engine/node';
import { glow, moving, rays, spin } from '#ui';
import { type BlastKind, explosion, landingRing } from '#ui/table';
import type { Fish } from './Fish';

/** Colours of the glow, and of the rays. */
const LIGHTS = {
  gold: ['255,206,90', '#fffbe0 #ffe27a #ffb92e'],
  violet: ['190,110,255', '#ffffff #e0b0ff #9a4dff'],
  red: ['255,110,70', '#fff3d0 #ffb060 #ff4a2a'],
  ice: ['150,225,255', '#ffffff #c8f4ff #5cc0ff'],
  green: ['120,255,160', '#ffffff #c0ffb0 #3ad06a'],
} as const;
export type Light = keyof typeof LIGHTS;

/** Seconds for which things behind a fish outlive it. */
const LINGERS = 0.2;
/** Seconds in which they fade then. */
const FADES = 0.35;
/** Name of the node that holds them. */
const BEHIND = 'behind';

/** Whether the fish looks to the right now. Pictures look to the left; some fish are mirrored for that, others are turned. */
export const looksRight = ({ fishNode: { scaleX, angle } }: Fish) => scaleX * Math.cos(angle * DEGREE) < 0;

const behind = ({ node }: Fish) => node.find(BEHIND) ?? node.put(new Node().place({ name: BEHIND, z: -1 }));

/** The fish is about to be removed: what is behind it fades a moment later. */
export function lingerBehind(fish: Node) {
  const node = fish.find(BEHIND);
  if (!node) return;
  const { scaleX, scaleY, opacity, zIndex } = fish;
  fish.parent?.adopt(node);
  node.place({ name: '', scale: [scaleX, scaleY], opacity, z: zIndex - 1 });
  node.run(sequence(delay(LINGERS), fadeOut(FADES), leave()));
}

/** Puts nodes behind a fish. They are made for one that looks to the left. */
export function putBehind(fish: Fish, nodes: readonly Node[]) {
  behind(fish).put(new Node().add(...nodes)).scaleX = looksRight(fish) ? -1 : 1;
}

/** Light behind a fish. It grows for so many seconds, and fades at their end. */
export function lightBehind(fish: Fish, radius: number, seconds: number, light: Light = 'gold') {
  const [shine, colours] = LIGHTS[light];
  const beams = moving(rays(radius, 16, colours, 0.85), spin(9));
  const shining = new Node().add(glow(radius * 0.8, shine, 1), beams).place({ scale: 0.25, opacity: 0 });
  const shines = sequence(fadeTo(0.3, 255), delay(seconds - 0.6), fadeTo(0.3, 0));
  behind(fish)
    .put(shining)
    .run(sequence(parallel(shines, scaleTo(seconds, 1, 1, sineOut)), leave()));
}

/** A whirlpool: a flat ring that opens after so many seconds and closes again. */
export const eddy = (after: number, size: number, colour: string) =>
  moving(
    landingRing(size, colour).place({ opacity: 255 }),
    {
      scaleX: [
        [0, 0],
        [after, 0],
        [after + 0.3, 1, quadOut],
        [1.3, 0.1, sineIn],
      ],
      scaleY: [
        [0, 0],
        [after, 0],
        [after + 0.3, 0.45, quadOut],
        [1.3, 0.05, sineIn],
      ],
    },
    { loop: false, length: 1.3 },
  );

interface Burst {
  readonly x?: number;
  readonly y?: number;
  readonly radius?: number;
  readonly kind?: BlastKind;
  /** Behind the fish, which stays visible. */
  readonly isBehind?: true;
}

/** An explosion on a fish; `x` and `y` count from its middle. */
export function burstOn(fish: Fish, { x = 0, y = 0, radius = 70, kind = 'gold', isBehind }: Burst = {}) {
  const { node } = fish;
  if (isBehind) behind(fish).put(explosion(radius, kind)).at(x, y, { z: 1 });
  else node.parent?.put(explosion(radius, kind)).at(node.x + x, node.y + y, { z: node.zIndex + 1 });
}
