// The layer for nets, between the fish and the seats.
import { prefab } from '../../../../../engine/prefab';
import { NetLayer } from '../../../effects/NetLayer';
import { layer } from './layer';

export default prefab(NetLayer, () => ({ node: layer('netLayer') }));
