// Where nets fly open, between the fish and the seats.
import { prefab } from '../../../src/engine/prefab';
import { NetLayer } from '../../../src/table/effects/NetLayer';
import { layer } from './layer';

export default prefab(NetLayer, () => ({ node: layer('netLayer') }));
