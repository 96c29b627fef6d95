// The greatest banner of the energy room; what it says is put into it.
import { Node } from '../../../../../engine/node';
import { prefab } from '../../../../../engine/prefab';
import { SuperWinAnim } from '../../../effects/SuperWinAnim';

export default prefab(SuperWinAnim, () => ({ node: new Node() }));
