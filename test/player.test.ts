// What the game knows about the player: it reads that from every message, but never from those about other players, and never
// mixes two accounts.

import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { ITEM } from '#core/items/ids';
import { Packs } from '#core/items/Packs';
import type { Changes } from '#core/player/account';
import { GameUtil } from '#core/player/GameUtil';
import { receiveData } from '#core/player/incoming';
import { PlayerData } from '#core/player/PlayerData';
import { ClientCmd } from '#core/proto/ClientCmd';
import { type AnswerFields, type Command, encodeAnswer } from '#core/proto/messages';
import { Component } from '#engine/component';
import { bus } from '#engine/events';
import { Node } from '#engine/node';
import { stage } from '#engine/stage';
import { clock, holdOutside } from './helpers/outside';

const ME = 7001;

const arrives = <C extends Command>(cmd: C, fields: AnswerFields<C>, atTable = false) =>
  receiveData(cmd, encodeAnswer(cmd, fields), atTable);
const login = (userId: number) => arrives(ClientCmd.GAME_LOGIN_LGOIN_SERVER, { user: { userId } });

class Screen extends MyComponent {
  readonly told: (Changes | undefined)[] = [];
  override refreshProperty(changes?: Changes) {
    this.told.push(changes);
  }
}

let screen: Screen;

beforeAll(() => {
  holdOutside();
  PlayerData.init();
});

beforeEach(() => {
  PlayerData.userId = 0;
  login(ME);
  screen = stage.world.put(new Node()).addComponent(new Screen());
});

afterEach(() => screen.node.destroy());

test.each([
  ['the own balance', { score: 500, isSelf: 1, uid: ME }, 500],
  ['a balance without a name', { score: 500 }, 500],
  ['a last coin spent', { score: 0, isSelf: 1 }, 0],
  ['another player, marked', { score: 500, isSelf: 2 }, 100],
  ['another player, named', { score: 500, isSelf: 1, uid: 8 }, 100],
  ['another player, named only', { score: 500, uid: 8 }, 100],
])('gold follows %s', (_, treasure, gold) => {
  PlayerData.decode({ score: 100, toolsChange: [{ id: ITEM.diamond, count: 3 }] });
  arrives(ClientCmd.SEVEN_SIGN_RECV, { tr: { ...treasure, toolsChange: [{ id: ITEM.diamond, count: 9 }] } } as never);
  expect([PlayerData.getGold(), PlayerData.getDiamond()]).toEqual([gold, gold === 100 ? 3 : 9]);
  expect(PlayerData.getHistoryGold()).toBe(Math.max(100, gold));
});

test('a balance that was counted earlier and arrives late changes nothing', () => {
  const known = () => [PlayerData.getGold(), PlayerData.getDiamond(), PlayerData.getItemByKey(ITEM.ticket)];
  const [diamonds, tickets] = [ITEM.diamond, ITEM.ticket].map((id) => ({ id, toolsId: id, count: 9 }));
  PlayerData.decode({ score: 10, toolsChange: [{ id: ITEM.diamond, count: 3 }], countedAt: 5 });
  arrives(ClientCmd.SEVEN_SIGN_RECV, { tr: { score: 99, toolsChange: [diamonds!, tickets!], countedAt: 4 } });
  expect(known()).toEqual([10, 3, 9]);
  arrives(ClientCmd.USER_PROFILE_DISPLAY, { userScore: 99, item: [diamonds!], countedAt: 4 });
  expect(known()).toEqual([10, 3, 0]);
  PlayerData.decode({ score: 8, toolsChange: [] }); // what the game itself counts after a shot
  expect(known()).toEqual([8, 3, 0]);
});

test.each<[string, Command, boolean, number]>([
  ['takes what a page gave', ClientCmd.WEB_TASK_REWARDS, false, 50],
  ['waits at the table, where the balance comes by itself', ClientCmd.WEB_TASK_REWARDS, true, 1],
  ['takes the balance that comes by itself', ClientCmd.TREASURE_UPDATE_NOTIFY, true, 50],
  ['leaves a purchase to whoever shows it', ClientCmd.HALL_MALL_PAY_SUCCESS, false, 1],
])('the player state %s', (_, cmd, atTable, gold) => {
  PlayerData.decode({ score: 1, toolsChange: [] });
  const treasure = { score: 50, isSelf: 1 };
  const fields = { ...treasure, tr: treasure, treasure };
  arrives(cmd, fields as never, atTable);
  expect(PlayerData.getGold()).toBe(gold);
});

