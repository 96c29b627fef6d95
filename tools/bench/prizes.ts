// Measures how long a boss keeps its winner waiting for the prize game: a whole table in Node, on a clock that goes from frame to
// frame, so that the pace of the machine counts for nothing.

import { create } from '@bufbuild/protobuf';
import { poolManager } from '#core/base/poolManager';
import { zIndexes } from '#core/fish/fishOfRooms';
import { tracksFor } from '#core/fish/tracks/index';
import { i18nMgr } from '#core/i18n/i18nMgr';
import { ITEM } from '#core/items/ids';
import { HttpUtil } from '#core/line/HttpUtil';
import { WebSocketUtil } from '#core/line/WebSocketUtil';
import { tell } from '#core/net/requests';
import { GameUtil } from '#core/player/GameUtil';
import { heldBack } from '#core/player/heldBack';
import { LoginManager } from '#core/player/LoginManager';
import { PlayerData } from '#core/player/PlayerData';
import { room } from '#core/player/room';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ClientCmd } from '#core/proto/ClientCmd';
import { FBMessage, GAMECODE } from '#core/proto/FBMessage';
import { READYSUCC } from '#core/proto/MessageUtil';
import { encodeAnswer } from '#core/proto/messages';
import { FishItemProtoSchema, GameServerEnterRoomRespSchema, UserSchema } from '#core/proto/schema';
import { frame } from '#engine/frame';
import type { Node } from '#engine/node';
import { platform, type Socket } from '#engine/platform';
import { resources } from '#engine/resources';
import { stage } from '#engine/stage';
import { tableFish, tableParts, tablePools } from '#scenes/login/tableNeeds';
import type { Boss } from '#scenes/table/bosses/Boss';
import { EffectLayer } from '#scenes/table/effects/EffectLayer';
import { FrameComponent } from '#scenes/table/FrameComponent';
import { FishLayer } from '#scenes/table/sea/FishLayer';
import { strike } from '#server/sea/catching';
import { namePictures } from '#ui/itemPictures';
import { seededRandom } from '#ui/paint';

/** Seconds. */
const FRAME = 1 / 60;
const CHAIR = 1;
const USER = 7;
/** Gold for a shot. */
const COST = 10;
/** Of gold, and of what shots cost in the energy room: who runs short is led to the shop, and no prize game begins. */
const PLENTY = 1_000_000;
/** Frames after which a game that has not begun never will. */
const MISSING = 600;

let now = Date.now();
/** Hands out what the server has said. */
let pump = () => {};
const socket = { readyState: 1, send() {}, close() {} } as unknown as Socket;
const chance = seededRandom(7);

const receive = (packet: Partial<FBMessage>) =>
  socket.onmessage!({ data: Object.assign(new FBMessage(), packet).getSendBuffer().slice().buffer as ArrayBuffer });

async function pass(frames: number) {
  for (let left = frames; left > 0; left--) {
    now += FRAME * 1000;
    pump();
    frame.step(FRAME);
    do await new Promise(setImmediate);
    while (resources.busy); // whatever is loaded takes no time
  }
}

async function open() {
  platform.ticks = () => now;
  platform.now = () => Math.floor(now); // whole, as everywhere: some fish choose by it
  platform.setInterval = (fn, ms) => void (ms || (pump = fn)); // the line's own watch would find it silent
  platform.fetch = () => new Promise(() => {});
  platform.socket = () => socket;
  for (const level of ['debug', 'info', 'warn'] as const) console[level] = () => {};
  resources.mount(import.meta.glob(['/{resources,src/**/resources}/**/*.{ts,json}', '!/**/resources/sound/*']));
  namePictures();
  for (const service of [HttpUtil, WebSocketUtil, PlayerData, LoginManager, heldBack]) service.init();
  await i18nMgr.init();
  await PopLayerManager.init();
  PlayerData.userId = USER;
  PlayerData.setGuideData({ id: -1 });
  PlayerData.decode({ score: PLENTY, toolsChange: [{ id: ITEM.magicStone, count: PLENTY }] });
  tell(ClientCmd.LANGUAGE_CODE);
  socket.onopen!();
  receive({ code: READYSUCC });
  await resources.load('game/table/bosses');
}

/** A table where that fish, number 1, swims. */
async function sitDown(roomType: number, iFishType: number) {
  room.gameTypeId = roomType;
  const userInfo = create(UserSchema, { userId: USER });
  const seat = { chairId: CHAIR, nowCannoon: COST, minCanoon: 1, maxCanoon: 100, userInfo };
  GameUtil.instance.myChairInfo = create(GameServerEnterRoomRespSchema, seat);
  await resources.loadAll([...tableParts, ...tableFish(roomType)]);
  poolManager.reset();
  for (const [path] of tablePools(roomType)) await poolManager.createPool(path, 1);
  await stage.show('Game');
  await pass(30);
  const way = { iTrackOrScriptID: tracksFor(iFishType)[0]!, iActFrame: 800, bornTime: now - 10_000, lifeTime: 99 };
  FrameComponent.getInstance().setServerFrame(1000);
  FishLayer.instance.handleFish(create(FishItemProtoSchema, { iMainID: 1, iFishType, ...way }));
  await pass(30);
  if (!FishLayer.instance.getFishByMainID(1, 0)) throw new Error(`Fish ${iFishType} does not come`);
}

/** How everything that is seen of a game stands. */
function looks(node: Node, all = new Map<Node, string>()) {
  if (!node.active) return all;
  const { x, y, scaleX, scaleY, angle, opacity } = node;
  all.set(node, [x, y, scaleX, scaleY, angle, opacity].join());
  for (const child of node.children) looks(child, all);
  return all;
}

/** Frames from the one that shows the catch to the one in which something of the game has moved. */
async function delayOf(roomType: number, fishType: number) {
  const [caught] = strike(roomType, [{ mainId: 1, subId: 0, fishType }], COST, chance, 1);
  const state = { ...caught!.state, dropItems: [{ id: ITEM.gold, count: 5000 }] };
  const reply = {
    bulletId: 1,
    chairId: CHAIR,
    fishscore: PLENTY,
    magicStone: PLENTY,
    gameServerFishFishState: [state],
  };
  const { GAMESERVER_CATCH_FISH } = ClientCmd;
  receive({ channel: GAMECODE, code: GAMESERVER_CATCH_FISH, id: 0, bytes: encodeAnswer(GAMESERVER_CATCH_FISH, reply) });
  const { prizeNode } = stage.scene!.getBelow(EffectLayer)!;
  let before = looks(prizeNode);
  for (let frames = 0; frames < MISSING; frames++) {
    await pass(1);
    const after = looks(prizeNode);
    if ([...after].some(([node, look]) => (before.get(node) ?? look) !== look)) return frames;
    before = after;
  }
  throw new Error(`Fish ${fishType} has no prize game`);
}

/** For every boss with a game: the seconds that its record names, and those that its winner waits. */
export async function measurePrizes() {
  await open();
  const waits = [];
  for (const [file, load] of Object.entries(import.meta.glob<{ default?: Boss }>('/src/scenes/table/bosses/*/*.ts'))) {
    const { type, prize: [game] = [] } = (await load()).default ?? {};
    if (!type || !game?.play) continue;
    const roomType = Object.keys(zIndexes)
      .map(Number)
      .find((one) => type in zIndexes[one]!)!;
    await sitDown(roomType, type);
    const [name] = file.split('/').slice(-2);
    waits.push({ name, written: game.after, waited: (await delayOf(roomType, type)) * FRAME });
  }
  return waits;
}
