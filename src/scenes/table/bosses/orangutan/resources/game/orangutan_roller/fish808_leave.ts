// Says that the orangutan has escaped.

import { tribalScreen } from '#scenes/table/bosses/tribalPieces';
import { species } from '../../../species';

export default tribalScreen('boss_leave', species.type, '#ffffff #bfd8c8 #3f6a54', 'rgba(10,40,30,.78)');
