// The button of a district, at the left of the window in which the player chooses his table.

import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import { DistrictItem } from '#scenes/hall/seats/DistrictItem';
import { face, group, pressable, type Size, text } from '#ui';
import { tabFace } from '#ui/surfaces';

const SIZE: Size = [150, 76];

export default prefab(DistrictItem, () => {
  const number = () => text('', 25, { style: 'white', maxWidth: 90 });
  const [districtNumB, districtNumR] = [number(), number()];
  const redNode = group(SIZE, face(tabFace(true), SIZE), districtNumR.at(20, 0));
  const blueNode = group(SIZE, face(tabFace(false), SIZE), districtNumB.at(20, 0));
  const districtFlag = new Sprite(undefined, [38, 38]);
  const node = group(SIZE, redNode, blueNode, districtFlag.at(-46, 0));
  return { node, redNode, blueNode, districtFlag, districtNumB, districtNumR, districtBtn: pressable(node) };
});
