// The prize pool: bonus fish add gold to it, five of them open a draw, and each draw is paid once.
import { beforeAll, expect, test } from 'vitest';
import { ITEM } from '#core/items/ids';
import { fullCountOf } from '#core/player/fishTickets';
import { PlayerData } from '#core/player/PlayerData';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import { probedViews } from '#engine/probe';
import { stage } from '#engine/stage';
import type { Label } from '#engine/text/label';
import { LotteryAwardAnimation } from '#scenes/table/prizePool/LotteryAwardAnimation';
import { LotteryLayer } from '#scenes/table/prizePool/LotteryLayer';
import { getStages } from '#scenes/table/prizePool/stages';
import { seaOf } from '#server/sea/sea';
import { DRAW_TABLE, isBonusFish, stageRows } from '#server/tables/lottery';
import { OWN, openGame, openServices, playTable, shown } from './helpers/gameScene';
import { Guest, openWorld } from './helpers/gameServer';
import { called, line } from './helpers/outside';
import { openScene } from './helpers/scene';
import { sent } from './helpers/table';

const { DRAW_INFO, DRAW_RAFFLE, DRAW_RAFFLEING, DRAWRAFFLE_ACTION, GAMESERVER_FISHFIRE, GAMESERVER_CATCH_FISH } =
  ClientCmd;

// ── the server ──

test('a tenth of each bonus fish goes into the pool, and five of them pay one draw', () => {
  const { world, clock } = openWorld({ toured: true, luck: 1, balances: { [ITEM.gold]: 100_000 } });
  const [anna, ben] = ['anna', 'ben'].map((name) => new Guest(world, name)) as [Guest, Guest];
  anna.seat.multiple = anna.player.saved.unlockedCannon = 1000;
  const sea = seaOf(anna.table, world);
  const isBonus = ({ fishType, start }: { fishType: number; start: number }) =>
    isBonusFish(1, fishType) && start <= sea.frame;
  let pool = 0;
  for (let caught = 0; caught < 5; caught++) {
    expect(anna.refused(DRAW_RAFFLE, { stage: 1 })).toBe('lottery_need');
    while (!sea.swimmers.some(isBonus)) sea.step(20);
    const { mainId, subId } = sea.swimmers.find(isBonus)!;
    clock.now += 1000;
    const before = anna.player.gold;
    anna.ask(GAMESERVER_FISHFIRE, { bulletId: caught });
    const shot = { bulletId: caught, chairId: anna.seat.chairId, catchFishItems: [{ mainId, subId }] };
    const [fish] = anna.ask(GAMESERVER_CATCH_FISH, shot).gameServerFishFishState;
    expect(fish!.addToDrawPool * 10).toBe(fish!.fishScore + fish!.addToDrawPool);
    expect(anna.player.gold).toBe(before - 1000 + fish!.fishScore);
    pool += fish!.addToDrawPool;
    expect(anna.ask(DRAW_INFO, null)).toMatchObject({ value: pool, killBonusFish: caught + 1, fishCount: 5 });
  }

  expect([anna.refused(DRAW_RAFFLE, { stage: 6 }), anna.refused(DRAW_RAFFLE, { stage: 0 })]).toEqual([
    'lottery_needMore',
    'lottery_needMore',
  ]);
  const had = { ...anna.player.saved.items };
  const { winId, winCount, idx, info } = anna.ask(DRAW_RAFFLE, { stage: 2 });
  const { awardId, awardCount, cost } = stageRows(2)[idx]!;
  expect([winId, winCount]).toEqual([awardId, awardCount]);
  expect(anna.player.count(winId)).toBe((had[winId] ?? 0) + winCount);
  expect(info).toMatchObject({ value: pool - cost, killBonusFish: 0 });
  expect(anna.refused(DRAW_RAFFLE, { stage: 1 })).toBe('lottery_need');
  expect(ben.heardOf(DRAW_RAFFLEING)).toMatchObject([{ chairId: anna.seat.chairId, winId, winNum: winCount }]);

  // a request for another player's chair is refused
  anna.ask(DRAWRAFFLE_ACTION, { chairId: ben.seat.chairId, action: 1 });
  expect(ben.heardOf(DRAWRAFFLE_ACTION)).toMatchObject([{ chairId: anna.seat.chairId, action: 1 }]);
});

test('the first draw, which the tour leads to, stays ready when the tour ends', () => {
  const { world, clock } = openWorld({ luck: 1, balances: { [ITEM.gold]: 100_000 } });
  const anna = new Guest(world, 'anna');
  anna.seat.multiple = anna.player.saved.unlockedCannon = 1000;
  const sea = seaOf(anna.table, world);
  const isBonus = ({ fishType }: { fishType: number }) => isBonusFish(1, fishType);
  anna.ask(ClientCmd.USER_CHANGE_GUIDE, { guideType: 1, guideInfo: '13' });
  while (!sea.swimmers.some(isBonus)) sea.step(20);
  const { mainId, subId } = sea.swimmers.find(isBonus)!;
  clock.now += 1000;
  anna.ask(GAMESERVER_FISHFIRE, { bulletId: 1 });
  anna.ask(GAMESERVER_CATCH_FISH, { bulletId: 1, chairId: anna.seat.chairId, catchFishItems: [{ mainId, subId }] });
  expect(anna.ask(DRAW_INFO, null)).toMatchObject({ killBonusFish: 1, fishCount: 1 });
  anna.ask(ClientCmd.USER_CHANGE_GUIDE, { guideType: 1, guideInfo: '-1' });
  expect(anna.ask(DRAW_INFO, null)).toMatchObject({ killBonusFish: 1, fishCount: 1 });
  expect(anna.ask(DRAW_RAFFLE, { stage: 1 }).info).toMatchObject({ killBonusFish: 0, fishCount: 5 });
});

