// Announces the orangutan.

import { tribalScreen } from '#scenes/table/bosses/tribalPieces';
import { species } from '../../../species';

export default tribalScreen('boss_coming', species.type, '#fffbe0 #d6ff6a #1f8f3a', 'rgba(6,60,24,.78)');
