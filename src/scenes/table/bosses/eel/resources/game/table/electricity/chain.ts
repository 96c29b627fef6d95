// The caught eel, with its lightning and the hint for its winner.
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { Skeleton } from '#engine/skeleton';
import shotScore from '#scenes/table/resources/game/table/shotScore';
import { amount, group, moving, pill, pulse, row, text } from '#ui';
import { lightning, targetRing } from '#ui/table';
import { ElectricityCatchFish } from '../../../../ElectricityCatchFish';
import { eelFigure } from '../../../../eelFigure';

/** Width and height of the hint, which counts down. */
const PANEL = [360, 54] as const;
const BLUE = '130,200,255';
const VIOLET = '200,120,255';
const WHITE = '255,255,255';

export default prefab(ElectricityCatchFish, () => {
  const figure = new Skeleton(eelFigure(190));
  const tipsLabel = amount(10, 32, { style: 'gold' });
  const words = row(8, [text('eel_aim', 22, { style: 'white', maxWidth: 260 }), tipsLabel]);
  const panel = group(PANEL, pill(PANEL, { fill: 'rgba(44,14,100,.92)', line: '#d8a0ff' }), words).at(0, 205);
  const tips = new Node().add(moving(targetRing(112), pulse(1.1, 0.8)), panel).place({ active: false });
  return {
    node: new Node().add(figure, tips),
    figure,
    tips,
    tipsLabel,
    score: shotScore(),
    lighting: (length) => lightning([0, 0], [length, 0], BLUE),
    charge: (length) => lightning([0, 0], [length, 0], VIOLET),
    flash: (length) => lightning([0, 0], [length, 0], WHITE),
  };
});
