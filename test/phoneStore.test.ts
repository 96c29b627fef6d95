// Buying in a phone's store: whatever fails between the store, the game and the server, the player gets his goods, and gets
// them once.
import { beforeEach, expect, test, vi } from 'vitest';
import { ITEM } from '#core/items/ids';
import { platform } from '#engine/platform';
import '#core/phone/qvsdk/index';
import type { NativeBridge } from '#core/phone/NativeBridge';
import { ClientCmd } from '#core/proto/ClientCmd';
import { MemoryDisk } from '../tools/phone/disk';
import { PhoneFiles } from '../tools/phone/PhoneFiles';
import { StandInPhone, type Surroundings } from '../tools/phone/StandInPhone';
import type { End } from '../tools/phone/Store';
import { Guest, openWorld } from './helpers/gameServer';
import { settle } from './helpers/outside';

const { MySdk: bridge } = globalThis as unknown as { MySdk: Required<NativeBridge> };
const PACK = 'ZS_01';
const IDS = 'deepsea.zs_01|deepsea_zs_01';

let world: ReturnType<typeof openWorld>['world'];
let anna: Guest;
/** Whose login the store is shown. */
let loggedIn: Guest['player'] | undefined;
let phone: StandInPhone;
/** After so many steps, the app is killed: nothing answers any more. */
let steps = Number.POSITIVE_INFINITY;
const forever = new Promise<never>(() => {});
const step = () => (steps-- > 0 ? undefined : forever);

/** A request to the server, which can fail before the server has read it, or after. */
async function reach<T>(work: () => T) {
  await step();
  const answer = work();
  await step();
  return answer;
}

const answer = (name: string, text: string) =>
  (globalThis as unknown as Record<string, (text: string) => void>)[name]!(text);

/** Starts the app again. The store still has its unfinished purchases. */
function start(more: Partial<Surroundings> = {}) {
  phone = new StandInPhone(new PhoneFiles(new MemoryDisk()), {
    system: 'Android',
    storage: platform.storage,
    ask: (page, fields) => reach(() => world.pages[page]!(new URLSearchParams(fields), world, loggedIn, 'en') as never),
    choose: async () => 'pay',
    answer,
    photo: async () => undefined,
    upload: async () => false,
    keepScreenOn: () => {},
    restart: () => {},
    end: () => {},
    ...more,
  });
  platform.host = phone;
  bridge.noticeUserId(anna.player.id);
}

/** Waits until all promises have gone on that don't depend on the clock. */
async function settled() {
  for (let turn = 0; turn < 30; turn++) await settle();
}

/** Buys a product, and returns what the game was told in the end. */
async function buy({ product = PACK, ids = IDS, price = 6, user = anna.player.id, extra = '{"a":"b|c&d=+"}' } = {}) {
  const done = vi.fn();
  bridge.pay(user, ids, price, 60268635, extra, product, '1', null, () => {}, done);
  await settled();
  return done.mock.calls;
}

async function logInAgain() {
  bridge.rGoogleGoods(anna.player.id, () => {});
  await settled();
}

/** From now on, the pay service accepts no proof. */
function refuseProofs() {
  const { fetch } = platform;
  platform.fetch = async (url, options) =>
    url.includes('notify') ? new Response('{"status":"fail","msg":"Ask the service"}') : fetch(url, options);
}

const credits = (guest = anna) => guest.heardOf(ClientCmd.HALL_MALL_PAY_SUCCESS).map(({ jfdId }) => jfdId);

beforeEach(() => {
  for (const level of ['info', 'warn'] as const) vi.spyOn(console, level).mockImplementation(() => {});
  platform.storage.removeItem('phoneStore');
  steps = Number.POSITIVE_INFINITY;
  world = openWorld().world;
  anna = new Guest(world, 'anna');
  loggedIn = anna.player;
  platform.fetch = (url, options) =>
    reach(() => {
      const answer = world.forms[new URL(url).pathname]!(new URLSearchParams(String(options!.body)), world);
      return new Response(JSON.stringify(answer));
    });
  start();
});

