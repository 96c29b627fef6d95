// Starts the game: every long-lived service in one visible order, then the first scene.
import '@fontsource/lilita-one/400.css';
import './ui/fonts/fonts.css';
import { audio } from './engine/audio';
import { fetchPacks } from './engine/picture';
import { platform } from './engine/platform';
import { openProbe } from './engine/probe';
import { resources } from './engine/resources';
import { stage } from './engine/stage';
import { everyLetter } from './engine/text/fonts';
import { forgetEarlierGuides } from './guide/guides';
import { i18nMgr } from './i18n/i18nMgr';
import { backToLogin } from './line/backToLogin';
import { HttpUtil } from './line/HttpUtil';
import { WebSocketUtil } from './line/WebSocketUtil';
import { listen } from './news/listening';
import { MySdk } from './phone/MySdk';
import { heldBack } from './player/heldBack';
import { LoginManger } from './player/LoginManger';
import { PlayerData } from './player/PlayerData';
import { ReliefMgr } from './player/ReliefMgr';
import { PopLayerManger } from './popups/PopLayerManger';
import { AudioManager } from './sound/AudioManager';
import { namePictures } from './ui/itemPictures';
import { PackedJsonHook } from './updates/PackedJsonHook';

// players' names may have letters that the game's words lack
everyLetter.fetch = () => import('./ui/fonts/everyLetter');

const host = document.getElementById('game')!;

async function start() {
  // letters and pictures come while the graphics card gets ready: before the scripts, they would hold them up
  void document.fonts.load('20px "Lilita One","Game Title","Game Text"', 'A登');
  fetchPacks(
    () => import('pictures:login'),
    () => import('pictures:hall'),
    () => import('pictures:table'),
  );
  // a feature's folder may have a resources/ of its own
  const files = import.meta.glob(['/{resources,src/**/resources}/**/*.{ts,json}', '!/**/resources/{sound,lang/*}/*']);
  resources.mount(PackedJsonHook(files));
  if (platform.host) (await import('./updates/languagePacks')).mountLanguagePacks();
  audio.mount(import.meta.glob('/resources/sound/*.ts', { import: 'default' }));
  namePictures();
  // fetched while the graphics card gets ready
  const first = platform.query.get('scene') ?? 'Login';
  const fetched = Promise.all([i18nMgr.init(), resources.load(`scenes/${first}`)]);
  await stage.open(host);
  if (platform.query.has('probe')) openProbe();

  forgetEarlierGuides();
  WebSocketUtil.init();
  HttpUtil.init();
  PlayerData.init();
  heldBack.init();
  ReliefMgr.init();
  LoginManger.init();
  listen();
  MySdk.ins.init(backToLogin);
  AudioManager.instance.init();
  await fetched;
  await PopLayerManger.init();

  await stage.show(first);
  document.getElementById('notice')?.remove(); // something to read from the first moment on
  if (first !== 'Login') return;
  // while the player looks around
  await resources.prepare('scenes/Hall');
  await resources.load('scenes/Game');
}

start().catch((error) => {
  console.error(error);
  host.innerHTML =
    '<div id="notice">这个浏览器无法显示游戏画面（需要 WebGL）。<br>This browser cannot draw the game: it has no WebGL.</div>';
});
