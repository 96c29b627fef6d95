// The net that opens where a bullet hits a fish.
import { prefab } from '#engine/prefab';
import { FishNet } from '#scenes/table/effects/FishNet';
import { net } from '#ui/table';

export default prefab(FishNet, () => ({ node: net() }));
