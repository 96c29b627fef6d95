import { prefab } from '#engine/prefab';
import { ArenaBigAwardResultLayer } from '../../../ArenaBigAwardResultLayer';
import { contestResult } from './contestResult';

export default prefab(ArenaBigAwardResultLayer, (it) => {
  const { parts, bonuses } = contestResult(it, ['arena_resultCannon', 'arena_resultVip']);
  return { ...parts, cannonLabel: bonuses[0]!, vipLabel: bonuses[1]! };
});
