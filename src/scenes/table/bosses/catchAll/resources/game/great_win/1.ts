// The sum of the fish that swallows its like: it has had its fill, and laughs.
import { gladFigure } from '../../../../greatFigure';
import { tribalWinPrefab } from '../../../../tribalPieces';
import { species } from '../../../species';

export default tribalWinPrefab(species.type, gladFigure);
