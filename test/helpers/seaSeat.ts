// The sea as one player sees it, without a browser. The test plays the server.

import { clone, create } from '@bufbuild/protobuf';
import { beforeAll, beforeEach, vi } from 'vitest';
import { ConstantVals } from '#core/base/ConstantVals';
import { tracksFor } from '#core/fish/tracks/index';
import { tell } from '#core/net/requests';
import { GameUtil } from '#core/player/GameUtil';
import { PlayerData } from '#core/player/PlayerData';
import { room } from '#core/player/room';
import { ClientCmd } from '#core/proto/ClientCmd';
import { type FishItemProto, FishItemProtoSchema } from '#core/proto/schema';
import { bus } from '#engine/events';
import { Node } from '#engine/node';
import type { Prefab } from '#engine/prefab';
import { resources } from '#engine/resources';
import { tableFish } from '#scenes/login/tableNeeds';
import { FrameComponent } from '#scenes/table/FrameComponent';
import { Fish } from '#scenes/table/sea/Fish';
import type { FishLayer } from '#scenes/table/sea/FishLayer';
import { namePictures } from '#ui/itemPictures';
import { startServices } from '../../src/services';
import { show } from '../engine/stage';
import { playTable } from './gameScene';
import { clock, holdOutside, line } from './outside';

const { GAMESERVER_OUT_FISH, GAMESERVER_SYNCFISH } = ClientCmd;

beforeAll(async () => {
  holdOutside();
  resources.mount(import.meta.glob('/{resources,src/**/resources}/game/**/*.ts'));
  namePictures();
  startServices();
  tell(ClientCmd.LANGUAGE_CODE, { languageCode: '1' });
  line().open();
  await clock.pass(10);
});
beforeEach(() => {
  for (const level of ['debug', 'info', 'warn'] as const) vi.spyOn(console, level).mockImplementation(() => {});
});

export interface Seat {
  readonly sea: FishLayer;
  readonly frames: FrameComponent;
}

/**
 * A fish that is in the sea when the player sits down, and if it was frozen, from when to when; of a group, one bit for each
 * that is dead.
 */
export type Synced = readonly [record: FishItemProto, from?: number, to?: number, status?: number];

/** Sits down at a table where these fish are in the sea already. `nowFrame` is the frame of the server's clock. */
export async function sitDown(chair: number, nowFrame = 1000, there: Synced[] = [], roomType = 1): Promise<Seat> {
  room.gameTypeId = roomType;
  Object.assign(GameUtil.instance, { myChairId: chair, myChairInfo: {} });
  await resources.loadAll(tableFish(roomType));
  const create = (await resources.load<Prefab<FishLayer>>('game/table/fishLayer'))!;
  const scene = new Node();
  const frames = scene.addComponent(new FrameComponent());
  const sea = scene.put(create());
  sea.isNeedReverse = chair > 1;
  sea.effectLayer = scene.put(new Node());
  show(scene);
  await playTable(1.05);
  const syncFisItemProtos = there.map(([record, from = 0, to = 0, status = 0]) => ({
    fishItemProto: dated(record, nowFrame),
    pushFrame: from,
    pushEndFrame: to,
    status,
  }));
  line().answer(GAMESERVER_SYNCFISH, { nowFrame, syncFisItemProtos });
  await clock.pass(10);
  return { sea, frames };
}

let lastId = 0;
export const fish = (iFishType: number, iActFrame: number, more: { iTrackOrScriptID?: number } = {}) =>
  create(FishItemProtoSchema, {
    iMainID: ++lastId,
    iFishType,
    iActFrame,
    iTrackOrScriptID: tracksFor(iFishType)[lastId % 4]!,
    ...more,
  });

/** The same record, with its frames turned into times. */
export const dated = (record: FishItemProto, now: number) =>
  Object.assign(clone(FishItemProtoSchema, record), {
    bornTime: PlayerData.getServerTime() + (record.iActFrame - now) * 50,
    lifeTime: 90,
  });

export function push(...records: FishItemProto[]) {
  const now = FrameComponent.getInstance().getClientFrame();
  line().tell(GAMESERVER_OUT_FISH, { fishItemProtos: records.map((record) => dated(record, now)) });
}

export const idOf = (node: Node) => node.get(Fish)!.getFishId();

/** Starts a tide, as the scene of the table does. */
export function tide({ frames }: Seat) {
  bus.emit(ConstantVals.ALL_FISH_LEAVE);
  frames.setServerFrame(0);
}
