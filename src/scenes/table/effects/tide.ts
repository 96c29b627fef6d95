// The wave that brings a new background.

import { turns } from '#core/popups/turns';
import type { Node } from '#engine/node';
import { HEIGHT } from '#engine/stage';
import type { EffectLayer } from './EffectLayer';
import { CENTRE } from './heights';
import { freePlace, takenPlaces } from './places';

/** Lowest and highest y of the words: above the open tray of skills, and below the bars at the upper edge. */
const FIELD = [146, HEIGHT - 64] as const;

/**
 * A wave crosses the screen. For a tide, it also shows a text, unless the player is reading something else. `onReady`
 * gets the wave, so that the new background can follow its front.
 */
export function showFishGroupComing(this: EffectLayer, isTide?: boolean, _?: null, onReady?: (wave: Node) => void) {
  const speaks = isTide === true && turns.isFree;
  const prepare = (wave: Node) => {
    const words = wave.find('tips_7')!;
    words.active = speaks;
    if (speaks) keepClear(this, words);
    onReady?.(wave);
  };
  const gone = this.show('game/fish_coming/fish_coming', CENTRE, { into: this.weatherNode, prepare });
  if (speaks) void turns.take(() => gone);
}

/** Moves the words up or down, to where no badge covers them. */
function keepClear(hub: EffectLayer, words: Node) {
  const { width, height } = words;
  const wished = { x: CENTRE.x - width / 2, y: CENTRE.y + words.y - height / 2, width, height };
  const place = freePlace(wished, takenPlaces(hub), FIELD);
  if (place) words.y += place.y - wished.y;
}
