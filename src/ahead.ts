// What the page runs first. It waits for the game's scripts, which would have to share the line with anything else; then it sends for
// letters and pictures, which come while the game gets ready.
import '@fontsource/lilita-one/400.css';
import './ui/fonts/fonts.css';
import { fetchPacks } from './engine/packs';

/** Milliseconds after which a script that has not come yet is waited for no longer. */
const LONGEST = 10_000;

const scripts = [...document.querySelectorAll<HTMLLinkElement>('link[rel=modulepreload]')];

const look = setInterval(() => {
  const haveCome = scripts.every(({ href }) => performance.getEntriesByName(href).length);
  if (!haveCome && performance.now() < LONGEST) return;
  clearInterval(look);
  void document.fonts.load('20px "Lilita One","Game Title","Game Text"', 'A登');
  fetchPacks(
    () => import('pictures:login'),
    () => import('pictures:hall'),
    () => import('pictures:table'),
  );
  setTimeout(startGame); // the browser sends its requests in between
}, 10);

const startGame = () =>
  import('./main').catch((error) => {
    console.error(error);
    dispatchEvent(new Event('missing')); // to the page
  });
