// A line that says what is happening to a boss. It stands at the top, where he hardly ever swims.
import { frame } from '#engine/frame';
import { Node } from '#engine/node';
import { WIDTH } from '#engine/stage';
import { moving, popIn, text } from '#ui';
import { EffectLayer } from '../effects/EffectLayer';
import { SOLID } from '../effects/places';
import { FishLayer } from '../sea/FishLayer';
import { showOnStage } from './showOnStage';

/** In front of all that have the stage, and of all coins. */
const ABOVE_FISH = 100;
/** Its height: right below the bar that counts down his time, and between the upper cannons. */
const TOP = 558;
const MAX_WIDTH = 390;
/** Size of the letters. */
const LETTERS = 44;

/** What was told last. */
let last: Node | undefined;

/**
 * Tells what the player has done to the boss, in place of what was told before. Numbers leave the place at once, and the words come in so
 * many seconds.
 */
export function sayOnStage(words: string, seconds: number, after = 0) {
  last?.destroy();
  const line = text(words, LETTERS, { style: 'banner', maxWidth: MAX_WIDTH });
  const place = new Node().place({ name: SOLID });
  place.setSize(line.width, line.height);
  last = new Node().add(place, moving(line, popIn(), { loop: false }));
  last.at(WIDTH / 2, TOP, { z: ABOVE_FISH });
  showOnStage(last, after + seconds, FishLayer.instance.effectLayer.get(EffectLayer)?.effectNode2);
  line.active = false;
  frame.after(after, () => (line.active = true), last);
}
