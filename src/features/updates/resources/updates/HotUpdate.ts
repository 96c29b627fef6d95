/*
 * Joins `HotUpdate` to the labels and bar that `updateGroup` builds.
 */
import { prefab } from '#engine/prefab';
import { HotUpdate } from '../../HotUpdate';
import { updateGroup } from '../../updateGroup';

export default prefab(HotUpdate, updateGroup);
