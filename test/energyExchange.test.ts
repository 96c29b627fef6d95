// The exchange of warheads for magic stones, and back: the server's prices, and a player who enters the room with nothing.
import { beforeAll, beforeEach, expect, test } from 'vitest';
import { getJsonByFileName } from '#core/base/tables';
import { ITEM } from '#core/items/ids';
import { PlayerData } from '#core/player/PlayerData';
import { fireStops } from '#core/popups/fireStops';
import { TipsLayer } from '#core/popups/TipsLayer';
import { ClientCmd } from '#core/proto/ClientCmd';
import { probedViews } from '#engine/probe';
import { stage } from '#engine/stage';
import { ConversionLayer } from '#features/exchange/energy/ConversionLayer';
import { BOMB_TABLE } from '#server/tables/warheads';
import { tap } from './engine/stage';
import { openGame, openServices, playTable, shown } from './helpers/gameScene';
import { Guest, openWorld } from './helpers/gameServer';
import { called, line } from './helpers/outside';
import { sent } from './helpers/table';

const { GAMESERVER_ECONOMY_EXCHANGE: EXCHANGE, GAME_SIT_DOWN } = ClientCmd;
const ENERGY_ROOM = 13;
const { silverWarhead, bronzeWarhead, magicStone } = ITEM;
// the two ways of an exchange
const TO_WARHEAD = 1;
const TO_STONES = 2;

// ── the server ──

function enter(items: Record<number, number>, room = ENERGY_ROOM) {
  const guest = new Guest(openWorld().world, 'anna', room);
  guest.player.saved.items = { ...items };
  return guest;
}

test('a warhead becomes stones, and exactly its worth becomes a warhead again', () => {
  const anna = enter({ [silverWarhead]: 1 });
  const silver = { economy: 20_000, exchangeBomb: `${silverWarhead},1` };
  const { tr } = anna.ask(EXCHANGE, { ...silver, exType: TO_STONES });
  expect(tr!.toolsChange).toContainEqual(expect.objectContaining({ id: magicStone, count: 20_000 }));
  anna.ask(EXCHANGE, { ...silver, exType: TO_WARHEAD });
  expect(anna.player.saved.items).toEqual({ [silverWarhead]: 1, [magicStone]: 0 });
});

test.each<[string, fields: object, words: string, room?: number]>([
  ['a warhead that he has not got', { exType: TO_STONES }, 'Conversion_Bomb_Insufficient'],
  ['a stone too few', { exType: TO_WARHEAD }, 'Conversion_Mj_Insufficient'],
  ['a rate of his own', { exType: TO_WARHEAD, economy: 1 }, 'convert_newRate'],
  ['several at once', { exType: TO_WARHEAD, exchangeBomb: `${silverWarhead},9` }, 'common_serverError'],
  ['less than none', { exType: TO_STONES, exchangeBomb: `${silverWarhead},-1` }, 'common_serverError'],
  ['something else', { exType: TO_STONES, exchangeBomb: `${ITEM.gold},1` }, 'common_serverError'],
  [
    'one that is not sold',
    { exType: TO_WARHEAD, economy: 10_000, exchangeBomb: `${bronzeWarhead},1` },
    'common_serverError',
  ],
  ['an unknown direction', { exType: 3 }, 'common_serverError'],
  ['another room', { exType: TO_STONES }, 'common_notOpen', 1],
])('%s: refused, and nothing changes hands', (_, fields, words, room) => {
  const items = { [magicStone]: 19_999, [ITEM.gold]: 5 };
  const anna = enter(items, room);
  const body = { economy: 20_000, exchangeBomb: `${silverWarhead},1`, ...fields };
  expect([anna.refused(EXCHANGE, body), anna.player.saved.items]).toEqual([words, items]);
});

test('the first warhead is a present, once, for those who have nothing to play with', () => {
  const anna = new Guest(openWorld().world, 'anna', ENERGY_ROOM);
  expect(anna.player.count(silverWarhead)).toBe(1);
  anna.player.trade({ [silverWarhead]: -1 });
  anna.ask(GAME_SIT_DOWN, {});
  expect(anna.player.count(silverWarhead)).toBe(0);
});

// ── the window ──

beforeAll(async () => {
  await openServices();
  const asked = getJsonByFileName('bomb');
  await called('loadConfForVersion').reply(
    JSON.stringify({ tableName: 'bomb.csv', tableText: JSON.stringify(BOMB_TABLE) }),
  );
  await asked;
});

