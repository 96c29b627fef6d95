// Says that the orangutan has escaped.
import { tribalScreen } from '#scenes/table/bosses/tribalPieces';

export default tribalScreen('boss_leave', 808, '#ffffff #bfd8c8 #3f6a54', 'rgba(10,40,30,.78)');
