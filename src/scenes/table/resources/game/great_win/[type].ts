// The sum that a boss has paid, with the boss's figure above it.
import { speciesWith } from '#core/fish/species';
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { GreatWin } from '#scenes/table/bosses/GreatWin';
import { greatFigure } from '#scenes/table/bosses/greatFigure';

const WORLD_BOSSES = speciesWith('isWorldBoss');

export default (name: string) => {
  const type = Number(name);
  // a world boss is beaten by a whole room: that is more than any sum
  const title = WORLD_BOSSES[type] ? 'worldBoss_beaten' : undefined;
  return prefab(GreatWin, () => ({ node: new Node(), above: () => greatFigure(type), title }));
};
