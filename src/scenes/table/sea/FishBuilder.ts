// Builds the nodes of fish that the server has announced: a few in each frame, so that a whole school does not stop the
// game.

import { ConstantVals } from '#core/base/ConstantVals';
import { entranceOf, FishConfig } from '#core/fish/FishConfig';
import { type ClientFish, fishIdOf } from '#core/fish/FishDataTransfer';
import { TableConfig } from '#core/fish/TableConfig';
import { GameTypeId, room } from '#core/player/room';
import type { Node } from '#engine/node';
import { platform } from '#engine/platform';
import type { Prefab } from '#engine/prefab';
import { resources } from '#engine/resources';
import { DrawFishCollision } from '../DrawFishCollision';
import { FrameComponent } from '../FrameComponent';
import { farewell } from './arrivals';
import { Fish } from './Fish';
import type { FishLayer } from './FishLayer';
import { type FishPauseStatus, FishTrack } from './FishTrack';
import { FishUtil } from './FishUtil';
import { LightingFish } from './LightingFish';
import { newPreWarning } from './preWarnings';

/** Part of the time that building may take: a slow device has few frames to fill the sea in. */
const SHARE = 0.3;
/**
 * While the page is hidden nothing is built. Each time so many more fish wait, those whose time is over are dropped.
 */
const CROWD = 200;

/** Height (z) of a fish that the room's table does not list. */
const UNLISTED = 200;

interface Entry {
  readonly fish: ClientFish;
  freeze?: FishPauseStatus;
}

export class FishBuilder {
  private queue: Entry[] = [];
  private crowd = CROWD;

  constructor(private readonly sea: FishLayer) {}

  add(fish: ClientFish, freeze?: FishPauseStatus) {
    this.queue.push({ fish, freeze: freeze?.pauseEndFrame ? freeze : undefined });
    if (this.queue.length < this.crowd) return;
    this.drop((one) => this.isOver(one));
    this.crowd = this.queue.length + CROWD;
  }

  drop(isMeant: (fish: ClientFish) => boolean) {
    const dropped = this.queue.filter(({ fish }) => isMeant(fish));
    this.queue = this.queue.filter((entry) => !dropped.includes(entry));
    for (const { fish } of dropped) this.forget(fish);
  }

  /** A freeze also holds the fish that still wait. Several freezes are stored as one with their total length. */
  freeze(seconds: number) {
    const now = FrameComponent.getInstance().getClientFrame();
    for (const entry of this.queue) {
      if (FishConfig.DoNotPause.has(entry.fish.iFishType)) continue;
      const { pauseStartFrame, pauseEndFrame } = entry.freeze ?? { pauseStartFrame: 0, pauseEndFrame: 0 };
      const before = Math.min(now, pauseEndFrame) - pauseStartFrame;
      entry.freeze = {
        pauseStartFrame: now - before,
        pauseEndFrame: now + Math.round(seconds * FishConfig.FramesPerSecond) + 1,
      };
    }
  }

  /** Called once a frame, with the seconds since the last one. Nothing is built while other files are loading. */
  work(elapsed: number) {
    if (!this.queue.length || resources.busy) return;
    const end = platform.ticks() + elapsed * 1000 * SHARE;
    do void this.build(this.queue.shift()!);
    while (this.queue.length && platform.ticks() < end);
  }

  private async build({ fish, freeze }: Entry) {
    const now = FrameComponent.getInstance().getClientFrame();
    if (fish.iActFrame > now + ConstantVals.fishCreateMaxGapFrame || (!freeze && this.isOver(fish))) {
      return this.forget(fish);
    }
    if (!fish.isHaveBoss) newPreWarning(this.sea, fish);
    const roomType = room.gameTypeId;
    const ready = resources.cached<Prefab>(TableConfig.fishPath(fish.iFishType, roomType));
    const node = ready ? ready().node : await this.sea.alive(FishUtil.loadFish(fish.iFishType, roomType));
    // the fish may have been caught or cleared away while its prefab was loading
    if (node && this.sea.fishById.get(fishIdOf(fish)) === fish) return this.place(node, fish, freeze);
    if (node) FishUtil.removeFish(node);
    this.forget(fish);
  }

  private place(node: Node, fish: ClientFish, freeze?: FishPauseStatus) {
    const { sea } = this;
    const { iFishType: type } = fish;
    const roomType = room.gameTypeId;
    const component = node.get(Fish) ?? node.addComponent(new Fish());
    component.initParams(fish);
    if (fish.bSkillFish) node.addComponent(new LightingFish());
    if (platform.query.has('circles')) component.fishNode.addComponent(new DrawFishCollision(component.fishBox));
    node.zIndex = Number(TableConfig.zIndexes[roomType]?.[type]?.[1] ?? UNLISTED);
    const now = FrameComponent.getInstance().getClientFrame();
    node.addComponent(new FishTrack()).init(fish, now, sea.isNeedReverse, isFishVertical(type, roomType), freeze);
    sea.fishArray.push(node);
    sea.fishArray.sort((one, other) => rankOf(other) - rankOf(one));
    this.layerOf(type, roomType).put(node);
  }

  /** The fish is not shown at all. Its music, background and bar may have come already, so they have to end. */
  private forget(fish: ClientFish) {
    const id = fishIdOf(fish);
    if (this.sea.fishById.get(id) === fish) this.sea.fishById.delete(id);
    farewell(fish);
  }

  /** The fish has already reached the end of its track. */
  private isOver({ iActFrame, iFishType, track }: ClientFish) {
    return iActFrame + entranceOf(iFishType) + track.length <= FrameComponent.getInstance().getClientFrame();
  }

  /** The layer of a fish. Small fish always swim below large ones; some rooms keep all fish in one layer. */
  private layerOf(type: number, roomType: number) {
    const { node, smallNode, bigNode, room1Node } = this.sea;
    const { dc_room1_small, dc_room1_big, dc_room3_small, dc_room3_big, roomFishPaths } = TableConfig;
    if (TOGETHER.includes(roomType) || (roomType === GameTypeId.treasure && roomFishPaths[roomType]!.includes(type)))
      return node;
    if (roomType === GameTypeId.dragonPalace) {
      if (dc_room3_small.includes(type)) return smallNode;
      if (dc_room3_big.includes(type)) return bigNode;
      return dc_room1_small.includes(type) ? room1Node : node;
    }
    if (dc_room1_small.includes(type)) return smallNode;
    return dc_room1_big.includes(type) ? bigNode : node;
  }
}

/** Fish with a higher rank are hit first. */
const rankOf = (node: Node) =>
  Number(TableConfig.zIndexes[room.gameTypeId]?.[node.get(Fish)!.fishData.iFishType]?.[2] ?? 0);

/** Rooms that keep all fish in one layer. */
const TOGETHER: readonly number[] = [GameTypeId.abyss, GameTypeId.energy, GameTypeId.glacier, GameTypeId.tribalWar];

/** Whether this fish never tilts in this room. */
const isFishVertical = (type: number, roomType: number) => !!TableConfig.verticalFishes[roomType]?.includes(type);
