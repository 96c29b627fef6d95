// The tables of the server fit together: everything that they name exists, all cannons and levels can be reached, and there is
// a room for every player.
import { expect, test, vi } from 'vitest';
import { TaskType } from '#core/base/tasks';
import { spread } from '#core/fish/byRoom';
import { ITEM } from '#core/items/ids';
import { LevelManager } from '#core/items/LevelManager';
import { readPrice } from '#core/items/prices';
import { Vip } from '#core/items/Vip';
import { HttpUtil } from '#core/line/HttpUtil';
import { NewTaskConf } from '#features/tasks/NewTaskConf';
import type { Language } from '#server/core/refusal';
import { say, sayIn } from '#server/core/translate';
import tables from '#server/features/configTables';
import { SPIN_COST, WHEEL } from '#server/features/shop/vipWheelPrizes';
import { type Items, readItems } from '#server/tables/amounts';
import { CANNONS, cannonLadder, nextCannon } from '#server/tables/cannons';
import { ITEMS, itemRow } from '#server/tables/items';
import { keyed } from '#server/tables/keyed';
import { LEVELS, levelOf, TOP_LEVEL } from '#server/tables/levels';
import { DRAW_TABLE, stageRows } from '#server/tables/lottery';
import { multiplesOf, ROOMS, refusalOf } from '#server/tables/rooms';
import { ROOM_PRESENTS } from '#server/tables/roomTexts';
import { PURCHASES } from '#server/tables/shop';
import { SKILLS } from '#server/tables/skills';
import { STARTING_BALANCES } from '#server/tables/start';
import { TASKS, taskRow } from '#server/tables/tasks';
import { moneyToNextVip, vipLevelOf } from '#server/tables/vip';
import { warheadOf } from '#server/tables/warheads';
import { ITEM_PICTURES } from '#ui/itemPictures';
import { reqConfigTable } from '../src/configTables';
import { openWorld } from './helpers/gameServer';
import { called, holdOutside } from './helpers/outside';

const { world } = openWorld();

const pairs = (text: string) => readItems(text).map(([id]) => id);
/** The items of all amounts in what features export: whichever are there. */
function idsBelow(value: unknown): number[] {
  if (!value || typeof value !== 'object') return [];
  const [id, count, ...others] = Object.values(value);
  const isAmount = typeof id === 'number' && typeof count === 'number' && id > FIRST_ITEM && !others.length;
  return isAmount ? [id] : Object.values(value).flatMap(idsBelow);
}
const FIRST_ITEM = 100_000;
const ofFeatures = import.meta.glob(['../server/features/**/*.ts', '!**/index.ts'], { eager: true });

const idsIn = (...lists: readonly Items[]) => lists.flat().map(([id]) => id);

test('every item that a table names is in the catalogue', () => {
  const named = {
    start: Object.keys(STARTING_BALANCES).map(Number),
    contents: ITEMS.flatMap(({ content, immediately }) => [...pairs(content), ...pairs(immediately)]),
    prices: ITEMS.flatMap(({ bPrice, sPrice, getProp }) =>
      [bPrice, sPrice, getProp].flatMap((text) => readPrice(text)?.other ?? []),
    ),
    tasks: TASKS.flatMap(({ awards }) => pairs(awards)),
    purchases: idsIn(...PURCHASES.flatMap(({ gives, cannon }) => [gives, cannon?.[1] ?? []])),
    features: idsBelow(Object.values(ofFeatures)),
    cannons: CANNONS.flatMap(({ costItems, probIncrease }) =>
      Object.keys({ ...costItems, ...probIncrease }).map(Number),
    ),
    skills: SKILLS.flatMap(({ itemCosts, itemSecondCost }) => [...pairs(itemCosts), ...pairs(itemSecondCost)]),
    lottery: Object.values(DRAW_TABLE).map(({ awardId }) => awardId),
    rooms: ROOM_PRESENTS.flatMap(({ Items }) => Items.split(',').map((entry) => Number.parseInt(entry, 10))),
  };
  for (const [table, ids] of Object.entries(named)) {
    expect(
      ids.filter((id) => !itemRow(id)),
      table,
    ).toEqual([]);
  }
});

test('no row takes the number of another one', () => {
  const rows = [{ id: 'MR_1', name: 'first' }, { id: 'MR_2' }, { id: 'MR_1', name: 'second' }];
  expect(() => keyed(rows, 'id')).toThrow(/first.*second.*both have the id MR_1/);
  expect(keyed(rows.slice(1), 'id').MR_1).toBe(rows[2]);
});

test('a list of rooms that names none of them is refused', () => {
  expect(spread('11: 1 2, 12: 4')).toEqual({ 1: '11', 2: '11', 4: '12' });
  for (const slip of ['1,2', '1 5', '']) expect(() => spread(`11: ${slip}`)).toThrow(`"${slip}"`);
  expect(() => spread('11:1 2')).toThrow('"11:1 2"');
});

