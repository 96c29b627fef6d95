import { Node } from '../../src/engine/node';
import { prefab } from '../../src/engine/prefab';
import { PropToPackAnimNode } from '../../src/startingGifts/PropToPackAnimNode';
import awardPre from './propPrefab';

export default prefab(PropToPackAnimNode, () => ({ node: new Node(), awardPre }));
