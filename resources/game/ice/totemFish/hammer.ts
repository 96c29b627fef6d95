// The totem that has been caught, with its hammer.
import { Node } from '../../../../src/engine/node';
import { prefab } from '../../../../src/engine/prefab';
import { Skeleton } from '../../../../src/engine/skeleton';
import { TotemFishCatchFish } from '../../../../src/table/bosses/totem/TotemFishCatchFish';
import { totemFigure } from '../../../../src/table/bosses/totem/totemFigure';
import shotScore from '../../jdc/shotScore';

export default prefab(TotemFishCatchFish, () => {
  const figure = new Skeleton(totemFigure(190));
  return { node: new Node().add(figure), figure, score: shotScore() };
});
