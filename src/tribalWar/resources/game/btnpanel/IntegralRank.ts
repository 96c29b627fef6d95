// The points of the day, below the button of the tribal war's ranking.
import { Node } from '../../../../engine/node';
import { prefab } from '../../../../engine/prefab';
import { purse } from '../../../../table/panel/purse';
import { pressable } from '../../../../ui';
import { IntegralRank } from '../../../IntegralRank';

export default prefab(IntegralRank, (it) => {
  const { plate, label: integralLabel } = purse('star', '#ffd764');
  pressable(plate, () => it.openIntegralRankLayer());
  return { node: new Node().add(plate), integralLabel };
});
