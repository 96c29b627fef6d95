// A nuclear bomb on its way.
import { Node } from '../../../src/engine/node';
import { plainPrefab } from '../../../src/engine/prefab';
import { glow } from '../../../src/ui';
import { nuclearBomb } from '../../../src/ui/table';

export default plainPrefab(() => new Node().add(glow(110, '255,120,50', 0.9), nuclearBomb(130)));