test('every item has a picture', () => {
  const missing = ITEMS.filter(({ icon }) => !ITEM_PICTURES[icon.replace('icon_', '')]);
  expect(missing.map(({ name, icon }) => `${name}: ${icon}`)).toEqual([]);
});

test('tasks that follow others exist, and no item, purchase or task has the number of another one', () => {
  const followed = TASKS.filter(({ nexttask }) => /_/.test(nexttask)).map(({ nexttask }) => nexttask);
  expect(followed.filter((id) => !taskRow(id))).toEqual([]);
  for (const rows of [ITEMS, PURCHASES, TASKS]) {
    const keys = rows.map(({ id }) => id);
    expect(new Set(keys).size).toBe(keys.length);
  }
});

test('growth tasks follow their chains', () => {
  expect(taskRow('CZ_10009')).toMatchObject({
    title: '杀鱼王',
    nexttask: '0',
    describes: '累计击杀30万条鱼',
    point: 20,
    quality: 4,
    awards: '100001,10000;100016,4',
    unlocks: 4000,
  });
  // players' progress is stored by these numbers, so they must not change
  const growth = TASKS.filter(({ id }) => id.startsWith('CZ')).map(({ id }) => id);
  expect(growth).toEqual([...growth].sort());
  expect([growth[0], growth.at(-1)]).toEqual(['CZ_10001', 'CZ_10218']);
  const [draw, chest] = [taskRow('MR_10009'), taskRow('MR_10018')];
  expect([draw?.tasktype, chest?.tasktype, chest?.number]).toEqual([TaskType.draws, TaskType.dayChest, 20]);
});

test('every cannon that something asks for can be reached', () => {
  const climbed = [cannonLadder[0]!];
  for (let next = nextCannon(climbed[0]!); next; next = nextCannon(next.num)) climbed.push(next.num);
  expect(climbed).toEqual(cannonLadder);
  const wanted = [
    ...TASKS.flatMap(({ unlocks, tasktype, number }) => [unlocks, tasktype === TaskType.cannon ? number : 0]),
    ...PURCHASES.flatMap(({ cannon }) => cannon?.[0] ?? 0),
    ...ROOMS.flatMap(({ joinCannon }) => joinCannon),
    ...SKILLS.map(({ openCanon }) => openCanon),
  ];
  expect(wanted.filter((multiple) => multiple && !climbed.includes(multiple))).toEqual([]);
});

test('a classic room is open to every player, and he can pay a shot there', () => {
  for (const cannon of cannonLadder) {
    for (const gold of [1, 99, 50_000, 100_000, 199_999, 200_000, 200_001, 5_000_000, 1e9]) {
      const visitor = { vip: 0, cannon, gold, topGold: 1e9 };
      const open = ROOMS.filter((row) => row.roomType <= 4 && !refusalOf(row, visitor));
      const payable = open.filter((row) => multiplesOf(row)[0]! <= gold);
      expect(payable, `cannon ${cannon}, gold ${gold}`).not.toEqual([]);
    }
  }
  const broke = { vip: 0, cannon: 10_000, gold: 0, topGold: 1e9 };
  expect(ROOMS.some((row) => !refusalOf(row, broke))).toBe(true);
});

test('a room refuses for the first reason that holds', () => {
  const room = (roomType: number) => ROOMS.find((row) => row.roomType === roomType)!;
  const visitor = { vip: 0, cannon: 100, gold: 300_000, topGold: 300_000 };
  expect(refusalOf(room(12), visitor)).toMatchObject({ key: 'enterRoom_error7', params: [3] });
  expect(refusalOf(room(3), visitor)).toMatchObject({ key: 'enterRoom_error3', params: [300] });
  expect(refusalOf(room(1), visitor)).toMatchObject({ key: 'enterRoom_error5', params: [200_000] });
  expect(refusalOf(room(1), { ...visitor, cannon: 70 })).toBeUndefined();
  expect(refusalOf({ ...room(1), hideRelation: 2, hideVip: 0, hideCannon: 100 }, visitor)).toMatchObject({
    key: 'room_closed',
    params: [],
  });
});

/** The worth of an item in gold, by its price in the bag. */
function worth([id, count]: readonly [number, number]): number {
  if (id === ITEM.gold) return count;
  if (id === ITEM.diamond || id === ITEM.ticket) return 1000 * count;
  const price = readPrice(itemRow(id)!.bPrice);
  return count * (warheadOf(id)?.worth ?? (price ? worth([price.other, price.count]) / price.own : 0));
}

