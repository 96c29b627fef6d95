// A magic stone on its way to a seat: what the energy room is played with.
import { plainPrefab } from '../../../src/engine/prefab';
import { icon } from '../../../src/ui';

export default plainPrefab(() => icon('crystalBall', 44));
