// The treasure furnace's entrance: it falls down, and its gold jumps up as it lands.

import { ANNOUNCED } from '#core/fish/coming';
import type { Track } from '#engine/clips';
import { backOut, sineIn } from '#engine/ease';
import { Node } from '#engine/node';
import { plainPrefab } from '#engine/prefab';
import { entranceFigure, entranceTitle } from '#scenes/table/bosses/entranceTitle';
import { fountain } from '#scenes/table/effects/winnings';
import { moving, rays, spin } from '#ui';

const duringEntrance: Track = {
  opacity: [
    [0, 0],
    [0.3, 1],
    [ANNOUNCED - 0.5, 1],
    [ANNOUNCED, 0],
  ],
};

export default plainPrefab(() => {
  const light = moving(rays(400, 20, '#fff2a0 #ffb03a #e0302c', 0.8), spin(14));
  const gold = fountain(34, [0.4, 1]);
  const node = new Node().add(
    new Node().add(light).place({ name: 'light' }),
    new Node().add(gold).place({ name: 'gold' }),
    new Node().add(entranceFigure(44)).place({ name: 'figure' }),
    new Node().add(entranceTitle(44)).place({ name: 'title' }),
  );
  return moving(
    node,
    {
      light: {
        opacity: [
          [0.5, 0], // the light appears as the furnace lands
          [0.7, 1],
          [ANNOUNCED - 0.5, 1],
          [ANNOUNCED, 0],
        ],
      },
      title: duringEntrance,
      gold: {
        on: [
          [0, 0],
          [0.6, 1],
        ],
        ...duringEntrance,
      },
      figure: {
        y: [
          [0, 640],
          [0.6, 0, sineIn],
          [ANNOUNCED - 0.5, 0],
          [ANNOUNCED, 300, sineIn],
        ],
        scaleY: [
          [0.6, 1],
          [0.7, 0.72],
          [1.1, 1, backOut],
        ],
        scale: [
          [ANNOUNCED - 0.5, 1],
          [ANNOUNCED, 0, sineIn],
        ],
      },
    },
    { loop: false },
  );
});
