// A newcomer's first minute in the hall: a chest with gifts, and the way to his first table.

import { beforeAll, beforeEach, expect, test } from 'vitest';
import { ConstantVals } from '#core/base/ConstantVals';
import { levelGift } from '#core/items/ids';
import { HandleMsgPack } from '#core/net/HandleMsgPack';
import { senders } from '#core/net/requests';
import { GameUtil } from '#core/player/GameUtil';
import { heldBack } from '#core/player/heldBack';
import { receiveData } from '#core/player/incoming';
import { PlayerData } from '#core/player/PlayerData';
import { room } from '#core/player/room';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals as views } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import { StateIdEnum } from '#core/proto/enums';
import type { Component } from '#engine/component';
import { bus } from '#engine/events';
import type { Node } from '#engine/node';
import { resources } from '#engine/resources';
import { StartGiftLayer } from '#features/startingGifts/StartGiftLayer';
import { StartNewAwardLayer } from '#features/startingGifts/StartNewAwardLayer';
import { SAILING_GIFT } from '#server/features/startingGifts';
import { Guest, openWorld } from './helpers/gameServer';
import { holdOutside } from './helpers/outside';
import { openScene, playScene } from './helpers/scene';

const { SAILING_PACKAGE, ONLINE_SYNC_USERSTATES } = ClientCmd;
const GOLD = 100001;
const gift = SAILING_GIFT.map(([id, count]) => ({ id, count }));

const greets = (guest: Guest) =>
  guest.ask(ONLINE_SYNC_USERSTATES, null).state.find(({ stateId }) => stateId === StateIdEnum.State_NewPlayer)!
    .showFlag;

test('the chest greets until it has been taken, and is paid once', () => {
  const anna = new Guest(openWorld().world, 'anna');
  const before = anna.player.gold;
  expect(greets(anna)).toBe(true);
  expect(anna.ask(SAILING_PACKAGE, null).rewards).toMatchObject(gift);
  expect([anna.refused(SAILING_PACKAGE, null), greets(anna)]).toEqual(['activity_claimed', false]);
  expect(anna.player.gold - before).toBe(gift[0]!.count);
});

test('a player who opens the chest after level 2 does not get the pack for that level again', () => {
  const anna = new Guest(openWorld().world, 'anna');
  anna.player.saved.exp = 400;
  expect(anna.ask(SAILING_PACKAGE, null).rewards).toMatchObject(gift.filter(({ id }) => id !== levelGift(2)));
  expect(anna.player.count(levelGift(2))).toBe(0);
});

test('a player who starts with balances set by options gets no chest', () => {
  expect(greets(new Guest(openWorld({ balances: { [GOLD]: 5 } }).world, 'anna'))).toBe(false);
});

// ── the windows ──

let content: Node;
let answer: object | null;
let asked: number;

beforeAll(async () => {
  holdOutside();
  await resources.loadAll([views.StartGiftLayer.path, views.StartAwardLayer.path, views.CongratulationsLayer.path]);
  heldBack.init();
  HandleMsgPack.getHandleMsgPack().init(receiveData);
  senders.web = (_cmd, _fields, answered, failed) => {
    asked++;
    void Promise.resolve().then(() => (answer ? answered?.(answer as never) : failed?.()));
  };
  senders.recall = async () => {};
});
beforeEach(async () => {
  content = await openScene();
  answer = { rewards: gift };
  asked = 0;
  PlayerData.setGuideData({ id: 3 });
  room.startGiftToGame = false;
});

function the<C extends Component>(type: abstract new (...args: never[]) => C): C {
  let found: C | undefined;
  content.walk((node) => void (found ??= node.get(type)));
  return found!;
}

/** Opens the chest, waits for the window with the gifts, and returns the steps of the tour that were shown. */
async function openChest(taps: number) {
  const steps: number[] = [];
  const note = ({ id }: { id: number }) => void steps.push(id);
  bus.on(ConstantVals.GUIDE_EVENT, note, content);
  PopLayerManager.popView(views.StartGiftLayer);
  await playScene(0.2);
  const chest = the(StartGiftLayer);
  chest.node.emit('touchend'); // the chest is still falling
  await playScene(2);
  expect([room.startGiftToGame, asked]).toEqual([false, 0]);
  for (let tap = 0; tap < taps; tap++) chest.node.emit('touchend');
  await playScene(3);
  return steps;
}

test('two taps open one chest; its gifts fly to the bag, and only then balances show them', async () => {
  expect([await openChest(2), asked, room.startGiftToGame]).toEqual([[1, 2], 1, true]);
  bus.on(ConstantVals.TRIGGER_JUMP_SCENE, (next) => next?.(), content);
  const flown: unknown[] = [];
  const fly = (items: unknown) => {
    flown.push(items);
    PopLayerManager.popView(views.PropToPackAnimNode, [[]]);
  };
  bus.on(ConstantVals.PROP_TO_PACK, fly, content);
  const heldBackGold = () => heldBack.amount(GameUtil.instance.myChairId, GOLD);

  const award = the(StartNewAwardLayer);
  award.btnListener();
  award.btnListener();
  await playScene(1);
  expect(heldBackGold()).toBe(gift[0]!.count);
  PopLayerManager.closeView(views.CongratulationsLayer, null, true);
  await playScene();
  expect([flown, heldBackGold()]).toEqual([[SAILING_GIFT], gift[0]!.count]);
  PopLayerManager.closeView(views.PropToPackAnimNode, null, true);
  await playScene(1);
  expect(heldBackGold()).toBe(0);
});

test('if the starting gifts cannot be loaded, the hall can be used', async () => {
  answer = null;
  await openChest(1);
  expect([the(StartNewAwardLayer), the(StartGiftLayer)]).toEqual([undefined, undefined]);
});
