// Says that the chief has escaped.
import { leavingScreen } from '#scenes/table/bosses/tribalPieces';
import { species } from '../../../species';

export default leavingScreen(species.type, '#ffffff #d8c8bf #6a4a3f', 'rgba(50,20,10,.78)');
