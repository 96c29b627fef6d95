// A newer app on a phone: who is offered it and how, and that only apps with the maker's signature are installed.
import { beforeEach, expect, test, vi } from 'vitest';
import { HandleMsgPack } from '#core/net/HandleMsgPack';
import { MySdk } from '#core/phone/MySdk';
import { PlayerData } from '#core/player/PlayerData';
import { ClientCmd } from '#core/proto/ClientCmd';
import { FBMessage } from '#core/proto/FBMessage';
import { encodeAnswer } from '#core/proto/messages';
import { NEW_APP } from '#core/proto/RedPointID';
import { bus } from '#engine/events';
import type { Owner } from '#engine/owner';
import { platform } from '#engine/platform';
import { APP_SHOW, stage } from '#engine/stage';
import { PackageUpdateLayer } from '#features/updates/PackageUpdateLayer';
import { PackageUpdater } from '#features/updates/PackageUpdater';
import { sealApp } from '../tools/release.mjs';
import { playFrames } from './engine/stage';
import { settle } from './helpers/outside';
import { bytes, makersKey, Phone, serve, server, strangersKey, textOf } from './helpers/phone';
import { openScene, switchOff } from './helpers/scene';

const APP = 'a new app';
const answer = (more: object, key = makersKey) => ({
  status: 'success',
  updateMode: '1',
  pageUrl: 'https://maker/page',
  updateUrl: 'http://maker/app.apk',
  ...sealApp(bytes(APP), key),
  ...more,
});
const install = vi.fn<(path: string) => void>();
const done = vi.fn();

beforeEach(async () => {
  await openScene();
  install.mockReset();
  done.mockReset();
  const phone = new Phone({ 'qvconfig.json': '{"SpreadID":"60268635"}' });
  await phone.start();
  MySdk.ins.sdk = { getCheckbInstall: () => true, getInstallApp: install };
  serve({ 'app.apk': APP });
});

async function check(update: object | undefined, grayUpdate = false) {
  server.pages = update ? { Update: update } : {};
  await PackageUpdater.getInstance().checkPackageUpdate({ callback: done, grayUpdate, owner: stage.scene! });
  return stage.scene!.getBelow(PackageUpdateLayer);
}
const page = (layer?: PackageUpdateLayer) => layer?.statusList.findIndex((one) => one.active);
// pages of the window
const OFFER = 0;
const LOADS = 1;
const BY_HAND = 2;
/** The place of the switch for required updates, in the text that the server sends. */
const FORCED = 21;

test.each<[string, object | undefined, boolean, number | undefined]>([
  ['nothing new', answer({ updateMode: '0' }), false, undefined],
  ['an offer', answer({}), false, OFFER],
  ['one that must be taken', answer({ updateMode: '2' }), false, OFFER],
  ['a gray one at the start', answer({ updateMode: '3' }), false, undefined],
  ['a gray one, asked for', answer({ updateMode: '3' }), true, LOADS],
  ['one by hand', answer({ updateType: '1' }), false, BY_HAND],
  ['one without a signature', answer({ updateSign: '' }), false, BY_HAND],
  ['a service that fails', answer({ status: 'error' }), false, undefined],
  ['silence', undefined, false, undefined],
])('%s', async (_, update, asked, shown) => {
  const layer = await check(update, asked);
  expect([page(layer), done.mock.calls.length]).toEqual([shown, shown === undefined ? 1 : 0]);
  if (shown === LOADS) await expect.poll(() => install).toHaveBeenCalled();
});

test("an update that is required cannot be closed; where the game can't install apps, the download page opens", async () => {
  const layer = (await check(answer({ updateMode: '2' })))!;
  expect([layer.goToUpdateBtn.x, layer.passUpdateBtn.active, layer.manualCloseBtn.active]).toEqual([0, false, false]);
  layer.node.destroy();
  MySdk.ins.sdk = {};
  const open = vi.spyOn(platform, 'open').mockImplementation(() => {});
  const manual = (await check(answer({})))!;
  expect(page(manual)).toBe(BY_HAND);
  manual.onClickManualUpdate();
  expect(open).toHaveBeenCalledWith(
    expect.stringMatching(/^https:\/\/maker\/page\?datatype=json&gameid=7016&version=/),
  );
  manual.onClickClose();
  expect(done).toHaveBeenCalledOnce();
});

