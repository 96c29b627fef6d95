// Measures both tables in turns, so that whatever else the machine does hits both alike; then the line to the server.
import '@fontsource/lilita-one/400.css';
import { picturesArrived } from '../../src/engine/picture';
import { stage } from '../../src/engine/stage';
import { measureLink } from './link';
import { bare, ours, type Table } from './tables';

const [ROUNDS, FRAMES, DT] = [40, 10, 1 / 60];

const median = (values: number[]) => values.sort((a, b) => a - b)[Math.floor(values.length / 2)]!;

async function run() {
  await document.fonts.load('40px "Lilita One"', '0123456789');
  await stage.open(document.getElementById('game')!, false);
  stage.resize(284, 160); // what is measured is the script, not the filling of pixels
  const tables: Record<string, Table> = { ours: ours(), bare: bare() };
  await picturesArrived();
  const times: Record<string, number[]> = { ours: [], bare: [] };
  for (let round = 0; round < ROUNDS; round++) {
    for (const [name, table] of Object.entries(tables)) {
      for (let i = 0; i < FRAMES; i++) {
        const from = performance.now();
        table.step(DT);
        if (round > 4 && i > 1) times[name]!.push(performance.now() - from);
      }
      await new Promise(requestAnimationFrame);
    }
  }
  return { ours: median(times.ours!), bare: median(times.bare!), link: await measureLink() };
}

Object.assign(window, { result: run() });
