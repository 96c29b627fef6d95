// The mermaid's entrance: she rises in light and bubbles.

import { backOut, sineIn } from '#engine/ease';
import { Node } from '#engine/node';
import { plainPrefab } from '#engine/prefab';
import { entranceFigure, entranceTitle } from '#scenes/table/bosses/entranceTitle';
import { ANNOUNCED } from '#scenes/table/effects/passing';
import { bubbleStream, moving, rays, spin } from '#ui';
import { species } from '../../../../species';

export default plainPrefab(() => {
  const light = moving(rays(400, 16, '#ffffff #7fe8ff #c58bff', 0.75), spin(16));
  const figure = new Node().add(light, entranceFigure(species.type), entranceTitle(species.type));
  const bubbles = [-300, -150, 0, 150, 300].map((x) => bubbleStream().at(x, -260, { scale: 1.6 }));
  const node = new Node().add(...bubbles, figure.place({ name: 'figure' }));
  return moving(
    node,
    {
      figure: {
        y: [
          [0, -620],
          [0.9, 0, backOut],
          [ANNOUNCED - 0.5, 10],
          [ANNOUNCED, -40, sineIn],
        ],
        scale: [
          [0, 0.7],
          [0.9, 1],
          [ANNOUNCED - 0.5, 1.04],
          [ANNOUNCED, 0.55, sineIn],
        ],
        opacity: [
          [ANNOUNCED - 0.3, 1],
          [ANNOUNCED, 0],
        ],
      },
    },
    { loop: false },
  );
});
