// Gift codes: each brings its gift once, and nobody finds one by guessing.
import { expect, test } from 'vitest';
import { ITEM } from '#core/items/ids';
import { ClientCmd } from '#core/proto/ClientCmd';
import { boxOf } from '#server/core/mailBox';
import { GIFT_CODES, MAGAZINE_CODE } from '#server/features/codes/giftCodes';
import { Guest, openWorld } from './helpers/gameServer';

const { EXCNANGE_CODE_PACK: REDEEM } = ClientCmd;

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
  const letters = () => boxOf(anna.player).mails.filter(({ params }) => params?.includes(MAGAZINE_CODE));
  const before = letters().length;
  for (const taskId of ['a', 'b']) anna.player.did('finishedTask', { taskId });
  expect([before, letters().length]).toEqual([0, 1]);
});
