// The dragon king's entrance: he rushes across the screen.

import { sineIn, sineOut } from '#engine/ease';
import { Node } from '#engine/node';
import { plainPrefab } from '#engine/prefab';
import { ANNOUNCED } from '#scenes/table/effects/passing';
import { moving, rays, spin } from '#ui';
import { fishArt } from '../../resources/game/table/fishArt';
import { entranceTitle } from '../entranceTitle';
import { species } from './species';

/** Seconds until he is in the middle, where his title can be read. */
const ARRIVES = 0.7;
/** Seconds until he rushes off. */
const LEAVES = ANNOUNCED - 0.85;
/** Seconds until the end of his tail has gone. Then he comes again, to be hunted. */
const GONE = ANNOUNCED - 0.15;

/** `light` is the colour of the room's light. */
export const entrance = (light: string) =>
  plainPrefab(() => {
    const dragon = new Node().add(moving(rays(420, 20, light, 0.8), spin(12)), fishArt(species.type, 430)!);
    dragon.add(new Node().add(entranceTitle(species.type)).at(0, -86)); // below his body, and above the bar of skills
    return moving(
      new Node().add(dragon.place({ name: 'dragon' })),
      {
        dragon: {
          x: [
            [0, 1100],
            [ARRIVES, 60, sineOut],
            [LEAVES, -60],
            [GONE, -1600, sineIn],
          ],
          y: [
            [0, -160],
            [ARRIVES, 92, sineOut],
            [LEAVES, 96],
            [GONE, 200, sineIn],
          ],
          scale: [
            [0, 0.6],
            [ARRIVES, 1, sineOut],
          ],
        },
      },
      { loop: false },
    );
  });
