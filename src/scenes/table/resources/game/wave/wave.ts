// Moving sunlight on the fish.
import { Node } from '#engine/node';
import { plainPrefab } from '#engine/prefab';
import { moving, rays } from '#ui';

export default plainPrefab(() => {
  const sunlight = rays(760, 26, undefined, 0.2);
  sunlight.glowing = true;
  moving(sunlight, {
    angle: [
      [0, 0],
      [60, 360],
    ],
  });
  return new Node().add(sunlight.at(0, 470, { opacity: 120 }));
});
