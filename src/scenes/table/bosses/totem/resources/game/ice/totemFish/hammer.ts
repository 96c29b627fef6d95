// The caught totem with its hammer.
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { Skeleton } from '#engine/skeleton';
import { SOLID } from '#scenes/table/effects/places';
import shotScore from '#scenes/table/resources/game/table/shotScore';
import { group } from '#ui';
import { TotemFishCatchFish } from '../../../../TotemFishCatchFish';
import { aimRing, FACE, LOWER, totemFigure } from '../../../../totemFigure';

export default prefab(TotemFishCatchFish, () => {
  const figure = new Skeleton(totemFigure());
  const ring = aimRing().place({ scale: 0 });
  const face = group(FACE).place({ name: SOLID });
  return { node: new Node().add(ring, figure.at(0, -LOWER), face), figure, face, ring, score: shotScore() };
});
