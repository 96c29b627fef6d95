// The number for what the player himself has won.
import { plainPrefab } from '#engine/prefab';
import { amount } from '#ui';

export default plainPrefab(() => amount('+0', 40, { style: 'bigWin' }));
