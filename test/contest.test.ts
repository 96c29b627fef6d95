// The screens of the contests. The test plays the server.

import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { hoursOf } from '#core/base/hours';
import { WebSocketUtil } from '#core/line/WebSocketUtil';
import { HandleMsgPack } from '#core/net/HandleMsgPack';
import { senders } from '#core/net/requests';
import { GameUtil } from '#core/player/GameUtil';
import { heldBack } from '#core/player/heldBack';
import { receiveData } from '#core/player/incoming';
import { PlayerData } from '#core/player/PlayerData';
import { GameTypeId, room } from '#core/player/room';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals as views } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import { type AnswerFields, type Command, decodeAnswer, encodeAnswer } from '#core/proto/messages';
import type { Component } from '#engine/component';
import type { Prefab } from '#engine/prefab';
import { resources } from '#engine/resources';
import type { Label } from '#engine/text/label';
import { ArenaBigAwardResultLayer } from '#features/arena/ArenaBigAwardResultLayer';
import { MATCH_MINUTES } from '#features/arena/contestKinds';
import type { ArenaShowProgress } from '#scenes/table/contest/ArenaShowProgress';
import { playFrames } from './engine/stage';
import { holdOutside } from './helpers/outside';
import { openScene, playScene } from './helpers/scene';

type Answers = { [C in Command]?: AnswerFields<C> | null };
let answers: Answers = {};
const asked: [cmd: number, fields: unknown][] = [];

const complete = <C extends Command>(cmd: C, fields: AnswerFields<C>) => decodeAnswer(cmd, encodeAnswer(cmd, fields))!;

beforeAll(async () => {
  holdOutside();
  const used = [
    views.ArenaBigAwardMatchLayer,
    views.ArenaGetAwardLayer,
    views.ArenaBigResultLayer,
    views.ArenaAllPeopleDailyTask,
    views.ArenaEightMatchLayer,
    views.levelUpSource,
    views.TipsLayer_1,
  ];
  await resources.loadAll(used.map(({ path }) => path));
  HandleMsgPack.getHandleMsgPack().init(receiveData);
  for (const road of ['login', 'game', 'web'] as const) {
    senders[road] = (cmd, fields, answered) => {
      asked.push([cmd, fields]);
      const fit = answers[cmd];
      void Promise.resolve().then(() => answered?.(fit ? (complete(cmd, fit as never) as never) : null));
    };
  }
});
let content: Awaited<ReturnType<typeof openScene>>;
beforeEach(async () => {
  asked.length = 0;
  answers = {};
  content = await openScene();
  room.gameTypeId = -1;
});

const band = (minRank: number, maxRank: number, name = '', integral = 0, count = 10) => ({
  name,
  integral,
  rankItem: { minRank, maxRank, award: { id: 100002, count } },
});

async function openPage(fields: AnswerFields<typeof ClientCmd.QUERY_MATCH_INFO> = {}) {
  const bands = [band(1, 1, 'anna', 900, 12_500), band(2, 2, '', 500), band(3, 3), band(4, 10), band(11, 50)];
  const page = { matchType: 2, type: 1, startTime: 660, endTime: 1380, matchRank: { userRankItems: bands } };
  const info = { ...page, ...fields } as typeof page;
  PopLayerManager.popView(views.ArenaBigAwardMatchLayer, complete(ClientCmd.QUERY_MATCH_INFO, info));
  await playScene(0.3);
  const words = (name: string) => (content.findBelow(name) as Label | undefined)?.text;
  return { words, press: (name: string) => press(name) };
}

const press = (name: string) =>
  (content.findBelow(name)!.components as (Component & { click?(): void })[]).find((one) => one.click)!.click!();

test('the page tells where the player stands, masks the champion and writes each band by its rank', async () => {
  const weekRankItem = { name: 'abcdefg', integral: 0, rankItem: { award: { id: 100002, count: 20_000 } } };
  const { words } = await openPage({ rank: -1, weekRankItem });
  expect(['rankLabel', 'timeLabel', 'championName', 'championScore', 'championPrize'].map(words)).toEqual([
    '--',
    hoursOf({ startTime: 660, endTime: 1380 }, Date.now()),
    'ab***fg',
    '',
    'x20000',
  ]);
  const cells = [0, 1, 2, 3].map((i) => content.findBelow(`cell${i}`)!);
  const text = (cell: number, name: string) => (cells[cell]!.findBelow(name) as Label).text;
  expect([text(0, 'nickName'), text(0, 'prizeCount'), text(3, 'rank')]).toEqual(['anna', 'x1.25万', '4-10']);
  expect([text(1, 'nickName'), text(1, 'score')]).toEqual([expect.stringContaining('2'), '500']);
  expect([text(2, 'nickName'), text(2, 'score')]).toEqual([expect.stringContaining('3'), '']);
  expect(cells.map((cell) => cell.findBelow('medal')!.active)).toEqual([true, true, true, false]);
});

const tellAll = (cmd: Command, fields: never) => {
  const packet = encodeAnswer(cmd, fields);
  const packets = HandleMsgPack.getHandleMsgPack();
  packets.pushMsg({ code: cmd, id: 0, channel: 0, bytes: packet } as never);
  packets.fire();
};

test('two taps sign up once, and a refused sign-up can be tried again', async () => {
  const { press } = await openPage();
  press('challengeBtn');
  press('challengeBtn');
  await playScene(0.1);
  press('challengeBtn');
  await playScene(0.1);
  expect(asked.filter(([cmd]) => cmd === ClientCmd.GAME_SING_UP)).toEqual([
    [ClientCmd.GAME_SING_UP, { matchType: 2 }],
    [ClientCmd.GAME_SING_UP, { matchType: 2 }],
  ]);
});

