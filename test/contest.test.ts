// The screens of the contests. The test plays the server.

import { beforeAll, beforeEach, expect, test } from 'vitest';
import { DAY } from '#core/base/days';
import { hoursOf, openingOn } from '#core/base/hours';
import { HandleMsgPack } from '#core/net/HandleMsgPack';
import { senders } from '#core/net/requests';
import { GameUtil } from '#core/player/GameUtil';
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
import { clockAndDay } from '#features/arena/nextMatch';
import type { ArenaShowProgress } from '#scenes/table/contest/ArenaShowProgress';
import { pass } from './engine/stage';
import { holdOutside } from './helpers/outside';
import { after, openScene } from './helpers/scene';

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
  needed: integral + 1,
  rankItem: { minRank, maxRank, award: { id: 100002, count } },
});

async function openPage(fields: AnswerFields<typeof ClientCmd.QUERY_MATCH_INFO> = {}) {
  const bands = [band(1, 1, 'anna', 900, 12_500), band(2, 2, '', 500), band(3, 3), band(4, 10), band(11, 50)];
  const page = { matchType: 2, type: 1, startTime: 660, endTime: 1380, matchRank: { userRankItems: bands } };
  const info = { ...page, ...fields } as typeof page;
  PopLayerManager.popView(views.ArenaBigAwardMatchLayer, complete(ClientCmd.QUERY_MATCH_INFO, info));
  await after(0.3);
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
    'x2万',
  ]);
  const cells = [0, 1, 2, 3].map((i) => content.findBelow(`cell${i}`)!);
  const text = (cell: number, name: string) => (cells[cell]!.findBelow(name) as Label).text;
  expect([text(0, 'nickName'), text(0, 'prizeCount'), text(3, 'rank')]).toEqual(['anna', 'x1.25万', '4-10']);
  expect([text(1, 'nickName'), text(1, 'score')]).toEqual([expect.stringContaining('2'), '500']);
  expect([text(2, 'nickName'), text(2, 'score')]).toEqual(['虚位以待', '']);
  expect(cells.map((cell) => cell.findBelow('medal')!.active)).toEqual([true, true, true, false]);
});

const tellAll = (cmd: Command, fields: never) => {
  const packet = encodeAnswer(cmd, fields);
  const packets = HandleMsgPack.getHandleMsgPack();
  packets.pushMsg({ code: cmd, id: 0, channel: 0, bytes: packet } as never);
  packets.fire();
};

test("the day's tasks show how far the player's score is from each of them", async () => {
  await openPage({ integral: 2000 }); // in the ranking, with bonuses
  const award = [{ id: 100002, count: 5 }];
  const task = [500, 1000].map((totalVal) => ({ totalVal, awards: award }));
  tellAll(ClientCmd.GAME_ARENA_TASK, { task, integral: 620 } as never);
  await after(0.5);
  const shown: unknown[] = [];
  content.walk((node) => void shown.push((node as Label).text));
  expect(shown).toEqual(expect.arrayContaining(['500/500', '620/1000']));
});

test('two taps sign up once, and a refused sign-up can be tried again', async () => {
  const { press } = await openPage();
  press('challengeBtn');
  press('challengeBtn');
  await after(0.1);
  press('challengeBtn');
  await after(0.1);
  expect(asked.filter(([cmd]) => cmd === ClientCmd.GAME_SING_UP)).toEqual([
    [ClientCmd.GAME_SING_UP, { matchType: 2 }],
    [ClientCmd.GAME_SING_UP, { matchType: 2 }],
  ]);
});

test('a player who gives up a match is asked whether he is sure', async () => {
  room.gameTypeId = GameTypeId.bigAwardArena;
  PlayerData.setUserInfoByChairId(GameUtil.instance.myChairId, { bulletCount: 967 });
  const { press, words } = await openPage();
  const ended = () => asked.filter(([cmd]) => cmd === ClientCmd.GAME_ARENA_TAKE_GIVE_UP).length;
  press('challengeBtn');
  await after(0.5);
  expect([ended(), words('label_content')]).toEqual([0, expect.stringContaining('967')]);
  press('btnSure');
  await after(0.5);
  expect(ended()).toBe(1);
});

