import { prefab } from '../../../../engine/prefab';
import { LARGE, panel } from '../../../../ui';
import { RankListLayer } from '../../RankListLayer';

export default prefab(RankListLayer, (it) => ({
  node: panel('arenaEight_rankTab', LARGE, [], () => it.closeBtnClick()),
}));
