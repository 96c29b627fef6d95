// Red light at both sides of the screen, while a world boss is in the sea.
import { Node } from '#engine/node';
import { plainPrefab } from '#engine/prefab';
import { WIDTH } from '#engine/stage';
import { glow, glowing, moving } from '#ui';
import { spanning } from '#ui/table';

export default plainPrefab(() => {
  const side = (x: number) => glow(1, '255,40,30', 0.8).at(x, 0);
  const sides = [side(-WIDTH / 2), side(WIDTH / 2)];
  for (const light of sides) light.setSize(360, 900);
  return spanning(moving(new Node().add(...sides), { opacity: glowing(1.4).opacity }));
});
