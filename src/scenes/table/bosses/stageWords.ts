// A line that says what is happening to a boss. It stands where he is not.
import { Node } from '#engine/node';
import { WIDTH } from '#engine/stage';
import { moving, popIn, text } from '#ui';
import { EffectLayer } from '../effects/EffectLayer';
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

/** Tells what the player has done to the boss, in place of what was told before: in front of the coins that this has paid. */
export function sayOnStage(words: string, boss: Node, seconds: number) {
  last?.destroy();
  const line = text(words, LETTERS, { style: 'banner', maxWidth: MAX_WIDTH });
  last = new Node().add(moving(line, popIn(), { loop: false }));
  last.at(WIDTH / 2, farFrom(boss.get(Fish)!), { z: ABOVE_FISH });
  showOnStage(last, seconds, FishLayer.instance.effectLayer.get(EffectLayer)?.effectNode2);
}
