// Codes and invitations: a gift comes once, to whom it is meant for.
import { expect, test } from 'vitest';
import { GIFT_CODES, MAGAZINE_CODE } from '../server/tables/giftCodes';
import { ITEM } from '../server/tables/ids';
import { NEWCOMER_GIFT } from '../server/tables/invitation';
import { inviteCodeOf } from '../src/invitation/inviteCode';
import { ClientCmd } from '../src/proto/ClientCmd';
import { Guest, openWorld } from './gameServer';

const { EXCNANGE_CODE_PACK: REDEEM, CODE_RED_PACK: ENTER, USER_EMAIL_INFO } = ClientCmd;
const { CODE_RED_PACK_PEOPLE_COUNT: HUB, CODE_RED_PACK_TASK: TASKS, CODE_RED_PACK_TASK_REWARD: CLAIM } = ClientCmd;

function arrive(...names: string[]) {
  const { world, clock } = openWorld();
  return { clock, world, guests: names.map((name) => new Guest(world, name)) };
}

test('a code brings its gift once to each player, however it is written', () => {
  const [anna, ben] = arrive('anna', 'ben').guests as [Guest, Guest];
  const before = anna.player.count(ITEM.ticket);
  const { rewards } = anna.ask(REDEEM, { exchangeCoding: MAGAZINE_CODE.toLowerCase() });
  expect([rewards.length, anna.player.count(ITEM.ticket) - before]).toEqual([3, 20]);
  expect(anna.refused(REDEEM, { exchangeCoding: MAGAZINE_CODE })).toBe('giftCode_used');
  expect(ben.refused(REDEEM, { exchangeCoding: MAGAZINE_CODE })).toBeUndefined();
});

test('codes end, run out, and cannot be guessed all day', () => {
  const { clock, world, guests } = arrive('anna');
  const anna = guests[0]!;
  const { gold } = anna.player;
  expect(anna.refused(REDEEM, { exchangeCoding: 'OLDNEWS' })).toBe('giftCode_over');
  Object.assign(
    world.shared.keep('giftCodes', () => ({})),
    { FIRST100: 100 },
  );
  expect(anna.refused(REDEEM, { exchangeCoding: 'FIRST100' })).toBe('giftCode_allTaken');
  for (let i = 0; i < 20; i++) expect(anna.refused(REDEEM, { exchangeCoding: `guess${i}` })).toBe('giftCode_wrong');
  expect([anna.refused(REDEEM, { exchangeCoding: 'DEEPSEA' }), anna.player.gold]).toEqual(['giftCode_tooMany', gold]);
  clock.now += 86400_000;
  expect(anna.refused(REDEEM, { exchangeCoding: 'DEEPSEA' })).toBeUndefined();
});

test('the window can send every gift code, and none is taken for that of a safe box', () => {
  for (const code of GIFT_CODES.keys()) {
    expect(code).toMatch(/^[A-Z\d()]{4,24}$/);
    expect(code).not.toHaveLength(10);
  }
});

test('the first finished task brings the magazine with its code', () => {
  const anna = arrive('anna').guests[0]!;
  const letters = () => anna.ask(USER_EMAIL_INFO, null).item.filter(({ content }) => content.includes(MAGAZINE_CODE));
  const before = letters().length;
  for (const taskId of ['a', 'b']) anna.player.did('finishedTask', { taskId });
  expect([before, letters().length]).toEqual([0, 1]);
});

test('a newcomer enters one friend’s code, and the friend is rewarded as he grows', () => {
  const [anna, ben, carl] = arrive('anna', 'ben', 'carl').guests as [Guest, Guest, Guest];
  const enter = (guest: Guest, friend: Guest) => guest.refused(ENTER, { redPackCode: inviteCodeOf(friend.player.id) });
  expect([enter(ben, ben), ben.refused(ENTER, { redPackCode: '99999999' })]).toEqual([
    'redbag_input_equal',
    'invite_wrong',
  ]);
  const before = ben.player.count(ITEM.ticket);
  expect([enter(ben, anna), enter(ben, carl), enter(anna, ben)]).toEqual([undefined, 'invite_used', 'invite_circle']);
  expect(ben.player.count(ITEM.ticket) - before).toBe(NEWCOMER_GIFT[0]![1]);
  expect(anna.ask(HUB, null)).toMatchObject({ inviteCount: 1, isNewPlayer: 0 });

  const first = () => anna.ask(TASKS, null).task[0]!;
  expect([first().status, anna.refused(CLAIM, { taskId: 1 })]).toEqual([0, 'common_serverError']);
  ben.player.saved.unlockedCannon = 10;
  expect(first().status).toBe(1);
  anna.ask(CLAIM, { taskId: 1 });
  expect([first().status, anna.refused(CLAIM, { taskId: 1 })]).toEqual([-1, 'common_serverError']);
});

test('after a week nobody is a newcomer any more', () => {
  const { clock, guests } = arrive('anna', 'ben');
  const [anna, ben] = guests as [Guest, Guest];
  clock.now += 8 * 86400_000;
  expect(anna.ask(HUB, null).isNewPlayer).toBe(1);
  expect(anna.refused(ENTER, { redPackCode: inviteCodeOf(ben.player.id) })).toBe('redbag_oldplayer');
});
