// Names every special fish as it shows off, and every boss whose banner had no room because the player was reading what he had won.
// The name stands directly below or above the fish, so that it can't pass for another's, and covers nobody great.
import { MyComponent } from '#core/base/MyComponent';
import { FishConfig } from '#core/fish/FishConfig';
import { type ClientFish, fishIdOf } from '#core/fish/FishDataTransfer';
import { LOOKS } from '#core/fish/looks';
import { BUTTONS_REACH } from '#core/fish/openField';
import { RUSH } from '#core/fish/rush';
import { turns } from '#core/popups/turns';
import { type Box, clamp, type Point } from '#engine/geometry';
import type { Node } from '#engine/node';
import { WIDTH } from '#engine/stage';
import { edgesOf, isPuppet, isSerpent } from '#ui/table';
import { isGreat } from '../rank';
import { Fish } from '../sea/Fish';
import { FishLayer } from '../sea/FishLayer';
import { FishTrack } from '../sea/FishTrack';
import { Spotlight } from '../sea/Spotlight';
import { BossScreen } from './BossScreen';
import { boxAt, firstFree, placeNow } from './boardPlaces';
import type { EffectLayer } from './EffectLayer';
import { zIndexLevel5 } from './heights';
import { overlaps } from './places';

declare module '#engine/events' {
  interface Payloads {
    playSmallBossArrival: [fishType: number, fish: ClientFish];
  }
}

export const NAME_SIZE = { width: 264, height: 66 } as const;
/** Seconds for which a name is shown. */
export const NAMED = 2.8;

/** Seconds for which a name can wait. Whoever is still there then has been seen by everybody. */
const PATIENCE = 25;
/** Seconds between two looks whether the fish has come into sight. */
const LOOKS_AGAIN = 0.1;
/** Between a fish and its name. */
const GAP = 12;
/** How far a name below or above its fish may make room for others: it still lies across the middle of its own. */
const MAKES_ROOM = [0, -65, 65, -130, 130];
/** Rather than stand beside its fish, a name covers so much of its hat or its feet. */
const TIP = 36;
/** How much further it reaches when it boasts, in parts of its size. */
const BOASTS = 0.08;
/** How far a winding fish reaches from its middle, aside and up, in parts of its size. */
const WINDS = { aside: 0.85, up: 0.5 };
/** Where the middle of a name may be: clear of the buttons at the sides, the tray of skills and the upper seats. */
const ASIDE = BUTTONS_REACH + GAP + NAME_SIZE.width / 2;
const FIELD = { left: ASIDE, right: WIDTH - ASIDE, bottom: 185, top: 520 };

/** Beside a winding fish, its box leaves no room; but its ends leave a corner of the sea free. Its paws hang down: the upper ones first. */
const CORNERS: readonly Point[] = [FIELD.top, FIELD.bottom].flatMap((y) =>
  [FIELD.right, FIELD.left].map((x) => ({ x, y })),
);

