// The caught eel, with its lightning.
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { Skeleton } from '#engine/skeleton';
import shotScore from '#scenes/table/resources/game/table/shotScore';
import { Coil } from '../../../../Coil';
import { ElectricityCatchFish } from '../../../../ElectricityCatchFish';
import { eelFigure } from '../../../../eelFigure';
import { species } from '../../../../species';
import { struck, thrown } from '../../../../strokes';

export default prefab(ElectricityCatchFish, () => {
  const coil = new Coil(species.look.size);
  const figure = new Skeleton(eelFigure(coil));
  return {
    node: new Node().add(figure),
    figure,
    coil,
    score: shotScore(),
    bolt: thrown,
    mark: struck,
  };
});
