// The scene between two others: a bar, a tip, and the sign of the room that comes next.

import { moodOf } from '#core/fish/roomSeas';
import { GameTypeId, room } from '#core/player/room';
import { chooseBackground } from '#core/rooms/openingSea';
import { roomArt } from '#core/rooms/roomArt';
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { bar, fish, group, pill, sea, text } from '#ui';
import { LoadScene } from '../../LoadScene';
import { logo } from '../../logo';

/** The length of the bar. */
const BAR = 560;

export default prefab(LoadScene, () => {
  const roomType = room.isGameToHall ? GameTypeId.none : room.gameTypeId;
  const mood = roomType === GameTypeId.none ? 'lagoon' : moodOf(chooseBackground(roomType));
  const mProgressBar = bar([BAR, 26], 0, undefined, 'gold');
  const runner = fish('tropicalFish', 54, { pace: 1.6 }).at(0, 0, { scale: [-1, 1] });
  const tipsLabel = text('tip_5', 19, { wrap: 760 });
  const tipGround = pill([820, 60], { fill: 'rgba(6,33,74,.72)', line: 'rgba(120,205,255,.5)', radius: 24 });
  const loadingNode = group([820, 160], mProgressBar.at(0, 36), runner, tipGround.at(0, -36), tipsLabel.at(0, -36));
  const logoNode = new Node().add(roomArt(roomType) ?? logo()).at(0, 110);
  return {
    node: new Node().add(sea(mood), logoNode, loadingNode.at(0, -214), new Node().place({ name: 'content' })),
    mProgressBar,
    runner,
    loadingNode,
    tipsLabel,
    logoNode,
  };
});
