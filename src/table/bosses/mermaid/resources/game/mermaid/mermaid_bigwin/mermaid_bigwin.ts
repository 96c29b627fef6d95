// What the mermaid has brought.
import { Node } from '../../../../../../../engine/node';
import { prefab } from '../../../../../../../engine/prefab';
import { fishArt } from '../../../../../../resources/game/table/fishArt';
import { GreatWin } from '../../../../../GreatWin';

export default prefab(GreatWin, () => ({ node: new Node(), figure: () => fishArt(14, 320)!.at(0, 90) }));
