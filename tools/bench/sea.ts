// Measures the sea without a screen: what its logic costs while it is full, and what an hour of it leaves in memory.
import { create } from '@bufbuild/protobuf';
import { ConstantVals } from '#core/base/ConstantVals';
import { FishDataTransfer } from '#core/fish/FishDataTransfer';
import { tracksFor } from '#core/fish/tracks/index';
import { WebSocketUtil } from '#core/line/WebSocketUtil';
import { PlayerData } from '#core/player/PlayerData';
import { room } from '#core/player/room';
import { ClientCmd } from '#core/proto/ClientCmd';
import { type FishItemProto, FishItemProtoSchema } from '#core/proto/schema';
import { bus } from '#engine/events';
import { frame } from '#engine/frame';
import { Node } from '#engine/node';
import { platform, type Socket } from '#engine/platform';
import type { Prefab } from '#engine/prefab';
import { resources } from '#engine/resources';
import { stage } from '#engine/stage';
import { tableFish } from '#scenes/login/tableNeeds';
import { FrameComponent } from '#scenes/table/FrameComponent';
import { Fish } from '#scenes/table/sea/Fish';
import type { FishLayer } from '#scenes/table/sea/FishLayer';
import { FishTrack } from '#scenes/table/sea/FishTrack';
import { NO_FAULTS } from '#server/core/options';
import { World } from '#server/core/world';
import { FEATURES } from '#server/features/index';
import { Sea } from '#server/sea/sea';
import { namePictures } from '#ui/itemPictures';

const FISH = 150;
const SWIMMERS = [87, 84, 86, 28, 2, 22, 5, 18, 23, 32];
const DT = 1 / 60;
/** Frames of one measurement: ten seconds. */
const FRAMES = 600;

/** Milliseconds a frame, with that many fish on their way. Each measurement has fish of its own. */
export function measureLogic() {
  const times = Array.from({ length: 7 }, () => {
    const scene = stage.world.put(new Node());
    scene.addComponent(new FrameComponent());
    for (let i = 0; i < FISH; i++) scene.put(swimmer(i));
    // Half a second passes before the clock is read, so that what happens only in the first frames
    // is not counted.
    for (let i = 0; i < 30; i++) frame.step(DT);
    const from = performance.now();
    for (let i = 0; i < FRAMES; i++) frame.step(DT);
    const taken = (performance.now() - from) / FRAMES;
    // Without this the next of the seven runs would carry these 150 fish as well as its own.
    scene.destroy();
    return taken;
  });
  // Number 3 of seven sorted times is the median, so up to three slow runs, such as the first ones
  // with cold code, cannot move the result.
  return times.sort((a, b) => a - b)[3]!;
}

/**
 * Takes the way of a fish from the server: a record becomes the client's own data, and that sets
 * up both the look and the track. Kinds and tracks go round by index, so fish 0 and fish 10 are of
 * one kind but may swim different tracks.
 */
function swimmer(i: number) {
  const iFishType = SWIMMERS[i % SWIMMERS.length]!;
  const tracks = tracksFor(iFishType);
  // Ids begin at 1, and each fish starts a frame earlier than the one before: fish 0 at -60, fish
  // 149 at -209. So even those that share a track are at different points of it.
  const record = { iMainID: i + 1, iFishType, iActFrame: -60 - i, iTrackOrScriptID: tracks[i % tracks.length]! };
  const [fish] = FishDataTransfer.transformServerDataToCreateFishData(create(FishItemProtoSchema, record));
  const node = new Node().add(new Node().place({ name: 'fish' }));
  node.addComponent(new Fish()).initParams(fish!);
  node.addComponent(new FishTrack()).init(fish!, 0, false, false);
  return node;
}

const ROOM = 3;
/** Bytes that an hour of tides, schools and bosses adds, after one to warm up. `collect` frees whatever nobody holds any more. */
export async function measureHour(collect: () => void, minutes: number) {
  // The one time for client and server alike. It stands still except where live moves it on, so an
  // hour passes as fast as the machine can compute it.
  let now = Date.now();
  platform.now = () => now;
  platform.ticks = () => now;
  platform.setInterval = () => 0;
  // Claims to be open and swallows whatever is sent; the fish come through server.tell instead.
  platform.socket = () => ({ readyState: 1, send() {}, close() {} }) as unknown as Socket;
  for (const level of ['debug', 'info', 'warn'] as const) console[level] = () => {};
  resources.mount(import.meta.glob('/{resources,src/**/resources}/game/**/*.ts'));
  namePictures();
  for (const service of [WebSocketUtil, PlayerData]) service.init();
  room.gameTypeId = ROOM;
  await resources.loadAll(tableFish(ROOM));
  const world = new World({ port: 0, balances: {}, faults: NO_FAULTS, seed: 1 }, FEATURES, () => now);
  const server = new Sea(ROOM, world);
  const scene = new Node();
  const clock = scene.addComponent(new FrameComponent());
  const sea = scene.put((await resources.load<Prefab<FishLayer>>('game/table/fishLayer'))!());
  sea.effectLayer = scene.put(new Node());
  stage.world.put(scene);
  // Both sides must count from the same frame, since the records of the fish name frames of the
  // server's count.
  clock.setServerFrame(server.frame);
  frame.step(DT);
  bus.emit(ConstantVals.GAME_NET_CUTDOWN); // nobody would answer its questions about the time

  // Replaces the line between server and client. A coming school empties the sea and sets the
  // client's clock back to 0; any other command that gets here must carry fishItemProtos, whose
  // fish go straight into the layer.
  server.tell = (cmd, fields) => {
    if (cmd === ClientCmd.GAMESERVER_FISHARRAY_COMING) {
      bus.emit(ConstantVals.CLEAR_ALL_FISH);
      clock.setServerFrame(0);
    } else for (const fish of (fields as { fishItemProtos: FishItemProto[] }).fishItemProtos) sea.handleFish(fish);
  };
  const live = async (minutes: number) => {
    // A round is half a second, so 60 minutes take 7200 rounds. The client covers it in ten steps
    // of 0.05 seconds, then the server follows.
    for (let i = 0; i < minutes * 120; i++) {
      now += 500;
      for (let part = 0; part < 10; part++) frame.step(0.05);
      server.step(10);
      // The loop would otherwise hold the thread throughout; every ten seconds of play it lets
      // waiting callbacks run, and whatever they hold can be freed.
      if (i % 20 === 0) await new Promise(setImmediate);
    }
    collect();
    return process.memoryUsage().heapUsed;
  };
  // The first stretch fills caches and pools, which would look like growth. Only what the second,
  // equally long one adds is counted, so 60 minutes means two hours of play.
  const before = await live(minutes);
  const grown = (await live(minutes)) - before;
  const fish = sea.fishArray.length;
  scene.destroy();
  world.close();
  return { grown, fish };
}
