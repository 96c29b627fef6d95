import { prefab } from '../../../src/engine/prefab';
import { ArenaPlayer } from '../../../src/table/contest/ArenaPlayer';
import { seatPanel } from '../../../src/table/seats/panelArt';
import { pictureOf } from '../../../src/ui';

export default prefab(ArenaPlayer, () => {
  const { icons, ...panel } = seatPanel('coin');
  const [goldIconSp, diamondIconSp] = icons;
  return {
    ...panel,
    goldIconSp,
    diamondIconSp,
    awardSpriteFrame: pictureOf('trophy'),
    bulletSpriteFrame: pictureOf('rocket'),
  };
});
