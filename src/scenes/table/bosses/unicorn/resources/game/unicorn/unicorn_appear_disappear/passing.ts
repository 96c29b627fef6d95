// The unicorn gallops across the sea: when it comes, and when it leaves without being caught.

import { sineIn, sineOut } from '#engine/ease';
import { Node } from '#engine/node';
import { plainPrefab } from '#engine/prefab';
import { entranceFigure, entranceTitle } from '#scenes/table/bosses/entranceTitle';
import { ANNOUNCED } from '#scenes/table/effects/passing';
import { fishArt } from '#scenes/table/resources/game/table/fishArt';
import { fishName } from '#scenes/table/sea/fishName';
import { bounce, moving, rays, spin, text, wordsOf } from '#ui';
import { species } from '../../../../species';

export const unicornPassing = (way: 'comes' | 'leaves') =>
  plainPrefab(() => {
    const isComing = way === 'comes';
    const light = moving(rays(300, 16, '#ffffff #ff9ae8 #b06bff', 0.8), spin(10));
    const horse = moving(
      new Node().add(isComing ? entranceFigure(species.type) : fishArt(species.type, 240)!),
      bounce(40, 0.65),
    );
    const figure = new Node().add(light, horse);
    const words = isComing
      ? entranceTitle(species.type)
      : text(wordsOf('boss_leave', [fishName(species.type)]), 46, { style: 'banner' }).at(0, -150);
    return moving(
      new Node().add(new Node().add(figure, words).place({ name: 'all' })),
      {
        all: {
          x: [
            [0, 1050],
            [0.8, 40, sineOut],
            [ANNOUNCED - 0.6, -40],
            [ANNOUNCED, -1100, sineIn],
          ],
        },
      },
      { loop: false },
    );
  });
