// The balance panel of a seat in contests.

import { prefab } from '#engine/prefab';
import { AtEdge } from '#scenes/table/AtEdge';
import { ArenaPlayer } from '#scenes/table/contest/ArenaPlayer';
import { seatPanel } from '#scenes/table/seats/panelArt';
import { group, pictureOf } from '#ui';
import { bulletFace } from '#ui/table';

export default prefab(ArenaPlayer, () => {
  const { icons, node, ...panel } = seatPanel('coin');
  const [goldIcon, diamondIcon] = icons;
  node.addComponent(new AtEdge());
  return {
    ...panel,
    node: group([node.width, node.height], node),
    goldIcon,
    diamondIcon,
    awardSpriteFrame: pictureOf('trophy'),
    bulletSpriteFrame: bulletFace('starter'),
  };
});
