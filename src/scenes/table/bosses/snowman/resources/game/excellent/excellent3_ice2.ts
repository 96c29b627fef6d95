// The sum of gold that the snowman pays.

import { tribalWinPrefab } from '#scenes/table/bosses/tribalPieces';
import { species } from '../../../species';

export default tribalWinPrefab(species.type);
