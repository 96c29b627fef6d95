// Announces the thunder bear.

import { comingPrefab } from '#scenes/table/bosses/icePieces';
import { species } from '../../../species';

export default comingPrefab({
  type: species.type,
  light: '140,200,255',
  band: 'rgba(16,38,120,.78)',
});
