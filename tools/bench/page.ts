// Runs in the browser: the game's own pieces beside nothing but PixiJS; then the line to the server.
import '@fontsource/lilita-one/400.css';
import { picturesArrived } from '../../src/engine/picture';
import { stage } from '../../src/engine/stage';
import { bareHall, hall } from './hall';
import { measureLink } from './link';
import { race } from './race';
import { bare, ours } from './tables';

async function run() {
  await document.fonts.load('40px "Lilita One"', '0123456789');
  await stage.open(document.getElementById('game')!, false);
  stage.resize(284, 160); // what is measured is the script, not the filling of pixels
  const idle = await hall();
  const hallTimes = await race(idle, bareHall(idle));
  stage.scene!.destroy(); // it would go on living beside the table
  const [busy, plain] = [ours(), bare()];
  await picturesArrived();
  return { hall: hallTimes, table: await race(busy, plain), link: await measureLink(), pictures: idle.pictures };
}

Object.assign(window, { result: run() });
