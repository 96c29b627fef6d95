// The dragon king's entrance: he rushes across the screen.

import { ANNOUNCED } from '#core/fish/coming';
import { sineIn, sineOut } from '#engine/ease';
import { Node } from '#engine/node';
import { plainPrefab } from '#engine/prefab';
import { moving, rays, spin } from '#ui';
import { fishArt } from '../../resources/game/table/fishArt';
import { entranceTitle } from '../entranceTitle';

/** When he rushes off, and when the end of his tail has gone: then he comes again, to be hunted. */
const LEAVES = ANNOUNCED - 0.85;
const GONE = ANNOUNCED - 0.15;

/** `light` is the colour of the room's light. */
export const entrance = (light: string) =>
  plainPrefab(() => {
    const dragon = new Node().add(moving(rays(420, 20, light, 0.8), spin(12)), fishArt(17, 430)!);
    dragon.add(new Node().add(entranceTitle(17)).at(0, -86)); // below his body, and above the bar of skills
    return moving(
      new Node().add(dragon.place({ name: 'dragon' })),
      {
        dragon: {
          x: [
            [0, 1100],
            [0.7, 60, sineOut],
            [LEAVES, -60],
            [GONE, -1600, sineIn],
          ],
          y: [
            [0, -160],
            [0.7, 92, sineOut],
            [LEAVES, 96],
            [GONE, 200, sineIn],
          ],
          scale: [
            [0, 0.6],
            [0.7, 1, sineOut],
          ],
        },
      },
      { loop: false },
    );
  });
