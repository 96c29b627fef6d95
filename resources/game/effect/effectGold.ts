// A coin on its way to a seat.
import { plainPrefab } from '../../../src/engine/prefab';
import { coin } from '../../../src/ui';

export default plainPrefab(() => coin(46));
