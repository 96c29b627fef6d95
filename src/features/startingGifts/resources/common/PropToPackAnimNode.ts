import awardPrefab from '../../../../../resources/common/propPrefab';
import { Node } from '../../../../engine/node';
import { prefab } from '../../../../engine/prefab';
import { PropToPackAnimNode } from '../../PropToPackAnimNode';

export default prefab(PropToPackAnimNode, () => ({ node: new Node(), awardPrefab }));
