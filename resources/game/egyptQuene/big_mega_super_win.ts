// The greatest banner of the energy room; what it says is put into it.
import { Node } from '../../../src/engine/node';
import { prefab } from '../../../src/engine/prefab';
import { SuperWinAnim } from '../../../src/table/effects/SuperWinAnim';

export default prefab(SuperWinAnim, () => ({ node: new Node() }));
