// The bag, the warehouse and safe boxes on a real server: each item is in one place, whoever asks for it, even if the server is
// killed.
import { readFileSync, writeFileSync } from 'node:fs';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { ITEM } from '#core/items/ids';
import { ClientCmd as Cmd } from '#core/proto/ClientCmd';
import type { Command, RequestFields } from '#core/proto/messages';
import { open } from '#server';
import { wordsIn } from '#server/core/refusal';
import { BareClient } from '../helpers/bareClient';
import { readCodes } from '../helpers/sentCodes';

const SAVE = `/tmp/bag-server-test-${process.pid}.json`;
const DAY = 86_400_000;
const PASSWORD = 'reef42';
const WARHEADS = 12;
const OWNED = { [ITEM.bronzeWarhead]: WARHEADS, [ITEM.redCrystal]: 25, [ITEM.friendEnvelope]: 2, [ITEM.diamond]: 100 };

let server: Awaited<ReturnType<typeof open>>;
let now: number;

async function start() {
  server = await open({ seed: 1, vip: 4, cannon: 100, balances: OWNED, save: SAVE });
  Object.assign(server.world, { now: () => now });
}

/** Kills the server right after its last answer, and starts it again. */
async function kill() {
  const written = readFileSync(SAVE);
  await server.close();
  writeFileSync(SAVE, written);
  await start();
}

beforeEach(async () => {
  now = Date.UTC(2026, 11, 23, 4);
  writeFileSync(SAVE, '{}');
  await start();
});
afterEach(() => server.close());

class Somebody extends BareClient {
  constructor() {
    super(() => server.port);
  }

  async refused<C extends Command>(cmd: C, fields?: RequestFields<C>) {
    return (await this.post(cmd, fields)).refused;
  }

  openWarehouse(passWord = PASSWORD) {
    return this.post(Cmd.READ_ITEMS_STORANGE, { passWord, type: 0 });
  }

  move(type: number, items: string) {
    return this.post(Cmd.IN_OUT_USER_ITEMS_STORANGE, { type, items });
  }

  async fillBox(...items: { id: number; count: number }[]) {
    return (await this.post(Cmd.REQ_SECURITYBOX_PUTITEMS, { items })).answer?.code ?? '';
  }

  async bag(item: number) {
    const { answer } = await this.post(Cmd.BACKPACK_INFORMATION_DISPLAY);
    return answer!.item.find(({ toolsId }) => toolsId === item)?.count ?? 0;
  }
}

async function visitor(name: string) {
  const client = new Somebody();
  await client.visit(name.repeat(10));
  return client;
}

/** A player whose warehouse is open. */
async function keeper() {
  const anna = await visitor('anna');
  await anna.post(Cmd.MODIFY_SECOND_PASSWORD, { SecondPassword: PASSWORD });
  await anna.openWarehouse();
  return anna;
}

const words = (key: string) => wordsIn('zh', key);
const warheads = (count: number) => ({ id: ITEM.bronzeWarhead, count });

test('from the bag to the warehouse, a safe box and a friend, as many stay there after each step and each kill', async () => {
  const [anna, ben] = [await keeper(), await visitor('ben')];
  const { bronzeWarhead } = ITEM;
  /** How many items are in Anna's bag, in her warehouse, and in Ben's bag. */
  const places = async () => {
    const { answer } = await anna.openWarehouse();
    const stored = answer!.item.find(({ id }) => id === bronzeWarhead)?.count ?? 0;
    return [await anna.bag(bronzeWarhead), stored, await ben.bag(bronzeWarhead)];
  };
  const steps: [what: () => Promise<unknown>, then: number[]][] = [
    [() => anna.move(1, `${bronzeWarhead},7`), [5, 7, 12]],
    [() => anna.move(-1, `${bronzeWarhead},3`), [8, 4, 12]],
  ];
  let code = '';
  steps.push(
    [async () => (code = await anna.fillBox(warheads(2), warheads(4))), [2, 4, 12]],
    [() => ben.post(Cmd.REQ_SECURITYBOX_FETCH, { code: code.toLowerCase() }), [2, 4, 18]],
    [() => ben.post(Cmd.REQ_SECURITYBOX_FETCH, { code }), [2, 4, 18]],
    [async () => (code = await anna.fillBox(warheads(2))), [0, 4, 18]],
    [() => anna.post(Cmd.REQ_SECURITYBOX_FETCH, { code }), [0, 6, 18]],
    // Ben has no warehouse, so his own box comes back to his bag
    [async () => (code = await ben.fillBox(warheads(2))), [0, 6, 18]],
  );
  for (const [step, then] of steps) {
    await step();
    expect(await places()).toEqual(then);
    await kill();
    expect(await places()).toEqual(then);
  }
  const { answer } = await anna.post(Cmd.REQ_SECURITYBOX_RECORDS);
  expect(answer!.records.map(({ status, items }) => [status, items[0]!.count])).toEqual([
    [2, 2],
    [2, 6],
  ]);
});

