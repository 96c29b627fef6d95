// The caught totem with its hammer.
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { Skeleton } from '#engine/skeleton';
import shotScore from '#scenes/table/resources/game/table/shotScore';
import { text } from '#ui';
import { TotemFishCatchFish } from '../../../../TotemFishCatchFish';
import { aimRing, LOWER, totemFigure } from '../../../../totemFigure';

export default prefab(TotemFishCatchFish, () => {
  const figure = new Skeleton(totemFigure());
  const tip = text('', 42, { style: 'banner', maxWidth: 460 }).place({ active: false });
  const ring = aimRing().place({ scale: 0 });
  return { node: new Node().add(ring, figure.at(0, -LOWER), tip), figure, ring, tip, score: shotScore() };
});
