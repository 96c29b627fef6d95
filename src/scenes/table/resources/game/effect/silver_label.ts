// The number for what another player has won.
import { plainPrefab } from '#engine/prefab';
import { amount } from '#ui';

export default plainPrefab(() => amount('+0', 40, { style: 'silver' }));