test('a player who closes the page while he signs up for a match of eight does not take part', async () => {
  answers = { [ClientCmd.GAME_MATCH_SINGUP]: { result: 1 } };
  PopLayerManager.popView(views.ArenaEightMatchLayer, complete(ClientCmd.GAME_MATCH_INFO, { type: 1 }));
  await after(0.3);
  press('signBtn');
  PopLayerManager.closeView(views.ArenaEightMatchLayer, null, true);
  await after(0.1);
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
  await after(0.4);
  expect((content.findBelow('rank') as Label | undefined)?.text).toBeDefined();
  press('claimBtn');
  expect(asked.at(-1)).toEqual([ClientCmd.GAME_ARENA_TAKE_RANK_REWARD, { id: 4 }]);
  tellAll(ClientCmd.GAME_ARENA_TAKE_RANK_REWARD, { id: 9 } as never);
  await after(0.3);
  expect(PopLayerManager.getPopView(views.levelUpSource)).toBeUndefined();
  tellAll(ClientCmd.GAME_ARENA_TAKE_RANK_REWARD, { id: 4 } as never);
  await after(0.3);
  expect(PopLayerManager.getPopView(views.levelUpSource)).toBeDefined();
});

test('a result counts its total up exactly, and shows a shared rank with its prize', async () => {
  const result = {
    arenaResultInfo: { nowIntegral: 100, taotalIntegral: 120, myRankItem: band(101, 200).rankItem },
    type: 1,
  };
  PopLayerManager.popView(views.ArenaBigResultLayer, complete(ClientCmd.GAME_ARENA_DJS_RESULT, result));
  await after(0.25);
  const words = (name: string) => (content.findBelow(name) as Label).text;
  expect(Number(words('totalLabel'))).toBeLessThan(120);
  pass(1.2, 0.1); // on a slow device, counting up takes no longer
  expect([words('totalLabel'), words('rankNumber'), words('prizeLabel')]).toEqual(['120', '101+', '10']);
});

test('a result tells what the next better prize takes', async () => {
  PlayerData.setMatchData({ matchRank: { userRankItems: [band(1, 1, '', 900, 80), band(2, 10, '', 500, 30)] } });
  const open = async (rank: number) => {
    const arenaResultInfo = { nowIntegral: 100, taotalIntegral: 120, myRankItem: band(rank, rank).rankItem };
    PopLayerManager.popView(views.ArenaBigResultLayer, complete(ClientCmd.GAME_ARENA_DJS_RESULT, { arenaResultInfo }));
    await after(0.5);
    const { nextPrize } = content.getBelow(ArenaBigAwardResultLayer)!;
    const told = nextPrize.text.match(/\d+/g)?.map(Number).sort();
    PopLayerManager.closeView(views.ArenaBigResultLayer, null, true);
    return told;
  };
  expect(await open(20)).toEqual([30, 401]); // as the panel has told it: what he has to shoot
  expect(await open(1)).toBeUndefined();
});

test('a prize says up to which rank and until when it can be lost, and that it is safe once the contest has closed', async () => {
  const bands = { userRankItems: [band(1, 1), band(2, 10), band(11, 50)] };
  const open = async (endTime: number) => {
    PlayerData.setMatchData({ startTime: 0, endTime, matchRank: bands });
    const arenaResultInfo = { taotalIntegral: 1, myRankItem: band(36, 36).rankItem };
    PopLayerManager.popView(views.ArenaBigResultLayer, complete(ClientCmd.GAME_ARENA_DJS_RESULT, { arenaResultInfo }));
    await after(0.5);
    const { text } = content.getBelow(ArenaBigAwardResultLayer)!.condition;
    PopLayerManager.closeView(views.ArenaBigResultLayer, null, true);
    return text.match(/前\d+/)?.[0];
  };
  expect([await open(1440), await open(0)]).toEqual(['前50', undefined]);
});

