// The sum that the chief pays.

import { gladFigure } from '#scenes/table/bosses/greatFigure';
import { tribalWinPrefab } from '#scenes/table/bosses/tribalPieces';
import { species } from '../../../species';

/** His size: he raises his club, and it stays in the picture. */
const ROOM_FOR_CLUB = 0.92;

export default tribalWinPrefab(species.type, (type) => gladFigure(type).place({ scale: ROOM_FOR_CLUB }));
