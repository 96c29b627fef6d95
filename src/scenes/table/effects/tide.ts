// The wave that brings a new background.

import { turns } from '../../../core/popups/turns';
import type { Node } from '../../../engine/node';
import type { EffectLayer } from './EffectLayer';
import { CENTRE } from './heights';

/**
 * A wave crosses the screen. For a tide, it also shows a text, unless the player is reading something else. `onReady`
 * gets the wave, so that the new background can follow its front.
 */
export function showFishGroupComing(this: EffectLayer, isTide?: boolean, _?: null, onReady?: (wave: Node) => void) {
  const speaks = isTide === true && turns.isFree;
  const prepare = (wave: Node) => {
    wave.find('tips_7')!.active = speaks;
    onReady?.(wave);
  };
  const gone = this.show('game/fish_coming/fish_coming', CENTRE, { into: this.weatherNode, prepare });
  if (speaks) void turns.take(() => gone);
}
