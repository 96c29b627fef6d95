// What a world boss has paid who has fired the last shot, for all his hits.
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { GreatWin } from '../GreatWin';
import { beatenFigure } from '../greatFigure';

export const beatenSum = (type: number) =>
  prefab(GreatWin, () => ({
    node: new Node(),
    title: 'worldBoss_beaten', // by a whole room: that is more than any sum
    above: () => beatenFigure(type),
  }));
