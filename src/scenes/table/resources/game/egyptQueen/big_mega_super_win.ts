// The largest banner for a win. `SuperWinAnim` fills it in.
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { SuperWinAnim } from '#scenes/table/effects/SuperWinAnim';

export default prefab(SuperWinAnim, () => ({ node: new Node() }));
