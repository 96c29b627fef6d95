// The balance panel of a seat in contests.

import { prefab } from '#engine/prefab';
import { ArenaPlayer } from '#scenes/table/contest/ArenaPlayer';
import { seatPanel } from '#scenes/table/seats/panelArt';
import { pictureOf } from '#ui';
import { bulletFace } from '#ui/table';

export default prefab(ArenaPlayer, () => {
  const { icons, ...panel } = seatPanel('coin');
  const [goldIcon, diamondIcon] = icons;
  return {
    ...panel,
    goldIcon,
    diamondIcon,
    awardSpriteFrame: pictureOf('trophy'),
    bulletSpriteFrame: bulletFace('starter'),
  };
});
