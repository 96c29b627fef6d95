// The layer for nets, between the fish and the seats.
import { prefab } from '#engine/prefab';
import { NetLayer } from '#scenes/table/effects/NetLayer';
import { layer } from './layer';

export default prefab(NetLayer, () => ({ node: layer('netLayer') }));
