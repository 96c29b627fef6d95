// The bridge between the game and the phone's app: names, values and answers must stay the same, since older apps rely on them.
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { ConstantVals } from '#core/base/ConstantVals';
import { GlobalConfig } from '#core/base/GlobalConfig';
import { notices } from '#core/base/notices';
import { copyToClipBoard } from '#core/phone/clipboard';
import { MySdk } from '#core/phone/MySdk';
import type { NativeBridge } from '#core/phone/NativeBridge';
import { HttpUtil } from '#core/phone/qvsdk/HttpUtil';
import type { Host } from '#engine/app/host';
import { platform } from '#engine/platform';
import { takePhotoAndUpload } from '#features/account/avatar';
import { MemoryDisk } from '../tools/phone/disk';
import { PhoneFiles } from '../tools/phone/PhoneFiles';
import { clock, holdOutside, settle } from './helpers/outside';

const page = globalThis as unknown as { MySdk: Required<NativeBridge> } & Record<string, (text: string) => void>;
let bridge: Required<NativeBridge>;
const call = vi.fn<Host['call']>();
/** How Android writes that a call takes a text, or two. */
const TEXT = 'Ljava/lang/String;';
const TEXTS = 'Ljava/lang/String;Ljava/lang/String;';

function openApp(system: Host['system']) {
  const files = new PhoneFiles(new MemoryDisk());
  platform.host = { system, files, call, keepScreenOn: () => {}, restart: () => {}, end: () => {} };
}

beforeAll(async () => {
  holdOutside();
  await import('#core/phone/qvsdk/index');
  bridge = page.MySdk;
});

beforeEach(() => {
  holdOutside();
  call.mockReset();
  openApp('Android');
});

test('the launch screen makes way for the game after three seconds', async () => {
  await clock.pass(2900);
  expect(call).not.toHaveBeenCalled();
  await clock.pass(200);
  expect(call).toHaveBeenLastCalledWith('AppActivity', 'getHideLauncher', `()${TEXT}`);
});

test('the game takes over what the bridge knows', () => {
  MySdk.ins.init();
  const { ins } = MySdk;
  expect([ins.getSpreadId(), ins.getControlVersion(), ins.getNickNameFix()]).toEqual([60268635, '1.1.0.6', 'QV']);
  expect([ConstantVals.version, GlobalConfig.web_url, ins.getBatteryValue()]).toEqual([
    '1.1.0.6',
    'http://localhost',
    50,
  ]);
});

test('the button that quits ends the app, by whichever operation works on the phone', () => {
  class App {
    isOver = false;
    end() {
      this.isOver = true;
    }
  }
  class Bridge {
    isOver = false;
    endGame() {
      this.isOver = true;
    }
  }
  const [app, own] = [new App(), new Bridge()];
  platform.host = app as unknown as Host;
  for (const sdk of [null, own]) {
    MySdk.ins.sdk = sdk as unknown as NativeBridge;
    MySdk.ins.endGame();
  }
  expect([app.isOver, own.isOver]).toEqual([true, true]);
  MySdk.ins.init();
});

test.each<[string, () => void, unknown[], unknown[]]>([
  ['tells who plays', () => bridge.noticeUserId(7), ['noticeUserId', `(${TEXT})V`, '7'], ['noticeUserId:', '7']],
  [
    'counts an event',
    () => bridge.reportData('log_in', 'user_id', '7', 7),
    ['reportData', `(${TEXTS}${TEXT})V`, 'log_in', '{"key":"user_id","value":"7"}', '7'],
    ['reportData:dataV:userid:', 'log_in', '{"key":"user_id","value":"7"}', '7'],
  ],
  [
    'opens the store',
    () =>
      bridge.pay(
        7,
        'apple|google',
        6,
        1,
        '{}',
        'SC_01',
        '1',
        null,
        () => {},
        () => {},
      ),
    ['getGooglePay', `(${TEXTS}${TEXTS})${TEXT}`, 'google', '6', 'SC_01', '{}'],
    ['iosIAPPay:price:payItem:param:', 'apple', '6', 'SC_01', '{}'],
  ],
  [
    'asks for unfinished purchases',
    () => bridge.rGoogleGoods(7, () => {}),
    ['reGoogleOrder', `(${TEXT})V`, '7'],
    ['reIAPPay:', '7'],
  ],
])('the app %s', (_, act, onAndroid, onIos) => {
  act();
  expect(call).toHaveBeenLastCalledWith('AppActivity', ...onAndroid);
  openApp('iOS');
  act();
  expect(call).toHaveBeenLastCalledWith('AppController', ...onIos);
});

