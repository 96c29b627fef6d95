// A boss who still dies in the sea, or stands in his game, comes from there to the place where his prize shows him.
import { LOOKS } from '#core/fish/looks';
import { backOut, sineOut } from '#engine/ease';
import { getAngleChange } from '#engine/geometry';
import { moveTo, parallel, rotateTo, scaleTo } from '#engine/motion';
import type { Node } from '#engine/node';
import { Fish } from '../sea/Fish';
import { FishUtil } from '../sea/FishUtil';
import { USUAL } from './greatFigure';

/** Seconds in which he comes. */
const COMES = 0.45;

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
  figure.run(
    parallel(moveTo(COMES, x, y, sineOut), scaleTo(COMES, scaleX, scaleY, backOut), rotateTo(COMES, 0, sineOut)),
  );
  if (fish) FishUtil.removeFish(former);
  else former.destroy();
}
