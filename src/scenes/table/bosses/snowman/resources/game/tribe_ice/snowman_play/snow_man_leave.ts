// Says that the snowman has escaped.

import { leavingPrefab } from '#scenes/table/bosses/icePieces';
import { species } from '../../../../species';

export default leavingPrefab(species.type, 'snowman');
