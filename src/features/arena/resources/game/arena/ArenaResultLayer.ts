import { prefab } from '#engine/prefab';
import { ArenaResultLayer } from '../../../ArenaResultLayer';
import { contestResult } from './contestResult';

export default prefab(ArenaResultLayer, (it) => {
  const { parts, bonuses } = contestResult(it, ['arena_resultRepeat']);
  return { ...parts, vipLabel: bonuses[0]! };
});