// ── the player ──

beforeAll(async () => {
  await openServices();
  const stages = getStages();
  await called('loadConfForVersion').reply(
    JSON.stringify({ tableName: 'draw.csv', tableText: JSON.stringify(DRAW_TABLE) }),
  );
  await stages;
});

const { LotteryLayer: POOL, LotteryAwardAnimation: DRAW } = ViewConstantVals;

test.each([
  ['too few fish: it shows which ones count', { value: 6000, killBonusFish: 2 }, 1, ['lottery_look', true, '2/5']],
  ['the stage that the pool has reached', { value: 6000, killBonusFish: 5 }, 1, ['lottery_draw', true, '6000/20000']],
  ['a stage that is still closed', { value: 6000, killBonusFish: 5 }, 3, ['lottery_draw', false, '6000/100000']],
  ['a stage below the one reached', { value: 6000, killBonusFish: 5 }, 0, ['lottery_draw', null, null]],
  ['the last stage', { value: 9e6, killBonusFish: 7 }, 5, ['lottery_draw', true, '2000000/2000000']],
])('%s', async (_, pool, tab, expected) => {
  await openGame(2);
  PopLayerManager.popView(POOL, { refreshData: { fishCount: 5, ...pool } as never });
  await playTable(0.5);
  const it = stage.scene!.getBelow(LotteryLayer)!;
  it.selectButton(tab);
  const { showBtn, awardLabel, progress } = it;
  const words = showBtn.label.text;
  const isLook = expected[0] === 'lottery_look';
  expect(words === '查看奖金鱼').toBe(isLook);
  expect(showBtn.node.active ? showBtn.interactable : null).toBe(expected[1]);
  expect(progress.active ? awardLabel.text : null).toBe(expected[2]);
});

test('a picked card shows what the server says, and its gold is seen when it has flown home', async () => {
  await openGame(2);
  PopLayerManager.popView(DRAW, stageRows(2));
  await playTable(1.5);
  const it = stage.scene!.getBelow(LotteryAwardAnimation)!;
  expect(sent(DRAWRAFFLE_ACTION)).toHaveLength(1);
  it.startGacha();
  await playTable(8);
  const picked = it.cardList[4]!;
  it.openItem(picked);
  it.openItem(it.cardList[2]!);
  await playTable(14); // the game waits for this answer longer than for others
  expect(sent(DRAW_RAFFLE)).toHaveLength(1);
  const info = { value: 1000, killBonusFish: 0, fishCount: 5 };
  line().answer(DRAW_RAFFLE, {
    winId: ITEM.gold,
    winCount: 3000,
    idx: 0,
    info,
    tr: { uid: PlayerData.userId, isSelf: 1, score: 4000, countedAt: Date.now() * 2 },
  });
  await playTable(4);
  const text = (label: Label) => label.text;
  expect([text(picked.num), shown(OWN)]).toEqual(['3000', 1000]);
  const others = it.cardList.filter((card) => card !== picked).map(({ num }) => text(num));
  const rest = stageRows(2).slice(1);
  expect(others.sort()).toEqual(rest.map(({ awardId, awardCount }) => String(fullCountOf(awardId, awardCount))).sort());
  it.startGacha();
  await playTable(0.5);
  expect(probedViews.names()).toEqual([]);
  await playTable(2);
  expect(shown(OWN)).toBe(4000);
});

test('a player who picks no card loses nothing', async () => {
  await openGame(2);
  const asked = () => [sent(DRAW_RAFFLE).length, sent(DRAWRAFFLE_ACTION).length] as const;
  const [draws, news] = asked();
  PopLayerManager.popView(DRAW, stageRows(1));
  await playTable(34);
  expect([asked(), probedViews.names()]).toEqual([[draws, news + 2], []]);
});

test('who leaves the table before the answer to his draw reads what he has won', async () => {
  await openGame(2);
  PopLayerManager.popView(DRAW, stageRows(1));
  await playTable(1.5);
  const it = stage.scene!.getBelow(LotteryAwardAnimation)!;
  it.startGacha();
  await playTable(8);
  it.openItem(it.cardList[0]!);
  await openScene('Hall');
  line().answer(DRAW_RAFFLE, { winId: ITEM.gold, winCount: 3000, idx: 0 });
  await playTable(0.5);
  expect(probedViews.names()).toEqual(['CongratulationsLayer']);
});
