// Says that the orangutan has escaped.

import { leavingScreen } from '#scenes/table/bosses/tribalPieces';
import { species } from '../../../species';

export default leavingScreen(species.type, '#ffffff #bfd8c8 #3f6a54', 'rgba(10,40,30,.78)');
