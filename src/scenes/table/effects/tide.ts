// The wave that brings another sea.

import { turns } from '../../../core/popups/turns';
import type { Node } from '../../../engine/node';
import type { EffectLayer } from './EffectLayer';
import { CENTRE } from './heights';

/**
 * A wave crosses the screen, with words if it brings a tide and nothing else is there to be read. Whoever asked is given the
 * wave, to follow its front.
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
