// Runs in the browser: the game's own pieces beside nothing but PixiJS; then the line to the server.
import '@fontsource/lilita-one/400.css';
import { picturesArrived } from '#engine/picture';
import { stage } from '#engine/stage';
import { bareHall, hall } from './hall';
import { measureLink } from './link';
import { race } from './race';
import { bare, ours } from './tables';

const asked = new URLSearchParams(location.search);
const rounds = Number(asked.get('rounds'));

/** Each on a page of its own, since whatever ran before changes how the browser treats the next. */
const MEASURES = {
  async table() {
    const [busy, plain] = [ours(), bare()];
    await picturesArrived();
    return race(busy, plain, rounds);
  },
  async hall() {
    const idle = await hall();
    return { ...(await race(idle, bareHall(idle), rounds)), pictures: idle.pictures };
  },
  async link() {
    await hall();
    return measureLink();
  },
};

async function run() {
  await document.fonts.load('40px "Lilita One"', '0123456789');
  await stage.open(document.getElementById('game')!, false);
  stage.resize(284, 160); // what is measured is the script, not the filling of pixels
  return MEASURES[asked.get('what') as keyof typeof MEASURES]();
}

Object.assign(window, { result: run() });
