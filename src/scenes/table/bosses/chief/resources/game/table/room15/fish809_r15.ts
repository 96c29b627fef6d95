// The chief as he swims in the sea.
import { plainPrefab } from '../../../../../../../../engine/prefab';
import { Skeleton } from '../../../../../../../../engine/skeleton';
import { group } from '../../../../../../../../ui';
import { asFish } from '../../../../../../resources/game/table/asFish';
import { fishArt } from '../../../../../../resources/game/table/fishArt';
import { chiefFigure } from '../../../../chiefFigure';

const [TYPE, SIZE] = [809, 290];

export default plainPrefab(() => {
  const figure = new Skeleton(chiefFigure(() => fishArt(TYPE, SIZE)!));
  return asFish('fish809_r15', TYPE, group([SIZE, SIZE], figure));
});
