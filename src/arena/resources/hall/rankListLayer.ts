/*
 * Builds an empty large panel with a title, whose close button calls closeBtnClick.
 */
import { prefab } from '../../../engine/prefab';
import { LARGE, panel } from '../../../ui';
import { rankListLayer } from '../../rankListLayer';

export default prefab(rankListLayer, (it) => ({
  node: panel('arenaEight_rankTab', LARGE, [], () => it.closeBtnClick()),
}));
