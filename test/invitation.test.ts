// Inviting friends: a newcomer can enter one friend's code, and both get something for it.
import { expect, test } from 'vitest';
import { ITEM } from '#core/items/ids';
import { ClientCmd } from '#core/proto/ClientCmd';
import { DAILY_CATCH, inviteCodeOf } from '#features/invitation/inviteCode';
import { NEWCOMER_GIFT } from '#server/features/invitation/stages';
import { Guest, openWorld } from './helpers/gameServer';

const { CODE_RED_PACK: ENTER, CODE_RED_PACK_PEOPLE_COUNT: HUB } = ClientCmd;
const { CODE_RED_PACK_TASK: TASKS, CODE_RED_PACK_TASK_REWARD: CLAIM } = ClientCmd;

function arrive(...names: string[]) {
  const { world, clock } = openWorld();
  return { clock, guests: names.map((name) => new Guest(world, name)) };
}

test('a newcomer enters one friend’s code, and the friend is rewarded as he grows', () => {
  const { clock, guests } = arrive('anna', 'ben', 'carl');
  const [anna, ben, carl] = guests as [Guest, Guest, Guest];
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
  const days = [0, DAILY_CATCH - 1, DAILY_CATCH].map((fish) => {
    ben.player.saved.unlockedCannon = 10;
    for (let i = 0; i < fish; i++) ben.player.did('caught', { room: 1, fishType: 4, multiple: 2, score: 2 });
    const sameDay = first().status;
    clock.now += 86400_000;
    return [sameDay, first().status];
  });
  expect(days).toEqual([
    [0, 0],
    [0, 0],
    [0, 1],
  ]);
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
