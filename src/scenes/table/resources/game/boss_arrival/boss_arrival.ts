// Announces a boss of the room: a band across the screen with the boss's figure and what it pays.

import { sineIn, sineOut } from '#engine/ease';
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { stage } from '#engine/stage';
import { BossScreen } from '#scenes/table/effects/BossScreen';
import { FACE, FIELD, WORDS } from '#scenes/table/effects/bannerPlaces';
import { ANNOUNCED } from '#scenes/table/effects/passing';
import { moving, pill, rays, spin, text } from '#ui';
import { fishPortrait } from '../table/fishArt';

export default prefab(BossScreen, () => {
  const bossImg = new Node().at(FACE, 14);
  const light = moving(rays(300, 18, '#fff2a0 #ffb03a #e0302c', 0.8), spin(14));
  const band = pill([stage.visibleWidth + 60, 160], { fill: 'rgba(104,0,56,.6)', line: '#ffd764', radius: 20 });
  const wordLabel = text('', 56, { style: 'banner', maxWidth: WORDS.width }).at(WORDS.x, 30);
  const rewardLabel = text('', 28, { style: 'gold', maxWidth: WORDS.width }).at(WORDS.x, -42);
  const node = new Node().add(
    band.place({ name: 'band' }),
    new Node().add(light.at(FACE, 0), bossImg, wordLabel, rewardLabel).place({ name: 'words' }),
  );
  moving(
    node,
    {
      band: {
        scaleY: [
          [0, 0],
          [0.25, 1, sineOut],
          [ANNOUNCED - 0.25, 1],
          [ANNOUNCED, 0, sineIn],
        ],
      },
      words: {
        x: [
          [0, 1100],
          [0.45, 20, sineOut],
          [ANNOUNCED, -20],
        ],
        opacity: [
          [ANNOUNCED - 0.3, 1], // he himself may come from any side
          [ANNOUNCED, 0],
        ],
      },
    },
    { loop: false },
  );
  return { node, bossImg, wordLabel, rewardLabel, figure: (type) => fishPortrait(type, FIELD) };
});
