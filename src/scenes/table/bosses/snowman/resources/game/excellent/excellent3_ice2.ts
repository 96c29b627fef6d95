// The sum of gold that the snowman pays.

import { gladFigure } from '#scenes/table/bosses/greatFigure';
import { tribalWinPrefab } from '#scenes/table/bosses/tribalPieces';
import { species } from '../../../species';

export default tribalWinPrefab(species.type, gladFigure);
