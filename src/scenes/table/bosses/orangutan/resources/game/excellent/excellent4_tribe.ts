// The sum that the orangutan pays: he still hangs on his vine, and laughs.

import { gladFigure } from '#scenes/table/bosses/greatFigure';
import { tribalWinPrefab } from '#scenes/table/bosses/tribalPieces';
import { onVine } from '../../../onVine';
import { species } from '../../../species';

export default tribalWinPrefab(species.type, (type) => {
  const place = gladFigure(type);
  return place.add(onVine(place.children[0]!));
});
