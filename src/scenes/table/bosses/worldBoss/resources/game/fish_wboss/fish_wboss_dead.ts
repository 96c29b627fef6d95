// The small banners that say how the fight against a world boss has ended.

import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { passing } from '#scenes/table/effects/passing';
import { livingIn } from '#ui';
import { board, GUESTS } from '../../../boards';
import { WBossDead } from '../../../WBossDead';

const ENDS = [
  ['worldBoss_left', ['rgba(20,16,60,.9)', '#9aa8d8']],
  ['worldBoss_beaten', ['rgba(120,20,40,.9)', '#ffd764']],
] as const;

export default prefab(WBossDead, () => {
  const frames = GUESTS.flatMap((type) => ENDS.map(([words, look]) => board(type, words, look)));
  for (const beaten of [frames[1]!, frames[3]!]) livingIn(beaten, (it) => it.writhe?.());
  return { node: passing(new Node().add(new Node().add(...frames)), 3), frames };
});
