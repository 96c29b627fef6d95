/*
 * Shows a ranking window that holds only the notice that there are no ranks.
 */
import { prefab } from '#engine/prefab';
import { LARGE, nothingYet, panel } from '#ui';
import { RankListLayer } from '../../RankListLayer';

export default prefab(RankListLayer, (it) => ({
  node: panel('arenaEight_rankTab', LARGE, [nothingYet('trophy', 'arena_noRanks')], () => it.closeBtnClick()),
}));
