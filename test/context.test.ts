// What survives a change of scenes: messages on the way, the reasons why the cannon rests, and what the device remembers of
// each player.

import { beforeAll, expect, test, vi } from 'vitest';
import { ConstantVals } from '#core/base/ConstantVals';
import { senders } from '#core/net/requests';
import { getMachineId } from '#core/phone/device';
import { getGameInfoRecord, recordGameInfo } from '#core/player/choices';
import { GameUtil } from '#core/player/GameUtil';
import { PlayerData } from '#core/player/PlayerData';
import { room } from '#core/player/room';
import { fireStops } from '#core/popups/fireStops';
import { PauseFire } from '#core/popups/PauseFire';
import { ConnectionManager } from '#core/session/ConnectionManager';
import { gotoScene } from '#core/session/changeScene';
import { frame } from '#engine/frame';
import { Node } from '#engine/node';
import { platform } from '#engine/platform';
import { resources } from '#engine/resources';
import { stage } from '#engine/stage';
import { called, clock, holdOutside } from './helpers/outside';

const { HALLSCENENAME, GAMESCENENAME } = ConstantVals;
const context = GameUtil.instance;

beforeAll(() => {
  holdOutside();
  senders.game = () => {};
  resources.mount(import.meta.glob('/src/scenes/login/resources/scenes/Load.ts'));
});

test('from the table to the hall: skills end at once, messages to the table flow again when the way is free', async () => {
  Object.assign(context, { isInLockTime: true, isNormalAct: true, netClose: true });
  ConnectionManager.instance.currentSceneName = GAMESCENENAME;
  const done = vi.fn(() => expect(context.netClose).toBe(true));

  const change = gotoScene(HALLSCENENAME, done);
  expect([context.isInLockTime, context.isNormalAct, room.isExchangingScene]).toEqual([false, false, true]);
  await change;
  expect([stage.sceneName, ConnectionManager.instance.currentSceneName]).toEqual(['Load', HALLSCENENAME]);
  expect(done).not.toHaveBeenCalled();

  frame.step(0.016);
  expect(done).toHaveBeenCalledOnce();
  expect(context.netClose).toBe(false);
});

test('cannon and locks rest until the last pop-up that stopped them has closed', () => {
  class Lottery extends PauseFire {
    override onLoad() {
      super.onLoad();
      this.stopFire();
    }
  }
  const open = () => stage.world.put(new Node()).addComponent(new Lottery()).node;

  const [first, second] = [open(), open()];
  expect([fireStops.any, context.getSkillAutoFire()]).toEqual([true, 'off']);
  first.destroy();
  expect([fireStops.any, context.getSkillAutoFire()]).toEqual([true, 'off']);
  second.destroy();
  expect([fireStops.any, context.getSkillAutoFire()]).toEqual([false, 'on']);
});

test('a device remembers some things for one player and one day only', () => {
  PlayerData.userId = 1;
  context.setRightStartId(12);
  recordGameInfo(3);
  expect([context.getRightStartId(), getGameInfoRecord()]).toEqual([12, 3]);

  PlayerData.userId = 2;
  expect([context.getRightStartId(), getGameInfoRecord()]).toEqual([-1, null]);

  PlayerData.userId = 1;
  clock.now += 24 * 3600_000;
  expect([context.getRightStartId(), getGameInfoRecord()]).toEqual([-1, 3]);
});

test('after another player has logged in, nothing of the former one is shown to him', () => {
  const { mUserInfo } = context;
  PlayerData.userId = 1;
  context.jumpArena = true;
  mUserInfo.bindPhoneNum = 'a@b.c';
  PlayerData.userId = 1;
  expect([context.jumpArena, mUserInfo.bindPhoneNum]).toEqual([true, 'a@b.c']);
  PlayerData.userId = 2;
  expect([context.jumpArena, mUserInfo.bindPhoneNum]).toEqual([false, null]);
});

test('the page around the game finds packed files by any of their names', async () => {
  PlayerData.init();
  const { qvns } = globalThis as unknown as {
    qvns: { init(suc: () => void): void; downloadUuid: (...a: unknown[]) => unknown };
  };
  const find = (uuid: string, other?: string) =>
    qvns.downloadUuid({ type: 'uuid', uuid, id: 'a/b/file.json' }, 0, other);
  expect(find('one')).toBe(false);
  const there = vi.fn();
  qvns.init(there);
  await called('packaged.json').reply('{"one":1,"two":2,"file":3}');
  expect(there).toHaveBeenCalledOnce();
  expect([find('one'), find('?', 'two'), find('?'), qvns.downloadUuid({ type: 'png', uuid: 'one', id: '' })]).toEqual([
    1,
    2,
    3,
    false,
  ]);
});

test('the device id is made once', () => {
  const id = getMachineId();
  expect(id).toMatch(/^[0-9A-F]{32}$/);
  expect(getMachineId()).toBe(id);
  platform.storage.removeItem('MACHINEID');
  expect(getMachineId()).not.toBe(id);
});