test('a match can be given up from its page, but not with more than a thousand bullets left', async () => {
  room.gameTypeId = GameTypeId.bigAwardArena;
  const { press } = await openPage();
  const ended = (bulletCount: number) => {
    PlayerData.setUserInfoByChairId(GameUtil.instance.myChairId, { bulletCount });
    press('challengeBtn');
    return asked.filter(([cmd]) => cmd === ClientCmd.GAME_ARENA_TAKE_GIVE_UP).length;
  };
  expect([ended(1001), ended(1000)]).toEqual([0, 1]);
});

test('a player who closes the page while he signs up for a match of eight does not take part', async () => {
  answers = { [ClientCmd.GAME_MATCH_SINGUP]: { result: 1 } };
  vi.spyOn(WebSocketUtil.getWebSocketUtil(), 'checkOpen').mockReturnValue(true);
  PopLayerManager.popView(views.ArenaEightMatchLayer, complete(ClientCmd.GAME_MATCH_INFO, { type: 1 }));
  await playScene(0.3);
  press('signBtn');
  PopLayerManager.closeView(views.ArenaEightMatchLayer, null, true);
  await playScene(0.1);
  expect(asked.map(([cmd]) => cmd)).toEqual([ClientCmd.GAME_MATCH_SINGUP, ClientCmd.GAME_MATCH_CANCEL]);
});

test('a claimed prize leaves the list, which comes back with what is left', async () => {
  await openPage();
  const prize = {
    id: 4,
    type: 3,
    rankType: 1,
    rankTime: Date.UTC(2026, 2, 4),
    rank: 7,
    award: [{ id: 100002, count: 80 }],
  };
  tellAll(ClientCmd.GAME_ARENA_SELF_RANK_REWARD, { matchRewardRankInfos: [prize] } as never);
  await playScene(0.4);
  expect((content.findBelow('rank') as Label | undefined)?.text).toBeDefined();
  press('claimBtn');
  expect(asked.at(-1)).toEqual([ClientCmd.GAME_ARENA_TAKE_RANK_REWARD, { id: 4 }]);
  await playScene(0.3);
  expect(PopLayerManager.getPopView(views.levelUpSource)).toBeUndefined(); // refused
  answers = { [ClientCmd.GAME_ARENA_TAKE_RANK_REWARD]: { id: 4 } };
  press('claimBtn');
  await playScene(0.3);
  expect(PopLayerManager.getPopView(views.levelUpSource)).toBeDefined();
});

test('a result counts its total up exactly, and shows a shared rank with its prize', async () => {
  const result = {
    arenaResultInfo: { nowIntegral: 100, taotalIntegral: 120, myRankItem: band(101, 200).rankItem },
    type: 1,
  };
  PopLayerManager.popView(views.ArenaBigResultLayer, complete(ClientCmd.GAME_ARENA_DJS_RESULT, result));
  await playScene(0.25);
  const words = (name: string) => (content.findBelow(name) as Label).text;
  expect(Number(words('totalLabel'))).toBeLessThan(120);
  playFrames(1.2, 0.1); // on a slow device, counting up takes no longer
  expect([words('totalLabel'), words('rankNumber'), words('prizeLabel')]).toEqual(['120', '101+', '+10']);
});

test('a result offers another match for its price, unless the contest has closed', async () => {
  const result = { arenaResultInfo: { taotalIntegral: 1 }, type: 2, award: [{ id: 100002, count: 20 }] };
  const open = async (endTime: number) => {
    PlayerData.setMatchData({ startTime: 0, endTime });
    PopLayerManager.popView(views.ArenaBigResultLayer, complete(ClientCmd.GAME_ARENA_DJS_RESULT, result));
    await playScene(0.5);
    const { againBtn, priceNode } = content.getBelow(ArenaBigAwardResultLayer)!;
    PopLayerManager.closeView(views.ArenaBigResultLayer, null, true);
    return [againBtn.node.active, priceNode.active];
  };
  expect([await open(1440 + MATCH_MINUTES), await open(0)]).toEqual([
    [true, true],
    [false, false],
  ]);
});

test('at the table, the sign aims at the prize first, then at the next rank, and comes down to the points', async () => {
  const bands = [band(1, 1, 'anna', 900), band(2, 2, 'ben', 500), band(3, 3, 'cleo', 300), band(4, 10, '', 100)];
  PlayerData.setMatchData(complete(ClientCmd.QUERY_MATCH_INFO, { matchRank: { userRankItems: bands }, endTime: 1380 }));
  const panel = content.put((await resources.load<Prefab<ArenaShowProgress>>('game/arena/arenaShowProgress'))!());
  panel.begin(
    complete(ClientCmd.GAME_ARENA_INTEGRAL_AWARD, { isAward: 2, integral: 200, award: { id: 100002, count: 5 } }),
  );
  await playScene(0.1);
  const seen = (points: number) => {
    panel.refresh({ integral: points });
    const { progress, progressNode } = panel;
    return progressNode.active && [Number(progress.text), progressNode.y];
  };
  expect(seen(50)).toEqual([200, 90.5]);
  expect(seen(300)).toEqual([200, -97]);
  panel.begin(complete(ClientCmd.GAME_ARENA_INTEGRAL_AWARD, { isAward: 1 }));
  expect(seen(150)).toEqual([300, 0]);
  expect(seen(450)).toEqual([500, -80]);
  expect(seen(1000)).toBe(false);

  heldBack.init();
  const chairId = GameUtil.instance.myChairId;
  const held = () => heldBack.amount(chairId, 100002);
  tellAll(ClientCmd.GAME_ARENA_TAKE_INTEGRAL_AWARD, { chairId, addItems: [{ id: 100002, count: 5 }] } as never);
  expect(held()).toBe(5);
  await playScene(8);
  expect(held()).toBe(0);
});
