/*
 * Uses the shared countPicker under the title of the warehouse, driven by AccessLayer.
 */
import { AccessLayer } from '../../../src/bag/warehouse/AccessLayer';
import { prefab } from '../../../src/engine/prefab';
import { countPicker } from './countPicker';

export default prefab(AccessLayer, (it) => countPicker(it, 'warehouse_title'));
