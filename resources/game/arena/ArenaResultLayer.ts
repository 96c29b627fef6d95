import { ArenaResultLayer } from '../../../src/arena/ArenaResultLayer';
import { prefab } from '../../../src/engine/prefab';
import { contestResult } from './contestResult';

export default prefab(ArenaResultLayer, (it) => {
  const { parts, bonuses } = contestResult(it, ['arena_resultRepeat']);
  return { ...parts, vipLabel: bonuses[0]! };
});
