// The net that opens where a bullet hits a fish.
import { prefab } from '../../../../../../engine/prefab';
import { net, netStages } from '../../../../../../ui/table';
import { FishNet } from '../../../../effects/FishNet';

export default prefab(FishNet, () => ({ node: net(), stages: netStages() }));
