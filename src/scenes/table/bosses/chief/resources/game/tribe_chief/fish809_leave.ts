// Says that the chief has escaped.
import { tribalScreen } from '#scenes/table/bosses/tribalPieces';
import { species } from '../../../species';

export default tribalScreen('boss_leave', species.type, '#ffffff #d8c8bf #6a4a3f', 'rgba(50,20,10,.78)');
