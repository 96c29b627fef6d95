// A phone for developers and tests: /phone/ installs the game of this server like an app, files and all, and starts it with
// an app around it. When the server has a newer build, the game brings itself up to date.
//
// `?system=iOS` plays the other kind; `&space=20` leaves room for 20 MB; `&lacks=getGooglePay,openCamera` takes operations
// away; `&install` begins with a fresh installation; `&app=1` finds a new app, 2 one that must be taken, 3 a gray one;
// `&channels=harbour,lagoon` offers two outside channels to log in with, `&channels` alone an app that belongs to one.
import { download } from '#engine/app/download';
import { readManifest } from '#engine/app/manifest';
import { platform } from '#engine/platform';
import { foldersAtStart } from '#features/updates/launch';
import { MAIN } from '#features/updates/packs';
import { playChannels } from './channels';
import { BrowserDisk } from './disk';
import { NEW_APP, NOTED, PhoneFiles } from './PhoneFiles';
import { StandInPhone } from './StandInPhone';
import { ask, say } from './sheet';
import { takePhoto } from './takePhoto';

/** Bytes of a file. */
const LARGEST = 64 << 20;
/** Files that are fetched at the same time. */
const AT_ONCE = 8;

const { query } = platform;
const system = query.get('system') === 'iOS' ? 'iOS' : 'Android';
const disk = new BrowserDisk();
const files = new PhoneFiles(disk, Number(query.get('space') ?? Number.POSITIVE_INFINITY) * 2 ** 20);

/** Takes the whole game from the server. */
async function install() {
  const list = await download(`/${MAIN.manifest}`, LARGEST);
  const manifest = list && readManifest(list);
  if (!manifest) throw new Error('This server has no build to install: run npm start');
  const paths = Object.keys(manifest.assets);
  const contents = new Map([[files.app + MAIN.manifest, list]]);
  const queue = paths.entries();
  const worker = async () => {
    for (const [done, path] of queue) {
      if (!(done % 50)) say(`Installing … ${Math.round((100 * done) / paths.length)} %`);
      const content = await download(`/${path}`, LARGEST);
      if (!content) throw new Error(`${path} cannot be installed`);
      contents.set(files.app + path, content);
    }
  };
  await Promise.all(Array.from({ length: AT_ONCE }, worker));
  await disk.remove([...(await disk.sizes()).keys()]);
  await disk.writeAll(contents);
}

/** What the game finds as the app's. */
const sdk = () => (globalThis as unknown as { MySdk: object }).MySdk;

/** The update service finds a new app, and this phone can install it. */
async function offerApp(updateMode: string) {
  const seal = await (await fetch('./app.json')).json();
  const places = { pageUrl: `${location.origin}/phone/`, updateUrl: `${location.origin}/phone/app.apk` };
  const answer = JSON.stringify({ status: 'success', updateMode, ...places, ...seal });
  await disk.write(NEW_APP, new TextEncoder().encode(answer));
  Object.assign(sdk(), {
    getCheckbInstall: () => true,
    getInstallApp: async (path: string) => {
      await ask('Install this app?', path, { install: 'Install', back: 'Back' });
      document.dispatchEvent(new Event('visibilitychange')); // the player is back in the game
    },
  });
}

/** From now on the page gets its files from the phone. */
async function openFiles() {
  files.searchPaths = await foldersAtStart(files);
  await disk.write(NOTED, new TextEncoder().encode(JSON.stringify(files.searchPaths)));
  const { serviceWorker } = navigator;
  await serviceWorker.register('./worker.js', { type: 'module' });
  if (!serviceWorker.controller) {
    await new Promise((done) => serviceWorker.addEventListener('controllerchange', done, { once: true }));
  }
}

/** The game's own page, in the place of this one. */
async function openGame() {
  const text = new TextDecoder().decode(await files.read('index.html'));
  const page = new DOMParser().parseFromString(text, 'text/html');
  document.title = page.title;
  document.head.append(...page.querySelectorAll('style, link[rel=stylesheet]'));
  document.body.prepend(...page.body.children);
  for (const { type, src } of page.querySelectorAll('script')) {
    document.head.append(Object.assign(document.createElement('script'), { type, src }));
  }
}

/** A browser lets it darken again whenever the page has been away. */
function keepScreenOn() {
  const hold = () => void navigator.wakeLock?.request('screen').catch(() => {});
  document.addEventListener('visibilitychange', hold);
  hold();
}

/** The login that the game shows its server. The store wants to see it, too. */
let login = '';
const { fetch } = globalThis;
globalThis.fetch = (address, options) => {
  login = new Headers(options?.headers).get('token') ?? login;
  return fetch(address, options);
};

const phone = new StandInPhone(files, {
  system,
  storage: platform.storage,
  lacks: query.get('lacks')?.split(','),
  ask: async (page, fields) => {
    const options = { headers: { token: login }, cache: 'no-store' } as const;
    const answer = await fetch(`/${page}?${new URLSearchParams(fields)}`, options).catch(() => undefined);
    return answer?.ok ? answer.json() : undefined;
  },
  choose: ({ productId }) =>
    ask(`Buy ${productId}?`, 'No money is charged.', {
      pay: 'Pay',
      twice: 'Pay, and the store answers twice',
      lost: 'Pay, and the answer gets lost',
      refuse: 'Decline',
    }),
  answer: (name, text) =>
    setTimeout(() => (globalThis as unknown as Record<string, (text: string) => void>)[name]?.(text)),
  photo: takePhoto,
  upload: async (_name, photo, token) =>
    (await fetch('/avatar', { method: 'POST', headers: { token }, body: photo })).ok,
  keepScreenOn,
  restart: () => location.reload(),
  end: () => say('The game has ended. Reload the page to start it again.'),
});

try {
  if (query.has('install') || !(await disk.read(files.app + MAIN.manifest))) await install();
  await openFiles();
  Object.assign(globalThis, { phoneHost: phone });
  platform.host = phone;
  await import('#core/phone/qvsdk/index');
  const channels = query.get('channels')?.split(',').filter(Boolean);
  if (channels) Object.assign(sdk(), playChannels(channels));
  const newApp = query.get('app');
  if (newApp) await offerApp(newApp);
  else await disk.remove([NEW_APP]);
  say();
  await openGame();
} catch (error) {
  console.error(error);
  say(String((error as Error).message));
}
