// What the queen falls apart into: her feathers and her jewels. They burst out from behind her, and her face stays free.
import { linear, quadOut, sineIn } from '#engine/ease';
import { delay, fadeIn, fadeOut, leave, moveBy, parallel, rotateBy, scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import { platform } from '#engine/platform';
import { icon, type PictureName } from '#ui';

export const TREASURES = [
  'ankh',
  'featherLapis',
  'gemRed',
  'feather',
  'gemGreen',
  'featherGold',
] as const satisfies readonly PictureName[];

const COUNT = 46;
/** Every so many comes loose before all others, by so many seconds at most. */
const LOOSE = { every: 5, before: 0.6 };
/** They begin so far from her middle, and fly so much farther. */
const BEGINS = 70;
const FLIES = { least: 110, most: 270 };
/** How far they sink meanwhile: feathers float. */
const SINKS = { jewel: 170, feather: 50 };
const FULL_TURN = Math.PI * 2;

interface Shedding {
  /** Seconds from now in which they burst out, and until all have gone. */
  readonly after: number;
  readonly until: number;
  /** How much is left of it when a neighbour has caught her. */
  readonly share: number;
}

export function shedTreasures({ parent, x, y, zIndex }: Node, { after, until, share }: Shedding) {
  const { random } = platform;
  const count = Math.round(COUNT * share);
  for (let i = 0; i < count; i++) {
    const name = TREASURES[i % TREASURES.length]!;
    const isFeather = name.startsWith('feather');
    const way = (i / count) * FULL_TURN + random() * 0.4;
    const [across, up] = [Math.cos(way), Math.sin(way)];
    const far = FLIES.least + random() * (FLIES.most - FLIES.least);
    const waits = after + (i % LOOSE.every ? random() * 0.2 : -random() * LOOSE.before);
    const flies = Math.min(0.95, until - waits);
    const size = (isFeather ? 80 : 56) * (0.8 + random() * 0.5);
    const piece = parent!.put(icon(name, size));
    piece.at(x + across * BEGINS, y + up * BEGINS, { z: zIndex - 1, opacity: 0, scale: 0.4, angle: random() * 360 });
    const flight = parallel(
      moveBy(flies, across * far, up * far, quadOut),
      moveBy(flies, 0, isFeather ? -SINKS.feather : -SINKS.jewel, sineIn),
      rotateBy(flies, (random() - 0.5) * (isFeather ? 260 : 500), linear),
      sequence(
        parallel(fadeIn(0.08), scaleTo(0.2, 1, 1, quadOut)),
        delay(flies - 0.45),
        parallel(fadeOut(0.25), scaleTo(0.25, 0.5, 0.5, sineIn)),
      ),
    );
    piece.run(sequence(delay(waits), flight, leave()));
  }
}
