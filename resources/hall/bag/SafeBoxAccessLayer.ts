/*
 * Uses the same countPicker as the warehouse, but with the safe box's title and
 * SafeBoxAccessLayer.
 */
import { SafeBoxAccessLayer } from '../../../src/bag/safeBox/SafeBoxAccessLayer';
import { prefab } from '../../../src/engine/prefab';
import { countPicker } from './countPicker';

export default prefab(SafeBoxAccessLayer, (it) => countPicker(it, 'safeBox_title'));
