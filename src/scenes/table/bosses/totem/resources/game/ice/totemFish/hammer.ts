// The caught totem with its hammer.
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { Skeleton } from '#engine/skeleton';
import { SOLID } from '#scenes/table/effects/places';
import shotScore from '#scenes/table/resources/game/table/shotScore';
import { group } from '#ui';
import { PreyInLight } from '../../../../PreyInLight';
import { TotemFishCatchFish } from '../../../../TotemFishCatchFish';
import { aimRing, FACE, LOWER, totemFigure } from '../../../../totemFigure';

export default prefab(TotemFishCatchFish, () => {
  const figure = new Skeleton(totemFigure());
  const ring = aimRing().place({ active: false });
  const light = ring.addComponent(new PreyInLight());
  const face = group(FACE).place({ name: SOLID });
  const node = new Node().add(ring, figure.at(0, -LOWER), face);
  return { node, figure, face, ring, light, score: shotScore() };
});
