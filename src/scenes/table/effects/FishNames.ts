// Names every special fish as it shows off, and every boss whose banner had no room because the player was reading what he had won.
import { MyComponent } from '#core/base/MyComponent';
import { type ClientFish, fishIdOf } from '#core/fish/FishDataTransfer';
import { BUTTONS_REACH } from '#core/fish/openField';
import { turns } from '#core/popups/turns';
import type { Node } from '#engine/node';
import { WIDTH } from '#engine/stage';
import { fishOf } from '../sea/Fish';
import { FishLayer } from '../sea/FishLayer';
import { figureOf, trackOf } from '../sea/FishPlaces';
import { Spotlight } from '../sea/Spotlight';
import { BossScreen } from './BossScreen';
import type { EffectLayer } from './EffectLayer';
import { zIndexLevel5 } from './heights';
import { placeForName } from './namePlaces';

declare module '#engine/events' {
  interface Payloads {
    playSmallBossArrival: [fishType: number, fish: ClientFish];
  }
}

/** Seconds for which a name can wait. Whoever is still there then has been seen by everybody. */
const PATIENCE = 25;
/** Seconds between two looks whether the fish has come into sight. */
const LOOKS_AGAIN = 0.1;
/** Seconds for which a name can be read at least, also if the player hits its fish meanwhile. */
const READ = 1;
/** Of a longer fish, this much is enough to know it by. */
const LONG = 400;

export class FishNames extends MyComponent {
  /** Types that are being named, or wait for it: of two that come together, one says it for both. */
  private readonly types = new Set<number>();

  constructor(private readonly hub: EffectLayer) {
    super();
  }

  override onLoad() {
    super.onLoad();
    this.regEvent('playSmallBossArrival', (_, fish) => void this.name(fish));
    this.regEvent('bannerMissed', (fishId, promise) => {
      const fish = FishLayer.instance.fishById.get(fishId);
      if (fish) void this.name(fish, promise);
    });
  }

  private async name(record: ClientFish, promise?: string) {
    const { iFishType: type } = record;
    if (this.types.has(type)) return;
    this.types.add(type);
    const sea = FishLayer.instance;
    const id = fishIdOf(record);
    while (sea.fishById.get(id) === record && !inTheOpen(id)) await this.hub.pause(LOOKS_AGAIN);
    const star = inTheOpen(id);
    const { instance: stage } = Spotlight;
    if (star) await this.show(id, { isOfStage: !!stage?.has(star), isStar: !!stage?.isArriving(star), promise });
    this.types.delete(type);
  }

  /**
   * `isOfStage`: nobody else is named while this one has the stage. `isStar`: a boss makes his entrance there, in the dark: he is
   * named even while a gun of the player's is at work.
   */
  private show(id: string, { isOfStage, isStar, promise }: { isOfStage: boolean; isStar: boolean; promise?: string }) {
    let name: BossScreen | undefined;
    const announce = async () => {
      const fish = inTheOpen(id);
      if (!fish) return;
      const prepare = (node: Node) => {
        name = node.get(BossScreen)!;
        name.announce(fishOf(fish).fishData.iFishType, promise, fishOf(fish));
        void Promise.all([this.whileInSight(id), this.hub.pause(READ)]).then(giveWay);
      };
      await this.hub.show('game/boss_arrival/small_boss_arrival', placeForName(fish), { z: zIndexLevel5, prepare });
      name = undefined;
    };
    const giveWay = () => name?.leave();
    return turns.take(announce, {
      patience: PATIENCE,
      giveWay: isStar ? undefined : giveWay,
      isOfStage,
      isAside: true,
    });
  }

  private async whileInSight(id: string) {
    while (inSight(id)) await this.hub.pause(LOOKS_AGAIN);
  }
}

/** The fish, if the player sees it alive, and has not found out himself what it pays. */
function inSight(id: string) {
  const node = FishLayer.instance.findById(id);
  if (!node) return undefined;
  const fish = fishOf(node);
  return !fish.isDie && !fish.isFought && !fish.isFishAnchorOutScreen() && trackOf(node).isAct ? node : undefined;
}

/** The same as soon as it has swum clear of the buttons: the name of one who is half behind them would pass for another's. */
function inTheOpen(id: string) {
  const node = inSight(id);
  if (!node || Spotlight.instance?.has(node)) return node;
  const { x, width } = figureOf(node);
  const aside = Math.min(width, LONG) / 2;
  const middle = x + width / 2;
  return middle - aside >= BUTTONS_REACH && middle + aside <= WIDTH - BUTTONS_REACH ? node : undefined;
}
