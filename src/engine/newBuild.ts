// A page may stay open until the server has a new build, which lacks scripts that the page has not loaded yet: then the page has
// to be loaded anew. On phones, the app brings its own updates.
import { platform } from './platform';

/** Milliseconds for which a page that has come back stays, whatever it misses: otherwise, it might never stop coming back. */
const STAYS = 600_000;

// what the tab remembers: when it last came back, and from which scene
const CAME_BACK_AT = 'cameBackAt';
const CAME_FROM = 'cameFrom';

/** The script that a page begins with. Its name changes with every build. */
const FIRST_SCRIPT = /<script type="module"[^>]* src="([^"]+)"/;

/** Whether the server has another build than this page, which may come back for it. False if the server can't be reached. */
export async function isOutdated() {
  const { host, firstScript, tab } = platform;
  if (host || !firstScript || platform.now() - Number(tab.getItem(CAME_BACK_AT)) < STAYS) return false;
  try {
    const page = await platform.fetch('./', { cache: 'no-store' });
    const [, newest] = FIRST_SCRIPT.exec(await page.text()) ?? [];
    return !!newest && newest !== firstScript;
  } catch {
    return false;
  }
}

/** Loads the page anew. */
export function comeBackFrom(scene: string) {
  platform.tab.setItem(CAME_BACK_AT, String(platform.now()));
  platform.tab.setItem(CAME_FROM, scene);
  platform.reload();
}

/** The scene that the page has come back from; it is told only once. */
export function cameFrom() {
  const scene = platform.tab.getItem(CAME_FROM);
  platform.tab.removeItem(CAME_FROM);
  return scene;
}
