// The points of the day, below the button of the tribal war's ranking.
import { Node } from '../../../../engine/node';
import { prefab } from '../../../../engine/prefab';
import { rimNumber } from '../../../../table/panel/bubbles';
import { pressable } from '../../../../ui';
import { IntegralRank } from '../../../IntegralRank';

export default prefab(IntegralRank, (it) => {
  const { plate, label: integralLabel } = rimNumber('gold');
  pressable(plate, () => it.openIntegralRankLayer());
  return { node: new Node().add(plate), integralLabel };
});
