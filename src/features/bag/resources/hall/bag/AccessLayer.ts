/*
 * Gives `AccessLayer` the layout of `countPicker`, titled as the warehouse.
 */
import { prefab } from '#engine/prefab';
import { AccessLayer } from '../../../warehouse/AccessLayer';
import { countPicker } from './countPicker';

export default prefab(AccessLayer, (it) => countPicker(it, 'warehouse_title'));
