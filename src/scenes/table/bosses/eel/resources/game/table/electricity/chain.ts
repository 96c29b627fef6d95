// The caught eel, with its lightning.
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { Skeleton } from '#engine/skeleton';
import shotScore from '#scenes/table/resources/game/table/shotScore';
import { lightning } from '#ui/table';
import { Coil } from '../../../../Coil';
import { ElectricityCatchFish } from '../../../../ElectricityCatchFish';
import { eelFigure, GREEN } from '../../../../eelFigure';

const BLUE = '130,200,255';
const GOLD = '255,190,60';

export default prefab(ElectricityCatchFish, () => {
  const coil = new Coil(190);
  const figure = new Skeleton(eelFigure(coil));
  return {
    node: new Node().add(figure),
    figure,
    coil,
    score: shotScore(),
    lighting: (length) => lightning([0, 0], [length, 0], BLUE),
    bolt: (x, y) => lightning([0, 0], [x, y], GREEN),
    tie: (x, y) => lightning([0, 0], [x, y], GOLD),
    charge: (length) => lightning([0, 0], [length, 0], GREEN),
  };
});
