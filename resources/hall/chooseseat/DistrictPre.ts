import { prefab } from '../../../src/engine/prefab';
import { Sprite } from '../../../src/engine/sprite';
import { DistrictPre } from '../../../src/hall/seats/DistrictPre';
import { face, group, pressable, type Size, text } from '../../../src/ui';
import { tabFace } from '../../../src/ui/surfaces';

const SIZE: Size = [150, 62];

export default prefab(DistrictPre, () => {
  const redNode = face(tabFace(true), SIZE);
  const blueNode = face(tabFace(false), SIZE);
  const districtFlag = new Sprite(undefined, [38, 38]);
  const districtLabel = text('', 23, { style: 'white', maxWidth: 80 });
  const node = group(SIZE, redNode, blueNode, districtFlag.at(-46, 1), districtLabel.at(18, 0));
  return { node, redNode, blueNode, districtFlag, districtLabel, districtBtn: pressable(node) };
});
