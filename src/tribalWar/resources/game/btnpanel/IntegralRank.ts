// The points of the day, below the button of the tribal war's ranking.
import { Node } from '../../../../engine/node';
import { prefab } from '../../../../engine/prefab';
import { group, icon, pill, pressable, text } from '../../../../ui';
import { IntegralRank } from '../../../IntegralRank';

const PLATE = [76, 19] as const;

export default prefab(IntegralRank, (it) => {
  const integralLabel = text('', 13, { style: 'white', maxWidth: 50 }).at(9, 0);
  const ground = pill(PLATE, { fill: '#0a2c5c', line: '#ffd764', lineWidth: 1.5 });
  const plate = group(PLATE, ground, icon('star', 20).at(-27, 1), integralLabel);
  pressable(plate, () => it.openIntegralRankLayer());
  return { node: new Node().add(plate.at(0, -52)), integralLabel };
});