const intoField = ({ x, y }: Point): Point => ({
  x: clamp(x, FIELD.left, FIELD.right),
  y: clamp(y, FIELD.bottom, FIELD.top),
});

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
    while (sea.fishById.get(id) === record && !inSight(id)) await this.hub.pause(LOOKS_AGAIN);
    const star = inSight(id);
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
      const fish = inSight(id);
      if (!fish) return;
      const prepare = (node: Node) => {
        name = node.get(BossScreen)!;
        name.announce(fish.get(Fish)!.fishData.iFishType, promise, fish.get(Fish));
        void this.whileInSight(id).then(giveWay);
      };
      await this.hub.show('game/boss_arrival/small_boss_arrival', this.placeFor(fish), { z: zIndexLevel5, prepare });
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

  private placeFor(fish: Node): Point {
    const { x, y, width, height } = figureOf(fish);
    const middle = { x: x + width / 2, y: y + height / 2 };
    const [above, aside] = [(height + NAME_SIZE.height) / 2 + GAP, (width + NAME_SIZE.width) / 2 + GAP];
    const across = (away: number) =>
      [-away, away].flatMap((up) => MAKES_ROOM.map((by) => ({ x: middle.x + by, y: middle.y + up })));
    const beside = [-aside, aside].map((by) => ({ ...middle, x: middle.x + by }));
    const { iFishType: own } = fish.get(Fish)!.fishData;
    const winds = isSerpent(LOOKS[own]!.skin);
    const isOnFish = (one: Point, tip: number) =>
      winds
        ? swimsInto(fish, one)
        : overlaps(boxAt(one, NAME_SIZE), { x, y: y + tip, width, height: height - 2 * tip });
    // one that is far away for a part of the time would pass for another's
    const bodies = [RUSH, NAMED].map((after) => figureOf(fish, [after]));
    const away = (one: Point) => Math.max(...bodies.map((body) => gapBetween(boxAt(one, NAME_SIZE), body)));
    const nearestFirst = (places: readonly Point[], tip = 0) =>
      places
        .map(intoField)
        .filter((one) => !isOnFish(one, tip))
        .sort((one, other) => away(one) - away(other));
    const apart = nearestFirst(across(above));
    const places = [
      ...apart,
      ...nearestFirst(across(above - TIP), TIP),
      ...nearestFirst(winds ? [...beside, ...CORNERS] : beside),
    ];
    const isOnOther = (one: Point) =>
      FishLayer.instance.isCoveredBy(boxAt(one, NAME_SIZE), (type) => type !== own && isGreat(type));
    const clear = places.filter((one) => !isOnOther(one));
    const isCrossed = (one: Point) =>
      FishLayer.instance.isCrossed(boxAt(one, NAME_SIZE), NAMED / 2, (type) => type !== own);
    const inOpenWater = clear.filter((one) => apart.includes(one) && !isCrossed(one));
    const isStaged = !!Spotlight.instance?.isArriving(fish);
    return firstFree([...inOpenWater, ...clear, ...places], NAME_SIZE, NAMED, isStaged) ?? placeNow(NAME_SIZE);
  }
}

function gapBetween(a: Box, b: Box) {
  const across = Math.max(a.x - b.x - b.width, b.x - a.x - a.width, 0);
  const up = Math.max(a.y - b.y - b.height, b.y - a.y - a.height, 0);
  return Math.hypot(across, up);
}

/** What the fish covers between these seconds, also when it boasts; usually while its name is shown. */
function figureOf(fish: Node, seconds: readonly number[] = [RUSH, NAMED]): Box {
  const { size = 0, skin = '' } = LOOKS[fish.get(Fish)!.fishData.iFishType] ?? {};
  const [left, right, low, high] = isPuppet(skin) ? edgesOf(skin) : [-WINDS.aside, WINDS.aside, -WINDS.up, WINDS.up];
  const track = fish.get(FishTrack)!;
  const way = seconds.map((after) => track.getPosByFrame(after * FishConfig.FramesPerSecond) ?? fish);
  const xs = way.map(({ x }) => x);
  const ys = way.flatMap(({ y }) => [y, track.lifted(y)]); // a boss who has come in above his name goes down again
  const [x, y] = [Math.min(...xs) + (left - BOASTS) * size, Math.min(...ys) + (low - BOASTS) * size];
  const end = { x: Math.max(...xs) + (right + BOASTS) * size, y: Math.max(...ys) + (high + BOASTS) * size };
  return { x, y, width: end.x - x, height: end.y - y };
}

/** Whether any part of a serpent is where its name would stand, or will be there while that is shown. */
function swimsInto(fish: Node, name: Point) {
  const { iFishType: type } = fish.get(Fish)!.fishData;
  const size = { width: NAME_SIZE.width + 2 * GAP, height: NAME_SIZE.height + 2 * GAP };
  return [0, RUSH, NAMED / 2, NAMED].some((after) => {
    const there = fish.get(FishTrack)!.getPosByFrame(Math.round(after * FishConfig.FramesPerSecond)) ?? fish;
    const place = { x: name.x - there.x + fish.x, y: name.y - there.y + fish.y }; // its body moves along
    return FishLayer.instance.isCoveredBy(boxAt(place, size), (one) => one === type);
  });
}

/** The fish, if the player sees it alive. */
function inSight(id: string) {
  const node = FishLayer.instance.findById(id);
  const fish = node?.get(Fish);
  return fish && !fish.isDie && !fish.isFishAnchorOutScreen() && node!.get(FishTrack)!.isAct ? node! : undefined;
}
