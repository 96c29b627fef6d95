/*
 * Gives the component an empty node, which it fills with one `awardPrefab` per item.
 */
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import awardPrefab from '#resources/common/propPrefab';
import { PropToPackAnimNode } from '../../PropToPackAnimNode';

export default prefab(PropToPackAnimNode, () => ({ node: new Node(), awardPrefab }));
