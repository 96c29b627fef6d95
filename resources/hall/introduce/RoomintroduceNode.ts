import { prefab } from '../../../src/engine/prefab';
import { Sprite } from '../../../src/engine/sprite';
import { RoomIntroduceItem } from '../../../src/hall/introduce/RoomIntroduceItem';
import { amount, badge, group, pill, type Size, text } from '../../../src/ui';

export const BOSS: Size = [112, 138];

export default prefab(RoomIntroduceItem, () => {
  const bossSp = new Sprite(undefined, [80, 80]);
  const nameLabel = text('', 15, { style: 'white', maxWidth: 100 });
  const numLabel = amount('', 17, { maxWidth: 102 });
  const tags = ['room_hot', 'room_new'].map((words) => badge(words, 22).at(30, 56));
  const ground = pill(BOSS, { fill: 'rgba(20,80,160,.75)', line: 'rgba(120,205,255,.7)', radius: 18 });
  const node = group(BOSS, ground, bossSp.at(0, 16), nameLabel.at(0, -38), numLabel.at(0, -57), ...tags);
  return { node, bossSp, nameLabel, numLabel, tags };
});
