// Packs that pay out bit by bit: what can be claimed when, that each prize is paid once, and how the prizes are sorted.
import { expect, test } from 'vitest';
import { ITEM } from '#core/items/ids';
import { ClientCmd } from '#core/proto/ClientCmd';
import { firstColumn, growthStages } from '#features/giftPacks/value/growthStages';
import { planOrder } from '#features/giftPacks/value/InvestmentPage';
import { GROWTH_STAGES, INVESTMENTS } from '#server/features/giftPacks/plans';
import { cannonLadder } from '#server/tables/cannons';
import { itemRow } from '#server/tables/items';
import { goods } from '#server/tables/shop';
import { Guest, openWorld } from './helpers/gameServer';

const { ACTIVITY_ONLY_INFO: INFO, ACTIVITY_ONLY_REWARD: CLAIM, SUPER_PACK_LIST } = ClientCmd;
// ids of activities
const GROWTH = 301;
const INVESTMENT = 302;
const DAY = 24 * 3600_000;

function arrive(unlockedCannon = 1) {
  const { world, clock } = openWorld();
  const anna = new Guest(world, 'anna');
  anna.player.saved.unlockedCannon = unlockedCannon;
  const buy = (product: string) =>
    world.pages.standInStore!(new URLSearchParams({ product }), world, anna.player, 'zh') as { message: string };
  const claim = (activityId: number, what: object) => {
    const body = { activityId, ...what };
    const refusal = anna.refused(CLAIM, body);
    return refusal ?? 'given';
  };
  const statuses = (activityId: number, type = '') =>
    anna
      .ask(INFO, { activityId })
      .ctivityBaseInfo.filter((row) => !type || row.type === type)
      .map(({ status }) => status);
  return { anna, clock, buy, claim, statuses };
}

test('each cannon brings its gift once; the greater ones only to those who have bought the pack', () => {
  const { anna, buy, claim } = arrive(30);
  const paid = { stage: 1, str: 'CZ_01' };
  expect([claim(GROWTH, { stage: 1 }), claim(GROWTH, { stage: 1 })]).toEqual(['given', 'activity_claimed']);
  expect([claim(GROWTH, { stage: 3 }), claim(GROWTH, paid)]).toEqual(['activity_ahead', 'activity_ahead']);
  buy('CZ_01');
  const before = { ...anna.player.saved.items };
  expect([claim(GROWTH, paid), claim(GROWTH, { type: 1 }), claim(GROWTH, { type: 1 })]).toEqual([
    'given',
    'given',
    'activity_ahead',
  ]);
  const gained = [ITEM.gold, ITEM.diamond].map((item) => anna.player.count(item) - (before[item] ?? 0));
  expect(gained).toEqual([10_000, 80]); // the free prize of the second stage, and the paid prizes of both
  expect([claim(GROWTH, { stage: 1, str: '2' }), claim(999, { stage: 1 })]).toEqual([
    'activity_ahead',
    'common_notOpen',
  ]);
});

test.each([
  [100, 'ZP_01'],
  [499, 'ZP_01'],
  [500, 'ZP_02'],
  [1000, 'ZP_03'],
])('with a cannon of %i the way to a greater one names the pack that is offered: %s', (cannon, pack) => {
  const rows = growthStages(arrive(cannon).anna.ask(INFO, { activityId: GROWTH }).ctivityBaseInfo);
  expect(rows.find(({ isGreat, isReached }) => isGreat && !isReached)?.paid.jump).toBe(pack);
});

test('an investment pays back day by day, waits for those who miss one, and is sold once', () => {
  const { anna, clock, buy, claim, statuses } = arrive();
  expect(statuses(INVESTMENT, 'CZ_02')).toEqual([0, 0, 0, 0, 0, 0, 0]);
  expect(claim(INVESTMENT, { stage: 2 })).toBe('activity_ahead');
  const before = anna.player.gold;
  buy('CZ_02');
  buy('CZ_02');
  expect([anna.player.gold - before, statuses(INVESTMENT, 'CZ_02')]).toEqual([300_000, [-1, 0, 0, 0, 0, 0, 0]]);
  clock.now += 2 * DAY;
  expect([claim(INVESTMENT, { stage: 1 }), claim(INVESTMENT, { stage: 3 })]).toEqual(['activity_ahead', 'given']);
  expect(statuses(INVESTMENT, 'CZ_02')).toEqual([-1, 1, -1, 0, 0, 0, 0]);
  expect([claim(INVESTMENT, { stage: 9 }), statuses(INVESTMENT, 'CZ_03')[0]]).toEqual(['activity_ahead', 0]);
});

test('clients find both packs by their type', () => {
  const { LoginQueryActivity: list } = arrive().anna.ask(SUPER_PACK_LIST, null);
  expect(list.map(({ activityType }) => activityType)).toEqual([GROWTH, INVESTMENT]);
});

test.each([
  ['not bought', [0, 0, 0, 0], [0, 1, 2, 3]],
  ['the second day is due', [-1, 1, 0, 0], [1, 2, 3, 0]],
  ['nothing is due today', [-1, -1, -1, 0], [2, 3, 1, 0]],
  ['all is claimed', [-1, -1, -1, -1], [3, 2, 1, 0]],
])('an investment begins with the day that matters: %s', (_, states, order) => {
  const days = states.map((status, day) => ({ status, day }));
  expect(planOrder(days).map(({ day }) => day)).toEqual(order);
});

test('the growth pack begins before the first prize that is ready, and survives words that it cannot read', () => {
  const rows = (ready: number, paid = -1) =>
    growthStages(
      Array.from({ length: 9 }, (_, i) => ({
        taskId: i + 1,
        type: '1',
        status: Number(i === ready) - Number(i < ready),
        text: i === paid ? '{"status":1}' : 'broken',
        awards: [],
      })) as never,
    );
  expect([firstColumn(rows(5)), firstColumn(rows(5, 3)), firstColumn(rows(9, 4)), firstColumn([])]).toEqual([
    4, 2, 0, 0,
  ]);
});

test('items, cannons and products that the packs name exist', () => {
  const given = [
    ...INVESTMENTS.flatMap(({ days }) => days),
    ...GROWTH_STAGES.flatMap(({ free, paid }) => [free, paid]),
  ];
  expect(given.flat().filter(([item]) => !itemRow(item))).toEqual([]);
  expect(GROWTH_STAGES.filter(({ multiple }) => !cannonLadder.includes(multiple))).toEqual([]);
  const sold = [...GROWTH_STAGES.flatMap(({ jump }) => jump ?? []), ...INVESTMENTS.map(({ id }) => id)];
  expect(sold.filter((id) => !goods(id))).toEqual([]);
});