test('safe boxes that nobody fetches go back to the warehouse after fifteen days', async () => {
  const anna = await keeper();
  const code = await anna.fillBox(warheads(5));
  now += 14 * DAY;
  expect((await anna.post(Cmd.REQ_SECURITYBOX_RECORDS)).answer!.records[0]!.status).toBe(1);
  now += DAY;
  const ben = await visitor('ben');
  expect(await ben.refused(Cmd.REQ_SECURITYBOX_FETCH, { code })).toBe(words('safeBox_isFetched'));
  await anna.post(Cmd.REQ_SECURITYBOX_RECORDS); // asked once more, it does not come back again
  const { answer } = await anna.openWarehouse();
  expect([answer!.item, await anna.bag(ITEM.bronzeWarhead)]).toMatchObject([[warheads(5)], WARHEADS - 5]);
});

test('requests at the same time, or with impossible counts, never move more items than there are', async () => {
  const anna = await keeper();
  const id = ITEM.bronzeWarhead;
  await Promise.all(Array.from({ length: 8 }, () => anna.move(1, `${id},5`)));
  expect(await anna.bag(id)).toBe(2);
  const codes = await Promise.all(Array.from({ length: 4 }, () => anna.fillBox(warheads(2))));
  expect([codes.filter(Boolean).length, await anna.bag(id)]).toEqual([1, 0]);
  for (const items of [
    '',
    `${id}`,
    `${id},0`,
    `${id},-3`,
    `${id},1.5`,
    `${id},1e3`,
    `${id},11`,
    '100001,5',
    '100999,1',
  ])
    for (const type of [1, -1, 2]) await anna.move(type, items);
  for (const count of [0, -2, 0.5, Number.NaN, 2 ** 60]) expect(await anna.fillBox(warheads(count))).toBe('');
  expect(await anna.fillBox({ id: ITEM.redCrystal, count: 1 })).toBe('');
  const { answer } = await anna.openWarehouse();
  expect([answer!.item, await anna.bag(id)]).toMatchObject([[warheads(10)], 0]);
});

test('who has locked all his gold away is broke until he takes it out, and gets relief', async () => {
  const anna = await keeper();
  const player = server.world.accounts.all[0]!;
  const { gold } = player;
  await anna.move(1, `${ITEM.gold},${gold}`);
  expect([player.gold, (await anna.move(1, `${ITEM.gold},1`)).refused]).toEqual([0, words('common_goldNotEnough')]);
  await anna.connect();
  await anna.post(Cmd.RELIEFFUND_HAPPEN);
  expect(await anna.pushed(Cmd.SYNC_RELIEFFUND_INFO)).toMatchObject({ state: 1, daytimes: 1 });
  await anna.visit('anna'.repeat(10)); // after another login, the password can also be sent with the request itself
  const take = (passWord: string) =>
    anna.post(Cmd.IN_OUT_USER_ITEMS_STORANGE, { passWord, type: -1, items: `${ITEM.gold},00${gold}` });
  expect([(await take('guess')).refused, player.gold]).toEqual([words('InputSecPasswordLayer_error'), 0]);
  await take(PASSWORD);
  expect(player.gold).toBe(gold);
});

test('the warehouse opens only with its password, once for each login, and guesses wait', async () => {
  const ben = await visitor('ben');
  const blind = { passWord: PASSWORD, type: 1, items: `${ITEM.bronzeWarhead},1` };
  expect(await ben.refused(Cmd.IN_OUT_USER_ITEMS_STORANGE, blind)).toBe(words('warehouse_noPassword'));
  const anna = await keeper();
  await anna.move(1, `${ITEM.bronzeWarhead},1`);
  await kill(); // after a restart, the player is still logged in
  expect((await anna.move(0, '')).answer?.item).toMatchObject([warheads(1)]);
  await anna.visit('anna'.repeat(10)); // another login of the same account
  expect((await anna.move(0, '')).refused).toBe(words('warehouse_locked'));
  expect(await anna.refused(Cmd.REQ_SECURITYBOX_RECORDS)).toBe(words('warehouse_locked'));
  const guesses = await Promise.all(Array.from({ length: 30 }, (_, i) => anna.openWarehouse(`guess${i}`)));
  const heard = guesses.filter(({ answer }) => answer);
  expect(heard.map(({ answer }) => [answer!.retCode, answer!.item])).toEqual(heard.map(() => [2, []]));
  expect([heard.length, (await anna.openWarehouse()).refused]).toEqual([5, words('login_tooOften')]);
  now += 5 * 60_000;
  expect((await anna.openWarehouse()).answer!.item).toMatchObject([warheads(1)]);
  expect(readFileSync(SAVE, 'utf8')).not.toContain(PASSWORD);
});

