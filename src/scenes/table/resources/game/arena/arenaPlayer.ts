// The balance panel of a seat in contests.

import { prefab } from '../../../../../engine/prefab';
import { pictureOf } from '../../../../../ui';
import { ArenaPlayer } from '../../../contest/ArenaPlayer';
import { seatPanel } from '../../../seats/panelArt';

export default prefab(ArenaPlayer, () => {
  const { icons, ...panel } = seatPanel('coin');
  const [goldIcon, diamondIcon] = icons;
  return {
    ...panel,
    goldIcon,
    diamondIcon,
    awardSpriteFrame: pictureOf('trophy'),
    bulletSpriteFrame: pictureOf('warheadGold'),
  };
});
