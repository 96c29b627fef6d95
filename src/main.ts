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

const host = document.getElementById('stage')!;

async function start() {
  // a feature's folder may have a resources/ of its own
  const files = import.meta.glob(['/{resources,src/**/resources}/**/*.{ts,json}', '!/**/resources/{sound,lang/*}/*']);
  resources.mount(PackedJsonHook(files));
  if (platform.host) (await import('./features/updates/languagePacks')).mountLanguagePacks();
  audio.mount(import.meta.glob('/resources/sound/*.ts', { import: 'default' }));
  namePictures();
  // fetched while the graphics card gets ready
  const first = platform.query.get('scene') ?? 'Login';
  const fetched = Promise.all([i18nMgr.init(), resources.load(`scenes/${first}`)]);
  await stage.open(host);
  if (platform.query.has('probe')) (await import('./engine/openProbe')).openProbe();

  startServices();
  MySdk.ins.init(backToLogin);
  window.addEventListener('vite:preloadError', comeBack); // a script can't be loaded
  await fetched;

  await Promise.all([PopLayerManager.init(), stage.show(first)]);
  document.getElementById('notice')?.remove(); // something to read from the first moment on
  if (first !== 'Login') return;
  // while the player looks around
  const game = resources.load('scenes/Game');
  await resources.prepare('scenes/Hall');
  await game;
  const { tableFiles } = await import('./scenes/login/tableNeeds');
  for (const path of tableFiles(GameTypeId.novice)) await resources.load(path);
}

start().catch((error) => {
  console.error(error);
  host.innerHTML =
    '<div id="notice">这个浏览器无法显示游戏画面（需要 WebGL）。<br>This browser cannot draw the game: it has no WebGL.</div>';
});