test('who asks twice gets one page, and who has gone elsewhere before the answer none', async () => {
  server.pages = { Update: answer({}) };
  const ask = (owner: Owner) =>
    PackageUpdater.getInstance().checkPackageUpdate({ callback: done, grayUpdate: true, owner });
  const page = () => stage.scene!.getBelow(PackageUpdateLayer)?.node;
  await Promise.all([ask(stage.scene!), ask(stage.scene!)]);
  page()!.destroy();
  expect(!!page()).toBe(false);

  const settings = { isValid: true };
  const { fetch } = platform;
  platform.fetch = (...question) => {
    settings.isValid = false;
    return fetch(...question);
  };
  void ask(settings);
  await expect.poll(() => settings.isValid).toBe(false);
  await settle();
  expect(!!page()).toBe(false);
});

test('who has been called away while the app was loading finds it going on', async () => {
  const { fetch } = platform;
  let goOn = () => {};
  const line = new Promise<void>((resolve) => (goOn = resolve));
  platform.fetch = async (address, options) => {
    if (address.endsWith('.apk')) await line;
    return fetch(address, options);
  };
  const open = () => check(answer({ updateMode: '3' }), true);
  (await open())!.node.destroy();
  const layer = (await open())!;
  goOn();
  await expect.poll(() => install.mock.calls.length).toBe(1);
  bus.emit(APP_SHOW);
  expect(layer.isValid).toBe(false);
});

test('an update for those who ask has a red mark in the settings, unless updates are required', async () => {
  const packets = HandleMsgPack.getHandleMsgPack();
  const logIn = (...off: number[]) => {
    switchOff(...off);
    const badges = encodeAnswer(ClientCmd.REDPOINT_ONLINE_SYNC, { redpoints: [] });
    packets.pushMsg(Object.assign(new FBMessage(), { code: ClientCmd.REDPOINT_ONLINE_SYNC, bytes: badges }));
    packets.fire();
    return PlayerData.getRedDataById(NEW_APP)?.show;
  };
  await check(answer({ updateMode: '3' }));
  expect([logIn(), logIn(FORCED)]).toEqual([false, true]);
  await check(answer({ updateMode: '0' }));
  expect(logIn(FORCED)).toBe(false);
});

test('the new app is installed, and the game goes on when the player comes back', async () => {
  const layer = (await check(answer({})))!;
  layer.onClickConfirm();
  await expect.poll(() => install).toHaveBeenCalledWith('/data/temp_package.apk');
  expect(textOf(await platform.host!.files.read('/data/temp_package.apk'))).toBe(APP);
  expect(done).not.toHaveBeenCalled();
  bus.emit(APP_SHOW);
  expect([done.mock.calls.length, layer.isValid]).toEqual([1, false]);
});

test.each([
  ['changed on its way', answer({}), 'an old app'],
  ['signed by somebody else', answer({}, strangersKey), APP],
])('an app that was %s is not installed, and offered again', async (_, update, sent) => {
  const layer = (await check(update))!;
  const warn = vi.spyOn(console, 'warn');
  serve({ 'app.apk': sent });
  await layer.onClickConfirm();
  expect([warn.mock.calls.length, install.mock.calls.length, page(layer)]).toEqual([1, 0, OFFER]);
});

test('if a required update fails, the player reads why, and can download it by hand', async () => {
  const layer = (await check(answer({ updateMode: '2' })))!;
  const told = new Set<string>();
  const fail = async () => {
    await layer.onClickConfirm();
    told.add(layer.offerLabel.text);
    expect([page(layer), layer.byHandBtn.active, layer.passUpdateBtn.active]).toEqual([OFFER, true, false]);
  };
  serve({});
  await fail();
  serve({ 'app.apk': 'an old app' });
  await fail();
  serve({ 'app.apk': APP });
  vi.spyOn(platform.host!.files, 'write').mockRejectedValue(new Error('full'));
  await fail();
  expect(told.size).toBe(3);
});

test.each([
  [1_572_864, '(1.50MB/S)'],
  [500, '(1KB/S)'],
  [524_288, '(512KB/S)'],
])('%i bytes a second read %s', async (received, words) => {
  const layer = (await check(answer({})))!;
  platform.fetch = () => new Promise(() => {});
  layer.onClickConfirm();
  layer.onProgress(received, received * 3);
  playFrames(1.1);
  expect([layer.speedLabel.text, layer.percentLabel.text]).toEqual([words, '34%']);
});
