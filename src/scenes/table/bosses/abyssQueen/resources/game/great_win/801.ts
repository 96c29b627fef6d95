// The sum of the abyss queen: she presents it as her gift.
import { gladFigure } from '../../../../greatFigure';
import { tribalWinPrefab } from '../../../../tribalPieces';
import { species } from '../../../species';

export default tribalWinPrefab(species.type, gladFigure);
