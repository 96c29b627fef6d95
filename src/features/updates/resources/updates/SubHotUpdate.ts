/*
 * Gives `SubHotUpdate`, for a single language, the nodes `updateGroup` builds.
 */
import { prefab } from '#engine/prefab';
import { SubHotUpdate } from '../../SubHotUpdate';
import { updateGroup } from '../../updateGroup';

export default prefab(SubHotUpdate, updateGroup);
