// All magic stones that are on their way to a seat: the energy room is played with them.
import { Node } from '../../../src/engine/node';
import { prefab } from '../../../src/engine/prefab';
import { Flyers, pictureOf } from '../../../src/ui';

export default prefab(Flyers, () => ({ node: new Node(), turn: [pictureOf('crystalBall')], size: 44 }));
