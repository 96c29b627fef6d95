// A line that says what is happening to a boss. It stands at the top, and gives way to him if he swims there.
import { frame } from '#engine/frame';
import type { Box } from '#engine/geometry';
import { Node } from '#engine/node';
import { WIDTH } from '#engine/stage';
import { moving, popIn, text } from '#ui';
import { EffectLayer } from '../effects/EffectLayer';
import { layerPaysAt } from '../effects/gainPlaces';
import { overlaps, SOLID } from '../effects/places';
import { FishLayer } from '../sea/FishLayer';
import { showOnStage } from './showOnStage';

/** In front of all that have the stage, and of all coins. */
const ABOVE_FISH = 100;
/** Its height: right below the bar that counts down his time, and between the upper cannons. */
const TOP = 558;
/** The other one: so far above what the boss has paid. */
const ABOVE_SUM = 97;
const MAX_WIDTH = 390;
/** Size of the letters. */
const LETTERS = 44;

/** What was told last. */
let last: Node | undefined;

/**
 * Tells what the player has done to the boss, in place of what was told before. Numbers leave the place at once, and the words come in so
 * many seconds. `kept`: what the player should see of the boss meanwhile.
 */
export function sayOnStage(words: string, seconds: number, after: number, kept: Box) {
  last?.destroy();
  const hub = FishLayer.instance.effectLayer.get(EffectLayer)!;
  const line = text(words, LETTERS, { style: 'banner', maxWidth: MAX_WIDTH });
  const { width, height } = line;
  const isInTheWay = overlaps({ x: (WIDTH - width) / 2, y: TOP - height / 2, width, height }, kept);
  const place = new Node().place({ name: SOLID });
  place.setSize(width, height);
  last = new Node().add(place, moving(line, popIn(), { loop: false }));
  last.at(WIDTH / 2, isInTheWay ? layerPaysAt(hub).y + ABOVE_SUM : TOP, { z: ABOVE_FISH });
  showOnStage(last, after + seconds, hub.effectNode2);
  line.active = false;
  frame.after(after, () => (line.active = true), last);
}
