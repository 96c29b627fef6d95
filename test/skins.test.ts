// The wardrobe: the skins in their order, beginning at the one that the cannon wears, and the way to the VIP privileges and
// back.
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { ConstantVals } from '#core/base/ConstantVals';
import { getJsonByFileName } from '#core/base/tables';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import { Component } from '#engine/component';
import { bus } from '#engine/events';
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { probedViews } from '#engine/probe';
import { resources } from '#engine/resources';
import { stage } from '#engine/stage';
import { LevelUpBattery } from '#features/cannons/skins/LevelUpBattery';
import type { LevelUpBatteryItem } from '#features/cannons/skins/LevelUpBatteryItem';
import { cannonLook, netLook, shotLook } from '#features/cannons/skins/skins';
import { SeatCannon } from '#scenes/table/seats/SeatCannon';
import { SKIN_TABLE } from '#server/tables/skins';
import { tap } from './engine/stage';
import { OWN, openGame, openServices, playTable } from './helpers/gameScene';
import { called, line } from './helpers/outside';
import { sent } from './helpers/table';

const { GAMESERVER_CANNON_SKIN_LIST: LIST, GAMESERVER_CANNON_SKIN_USE: USE } = ClientCmd;
const { VipPrivilegeLayer } = ViewConstantVals;

class Privileges extends Component {}

beforeAll(async () => {
  await openServices();
  const load = vi.fn(async () => ({ default: prefab(Privileges, () => ({ node: new Node() })) }));
  resources.mount({ '/resources/hall/VipPrivilegeLayer.ts': load });
  const asked = getJsonByFileName('cannon_skin_list');
  const table = { ...SKIN_TABLE, 77: { ...SKIN_TABLE[3], shellIcon: 's_cannon_4', netIcon: 'n_cannon_5' } };
  const answer = { tableName: 'cannon_skin_list.csv', tableText: JSON.stringify(table) };
  await called('loadConfForVersion').reply(JSON.stringify(answer));
  await asked;
});

beforeEach(() => openGame(2));

/** Opens the wardrobe with skins of these ids and states. */
async function openWardrobe(statuses: Readonly<Record<number, number>>) {
  line().sent.length = 0;
  const cannon = stage.scene!.findBelow(`battery${OWN}`)!.get(SeatCannon)!;
  cannon.showSkins();
  await playTable(0.5);
  answer(statuses);
  await playTable(0.5);
  const wardrobe = stage.scene!.getBelow(LevelUpBattery)!;
  return { cannon, wardrobe, list: wardrobe.scrollView };
}

const answer = (statuses: Readonly<Record<number, number>>) =>
  line().answer(LIST, {
    items: Object.entries(statuses)
      .map(([id, status]) => ({ skinId: Number(id), status }))
      .reverse(),
  });

const PARTS = ['equipNode', 'putOnNode', 'haveNode', 'noHaveNode'] as const;
const WORN = ['equipNode', 'putOnNode'];
const OWNED = ['haveNode'];
const LOCKED = ['noHaveNode', 'lockImg'];

/** What the cards show, from left to right. */
const cards = (list: LevelUpBattery['scrollView']) =>
  [...list.items]
    .filter(({ node }) => node.active)
    .sort((a, b) => a.itemID - b.itemID)
    .map((card) => [card.cannonNode.skin, ...shownOf(card)]);

const shownOf = (card: LevelUpBatteryItem) => [
  ...PARTS.filter((part) => card[part].active),
  ...(card.lockImg.node.active ? ['lockImg'] : []),
];

test('skins stand in the order of their numbers, each with what can be done with it', async () => {
  const { list } = await openWardrobe({ 2: 1, 0: -1, 9: 0, 1: 7 });
  expect(cards(list)).toEqual([['starter', ...WORN], ['wave'], ['blossom', ...OWNED], ['emperor', ...LOCKED]]);
});

test('a skin is put on by the server, on the cannon at once, and the list stays where it is', async () => {
  const owned = Object.fromEntries(Array.from({ length: 10 }, (_, id) => [id, id === 4 ? -1 : 1]));
  const { cannon, list } = await openWardrobe(owned);
  const { offset } = list;
  const cardOf = (skin: number) => list.items.find(({ itemID }) => itemID === skin)!;
  expect([offset > 0, shownOf(cardOf(4))]).toEqual([true, WORN]);
  tap(cardOf(5).haveNode);
  await playTable(0.2);
  expect([sent(USE), cannon.figure.skin]).toMatchObject([[{ skinId: 5 }], 'starter']);
  line().answer(USE, { curSkin: 5 });
  await playTable(0.2);
  expect([shownOf(cardOf(4)), shownOf(cardOf(5)), cannon.figure.skin, list.offset]).toEqual([
    OWNED,
    WORN,
    'blaze',
    offset,
  ]);
});

test('the wardrobe makes room for the VIP privileges, and comes back with what they have brought', async () => {
  const { wardrobe, list } = await openWardrobe({ 0: -1, 1: 0 });
  bus.emit(ConstantVals.CLOSE_VIPPRIVILEGE); // the privileges were opened from elsewhere
  await playTable(1);
  tap(list.items.find(({ itemID }) => itemID === 1)!.noHaveNode.children.at(-1)!);
  await playTable(0.5);
  expect([probedViews.names(), wardrobe.node.active, sent(LIST).length]).toEqual([
    ['levelUpBattery', VipPrivilegeLayer.name],
    false,
    1,
  ]);
  PopLayerManager.closeView(VipPrivilegeLayer);
  bus.emit(ConstantVals.CLOSE_VIPPRIVILEGE);
  await playTable(0.15);
  expect([wardrobe.node.active, wardrobe.node.scale]).toEqual([true, 0]);
  await playTable(0.85);
  expect([wardrobe.node.scale, sent(LIST).length]).toEqual([1, 2]);
  answer({ 0: -1, 1: 1 });
  await playTable(0.2);
  expect(cards(list)).toEqual([
    ['starter', ...WORN],
    ['wave', ...OWNED],
  ]);
});

test('privileges that cannot be had leave the player his wardrobe', async () => {
  const { wardrobe, list } = await openWardrobe({ 0: -1, 1: 0 });
  vi.spyOn(resources, 'load').mockImplementation(async () => null);
  tap(list.items.find(({ itemID }) => itemID === 1)!.noHaveNode.children.at(-1)!);
  await playTable(1.5);
  vi.restoreAllMocks();
  expect([wardrobe.node.active, wardrobe.node.scale]).toEqual([true, 1]);
});

test('locks shake while the list rests', async () => {
  const { list } = await openWardrobe({ 0: -1, 1: 0 });
  const { lockImg } = list.items.find(({ itemID }) => itemID === 1)!;
  const seen = [lockImg.playing()];
  for (const event of ['scrollbegin', 'scrollend'] as const) {
    list.node.emit(event);
    seen.push(lockImg.playing());
  }
  expect(seen).toEqual([true, false, true]);
});

test('barrel, shot and net of a skin each look as its row says', () => {
  expect([cannonLook, shotLook, netLook].map((look) => look(77))).toEqual(['jade', 'phantom', 'blaze']);
});