test('another player sitting down changes nothing, whatever his record says', () => {
  PlayerData.decode({ vipLevel: 2 });
  arrives(ClientCmd.GAME_SIT_DOWN_OTHER, { userInfo: { userId: 8, vipLevel: 9, level: { level: 50 } } });
  expect(PlayerData.getVipLevel()).toBe(2);
});

test('every screen is told what has changed, once, and one that fails does not keep it from the others', () => {
  class Broken extends Component {
    refreshProperty() {
      throw new Error('broken');
    }
  }
  screen.node.addComponent(new Broken());
  const second = screen.node.addComponent(new Screen());

  PlayerData.decode({ luckyTime: 0, unlockedCannon: 0, nothing: 'of interest' });
  PlayerData.decode({ text: 'no news' });
  expect([screen.told, second.told]).toEqual([[{ luckyTime: 0 }], [{ luckyTime: 0 }]]);

  screen.node.removeComponent(second);
  PlayerData.decode({ curSkin: 3 });
  expect(second.told).toHaveLength(1);
  expect(screen.told).toHaveLength(2);
});

test('another account finds nothing of the former one; the same one finds everything', () => {
  arrives(ClientCmd.USER_PROFILE_DISPLAY, {
    userScore: 9000,
    vipLevel: 5,
    item: [{ toolsId: ITEM.diamond, count: 40 }],
  });
  arrives(ClientCmd.GAME_MATCH_INFO, {});
  arrives(ClientCmd.REDPOINT_REFRESH, { redpoint: { id: 104, show: true } });
  PlayerData.decode({ curSkin: 3, unlockedCannon: 2000 });
  PlayerData.setUserInfoByChairId(1, { gold: 5 });
  PlayerData.setModuleData('10001');
  const known = () => [
    PlayerData.getGold(),
    PlayerData.getDiamond(),
    PlayerData.getVipLevel(),
    PlayerData.getCurSkin(),
    PlayerData.getUnLockedCannon(),
    PlayerData.getRedDataById(104)?.show,
    PlayerData.getUserInfoByChairId(1)?.gold,
    PlayerData.checkModuleGuideById(10001),
  ];

  login(ME);
  expect(known()).toEqual([9000, 40, 5, 3, 2000, true, 5, false]);
  login(8);
  expect(known()).toEqual([0, 0, 0, 0, 0, undefined, undefined, true]);
});

test('diamonds are spent without a question only for the player who has ticked that, and only today', () => {
  const { instance } = GameUtil;
  instance.setSkillNoTips(true);
  expect(instance.getSkillNoTips()).toBe(true);
  login(8);
  expect(instance.getSkillNoTips()).toBe(false);
  login(ME);
  expect(instance.getSkillNoTips()).toBe(true);
  const week = 7 * 24 * 3_600_000;
  clock.now += week;
  expect(instance.getSkillNoTips()).toBe(false);
  clock.now -= week;
});

test('a message that is kept is there before its handlers, until another account comes', () => {
  PlayerData.registerData(ClientCmd.GAME_MATCH_INFO);
  arrives(ClientCmd.GAME_MATCH_INFO, { type: 2 });
  expect(PlayerData.getDataByCmd(ClientCmd.GAME_MATCH_INFO)).toMatchObject({ type: 2 });
  PlayerData.registerData(ClientCmd.GAME_MATCH_INFO, true);
  expect(PlayerData.getDataByCmd(ClientCmd.GAME_MATCH_INFO)).toBeNull();
});

test('the bag marks what is new or has grown since the player looked', () => {
  const { data } = Packs;
  const kind = (type: number) => ({ ...data[100040]!, type });
  Packs.data = { 1: kind(0), 2: kind(0), 3: kind(0), 4: kind(6) };
  const have = (counts: Record<number, number>) =>
    PlayerData.initItem({ item: Object.entries(counts).map(([id, count]) => ({ toolsId: Number(id), count })) });

  have({ 1: 2, 2: 5 });
  expect(PlayerData.getRedItem()).toEqual(new Set());
  have({ 1: 3, 2: 4, 3: 1, 4: 1, 5: 1 });
  expect(PlayerData.getRedItem()).toEqual(new Set(['1', '3']));
  PlayerData.resetItem();
  expect(PlayerData.getRedItem()).toEqual(new Set());
  Packs.data = data;
});

