// The sum of the octopus king, who has lost his smile above it.
import { species } from '#core/fish/ordinary/octopusKing';
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { GreatWin } from '#scenes/table/bosses/GreatWin';
import { gladFigure } from '#scenes/table/bosses/greatFigure';

export default prefab(GreatWin, () => ({ node: new Node(), above: () => gladFigure(species.type) }));
