// The points that the player has, below the button that spends them.
import { Node } from '../../../../engine/node';
import { prefab } from '../../../../engine/prefab';
import { amount } from '../../../../ui';
import { purse } from '../../../panel/purse';
import { IceInterval } from '../../../points/IceInterval';

export default prefab(IceInterval, () => {
  const { plate, label: numLabel } = purse('star', '#ffd764');
  const addNumLabel = amount('', 24, { maxWidth: 110 });
  return { node: new Node().add(plate, addNumLabel), numLabel, addNumLabel };
});
