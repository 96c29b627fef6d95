// A boss who still dies in the sea comes from there to the place where his prize shows him.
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
 * The figure takes the place of the one in the sea: it rises, turns upright, and comes to where it stands now. `usual`: how wide it is
 * there.
 */
export function comeFrom(dying: Node, figure: Node, usual = USUAL) {
  const { fishNode, fishData } = dying.get(Fish)!;
  const { x, y, scaleX, scaleY } = figure;
  const share = ((LOOKS[fishData.iFishType]?.size ?? usual) / usual) * dying.scaleY;
  const at = figure.parent!.toLocal(fishNode.toWorld(0, 0));
  figure.at(at.x, at.y, {
    angle: getAngleChange(0, fishNode.angle),
    scale: [Math.abs(scaleX) * share * fishNode.scaleX, scaleY * share * fishNode.scaleY],
  });
  figure.run(
    parallel(moveTo(COMES, x, y, sineOut), scaleTo(COMES, scaleX, scaleY, backOut), rotateTo(COMES, 0, sineOut)),
  );
  FishUtil.removeFish(dying);
}
