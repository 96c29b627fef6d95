// The sum that a boss has paid, with the boss's figure above it.
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { GreatWin } from '#scenes/table/bosses/GreatWin';
import { greatFigure } from '#scenes/table/bosses/greatFigure';

/** A world boss is beaten by a whole room: that is more than any sum. */
const TITLES: Readonly<Record<string, string>> = { 29: 'worldBoss_beaten', 80: 'worldBoss_beaten' };

export default (type: string) =>
  prefab(GreatWin, () => ({ node: new Node(), above: () => greatFigure(Number(type)), title: TITLES[type] }));
