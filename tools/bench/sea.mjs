// Runs the measurements of the sea and of its bullets in Node: they need no browser.
import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import { inNode } from './node.mjs';

export function measureSea() {
  setFlagsFromString('--expose-gc');
  const collect = runInNewContext('gc');
  return inNode(async (load) => {
    const { measureLogic, measureHour } = await load('/tools/bench/sea.ts');
    const logic = measureLogic();
    const { measureHits } = await load('/tools/bench/hits.ts');
    const hits = measureHits();
    return { logic, hits, ...(await measureHour(collect)) };
  });
}
