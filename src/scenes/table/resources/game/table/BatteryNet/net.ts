// The net that opens where a bullet hits. The faces of all cannons are painted while the table loads.
import { prefab } from '../../../../../../engine/prefab';
import { once } from '../../../../../../ui/paint';
import { CANNONS, net, netFace } from '../../../../../../ui/table';
import { FishNet } from '../../../../effects/FishNet';

const paintedFaces = once(() => {
  return Object.fromEntries(CANNONS.map((name) => [name, netFace(name)])) as FishNet['faces'];
});

export default prefab(FishNet, () => ({ node: net(), faces: paintedFaces() }));
