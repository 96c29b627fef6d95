/*
 * Makes its default export by handing SubHotUpdate and updateGroup to `prefab`.
 */
import { prefab } from '../../src/engine/prefab';
import { SubHotUpdate } from '../../src/updates/SubHotUpdate';
import { updateGroup } from '../../src/updates/updateGroup';

export default prefab(SubHotUpdate, updateGroup);
