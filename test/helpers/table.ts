// The seats and the bullets of a table, without a browser. The test adds the fish, and plays the server.

import { create } from '@bufbuild/protobuf';
import type { ClientFish } from '#core/fish/FishDataTransfer';
import { tell } from '#core/net/requests';
import { GameUtil } from '#core/player/GameUtil';
import { PlayerData } from '#core/player/PlayerData';
import { room } from '#core/player/room';
import { ClientCmd } from '#core/proto/ClientCmd';
import { type Command, decodeRequest, type Request } from '#core/proto/messages';
import { FishItemProtoSchema, GameServerEnterRoomRespSchema, UserSchema } from '#core/proto/schema';
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { resources } from '#engine/resources';
import { Fish } from '#scenes/table/sea/Fish';
import type { FishLayer } from '#scenes/table/sea/FishLayer';
import { FishTrack } from '#scenes/table/sea/FishTrack';
import { type Seat, SeatLayer } from '#scenes/table/seats/SeatLayer';
import { BulletLayer } from '#scenes/table/shots/BulletLayer';
import { namePictures } from '#ui/itemPictures';
import { startServices } from '../../src/services';
import { playFrames, show } from '../engine/stage';
import { clock, holdOutside, line, settle } from './outside';

export const OWN_ID = 7;

/** Marks all steps of the guide as seen, so that none comes in between. */
export function hasToured() {
  PlayerData.setGuideData({ id: -1 });
  PlayerData.setModuleData('-1');
  PlayerData.setTriggerData('-1');
}

/** Starts the services that a table needs; needed once for each file of tests. */
export async function openLine() {
  holdOutside();
  resources.mount(import.meta.glob('/{resources,src/**/resources}/game/{player,player_egypt,table/*}.ts'));
  namePictures();
  startServices();
  PlayerData.userId = OWN_ID;
  hasToured();
  tell(ClientCmd.LANGUAGE_CODE, { languageCode: '1' });
  line().open();
  await clock.pass(10);
  await resources.loadAll(['game/player', 'game/player_egypt', 'game/table/batteryNode', 'game/table/bullet']);
}

export const seatOf = (chairId: number, userId = chairId + 100, more: Partial<Seat> = {}) =>
  Object.assign(
    create(GameServerEnterRoomRespSchema, {
      chairId,
      nowCannoon: 10,
      nowSecondaryCannon: 10,
      minCanoon: 1,
      maxCanoon: 100,
      tiyanLeftBullet: 2,
    }),
    { userInfo: create(UserSchema, { userId, userScore: 500 }) },
    more,
  );

/** The player sits down on a chair of a room, with 1000 gold. */
export async function sitDown(chair = 1, roomType = 1) {
  holdOutside();
  room.gameTypeId = roomType;
  const { instance } = GameUtil;
  Object.assign(instance, { isInLockTime: false, isInRageTime: false, isInAutoFire: false, netClose: false });
  const fishArray: Node[] = [];
  const fishLayer = {
    fishArray,
    isNeedReverse: false,
    getFishByMainID: (mainId: number) => fishArray.find((node) => node.get(Fish)!.isThisFish(mainId, 0)) ?? null,
  } as unknown as FishLayer;
  const waitLayers = [0, 1, 2, 3].map(() => new Node());
  const node = new Node().add(...waitLayers);
  const seats = show(prefab(SeatLayer, () => ({ node, waitLayers, purses: node, fishLayer }))());
  const sea = show(new Node());
  sea.setSize(4000, 4000);
  const bulletPrefab = resources.cached<BulletLayer['bulletPrefab']>('game/table/bullet')!;
  const parts = { node: new Node(), bulletLayerUtil: sea, bulletPrefab, fishLayer, seatLayer: seats };
  const shots = show(prefab(BulletLayer, () => parts)());
  instance.myChairId = chair;
  instance.myRelativeChairId = chair % 2;
  playFrames(0.02);
  instance.myChairInfo = seatOf(chair, OWN_ID);
  PlayerData.decode({ score: 1000, toolsChange: [], unlockedCannon: 100, timeOfNoble: 0 });
  seats.sitDownResp(instance.myChairInfo);
  await playSeats(0.02);
  return { seats, shots, fishArray, fishLayer, waitLayers };
}

let lastFish = 0;

/** Adds a fish that doesn't move. */
export function fishAt(x: number, y: number, size = 60, record: Partial<ClientFish> = {}) {
  const node = new Node();
  node.setSize(size, size);
  const track = { length: 1e6, at: () => [x, y, 0] as const };
  const { $typeName, ...item } = create(FishItemProtoSchema, { iMainID: ++lastFish, iFishType: 5, iActFrame: -100 });
  const fishData: ClientFish = { ...item, iSubID: 0, iX: 0, iY: 0, track, ...record };
  const fish = node.addComponent(new Fish());
  fish.initParams(fishData);
  node.addComponent(new FishTrack()).init(fishData, 0, false, true);
  return fish;
}

/** Everything that the game has sent with that command. */
export const sent = <C extends Command>(cmd: C) =>
  line()
    .sent.filter(({ code }) => code === cmd)
    .map(({ bytes }) => decodeRequest(cmd, bytes) as NonNullable<Request<C>>);

/** Lets time pass. Afterwards, everything that was loaded or answered has taken effect. */
export async function playSeats(seconds = 0) {
  await clock.pass(8);
  playFrames(seconds);
  await clock.pass(seconds * 1000);
  await settle();
}
