// The number of today's points, on the button that opens the ranking of the tribal war.
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { rimNumber } from '#scenes/table/panel/bubbles';
import { PointsRank } from '#scenes/table/tribalWar/PointsRank';

export default prefab(PointsRank, () => {
  const { plate, label: pointsLabel } = rimNumber('gold');
  return { node: new Node().add(plate), pointsLabel };
});
