// The sum that a boss has paid, with the boss's figure above it.
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { GreatWin } from '#scenes/table/bosses/GreatWin';
import { greatFigure } from '#scenes/table/bosses/greatFigure';

export default (type: string) => prefab(GreatWin, () => ({ node: new Node(), above: () => greatFigure(Number(type)) }));
