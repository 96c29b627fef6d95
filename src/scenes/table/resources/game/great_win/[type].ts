// The sum that a boss has paid, with the boss's figure above it.
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { GreatWin } from '#scenes/table/bosses/GreatWin';
import { beatenFigure, greatFigure } from '#scenes/table/bosses/greatFigure';
import { isKing } from '#scenes/table/bosses/kings';

export default (name: string) => {
  const type = Number(name);
  return prefab(GreatWin, () => ({ node: new Node(), above: () => (isKing(type) ? beatenFigure : greatFigure)(type) }));
};
