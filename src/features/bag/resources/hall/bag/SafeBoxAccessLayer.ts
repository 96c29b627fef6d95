/*
 * Gives the shared count picker the title of the safe box.
 */
import { prefab } from '#engine/prefab';
import { SafeBoxAccessLayer } from '../../../safeBox/SafeBoxAccessLayer';
import { countPicker } from './countPicker';

export default prefab(SafeBoxAccessLayer, (it) => countPicker(it, 'safeBox_title'));
