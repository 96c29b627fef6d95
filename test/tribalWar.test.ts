// The day's ranking of the tribal war: the best hand of each player counts, and a day's prizes are sent once.

import { mkdtempSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, expect, test, vi } from 'vitest';
import * as tables from '#core/base/tables';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals as views } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import { resources } from '#engine/resources';
import type { Label } from '#engine/text/label';
import { bestHand } from '#scenes/table/hands/bestHand';
import type { Caught } from '#server/core/caught';
import { boxOf } from '#server/core/mailBox';
import { HAND_TABLE, HANDS, handWorth } from '#server/tables/hands';
import { openGame, openServices, playTable } from './helpers/gameScene';
import { Guest, openWorld } from './helpers/gameServer';
import { line } from './helpers/outside';

const { GAME_TRIBAL_WAR_RANK } = ClientCmd;
const ROOM = 15;
const DAY = 86400_000;
// hands of cards
const WEAK = HANDS[0]!.id;
const STRONG = HANDS.at(-1)!.id;

let close = () => {};
afterEach(() => close());

const catches = ({ seat, table, world }: Guest, cardId: number) => {
  for (const one of world.features)
    one.landed?.(seat, table, [{ cardId, state: {}, loot: [] } as never as Caught], world);
};

test('the best hand of the day counts, and its prize comes by mail at midnight, once', () => {
  const { world, clock } = openWorld();
  close = () => world.close();
  const [anna, ben] = ['anna', 'ben'].map((name) => new Guest(world, name, ROOM)) as [Guest, Guest];
  const page = (guest: Guest) => guest.ask(GAME_TRIBAL_WAR_RANK, null);
  expect(page(anna)).toMatchObject({ integral: 0, isNameList: false, cardType: '' });
  catches(anna, STRONG);
  catches(anna, WEAK);
  catches(ben, WEAK);
  expect(anna.heardOf(GAME_TRIBAL_WAR_RANK)).toHaveLength(1);
  const { points } = handWorth(STRONG)!;
  expect(page(anna)).toMatchObject({ integral: points, isNameList: true, rank: 1, cardType: String(STRONG) });
  expect(page(ben)).toMatchObject({ rank: 2, cardType: String(WEAK) });
  expect(page(ben).matchRank!.userRankItems[0]).toMatchObject({ name: 'anna', integral: points });

  const letters = () =>
    [anna, ben].map(({ player }) => {
      const sent = boxOf(player).mails.filter(({ words }) => words === 'mail_tribalWar');
      return sent.map(({ params }) => params![0]);
    });
  clock.now += DAY;
  expect(page(anna)).toMatchObject({ integral: 0, isNameList: false, cardType: '' });
  page(ben);
  expect(letters()).toEqual([[1], [2]]);
});

test('a server that starts with a clock of last week still sends the prizes of the day that it knows', () => {
  const save = join(mkdtempSync(join(tmpdir(), 'gunners-')), 'accounts.json');
  const before = openWorld({ save });
  before.clock.now += 7 * DAY;
  catches(new Guest(before.world, 'anna', ROOM), STRONG);
  before.world.close();
  const { world } = openWorld({ save });
  close = () => world.close();
  new Guest(world, 'ben', ROOM).ask(GAME_TRIBAL_WAR_RANK, null);
  expect(boxOf(world.accounts.named('anna')!).mails[0]).toMatchObject({ words: 'mail_tribalWar', params: [1] });
});

test('the ranking names the first three, and shows the same hand at each opening', async () => {
  await openServices();
  await resources.loadAll([views.PlayRulesIntroduce.path]);
  await openGame(ROOM);
  vi.spyOn(tables, 'getJsonByFileName').mockResolvedValue(HAND_TABLE);
  const rankItem = (minRank: number, maxRank: number) => ({
    minRank,
    maxRank,
    ToolItem: [{ id: 100001, count: 1_250_000 }],
  });
  const userRankItems = [
    { name: 'abcdefg', integral: 500, rankItem: rankItem(1, 1) },
    { name: '', integral: 30, rankItem: rankItem(4, 10) },
  ];
  const open = async () => {
    PopLayerManager.popView(views.PlayRulesIntroduce);
    await playTable(0.5);
    line().tell(GAME_TRIBAL_WAR_RANK, { integral: 104, cardType: '20', matchRank: { userRankItems } } as never);
    await playTable(0.5);
    const view = PopLayerManager.getPopView(views.PlayRulesIntroduce)!;
    return (name: string) => view.findBelow(name) as Label;
  };
  const find = await open();
  expect(['ownRank', 'nickName', 'todayLabel'].map((name) => find(name).text)).toEqual(['未上榜', 'ab***fg', '104']);
  const first = bestHand();
  expect(first).toMatchObject({ typeID: 20, Integral: 104 });
  PopLayerManager.closeView(views.PlayRulesIntroduce);
  await playTable(0.5);
  await open();
  expect(bestHand()).toEqual(first);
});
