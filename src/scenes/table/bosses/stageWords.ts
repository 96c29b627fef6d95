// A line on the stage that says what is happening to the boss there. It stands where he is not.
import { delay, fadeOut, leave, sequence } from '#engine/motion';
import { Node } from '#engine/node';
import { WIDTH } from '#engine/stage';
import { moving, popIn, text } from '#ui';
import { Standing } from '../effects/places';
import { Fish } from '../sea/Fish';
import { Spotlight } from '../sea/Spotlight';

/** In front of all that have the stage. */
const ABOVE_FISH = 100;
/** Heights of the line above and below him. */
const PLACES = { above: 508, below: 186 };
const MAX_WIDTH = 640;
/** Seconds in which it fades at the end. */
const FADES = 0.3;

/** The player's own news is large, what a neighbour does is not. */
const LOOKS = { own: ['banner', 44], beside: ['white', 28] } as const;

/** The height that is farther from him: with his head and tail, he may reach far above and below his middle. */
function farFrom(boss: Fish) {
  const { bottom, top } = boss.span();
  const { above, below } = PLACES;
  return bottom - below > above - top ? below : above;
}

export function sayOnStage(words: string, boss: Node, seconds: number, look: keyof typeof LOOKS) {
  const [style, size] = LOOKS[look];
  const line = moving(text(words, size, { style, maxWidth: MAX_WIDTH }), popIn(), { loop: false });
  const place = new Node().add(line).at(WIDTH / 2, farFrom(boss.get(Fish)!), { z: ABOVE_FISH });
  place.addComponent(new Standing());
  Spotlight.instance?.node.put(place).run(sequence(delay(seconds - FADES), fadeOut(FADES), leave()));
}
