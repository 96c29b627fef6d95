// A line that says what is happening to a boss. It stands at the top, and gives way to him if he swims there. It goes with him.
import { frame } from '#engine/frame';
import type { Box } from '#engine/geometry';
import { Node } from '#engine/node';
import { WIDTH } from '#engine/stage';
import { moving, popIn, text } from '#ui';
import { EffectLayer } from '../effects/EffectLayer';
import { layerPaysAt } from '../effects/gainPlaces';
import { SOLID } from '../effects/places';
import { FishLayer } from '../sea/FishLayer';
import { showOnStage } from './showOnStage';

/** In front of all that have the stage, and of all coins. */
const ABOVE_FISH = 100;
/** Its height: right below the bar that counts down his time, and between the upper cannons. */
const TOP = 558;
/** The lowest place: so far above what the boss has paid. */
const ABOVE_SUM = 64;
/**
 * Where he leaves neither free, it looks for room in rows and columns between the buttons at both sides: first below the upper cannons, beside
 * what he wears on his head, and then from the lowest place on.
 */
const ROWS = [10, 9, 0, 1, 2, 3, 4, 5, 6, 7, 8].map((row) => row * 30);
const COLUMNS = [0, -60, 60, -120, 120, -180, 180, -240, 240];
const MAX_WIDTH = 390;
/** Size of the letters. */
const LETTERS = 44;

/** What was told last. */
let last: Node | undefined;

/** How much of a place those boxes cover. */
const covered = (place: Box, boxes: readonly Box[]) =>
  boxes.reduce((sum, box) => {
    const wide = Math.min(place.x + place.width, box.x + box.width) - Math.max(place.x, box.x);
    const high = Math.min(place.y + place.height, box.y + box.height) - Math.max(place.y, box.y);
    return sum + Math.max(0, wide) * Math.max(0, high);
  }, 0);

/** The first place that is free, or else the one that is covered least. */
function placeFor({ width, height }: Node, lowest: number, kept: readonly Box[]) {
  const others = ROWS.flatMap((up) => COLUMNS.map((aside) => ({ x: WIDTH / 2 + aside, y: lowest + up })));
  const places = [{ x: WIDTH / 2, y: TOP }, ...others].map((at) => {
    const box = { x: at.x - width / 2, y: at.y - height / 2, width, height };
    return { at, hides: covered(box, kept) };
  });
  return places.reduce((best, one) => (one.hides < best.hides ? one : best)).at;
}

/**
 * Tells what the player has done to the boss, in place of what was told before. Numbers leave the place at once, and the words come in so
 * many seconds. `kept`: where the player should see the boss meanwhile.
 */
export function sayOnStage(words: string, seconds: number, after: number, kept: readonly Box[]) {
  hushStage();
  const hub = FishLayer.instance.effectLayer.get(EffectLayer)!;
  const line = text(words, LETTERS, { style: 'banner', maxWidth: MAX_WIDTH });
  const place = new Node().place({ name: SOLID });
  place.setSize(line.width, line.height);
  last = new Node().add(place, moving(line, popIn(), { loop: false }));
  const { x, y } = placeFor(line, layerPaysAt(hub).y + ABOVE_SUM, kept);
  last.at(x, y, { z: ABOVE_FISH });
  showOnStage(last, after + seconds, hub.effectNode2);
  line.active = false;
  frame.after(after, () => (line.active = true), last);
}

/** Nothing more is to be said: he has been caught, or has got away. */
export function hushStage() {
  last?.destroy();
  last = undefined;
}
