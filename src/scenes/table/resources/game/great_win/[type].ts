// The sum that a boss has paid, with the boss's figure above it.
import { Node } from '../../../../../engine/node';
import { prefab } from '../../../../../engine/prefab';
import { GreatWin } from '../../../bosses/GreatWin';
import { greatFigure } from '../../../bosses/greatFigure';

export default (type: string) => prefab(GreatWin, () => ({ node: new Node(), above: () => greatFigure(Number(type)) }));
