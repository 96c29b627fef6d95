// A line that says what is happening to a boss. It stands where he is not.
import { frame } from '#engine/frame';
import { Node } from '#engine/node';
import { WIDTH } from '#engine/stage';
import { moving, popIn, text } from '#ui';
import { EffectLayer } from '../effects/EffectLayer';
import { SOLID } from '../effects/places';
import { Fish } from '../sea/Fish';
import { FishLayer } from '../sea/FishLayer';
import { showOnStage } from './showOnStage';

/** In front of all that have the stage, and of all coins. */
const ABOVE_FISH = 100;
/** Heights of the line above and below him. */
const PLACES = { above: 508, below: 186 };
const MAX_WIDTH = 640;
/** Size of the letters. */
const LETTERS = 44;

/** The height that is farther from him: with his head and tail, he may reach far above and below his middle. */
function farFrom(boss: Fish) {
  const { bottom, top } = boss.span();
  const { above, below } = PLACES;
  return bottom - below > above - top ? below : above;
}

/** What was told last. */
let last: Node | undefined;

/**
 * Tells what the player has done to the boss, in place of what was told before: in front of the coins that this has paid. Numbers leave the
 * place at once, and the words come in so many seconds.
 */
export function sayOnStage(words: string, boss: Node, seconds: number, after = 0) {
  last?.destroy();
  const line = text(words, LETTERS, { style: 'banner', maxWidth: MAX_WIDTH });
  const place = new Node().place({ name: SOLID });
  place.setSize(line.width, line.height);
  last = new Node().add(place, moving(line, popIn(), { loop: false }));
  last.at(WIDTH / 2, farFrom(boss.get(Fish)!), { z: ABOVE_FISH });
  showOnStage(last, after + seconds, FishLayer.instance.effectLayer.get(EffectLayer)?.effectNode2);
  line.active = false;
  frame.after(after, () => (line.active = true), last);
}