test('games of chance give back about what they cost', () => {
  const mean = (prizes: readonly { award: readonly [number, number]; weight: number }[]) =>
    prizes.reduce((sum, { award, weight }) => sum + worth(award) * weight, 0) /
    prizes.reduce((sum, { weight }) => sum + weight, 0);
  const drawn = (stage: number) =>
    mean(stageRows(stage).map((row) => ({ ...row, award: [row.awardId, row.awardCount] as const })));
  expect(drawn(1)).toBeLessThan(50); // it costs nothing, also after shots of a single coin
  const back = [2, 3, 4, 5, 6].map((stage) => drawn(stage) / stageRows(stage)[0]!.cost);
  for (const share of back) {
    expect(share).toBeGreaterThan(0.9);
    expect(share).toBeLessThan(1.15);
  }
  const noble = mean(WHEEL.map(({ item, count, weight }) => ({ award: [item, count], weight }))) / SPIN_COST;
  expect(noble).toBeGreaterThan(1); // the wheel for VIP players may pay more than it costs
  expect(noble).toBeLessThan(1.5);
});

test('experience and payments lead up their ladders', () => {
  const all = LEVELS.reduce((sum, { exp }) => sum + exp, 0);
  expect(levelOf(0)).toEqual({ curLevel: 1, curExp: 0, curTotalExp: 0 });
  expect(levelOf(LEVELS[0]!.exp)).toMatchObject({ curLevel: 2, curExp: 0 });
  expect(levelOf(all + 7)).toMatchObject({ curLevel: TOP_LEVEL, curExp: 7 });

  const paid = (payAmountSum: number, payPointSum = payAmountSum) => ({ saved: { payAmountSum, payPointSum } });
  expect([0, 9, 10, 100, 49_999, 50_000, 1e5].map((yuan) => vipLevelOf(paid(yuan)))).toEqual([0, 0, 1, 2, 7, 8, 9]);
  expect([0, 10, 19_999, 50_000].map((yuan) => moneyToNextVip(paid(yuan)))).toEqual([20, 190, 1, 0]);
});

const ask = (page: string, name: string, language: Language = 'zh') =>
  tables.pages![page]!(new URLSearchParams({ name }), world, undefined, language);

test('the pages hand out every table as JSON, and nothing under other names', () => {
  const { list } = ask('2006', '') as { list: { tableName: string; tableText: string }[] };
  const names = ['itembase', 'vip_config', 'experience', 'room_present_conf', 'taskSys_conf', 'room_tips'];
  expect(list.map(({ tableName }) => tableName)).toEqual(names.map((name) => `${name}.csv`));
  const others = Object.keys(world.tables).map(
    (name) => ask('loadConfForVersion', name) as { tableName: string; tableText: string },
  );
  for (const { tableName, tableText } of [...list, ...others]) {
    expect(Object.values(JSON.parse(tableText))[0], tableName).toBeTypeOf('object');
  }
  expect(['itembase.csv', 'hall_mall', 'toString', ''].map((name) => ask('loadConfForVersion', name))).toEqual([
    undefined,
    undefined,
    undefined,
    undefined,
  ]);
});

test('players read the tables in their language', () => {
  const inEnglish = JSON.stringify([
    ask('2006', '', 'en'),
    ...Object.keys(world.tables).map((name) => ask('loadConfForVersion', name, 'en')),
  ]);
  expect(inEnglish.match(/[^"]*[\u4e00-\u9fff][^"]*/g)).toBeNull();

  expect([say('累计击杀1万条鱼', 'zh_tw'), say('累计捕获3000条200倍以上的鱼', 'en')]).toEqual([
    '累計擊殺1萬條魚',
    'Catch 3000 fish of 200x+',
  ]);
  const mermaids = ['捕获{0}条美人鱼', '捕獲{0}條美人魚', 'Catch {0} mermaid(s)'] as const;
  expect([1, 11].map((count) => sayIn(mermaids, 'en', count))).toEqual(['Catch 1 mermaid', 'Catch 11 mermaids']);
  expect(say('<size=24>专属炮台“翡翠炮”</size>,<size=24>每日首次登录金币不足30万时补足</size>', 'en')).toBe(
    '<size=24>Exclusive Jade Cannon</size>,<size=24>Gold topped up to 300K every day</size>',
  );
  // letters and tasks were saved with these
  expect(['老友回归', '满载而归', '锁定×7', '使用{0}个', '使用{0}个{1}'].map((text) => say(text, 'en'))).toEqual([
    'Welcome Back',
    'Full Nets',
    'Lock-on×7',
    'Use {0}',
    'Use {0} × {1}',
  ]);
  expect(say('浪花1234', 'en')).toBe('浪花1234');
});

test("tables that are missing or broken in the server's answer are replaced by those of the game", async () => {
  holdOutside();
  HttpUtil.init();
  reqConfigTable();
  const vip = JSON.stringify({ 1: { level: 1 } });
  const list = [
    { tableName: 'experience.csv', tableText: '{"1":' },
    { tableName: 'vip_config.csv', tableText: vip },
  ];
  await called('2006').reply(JSON.stringify({ list }));
  await vi.waitFor(() => expect(NewTaskConf.dailyTaskInfos).not.toHaveLength(0), 10_000);
  expect(LevelManager.getLevelExp(1)).toBeGreaterThan(0);
  expect(JSON.stringify(Vip.data)).toBe(vip);
});
