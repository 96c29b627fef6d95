// The button of a district, at the left of the window in which the player chooses his table.

import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import { DistrictItem } from '#scenes/hall/seats/DistrictItem';
import { face, group, pressable, type Size, text } from '#ui';
import { tabFace } from '#ui/surfaces';

const SIZE: Size = [150, 76];

export default prefab(DistrictItem, () => {
  const redNode = face(tabFace(true), SIZE);
  const blueNode = face(tabFace(false), SIZE);
  const districtFlag = new Sprite(undefined, [38, 38]);
  const districtLabel = text('', 23, { style: 'white', maxWidth: 84 });
  const crowdLabel = text('', 18, { style: 'white', maxWidth: 84 });
  const node = group(
    SIZE,
    redNode,
    blueNode,
    districtFlag.at(-46, 0),
    districtLabel.at(20, 13),
    crowdLabel.at(20, -14),
  );
  return { node, redNode, blueNode, districtFlag, districtLabel, crowdLabel, districtBtn: pressable(node) };
});
