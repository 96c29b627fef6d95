// The number of the player's points, on the button of the points shop.
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { rimNumber } from '#scenes/table/panel/bubbles';
import { PointsCounter } from '#scenes/table/points/PointsCounter';
import { amount } from '#ui';

export default prefab(PointsCounter, () => {
  const { plate, label: numLabel } = rimNumber('gold');
  const addNumLabel = amount('', 24, { maxWidth: 110 });
  return { node: new Node().add(plate, addNumLabel), numLabel, addNumLabel };
});
