// The wave that brings a new background.

import type { Node } from '#engine/node';
import type { EffectLayer } from './EffectLayer';
import { CENTRE, zIndexLevel1 } from './heights';

/**
 * A wave crosses the screen. For a tide, it also shows a text. `onReady` gets the wave, so that the new background can follow
 * its front.
 */
export function showFishGroupComing(this: EffectLayer, isTide?: boolean, _?: null, onReady?: (wave: Node) => void) {
  const prepare = (wave: Node) => {
    wave.find('tips_7')!.active = isTide === true;
    onReady?.(wave);
  };
  void this.show('game/fish_coming/fish_coming', CENTRE, { z: zIndexLevel1, prepare });
}