test.each(['Android', 'iOS'] as const)(
  'on %s, a purchase survives a kill at each step, and is paid once',
  async (system) => {
    let kills = 0;
    for (let life = 0; ; life++) {
      start({ system });
      steps = life;
      const told = await buy();
      const isKilled = steps < 0;
      steps = Number.POSITIVE_INFINITY;
      if (isKilled) {
        kills++;
        start({ system });
        await logInAgain();
      } else {
        expect(told).toEqual([[undefined]]);
      }
      expect([credits().length, phone.store.unfinished]).toEqual([life + 1, []]);
      if (!isKilled) break;
    }
    expect(kills).toBe(6);
  },
);

test('a pack that was paid a second time brings the worth of the money', async () => {
  const growthPack = { product: 'CZ_01', ids: 'deepsea.cz_01|deepsea_cz_01', price: 68 };
  const before = anna.player.count(ITEM.diamond);
  await buy(growthPack);
  expect(anna.player.count(ITEM.diamond)).toBe(before);
  await buy(growthPack);
  expect(anna.player.count(ITEM.diamond)).toBe(before + 680);
});

test.each<[string, End, number, unknown[]]>([
  ['answers twice', 'twice', 1, [[undefined], [undefined]]],
  ['declines', 'refuse', 0, [[undefined]]],
  ['says nothing', 'lost', 0, []],
])('a store that %s', async (_, end, count, told) => {
  start({ choose: async () => end });
  expect([await buy(), credits().length]).toEqual([told, count]);
  await logInAgain();
  expect([credits().length, phone.store.unfinished]).toEqual([end === 'refuse' ? 0 : 1, []]);
});

test('late news of one purchase does not pay for the next', async () => {
  let answerLater = () => {};
  start({ answer: (name, text) => void (answerLater = () => answer(name, text)) });
  await buy();
  const late = answerLater;
  start({ choose: () => forever });
  await buy({ product: 'JB_02', ids: 'deepsea.jb_02|deepsea_jb_02', price: 30 });
  late();
  await settled();
  expect(credits()).toEqual([]);
  await logInAgain();
  expect(credits()).toEqual([PACK]);
});

test.each(['Android', 'iOS'] as const)('on %s, an old purchase that is settled ends no new one', async (system) => {
  start({ system, choose: async () => 'lost' });
  await buy();
  let pay = (_end: End) => {};
  start({ system, choose: () => new Promise((resolve) => (pay = resolve)) });
  const done = vi.fn();
  bridge.pay(anna.player.id, 'deepsea.jb_02|deepsea_jb_02', 30, 60268635, '', 'JB_02', '1', null, () => {}, done);
  await logInAgain();
  expect([credits(), done.mock.calls.length]).toEqual([[PACK], 0]);
  pay('pay');
  await settled();
  expect([credits(), done.mock.calls.length]).toEqual([[PACK, 'JB_02'], 1]);
});

test.each(['Android', 'iOS'] as const)(
  'on %s, the same product as an old purchase arrives, too, when that is settled meanwhile',
  async (system) => {
    start({ system, choose: async () => 'lost' });
    await buy();
    let pay = (_end: End) => {};
    start({ system, choose: () => new Promise((resolve) => (pay = resolve)) });
    await buy();
    await logInAgain();
    pay('pay');
    await settled();
    expect([credits(), phone.store.unfinished]).toEqual([[PACK, PACK], []]);
  },
);

test('on iOS, the player reads why a purchase is refused, also when an old one of the same product was settled meanwhile', async () => {
  const system = 'iOS';
  start({ system, choose: async () => 'lost' });
  await buy();
  let pay = (_end: End) => {};
  start({ system, choose: () => new Promise((resolve) => (pay = resolve)) });
  const done = vi.fn();
  bridge.pay(anna.player.id, IDS, 6, 60268635, '', PACK, '1', null, () => {}, done);
  await logInAgain();
  refuseProofs();
  pay('pay');
  await settled();
  expect([credits(), done.mock.calls]).toEqual([[PACK], [[undefined], ['Ask the service']]]);
});

