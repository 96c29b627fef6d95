// What the page runs first. Letters and pictures set out before the game itself starts, which would hold them up: so they come
// while it gets ready. They would hold up its scripts, which are here already.
import '@fontsource/lilita-one/400.css';
import './ui/fonts/fonts.css';
import { fetchPacks } from './engine/packs';

void document.fonts.load('20px "Lilita One","Game Title","Game Text"', 'A登');
fetchPacks(
  () => import('pictures:login'),
  () => import('pictures:hall'),
  () => import('pictures:table'),
);
setTimeout(() => import('./main')); // the browser sends its requests in between
