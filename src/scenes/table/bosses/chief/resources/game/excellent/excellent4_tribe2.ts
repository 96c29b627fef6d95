// The sum that the chief pays.
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { ChiefGreat } from '../../../ChiefGreat';

export default prefab(ChiefGreat, () => ({ node: new Node() }));
