import { Node } from '../../../../../engine/node';
import { prefab } from '../../../../../engine/prefab';
import { amount, group, pill, redTag, type Size, styled, text } from '../../../../../ui';
import { fishBust } from '../../../../table/resources/game/table/fishArt';
import { RoomIntroduceItem } from '../../../introduce/RoomIntroduceItem';

export const BOSS: Size = [112, 138];
/** The style of names; one of two words takes two lines. */
const NAME = { ...styled('white', 18), lineHeight: 1 };
/** The room for the picture of a fish. */
const [WIDE, HIGH] = [88, 70];

function makeBoss(type: number, _room: number) {
  const boss = fishBust(type, WIDE);
  return boss?.place({ scale: Math.min(1, HIGH / boss.height) });
}

export default prefab(RoomIntroduceItem, () => {
  const bossNode = new Node();
  const nameLabel = text('', 18, { style: NAME, wrap: BOSS[0] - 4 });
  const numLabel = amount('', 18, { maxWidth: 102 });
  const tags = ['room_hot', 'room_new'].map((words) => redTag(words, 22).at(30, 56));
  const ground = pill(BOSS, { fill: 'rgba(20,80,160,.75)', line: 'rgba(120,205,255,.7)', radius: 18 });
  const node = group(BOSS, ground, bossNode.at(0, 30), nameLabel.at(0, -25), numLabel.at(0, -53), ...tags);
  return { node, bossNode, makeBoss, nameLabel, numLabel, tags };
});
