// The points of the day, on the rim of the button of the tribal war's ranking.
import { Node } from '../../../../../../engine/node';
import { prefab } from '../../../../../../engine/prefab';
import { rimNumber } from '../../../../panel/bubbles';
import { PointsRank } from '../../../PointsRank';

export default prefab(PointsRank, () => {
  const { plate, label: pointsLabel } = rimNumber('gold');
  return { node: new Node().add(plate), pointsLabel };
});
