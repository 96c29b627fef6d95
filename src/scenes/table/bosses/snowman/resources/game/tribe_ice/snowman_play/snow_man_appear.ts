// Announces the snowman.

import { comingPrefab } from '#scenes/table/bosses/icePieces';
import { species } from '../../../../species';

export default comingPrefab({
  type: species.type,
  light: '210,245,255',
  band: 'rgba(10,92,150,.78)',
});
