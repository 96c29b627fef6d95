// What a boss has brought, with himself above it.
import { Node } from '../../../../../engine/node';
import { prefab } from '../../../../../engine/prefab';
import { GreatWin } from '../../../bosses/GreatWin';
import { greatFigure } from '../../../bosses/greatFigure';

export default (type: string) =>
  prefab(GreatWin, () => ({ node: new Node(), figure: () => greatFigure(Number(type)) }));