test('what was paid before its price changed arrives', async () => {
  await buy({ price: 5 });
  expect(credits()).toEqual([PACK]);
});

test('orders that others place in the name of a player do not touch his own', async () => {
  const { fetch } = platform;
  platform.fetch = async (url, options) => {
    const order = { body: `userid=${anna.player.id}&payItem=${PACK}&paymoney=6` };
    const isProof = url.includes('notify');
    for (let i = 0; isProof && i < 20; i++) await fetch('http://localhost/index.php/Pay/Getorder/index.php', order);
    return fetch(url, options);
  };
  await buy();
  expect(credits()).toEqual([PACK]);
});

test.each(['Android', 'iOS'] as const)('on %s, the player reads why an old purchase is refused', async (system) => {
  start({ system, choose: async () => 'lost' });
  const done = vi.fn();
  bridge.pay(anna.player.id, IDS, 6, 60268635, '', PACK, '1', null, () => {}, done);
  await settled();
  refuseProofs();
  await logInAgain();
  expect([done.mock.calls, phone.store.unfinished.length]).toEqual([[['Ask the service']], 1]);
});

test('a player gets what he has paid, also if another one has logged in on the phone', async () => {
  start({ choose: async () => 'lost' });
  await buy();
  const ben = new Guest(world, 'ben');
  loggedIn = ben.player;
  bridge.noticeUserId(ben.player.id);
  bridge.rGoogleGoods(ben.player.id, () => {});
  await settled();
  expect([credits(), credits(ben)]).toEqual([[PACK], []]);
});

test('however much somebody buys, and whatever number the store gives it, his books stay small', () => {
  const { settled } = anna.player.keep('phonePay', () => ({ settled: [] as string[] }));
  settled.push(...Array.from({ length: 1000 }, (_, i) => `GPA.${i}`));
  const { length } = JSON.stringify(settled);
  const sold = JSON.stringify({ orderId: 'x'.repeat(5000), productId: 'deepsea_zs_01', userId: anna.player.id });
  const { data, seal } = world.pages.phoneStore!(new URLSearchParams({ data: sold }), world, anna.player, 'en') as {
    data: string;
    seal: string;
  };
  const proof = { INAPP_PURCHASE_DATA: data, INAPP_DATA_SIGNATURE: seal, payItem: PACK, userid: `${anna.player.id}` };
  for (let shown = 0; shown < 2; shown++)
    world.forms['/index.php/pay/notify/notify_60268635']!(new URLSearchParams(proof), world);
  expect([credits(), JSON.stringify(settled).length < length + 200]).toEqual([[PACK], true]);
});

test('nobody buys in the name of another', async () => {
  const { player } = new Guest(world, 'eve');
  for (loggedIn of [undefined, player]) await buy();
  expect([credits(), phone.store.unfinished.length]).toEqual([[], 2]);
});

test('an app without a store ends the wait at once', async () => {
  start({ lacks: ['getGooglePay'] });
  expect(await buy()).toEqual([[undefined]]);
});

test.each<[string, (fields: URLSearchParams) => void]>([
  ['for another product', (fields) => fields.set('payItem', 'JB_02')],
  ['for another player', (fields) => fields.set('userid', String(new Guest(world, 'eve').player.id))],
  ['that was changed', (fields) => fields.set('INAPP_PURCHASE_DATA', `${fields.get('INAPP_PURCHASE_DATA')} `)],
  ['that nobody has signed', (fields) => fields.delete('INAPP_DATA_SIGNATURE')],
])('a proof %s brings nothing', async (_, change) => {
  const fetch = platform.fetch;
  platform.fetch = (url, options) => {
    const fields = new URLSearchParams(String(options!.body));
    if (url.includes('notify')) change(fields);
    return fetch(url, { body: fields.toString() });
  };
  await buy();
  expect([credits(), phone.store.unfinished.length]).toEqual([[], 1]);
});
