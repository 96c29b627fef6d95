// What the mermaid has brought.
import { Node } from '../../../../src/engine/node';
import { prefab } from '../../../../src/engine/prefab';
import { GreatWin } from '../../../../src/table/bosses/GreatWin';
import { fishArt } from '../../jdc/fishArt';

/**
 * `figure` is a function, so the mermaid is drawn when GreatWin asks for her, and each call gives
 * a new node.
 */
export default prefab(GreatWin, () => ({ node: new Node(), figure: () => fishArt(14, 1, 320)!.at(0, 90) }));
