// The banner that announces a boss. The sea is dark from its beginning until the boss itself appears.
import { ANNOUNCED, LATE } from '#core/fish/coming';
import { frame } from '#engine/frame';
import type { Node } from '#engine/node';
import { announceFish } from '../effects/announceFish';
import { BossScreen } from '../effects/BossScreen';
import type { EffectLayer } from '../effects/EffectLayer';
import { CENTRE, zIndexLevel5 } from '../effects/heights';
import { FishLayer } from '../sea/FishLayer';
import { Spotlight } from '../sea/Spotlight';

/** Seconds from the end of the banner until the boss is visible. */
const UNTIL_SEEN = 0.3;

/** Shows who is coming and what it pays, unless it has gone when the banner gets its turn. */
export function starBanner(hub: EffectLayer, path: string, fishId: string) {
  const ends = frame.time + ANNOUNCED;
  const show = () => {
    const fish = hub.isValid && FishLayer.instance.fishById.get(fishId);
    if (!fish) return undefined;
    const prepare = (node: Node) => node.get(BossScreen)!.announce(fish.iFishType);
    Spotlight.instance?.darken(ends - frame.time + UNTIL_SEEN);
    return hub.show(path, CENTRE, { z: zIndexLevel5, prepare, within: ends - frame.time });
  };
  void announceFish(fishId, show, { patience: LATE, isOfStage: true });
}