test('prices are asked for one after the other, and come back as the store writes them', async () => {
  const products = { SC_01: { pId: 'a1|g1' }, SC_02: { pId: 'a2' }, SC_03: { pId: 'a3|g3' } };
  const prices: string[] = [];
  bridge.gGoogleGoods(7, '', JSON.stringify(products), (price) => prices.push(price));
  const type = `(I${TEXTS})V`;
  await clock.pass(100);
  expect(call.mock.calls).toEqual([['AppActivity', 'gGoogleGoods', type, 7, 'SC_01', 'g1']]);
  await clock.pass(1000);
  expect(call.mock.calls.map((values) => values.slice(3))).toEqual([
    [7, 'SC_01', 'g1'],
    [7, 'SC_02', ''],
    [7, 'SC_03', 'g3'],
  ]);
  page.callGoogleGoods!('{"id":"SC_01"}');
  expect(prices).toEqual(['{"id":"SC_01"}']);
});

test('only the last photo that was asked for counts, and none when the player turns back', async () => {
  const paths: string[] = [];
  const ask = (file: string) => bridge.getDIYPhotoPath('/data/faces/', file, (path) => paths.push(path));
  ask('1.png');
  ask('2.png');
  await settle();
  expect(call).toHaveBeenLastCalledWith('AppActivity', 'openCamera', `(${TEXTS})${TEXT}`, '/data/faces/', '2.png');
  page.takePhotoSaveResult!('/data/faces/2.png');
  ask('3.png');
  page.takePhotoSaveResult!('fail');
  await settle();
  expect(paths).toEqual(['/data/faces/2.png']);
});

test('a new face lies in the folder that the game may write to, and is uploaded from there', async () => {
  MySdk.ins.init();
  void takePhotoAndUpload();
  await settle();
  const [, , , folder, file] = call.mock.lastCall!;
  expect(folder).toBe('/data/userHeadIcon/');
  page.takePhotoSaveResult!(`${folder}${file}`);
  await settle();
  expect(JSON.parse(String(call.mock.lastCall![3])).filePath).toBe(`${folder}${file}`);
});

test('before an upload, the app asks for a token, in which "!" stands for line breaks', () => {
  const heard: string[] = [];
  const steps = ['token', 'progress', 'success', 'failure'].map(
    (step) => (text: string) => void heard.push(`${step} ${text}`),
  );
  const spec = { filePath: 'a', fileName: 'b', endpoint: 'c', bucketName: 'd' };
  expect(bridge.getUpLoadFileOss(spec, ...steps)).toBe(false);
  expect(call).toHaveBeenLastCalledWith('AppActivity', 'upLoadFileOss', `(${TEXT})V`, JSON.stringify(spec));
  page.getOsstoken!('PUT!!b');
  page.UploadOnSuccess!('b');
  expect(heard).toEqual(['token PUT\n\nb', 'success b']);
});

test('a text is copied by the page, since the app has no operation for it', async () => {
  MySdk.ins.init();
  const copy = vi.spyOn(platform, 'copy').mockResolvedValue();
  const say = vi.spyOn(notices, 'sayBriefly').mockImplementation(() => {});
  await copyToClipBoard('a code');
  expect([copy.mock.calls, say.mock.lastCall?.[1]]).toEqual([[['a code']], 'done']);
});

test('an app that does not know an operation leaves the game running', () => {
  call.mockImplementation(() => {
    throw new Error('no such operation');
  });
  bridge.noticeUserId(7);
  expect([bridge.getLogoUrl(), bridge.getLogoType()]).toEqual([null, 0]);
});

test.each([
  [200, 'text', 'text'],
  [302, 'text', 'text'],
  [404, 'text', null],
])('a service that answers %i', async (status, text, heard) => {
  platform.fetch = async () => new Response(text, { status });
  expect(await new Promise((done) => HttpUtil.getRequest('http://service', done))).toBe(heard);
});

test('an app is told in one place where the servers are', async () => {
  vi.stubEnv('VITE_WEB_URL', 'https://game');
  vi.resetModules();
  const { web_url, socket_url } = (await import('#core/base/GlobalConfig')).GlobalConfig;
  const { LOGINURL, WWWPAYURL } = (await import('#core/phone/qvsdk/Constans')).Constans;
  expect([web_url, socket_url, LOGINURL, WWWPAYURL]).toEqual([
    'https://game',
    'wss://game/socket',
    'https://game',
    'https://game',
  ]);
});
