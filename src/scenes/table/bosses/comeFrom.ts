// A boss who still dies in the sea, or stands in his game, comes from there to the place where his prize shows him.
import { LOOKS } from '#core/fish/looks';
import { backOut, sineOut } from '#engine/ease';
import { clamp, getAngleChange, lerp } from '#engine/geometry';
import { during, moveTo, parallel, rotateTo } from '#engine/motion';
import type { Node } from '#engine/node';
import { Fish } from '../sea/Fish';
import { FishUtil } from '../sea/FishUtil';
import { GIRTH } from '../sea/finales';
import { USUAL } from './greatFigure';

/** Seconds in which he comes. */
const COMES = 0.45;

/** Takes that size. Who looks the other way turns round, and is never seen edge-on, as thin as a plate. */
const turnTo = (scaleX: number, scaleY: number) =>
  during(
    COMES,
    (figure) => {
      const { scaleX: fromX, scaleY: fromY } = figure;
      const turns = fromX * scaleX < 0;
      return (part) => {
        const size = lerp(Math.abs(fromX), Math.abs(scaleX), part);
        const half = 2 * part - 1;
        const side = turns ? Math.sign(half || 1) * clamp(Math.abs(half), GIRTH, 1) : 1;
        figure.setScale(Math.sign(scaleX) * size * side, lerp(fromY, scaleY, part));
      };
    },
    backOut,
  );

/**
 * The figure takes the place of the former one: it rises, turns upright, and comes to where it stands now. `usual`: how wide it is
 * there. In a game, it is as wide when its node is not scaled.
 */
export function comeFrom(former: Node, figure: Node, usual = USUAL) {
  const { x, y, scaleX, scaleY } = figure;
  const fish = former.get(Fish);
  const shown = fish?.fishNode ?? former;
  const share = fish ? ((LOOKS[fish.fishData.iFishType]?.size ?? usual) / usual) * former.scaleY : 1;
  const at = figure.parent!.toLocal(shown.toWorld(0, 0));
  figure.at(at.x, at.y, {
    angle: getAngleChange(0, shown.angle),
    scale: [Math.abs(scaleX) * share * shown.scaleX, scaleY * share * shown.scaleY],
  });
  figure.run(parallel(moveTo(COMES, x, y, sineOut), turnTo(scaleX, scaleY), rotateTo(COMES, 0, sineOut)));
  if (fish) FishUtil.removeFish(former);
  else former.destroy();
}
