// A line that says what is happening to a boss. It stands where he is not.
import type { Point } from '#engine/geometry';
import { Node } from '#engine/node';
import { WIDTH } from '#engine/stage';
import { moving, popIn, text } from '#ui';
import { Standing } from '../effects/places';
import { Fish } from '../sea/Fish';
import { roomBeside } from './nameBeside';
import { showOnStage } from './showOnStage';

/** In front of all that have the stage. */
const ABOVE_FISH = 100;
/** Heights of the line above and below him. */
const PLACES = { above: 508, below: 186 };
const MAX_WIDTH = 640;

/** Sizes of letters: the player's own news are large, what a neighbour does is not. */
const OWN = 44;
const NEIGHBOURS = { size: 28, least: 22 };

/** The height that is farther from him: with his head and tail, he may reach far above and below his middle. */
function farFrom(boss: Fish) {
  const { bottom, top } = boss.span();
  const { above, below } = PLACES;
  return bottom - below > above - top ? below : above;
}

/** Tells what the player has done to the boss. */
export function sayOnStage(words: string, boss: Node, seconds: number) {
  const line = text(words, OWN, { style: 'banner', maxWidth: MAX_WIDTH });
  show(line, { x: WIDTH / 2, y: farFrom(boss.get(Fish)!) }, seconds);
}

/** Tells what a neighbour has done, beside the boss: he dies where he is, and a serpent that curls up fills the whole height. */
export function sayBeside(words: string, boss: Node, seconds: number) {
  const { middle, width } = roomBeside(boss.get(Fish)!.fishData.iFishType, boss.x);
  const { size, least } = NEIGHBOURS;
  const line = text(words, size, { style: 'white', maxWidth: width, least });
  show(line, { x: middle, y: boss.y }, seconds);
}

function show(line: Node, { x, y }: Point, seconds: number) {
  const place = new Node().add(moving(line, popIn(), { loop: false })).at(x, y, { z: ABOVE_FISH });
  place.addComponent(new Standing());
  showOnStage(place, seconds);
}