const layer = () => stage.scene!.getBelow(ConversionLayer)!;
const own = (counts: Record<number, number>) =>
  PlayerData.decode({
    score: 0,
    toolsChange: Object.entries(counts).map(([id, count]) => ({ id: Number(id), count })),
  });

beforeEach(() => own({ [silverWarhead]: 0 }));

test('whoever sits down with too few stones for his greatest shot is offered the exchange', async () => {
  const seat = { nowCannoon: 100, nowSecondaryCannon: 1000 };
  await openGame(ENERGY_ROOM, [], { gold: 300, seat });
  expect(probedViews.names()).toEqual(['ConversionLayer']);
  await openGame(ENERGY_ROOM, [], { gold: 1000, seat });
  expect(probedViews.names()).toEqual([]);
});

test('for a player who sits down without stones, the exchange opens, and he can fire when they have arrived', async () => {
  own({ [silverWarhead]: 2 });
  await openGame(ENERGY_ROOM, [], { gold: 0 });
  await playTable(1);
  expect([probedViews.names(), fireStops.any]).toEqual([['ConversionLayer'], true]);
  const before = sent(EXCHANGE).length;
  tap(layer().conversionBtn_essence);
  tap(layer().conversionBtn_essence); // a second tap while the first is being answered
  await playTable(0.1);
  expect(sent(EXCHANGE).slice(before)).toMatchObject([
    { economy: 20_000, exchangeBomb: `${silverWarhead},1`, exType: TO_STONES },
  ]);
  const toolsChange = [
    { id: silverWarhead, count: 1 },
    { id: magicStone, count: 20_000 },
  ];
  line().answer(EXCHANGE, { tr: { score: 5, toolsChange } });
  await playTable(0.1);
  const counts = () => [layer().curBombCount.text, layer().curEssenceCount.text, shown()];
  expect(counts()).toEqual(['1', '0', 20_000]); // in the window, the stones still fly
  await playTable(2);
  expect(counts()).toEqual(['1', '2万', 20_000]);
  tap(layer().node.findBelow('close')!);
  await playTable(0.5);
  expect([probedViews.names(), fireStops.any]).toEqual([[], false]);
});

test('a player who lacks the warhead or the stones reads so, and no request is sent', async () => {
  await openGame(ENERGY_ROOM, [], { gold: 0 });
  await playTable(1);
  const before = sent(EXCHANGE).length;
  tap(layer().conversionBtn_essence);
  await playTable(0.5);
  expect(stage.scene!.getBelow(TipsLayer)!.label_content.text).toBe('弹头不足，无法兑换');
  expect(sent(EXCHANGE).length).toBe(before);
});

test('both sides change places with each tap on the arrows, however quick', async () => {
  await openGame(ENERGY_ROOM, [], { gold: 0 });
  await playTable(1);
  const arrows = layer().node.findBelow('btn-zh')!;
  const places = () => [layer().bombSide.x, layer().stoneSide.x];
  const before = places();
  tap(arrows);
  await playTable(0.1);
  tap(arrows);
  await playTable(0.5);
  expect(places()).toEqual(before);
  tap(arrows);
  await playTable(0.5);
  expect(places()).toEqual(before.toReversed());
});

test('if the window closes while things fly, the balances show them at once', async () => {
  own({ [silverWarhead]: 1 });
  await openGame(ENERGY_ROOM, [], { gold: 0 });
  await playTable(1);
  tap(layer().conversionBtn_essence);
  await playTable(0.1);
  line().answer(EXCHANGE, { tr: { score: 5, toolsChange: [{ id: magicStone, count: 20_000 }] } });
  await playTable(0.2);
  tap(layer().node.findBelow('close')!);
  await playTable(1.5);
  expect(shown()).toBe(20_000);
});

test('if it closes before the answer, only the counts change', async () => {
  own({ [silverWarhead]: 1 });
  await openGame(ENERGY_ROOM, [], { gold: 0 });
  await playTable(1);
  tap(layer().conversionBtn_essence);
  tap(layer().node.findBelow('close')!);
  await playTable(0.5);
  line().answer(EXCHANGE, { tr: { score: 5, toolsChange: [{ id: magicStone, count: 20_000 }] } });
  await playTable(0.5);
  expect([probedViews.names(), shown()]).toEqual([[], 20_000]);
});
