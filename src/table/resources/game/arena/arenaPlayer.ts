/*
 * Fits out ArenaPlayer with the seat panel made for coins, names its two icons one by one, and
 * adds a trophy and a rocket picture.
 */
import { prefab } from '../../../../engine/prefab';
import { pictureOf } from '../../../../ui';
import { ArenaPlayer } from '../../../contest/ArenaPlayer';
import { seatPanel } from '../../../seats/panelArt';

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
