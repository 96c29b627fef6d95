// The snowman as he swims in the sea.
import { plainPrefab } from '../../../../../../../../engine/prefab';
import { Skeleton } from '../../../../../../../../engine/skeleton';
import { group } from '../../../../../../../../ui';
import { asFish } from '../../../../../../resources/game/table/asFish';
import { fishArt } from '../../../../../../resources/game/table/fishArt';
import { snowFigure } from '../../../../snowFigure';

const [TYPE, SIZE] = [807, 250];

export default plainPrefab(() => {
  const figure = new Skeleton(snowFigure(() => fishArt(TYPE, SIZE)!));
  return asFish('fish807_r14', TYPE, group([SIZE, SIZE], figure));
});
