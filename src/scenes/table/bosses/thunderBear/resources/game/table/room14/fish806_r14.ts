// The thunder bear as it swims in the sea.
import { plainPrefab } from '../../../../../../../../engine/prefab';
import { Skeleton } from '../../../../../../../../engine/skeleton';
import { group } from '../../../../../../../../ui';
import { asFish } from '../../../../../../resources/game/table/asFish';
import { fishArt } from '../../../../../../resources/game/table/fishArt';
import { bearFigure } from '../../../../bearFigure';

const [TYPE, SIZE] = [806, 250];

export default plainPrefab(() => {
  const figure = new Skeleton(bearFigure(() => fishArt(TYPE, SIZE)!));
  return asFish('fish806_r14', TYPE, group([SIZE, SIZE], figure));
});
