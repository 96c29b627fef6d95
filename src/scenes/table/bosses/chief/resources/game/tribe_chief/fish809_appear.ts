// Announces the chief: his face in front of fire.
import { tribalScreen } from '#scenes/table/bosses/tribalPieces';
import { species } from '../../../species';

export default tribalScreen('boss_coming', species.type, '#ffe27a #ff7a2a #d01c1c', 'rgba(110,10,0,.8)');
