/*
 * Joins HotUpdate and updateGroup from src/updates through the engine's prefab helper and exports
 * the result, so the only thing decided here is which two belong together.
 */
import { prefab } from '../../src/engine/prefab';
import { HotUpdate } from '../../src/updates/HotUpdate';
import { updateGroup } from '../../src/updates/updateGroup';

export default prefab(HotUpdate, updateGroup);
