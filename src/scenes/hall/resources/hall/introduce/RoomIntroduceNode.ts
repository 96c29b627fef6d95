// One of the great fish on such a page.

import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { RoomIntroduceItem } from '#scenes/hall/introduce/RoomIntroduceItem';
import { fishBust } from '#scenes/table/resources/game/table/fishArt';
import { amount, group, pill, redTag, type Size, styled, text } from '#ui';

export const BOSS: Size = [134, 180];
/** The style of names; one of two words takes two lines. */
const NAME = { ...styled('white', 18), lineHeight: 1 };
/** The room for the picture of the fish. */
const PICTURE = { width: 112, height: 96 };

function makeBoss(type: number) {
  const boss = fishBust(type, PICTURE.width);
  return boss?.place({ scale: Math.min(1, PICTURE.height / boss.height) });
}

export default prefab(RoomIntroduceItem, () => {
  const bossNode = new Node();
  const nameLabel = text('', 18, { style: NAME, wrap: BOSS[0] - 10 });
  const numLabel = amount('', 20, { maxWidth: 120 });
  const tags = ['room_hot', 'room_new'].map((words) => redTag(words, 22).at(40, 76));
  const ground = pill(BOSS, { fill: 'rgba(20,80,160,.75)', line: 'rgba(120,205,255,.7)', radius: 18 });
  const node = group(BOSS, ground, bossNode.at(0, 34), nameLabel.at(0, -35), numLabel.at(0, -68), ...tags);
  return { node, bossNode, makeBoss, nameLabel, numLabel, tags };
});
