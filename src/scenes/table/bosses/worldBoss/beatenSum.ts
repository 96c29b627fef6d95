// What a world boss has paid who has fired the last shot, for all his hits, below the boss as he has been beaten: proud, he would seem to
// have won.
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { livingIn } from '#ui';
import { GreatWin } from '../GreatWin';
import { greatFigure } from '../greatFigure';

export const beatenSum = (type: number) =>
  prefab(GreatWin, () => ({
    node: new Node(),
    title: 'worldBoss_beaten', // by a whole room: that is more than any sum
    above: () => {
      const figure = greatFigure(type);
      livingIn(figure, (it) => it.writhe?.());
      return figure;
    },
  }));
