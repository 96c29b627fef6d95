// The dragon king's entrance: he rushes across the screen. `light` is the colour of the room's light.

import { ANNOUNCED } from '../../../../core/fish/coming';
import { sineIn, sineOut } from '../../../../engine/ease';
import { Node } from '../../../../engine/node';
import { plainPrefab } from '../../../../engine/prefab';
import { moving, rays, spin } from '../../../../ui';
import { fishArt } from '../../resources/game/table/fishArt';
import { entranceTitle } from '../entranceTitle';

export const entrance = (light: string) =>
  plainPrefab(() => {
    const dragon = new Node().add(moving(rays(420, 20, light, 0.8), spin(12)), fishArt(17, 460)!);
    dragon.add(new Node().add(entranceTitle(17)).at(0, -38)); // below his body, and above the bar of skills
    return moving(
      new Node().add(dragon.place({ name: 'dragon' })),
      {
        dragon: {
          x: [
            [0, 1100],
            [0.7, 60, sineOut],
            [ANNOUNCED - 0.7, -60],
            [ANNOUNCED, -1200, sineIn],
          ],
          y: [
            [0, -160],
            [0.7, 50, sineOut],
            [ANNOUNCED - 0.7, 60],
            [ANNOUNCED, 200, sineIn],
          ],
          scale: [
            [0, 0.6],
            [0.7, 1.1, sineOut],
            [ANNOUNCED, 1],
          ],
        },
      },
      { loop: false },
    );
  });
