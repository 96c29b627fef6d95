// Prints how long each boss keeps its winner waiting for the prize game.
import { inNode } from './node.mjs';

const seconds = (value) => `${value.toFixed(2)} s`;

export const measurePrizes = () =>
  inNode(async (load) => {
    const { measurePrizes: measure } = await load('/tools/bench/prizes.ts');
    console.log(
      'From the catch of a boss to the first movement of its prize game (at most a frame more than is written):',
    );
    for (const { name, written, waited } of await measure()) {
      console.log(`  ${name}: ${seconds(waited)}, written ${seconds(written)}`);
    }
  });
