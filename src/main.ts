// Starts the game: every long-lived service in one visible order, then the first scene.
import '@fontsource/lilita-one/400.css';
import '@fontsource/zcool-kuaile/index.css';
import '@fontsource-variable/noto-sans-sc/index.css';
import { platform } from './engine/platform';
import { openProbe } from './engine/probe';
import { resources } from './engine/resources';
import { stage } from './engine/stage';

const host = document.getElementById('game')!;

async function start() {
  resources.mount(import.meta.glob('/resources/**/*.{ts,json}'));
  await stage.open(host);
  if (platform.query.has('probe')) openProbe();
  await stage.show(platform.query.get('scene') ?? 'Gallery');
}

start().catch((error) => {
  console.error(error);
  host.innerHTML =
    '<div id="notice">这个浏览器无法显示游戏画面（需要 WebGL）。<br>This browser cannot draw the game: it has no WebGL.</div>';
});
