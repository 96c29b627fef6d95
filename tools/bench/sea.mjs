// Prints what the sea and its bullets cost; in Node, since they need no browser.
import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import { inNode } from './node.mjs';
import { times } from './short.mjs';

export async function measureSea() {
  // The flag has to be set before the new context is made: a context created afterwards has a
  // global gc, and evaluating that bare name there hands the function over for measureHour to
  // call.
  setFlagsFromString('--expose-gc');
  const collect = runInNewContext('gc');
  const sea = await inNode(async (load) => {
    const { measureLogic, measureHour } = await load('/tools/bench/sea.ts');
    const logic = measureLogic();
    const { measureHits } = await load('/tools/bench/hits.ts');
    const hits = measureHits();
    // times(60) gives 60 minutes, or 1 when SHORT is set, and then the hour in the last line is
    // really a minute.
    return { logic, hits, ...(await measureHour(collect, times(60))) };
  });
  console.log(`The sea's logic for 150 fish: ${sea.logic.toFixed(2)} ms a frame (at most 0.30)`);
  console.log(`The search for hits, 60 bullets against 150 fish: ${sea.hits.toFixed(2)} ms a frame (at most 0.20)`);
  console.log(`An hour of tides and bosses adds ${(sea.grown / 2 ** 20).toFixed(1)} MB of memory (at most 2)`);
}
