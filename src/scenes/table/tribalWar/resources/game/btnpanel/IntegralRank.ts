// The points of the day, on the rim of the button of the tribal war's ranking.
import { Node } from '../../../../../../engine/node';
import { prefab } from '../../../../../../engine/prefab';
import { rimNumber } from '../../../../panel/bubbles';
import { IntegralRank } from '../../../IntegralRank';

export default prefab(IntegralRank, () => {
  const { plate, label: integralLabel } = rimNumber('gold');
  return { node: new Node().add(plate), integralLabel };
});
