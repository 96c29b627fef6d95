// Starts the game: every long-lived service in one visible order, then the first scene.

import { i18nMgr } from './core/i18n/i18nMgr';
import { backToLogin } from './core/line/backToLogin';
import { MySdk } from './core/phone/MySdk';
import { GameTypeId } from './core/player/room';
import { PopLayerManager } from './core/popups/PopLayerManager';
import { comeBack } from './core/session/comeBack';
import { audio } from './engine/audio';
import { platform } from './engine/platform';
import { resources } from './engine/resources';
import { stage } from './engine/stage';
import { everyLetter } from './engine/text/fonts';
import { PackedJsonHook } from './features/updates/PackedJsonHook';
import { startServices } from './services';
import { namePictures } from './ui/itemPictures';

// players' names may have letters that the game's words lack
everyLetter.fetch = () => import('./ui/fonts/everyLetter');

const first = platform.query.get('scene') ?? 'Login';
const host = document.getElementById('stage')!;
const notice = document.getElementById('notice')!;

/** All that the game can't start without: if any of it is missing, this fails. */
async function start() {
  // a feature's folder may have a resources/ of its own
  const files = import.meta.glob(['/{resources,src/**/resources}/**/*.{ts,json}', '!/**/resources/{sound,lang/*}/*']);
  resources.mount(PackedJsonHook(files));
  if (platform.host) (await import('./features/updates/languagePacks')).mountLanguagePacks();
  audio.mount(import.meta.glob('/resources/sound/*.ts', { import: 'default' }));
  namePictures();
  // fetched while the graphics card gets ready
  const needed = Promise.all([i18nMgr.init(), resources.load(`scenes/${first}`)]);
  await stage.open(host);
  if (platform.query.has('probe')) (await import('./engine/openProbe')).openProbe();

  startServices();
  MySdk.ins.init(backToLogin);
  window.addEventListener('vite:preloadError', comeBack); // a script can't be loaded
  await needed;
  if (!i18nMgr.language) throw new Error('The words are missing');

  const areThere = await Promise.all([PopLayerManager.init(), stage.show(first)]);
  if (areThere.includes(false)) throw new Error('The first scene is missing, or what tells of trouble');
  notice.remove(); // something to read from the first moment on
}

/** What comes next, while the player looks around. What gets lost is fetched again when it is needed. */
async function fetchAhead() {
  if (first !== 'Login') return;
  const game = resources.load('scenes/Game');
  await resources.prepare('scenes/Hall');
  await game;
  const { tableFiles } = await import('./scenes/login/tableNeeds');
  for (const path of tableFiles(GameTypeId.novice)) await resources.load(path);
}

function tellWhy(error: unknown) {
  console.error(error);
  if (document.createElement('canvas').getContext('webgl')) return dispatchEvent(new Event('missing')); // to the page
  notice.innerHTML =
    '这个浏览器无法显示游戏画面（需要 WebGL）。<br>This browser cannot draw the game: it has no WebGL.';
}

start().then(() => fetchAhead().catch(console.warn), tellWhy);
