// The start of the game on a phone: the login opens when there is no newer version, and if an update fails, the player can
// always do something.
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { E_language, Language } from '#core/base/Language';
import { StorageKeys } from '#core/base/StorageKeys';
import { i18nMgr } from '#core/i18n/i18nMgr';
import { senders } from '#core/net/requests';
import { MySdk } from '#core/phone/MySdk';
import * as tips from '#core/popups/messageBox';
import { pressKey } from '#engine/keys';
import { platform } from '#engine/platform';
import { resources } from '#engine/resources';
import { stage } from '#engine/stage';
import { mountLanguagePacks } from '#features/updates/languagePacks';
import { languagePack } from '#features/updates/packs';
import { LoginScene } from '#scenes/login/LoginScene';
import { playFrames } from './engine/stage';
import { bytes, Phone, serve, server, versionOf } from './helpers/phone';

const GAME = { 'index.html': 'page 1' };
const ENGLISH = languagePack('langen');
const words = (hello: string) => ({ 'langen/words.json': JSON.stringify({ login_guest: hello }) });
const pack = (version: string, hello: string) => versionOf(version, words(hello), { path: ENGLISH.manifest });
const APP = { ...versionOf('1.0', { ...GAME, ...words('Guest') }), ...pack('1.0', 'Guest') };

let phone: Phone;
/** The question that the player reads, and what its two answers do. */
let question: { words?: string; yes?: () => void; no?: () => void } = {};

beforeAll(() => {
  resources.mount(
    import.meta.glob([
      '/src/scenes/login/resources/scenes/Login.ts',
      '/src/features/updates/resources/updates/*HotUpdate.ts',
    ]),
  );
  senders.login = senders.game = senders.web = () => {};
});

beforeEach(async () => {
  for (const level of ['debug', 'info', 'warn'] as const) vi.spyOn(console, level).mockImplementation(() => {});
  vi.spyOn(tips, 'askPlayer').mockImplementation((words, [, yes], no) => void (question = { words, yes, no: no?.[1] }));
  question = {};
  server.pages = { 2005: { result: 1, desc: '{}' } };
  phone = new Phone(APP);
  serve(APP);
});

const guest = () => stage.scene?.findBelow('button_fastLogin');

/** Starts the app, and waits until the condition is true. */
async function start() {
  await phone.start();
  resources.mount({ '/resources/lang/zh.ts': () => import('#resources/lang/zh') });
  mountLanguagePacks();
  await i18nMgr.init();
  await stage.show('Login');
}
const until = (holds: () => unknown) =>
  expect
    .poll(
      () => {
        playFrames(0.2);
        return holds();
      },
      { interval: 5 },
    )
    .toBeTruthy();

test('nothing new: the login opens; something new: the app starts again with it', async () => {
  phone.disk.files.set('/data/temp_package.apk', bytes('the app that was installed last time'));
  await start();
  await until(() => guest()?.live);
  expect([...phone.disk.files.keys()].filter((path) => path.startsWith('/data/'))).toEqual([]);
  expect(phone.restarts).toBe(0);

  serve(versionOf('1.1', { 'index.html': 'page 2' }));
  const counted = vi.spyOn(MySdk.ins, 'getStatistics');
  await start();
  await until(() => phone.restarts);
  expect(counted.mock.calls.map(([id]) => id)).toEqual(['A_GameStartHotUpdateStart', 'A_GameStartHotUpdateFinish']);
  expect(guest()!.live).toBe(false);
  const { read } = await phone.start();
  expect(await read('index.html')).toBe('page 2');
});

test('after a failure the player tries again, or ends the app', async () => {
  const NEW = versionOf('1.1', { 'index.html': 'page 2' });
  serve(NEW, (path, text) => (path === 'index.html' ? undefined : text));
  await start();
  await until(() => question.words);
  expect(question.words).toBe(Language.lang('hotUpdate_error'));
  question.no!();
  expect(phone.isOpen).toBe(false);
  serve(NEW);
  question.yes!();
  await until(() => phone.restarts);
});

test('where the servers have nothing for phones, none is looked for', async () => {
  server.pages = { 2005: { result: -1, desc: '{}' } };
  await start();
  await until(() => guest()?.live);
  expect(server.asked).toEqual([]);
});

test('the back key ends the app while it still looks for news', async () => {
  server.pages = {};
  await start();
  expect(guest()?.live).toBe(false);
  pressKey('Escape');
  expect(phone.isOpen).toBe(false);
});

test('a language is spoken once its newest words are there', async () => {
  await start();
  await until(() => guest()?.live);
  const login = stage.scene!.getBelow(LoginScene)!;
  void login.btnChoseLang(E_language.en);
  await until(() => i18nMgr.getLanguage() === E_language.en && guest()?.live);
  expect([phone.restarts, Language.lang('login_guest')]).toEqual([0, 'Guest']);

  void login.btnChoseLang(E_language.zh);
  await until(() => i18nMgr.getLanguage() === E_language.zh);
  serve({ ...APP, ...pack('1.1', 'Visitor') });
  const main = platform.storage.getItem(StorageKeys.JS_VERSION_SERVERCONTROL);
  void login.btnChoseLang(E_language.en);
  await until(() => phone.restarts);
  expect(platform.storage.getItem(ENGLISH.versionKey)).toBe('1.1');
  expect(platform.storage.getItem(StorageKeys.JS_VERSION_SERVERCONTROL)).toBe(main);
  const { read } = await phone.start();
  expect([await read('langen/words.json'), await read('index.html')]).toEqual([
    words('Visitor')['langen/words.json'],
    'page 1',
  ]);
});