test('features that the server switches off take their badges with them', () => {
  const cancelled = vi.fn();
  bus.on(ConstantVals.CLIENT_CANCEL_RED, cancelled, cancelled);
  const state = () => [PlayerData.checkChatOpen(), PlayerData.checkLanguageOpen(), PlayerData.checkTaskOpen()];
  expect(state()).toEqual([true, false, true]);

  arrives(ClientCmd.REDPOINT_ONLINE_SYNC, { redpoints: [139, 140, 104].map((id) => ({ id, show: true })) });
  const open = [...'1'.repeat(38)].map((on, i) => (i === 35 || i === 24 ? '0' : on)).join('');
  const systemConfItems = [
    { key: 'broken', value: '{' },
    { key: 'sysConfOpen', value: JSON.stringify({ open }) },
  ];
  PlayerData.receiveServerControl({ systemConfItems } as never);

  expect(state()).toEqual([false, true, true]);
  expect(PlayerData.getServerControl(40)).toBe('1');
  expect([139, 140, 104].map((id) => PlayerData.getRedDataById(id)?.show)).toEqual([true, false, true]);
  expect(cancelled).toHaveBeenCalledOnce();
  expect(screen.told).toHaveLength(1);

  arrives(ClientCmd.REDPOINT_REFRESH, { redpoint: { id: 140, show: true } });
  expect(PlayerData.getRedDataById(140)?.show).toBe(false);
  bus.offTarget(cancelled);
});

test('offers run out by the time that has passed, however rarely a hidden page is called', async () => {
  PlayerData.decode({ luckyTime: 3, returnGiftTime: 100 });
  await clock.pass(2000);
  expect(PlayerData.getLuckyTime()).toBe(1);

  PlayerData.setServerTime(5000);
  clock.now += 60_000; // the page was hidden
  await clock.pass(1000);
  expect([PlayerData.getLuckyTime(), PlayerData.getReturnGiftTime()]).toEqual([0, 37]);
  expect(PlayerData.getServerTime()).toBe(66_000);
  expect(screen.told.filter((changes) => changes && 'luckyTime' in changes)).toEqual([
    { luckyTime: 3, returnGiftTime: 100 },
    { luckyTime: 0 },
  ]);
});

test('an answer that was held up does not set the clock back, so that no count-down jumps up', () => {
  const now = 1_000_000;
  PlayerData.setServerTime(now);
  PlayerData.setServerTime(now - 4000); // it waited for 4 s while the table was loading
  expect(PlayerData.getServerTime()).toBe(now);
  PlayerData.setServerTime(now - 60_000); // the server's own clock has been set anew
  expect(PlayerData.getServerTime()).toBe(now - 60_000);
});

test.each([
  [undefined, [true, true, false]],
  [1, [true, true, false]],
  [4, [true, false, true]],
  [-1, [true, false, false]],
])('at step %s of the tour, steps 2, 3 and 4 are due: %s', (id, due) => {
  if (id !== undefined) PlayerData.setGuideData({ id });
  expect([2, 3, 4].map(PlayerData.checkGuideById)).toEqual(due);
});

test('a hint of the guide is shown once, and none after the last one', () => {
  expect(PlayerData.checkTriggerGuideById(20001)).toBe(true);
  for (const id of [20001, 20002, 20001]) PlayerData.addTriggerData(id);
  expect(PlayerData.getTriggerData()).toBe('20001|20002');
  expect([20001, 2000].map(PlayerData.checkTriggerGuideById)).toEqual([false, true]);
  PlayerData.setTriggerData(-1);
  expect(PlayerData.checkTriggerGuideById(20005)).toBe(false);
});

test('items are counted as whole numbers, and gold is no item of the bag', () => {
  PlayerData.decode({ score: 10, toolsChange: [{ id: ITEM.ticket, count: '12' }] });
  expect([ITEM.ticket, ITEM.gold].map(PlayerData.getItemByKey)).toEqual([12, 0]);
});
