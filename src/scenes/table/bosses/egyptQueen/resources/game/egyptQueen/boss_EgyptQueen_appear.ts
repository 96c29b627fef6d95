// Announces the desert queen: a band across the screen, below her shadow, says who comes, and what she pays. Her sandstorm follows.

import { ANNOUNCED } from '#core/fish/coming';
import { sineIn, sineOut } from '#engine/ease';
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { stage } from '#engine/stage';
import { BossScreen } from '#scenes/table/effects/BossScreen';
import { moving, pill, text } from '#ui';

/** Height of the band from the middle of the sea: above the tray of skills. */
const BAND_Y = -126;
const MAX_WIDTH = 880;

export default prefab(BossScreen, () => {
  const band = pill([stage.visibleWidth + 60, 160], { fill: 'rgba(104,0,56,.6)', line: '#ffd764', radius: 20 });
  const wordLabel = text('', 62, { style: 'banner', maxWidth: MAX_WIDTH }).at(0, 28);
  const rewardLabel = text('', 34, { style: 'gold', maxWidth: MAX_WIDTH }).at(0, -42);
  const node = new Node().add(
    band.at(0, BAND_Y, { name: 'band' }),
    new Node().add(wordLabel, rewardLabel).at(0, BAND_Y, { name: 'words' }),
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
          [ANNOUNCED - 0.3, 1],
          [ANNOUNCED, 0],
        ],
      },
    },
    { loop: false },
  );
  return { node, wordLabel, rewardLabel };
});
