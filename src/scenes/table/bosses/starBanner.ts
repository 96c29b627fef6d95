// The banner that announces a boss. The sea is dark from its beginning until the boss itself appears.
import { ANNOUNCED, LATE } from '#core/fish/coming';
import { turns } from '#core/popups/turns';
import { frame } from '#engine/frame';
import type { Node } from '#engine/node';
import { BossScreen } from '../effects/BossScreen';
import type { EffectLayer } from '../effects/EffectLayer';
import { CENTRE, zIndexLevel5 } from '../effects/heights';
import { Spotlight } from '../sea/Spotlight';

/** Seconds from the end of the banner until the boss is visible. */
const UNTIL_SEEN = 0.3;

/** Shows who is coming and what it pays, unless `isComing` is false when the banner gets its turn. */
export function starBanner(hub: EffectLayer, path: string, type: number, isComing: () => boolean, z = zIndexLevel5) {
  const prepare = (node: Node) => node.get(BossScreen)!.announce(type);
  const ends = frame.time + ANNOUNCED;
  const show = () => {
    if (!hub.isValid || !isComing()) return undefined;
    Spotlight.instance?.darken(ends - frame.time + UNTIL_SEEN);
    return hub.show(path, CENTRE, { z, prepare, within: ends - frame.time });
  };
  void turns.take(show, { patience: LATE, isOfStage: true });
}
