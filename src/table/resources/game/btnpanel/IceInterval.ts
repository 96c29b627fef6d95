// The points that the player has, below the button that spends them.
import { Node } from '../../../../engine/node';
import { prefab } from '../../../../engine/prefab';
import { amount, group, icon, pill, text } from '../../../../ui';
import { IceInterval } from '../../../points/IceInterval';

const PLATE = [76, 19] as const;

export default prefab(IceInterval, () => {
  const numLabel = text('', 13, { style: 'white', maxWidth: 50 }).at(9, 0);
  const addNumLabel = amount('', 24, { maxWidth: 110 });
  const ground = pill(PLATE, { fill: '#0a2c5c', line: '#ffd764', lineWidth: 1.5 });
  const plate = group(PLATE, ground, icon('star', 20).at(-27, 1), numLabel);
  return { node: new Node().add(plate.at(0, -52), addNumLabel), numLabel, addNumLabel };
});
