// The treasure furnace's entrance: it falls down, and its gold jumps up as it lands.

import type { Track } from '#engine/clips';
import { backOut, sineIn } from '#engine/ease';
import { Node } from '#engine/node';
import { plainPrefab } from '#engine/prefab';
import { entranceFigure, entranceTitle } from '#scenes/table/bosses/entranceTitle';
import { ANNOUNCED } from '#scenes/table/effects/passing';
import { fountain } from '#scenes/table/effects/winnings';
import { moving, rays, spin } from '#ui';
import { species } from '../../../../species';

/** Seconds until the furnace has landed. */
const LANDS = 0.6;
/** Seconds until it begins to leave. */
const LEAVES = ANNOUNCED - 0.5;

/** Visible from the start until the furnace leaves. */
const duringEntrance: Track = {
  opacity: [
    [0, 0],
    [0.3, 1],
    [LEAVES, 1],
    [ANNOUNCED, 0],
  ],
};

export default plainPrefab(() => {
  const light = moving(rays(400, 20, '#fff2a0 #ffb03a #e0302c', 0.8), spin(14));
  const gold = fountain(34, [0.4, 1]);
  const node = new Node().add(
    new Node().add(light).place({ name: 'light' }),
    new Node().add(gold).place({ name: 'gold' }),
    new Node().add(entranceFigure(species.type)).place({ name: 'figure' }),
    new Node().add(entranceTitle(species.type)).place({ name: 'title' }),
  );
  return moving(
    node,
    {
      light: {
        opacity: [
          [LANDS - 0.1, 0],
          [LANDS + 0.1, 1],
          [LEAVES, 1],
          [ANNOUNCED, 0],
        ],
      },
      title: duringEntrance,
      gold: {
        on: [
          [0, 0],
          [LANDS, 1],
        ],
        ...duringEntrance,
      },
      figure: {
        y: [
          [0, 640],
          [LANDS, 0, sineIn],
          [LEAVES, 0],
          [ANNOUNCED, 300, sineIn],
        ],
        scaleY: [
          [LANDS, 1],
          [LANDS + 0.1, 0.72],
          [LANDS + 0.5, 1, backOut],
        ],
        scale: [
          [LEAVES, 1],
          [ANNOUNCED, 0, sineIn],
        ],
      },
    },
    { loop: false },
  );
});
