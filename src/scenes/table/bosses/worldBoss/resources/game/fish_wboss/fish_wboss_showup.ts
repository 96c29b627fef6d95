// The small banners that say which world boss has come.

import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { announcing } from '#scenes/table/effects/passing';
import { board, GUESTS } from '../../../boards';
import { FishWbossShowUp } from '../../../FishWbossShowUp';

export default prefab(FishWbossShowUp, () => {
  const cards = GUESTS.map((type) => board(type, 'worldBoss_comes', ['rgba(10,60,130,.9)', '#7fe8ff']));
  return { node: announcing(new Node().add(new Node().add(...cards)), 3), cards };
});