test.each([
  [1, { crown: true, cheers: true, standsAlone: true }],
  [3, { crown: false, cheers: true, standsAlone: false }],
  [4, { crown: false, cheers: false, standsAlone: false }],
])('the result of rank %i is as much of a feast as the rank deserves', async (rank, feast) => {
  const arenaResultInfo = { taotalIntegral: 1, myRankItem: band(rank, rank).rankItem };
  PopLayerManager.popView(views.ArenaBigResultLayer, complete(ClientCmd.GAME_ARENA_DJS_RESULT, { arenaResultInfo }));
  await after(0.5);
  const { crown, cheers, side } = content.getBelow(ArenaBigAwardResultLayer)!;
  expect({ crown: crown.active, cheers: cheers.active, standsAlone: !side.opacity }).toEqual(feast);
  await after(3);
  expect([side.opacity, !!content.findBelow('triumph')]).toEqual([255, false]); // then all can be read and pressed
});

test('a result offers another match for its price while there is time for it, and then says when the contest opens again', async () => {
  const owns = (count: number) =>
    PlayerData.refreshItem({ score: 0, toolsChange: [{ id: 100002, count }], isSelf: 1 } as never);
  const result = { arenaResultInfo: { taotalIntegral: 1 }, type: 2, award: [{ id: 100002, count: 20 }] };
  PlayerData.setMatchData({ startTime: 0, endTime: 1440 + MATCH_MINUTES });
  owns(19);
  PopLayerManager.popView(views.ArenaBigResultLayer, complete(ClientCmd.GAME_ARENA_DJS_RESULT, result));
  await after(0.5);
  const { againBtn, priceNode, nextTime } = content.getBelow(ArenaBigAwardResultLayer)!;
  expect([priceNode.active, againBtn.color]).toEqual([true, 'grey']); // one diamond is missing
  owns(20);
  await after(1.2);
  expect([priceNode.active, againBtn.color]).toEqual([true, 'yellow']);
  const { opens } = openingOn({ startTime: 0, endTime: 0 }, PlayerData.getServerTime());
  const minutesNow = Math.floor((PlayerData.getServerTime() - opens) / 60_000);
  PlayerData.setMatchData({ startTime: 0, endTime: minutesNow + MATCH_MINUTES - 1 });
  await after(1.2);
  expect([againBtn.node.active, nextTime.text]).toEqual([false, expect.stringMatching(/\d\d:\d\d/)]);
});

test('the next match is announced with its day, if that is not today', () => {
  const now = PlayerData.getServerTime();
  expect([now, now + DAY].map((opens) => clockAndDay(opens).includes('明天'))).toEqual([false, true]);
});

test('at the table, the panel aims at the prize first, then at the next rank, and says which rank the points would be', async () => {
  const bands = [band(1, 1, 'anna', 900), band(2, 2, 'ben', 500), band(3, 3, 'cleo', 300), band(4, 10, '', 100)];
  PlayerData.setMatchData(complete(ClientCmd.QUERY_MATCH_INFO, { matchRank: { userRankItems: bands }, endTime: 1380 }));
  const panel = content.put((await resources.load<Prefab<ArenaShowProgress>>('game/arena/arenaShowProgress'))!());
  panel.begin(
    complete(ClientCmd.GAME_ARENA_INTEGRAL_AWARD, { isAward: 2, integral: 200, award: { id: 100002, count: 5 } }),
  );
  await after(0.1);
  const seen = (points: number) => {
    panel.refresh({ integral: points });
    const { rankLabel, progress, targetBar, target } = panel;
    return [rankLabel.text, target.active && Number(progress.text), target.active && targetBar.progress];
  };
  expect(seen(50)).toEqual(['--', 200, 0.25]);
  panel.begin(complete(ClientCmd.GAME_ARENA_INTEGRAL_AWARD, { isAward: 1 }));
  expect(seen(150)).toEqual(['4-10', 300, 0.5]);
  expect(seen(450)).toEqual(['3', 500, 0.9]);
  expect(seen(1000)).toEqual(['1', false, false]);
});
