// Runs the measurements of the sea and of its bullets in Node: they need no browser.
import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import { createServer } from 'vite';
import { root } from '../setup.mjs';

export async function measureSea() {
  globalThis.navigator ??= { userAgent: 'node' }; // the drawing library asks for it
  setFlagsFromString('--expose-gc');
  const collect = runInNewContext('gc');
  const vite = await createServer({
    root,
    configFile: false,
    logLevel: 'error',
    appType: 'custom',
    server: { middlewareMode: true, watch: null, hmr: false, ws: false },
    ssr: { noExternal: [/@bufbuild/] },
  });
  const { measureLogic, measureHour } = await vite.ssrLoadModule('/tools/bench/sea.ts');
  const logic = measureLogic();
  const { measureHits } = await vite.ssrLoadModule('/tools/bench/hits.ts');
  const hits = measureHits();
  const hour = await measureHour(collect);
  await vite.close();
  return { logic, hits, ...hour };
}
