// The caught totem with its hammer.
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { Skeleton } from '#engine/skeleton';
import shotScore from '#scenes/table/resources/game/table/shotScore';
import { TotemFishCatchFish } from '../../../../TotemFishCatchFish';
import { LOWER, totemFigure } from '../../../../totemFigure';

export default prefab(TotemFishCatchFish, () => {
  const figure = new Skeleton(totemFigure());
  return { node: new Node().add(figure.at(0, -LOWER)), figure, score: shotScore() };
});
