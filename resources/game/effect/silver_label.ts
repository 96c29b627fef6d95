// What another seat has won.
import { plainPrefab } from '../../../src/engine/prefab';
import { amount } from '../../../src/ui';

export default plainPrefab(() => amount('+0', 40, { style: 'silver' }));