test('another password takes the old one, or a code to the own address', async () => {
  const sent = readCodes();
  const anna = await keeper();
  const change = (proof: object) => anna.refused(Cmd.MODIFY_SECOND_PASSWORD, { SecondPassword: 'shell77', ...proof });
  expect(await change({})).toBe(words('warehouse_wrongOld'));
  expect(await change({ code: '123456' })).toBeTruthy();
  expect(await anna.refused(Cmd.MODIFY_SECOND_PASSWORD, { SecondPassword: 'short', oldSecondPassword: PASSWORD })).toBe(
    words('password_limit'),
  );
  expect(await change({ oldSecondPassword: PASSWORD })).toBeUndefined();
  expect((await anna.openWarehouse('shell77')).answer!.retCode).toBe(1);

  const emailAddress = 'anna@sea.org';
  await anna.post(Cmd.SEND_EMAIL_CODE, { emailAddress });
  await anna.post(Cmd.CHECK_EMAIL_CODE, { emailAddress, code: sent(emailAddress) });
  now += 2 * 60_000;
  await anna.post(Cmd.SEND_PHONE_CODE, { phoneNumber: emailAddress });
  const forgotten = { SecondPassword: PASSWORD, code: sent(emailAddress) };
  expect(await anna.refused(Cmd.MODIFY_SECOND_PASSWORD, forgotten)).toBeUndefined();
  expect((await anna.openWarehouse()).answer!.retCode).toBe(1);
});

test('of a hundred guessed codes, only a few are checked, and the player can still take back his own boxes', async () => {
  const [anna, ben] = [await keeper(), await visitor('ben')];
  const code = await anna.fillBox(warheads(3));
  const guess = (_: unknown, i: number) => ben.refused(Cmd.REQ_SECURITYBOX_FETCH, { code: `GUESS${10_000 + i}` });
  const answers = await Promise.all(Array.from({ length: 100 }, guess));
  expect(answers.filter((answer) => answer === words('giftCode_wrong'))).toHaveLength(20);
  expect(await ben.refused(Cmd.REQ_SECURITYBOX_FETCH, { code })).toBe(words('giftCode_tooMany'));
  expect((await anna.post(Cmd.REQ_SECURITYBOX_FETCH, { code })).answer).toMatchObject({ isReturned: true });
});

// what can be done with an item
const BUY = 1;
const SELL = 2;
const COMPOSE = 3;
const RESOLVE = 4;
const USE = 7;

test.each<[string, number, number, number, Record<number, number>]>([
  ['lamps are bought for diamonds', BUY, ITEM.lamp, 3, { [ITEM.lamp]: 3, [ITEM.diamond]: -30 }],
  ['warheads are sold for gold', SELL, ITEM.bronzeWarhead, 2, { [ITEM.bronzeWarhead]: -2 }],
  ['crystals become essence', RESOLVE, ITEM.redCrystal, 2, { [ITEM.redCrystal]: -20, [ITEM.essence]: 2 }],
  ['envelopes hold tickets', USE, ITEM.friendEnvelope, 2, { [ITEM.friendEnvelope]: -2, [ITEM.ticket]: 10 }],
  [
    'two small warheads make a greater one',
    COMPOSE,
    ITEM.bronzeWarhead,
    3,
    { [ITEM.bronzeWarhead]: -6, [ITEM.silverWarhead]: 3 },
  ],
  ['crystals make nothing greater', COMPOSE, ITEM.redCrystal, 1, {}],
  ['more than he has', RESOLVE, ITEM.redCrystal, 3, {}],
  ['more than he can pay', BUY, ITEM.lamp, 11, {}],
  ['a horn needs a higher VIP level', BUY, ITEM.horn, 1, {}],
  ['less than none', SELL, ITEM.bronzeWarhead, -1, {}],
  ['half of one', SELL, ITEM.bronzeWarhead, 0.5, {}],
  ['so many that sums go wrong', BUY, ITEM.lamp, 2 ** 53, {}],
  ['packs of levels open by themselves', USE, 100060, 1, {}],
  ['gold is not for sale', BUY, ITEM.gold, 1, {}],
])('%s', async (_, type, itemId, count, changed) => {
  const anna = await visitor('anna');
  const { saved } = server.world.accounts.all[0]!;
  saved.items[100060] = 1;
  const before = { ...saved.items };
  const { answer } = await anna.post(Cmd.SPECIAL_ITEM_HANDLE, { type, itemId, count });
  expect(!!answer?.result).toBe(Object.keys(changed).length > 0);
  const { [ITEM.gold]: gold, ...rest } = saved.items;
  expect(rest).toMatchObject(
    Object.fromEntries(Object.entries(changed).map(([id, by]) => [id, (before[id] ?? 0) + by])),
  );
  expect(gold! > before[ITEM.gold]!).toBe(type === SELL && !!answer);
  if (!answer) expect(saved.items).toEqual(before);
});

test('a prize that a balance has no room for is not lost, and comes in when something is spent', async () => {
  await visitor('anna');
  const player = server.world.accounts.all[0]!;
  const most = Number.MAX_SAFE_INTEGER;
  player.trade({ [ITEM.gold]: most - player.gold - 5 });
  expect(player.give([[ITEM.gold, 12]]).score).toBe(most);
  server.world.accounts.save();
  await kill();
  const again = server.world.accounts.all[0]!;
  const balances = [-4, -1, -10, 3].map((change) => again.trade({ [ITEM.gold]: change }).score);
  expect(balances).toEqual([most, most, most - 8, most - 5]);
});
