// A nuclear bomb in flight.
import { Node } from '#engine/node';
import { plainPrefab } from '#engine/prefab';
import { glow, icon } from '#ui';

export default plainPrefab(() => new Node().add(glow(110, '255,120,50', 0.9), icon('nuclear', 130)));
