// Runs measurements in Node that need no browser.
import { createServer } from 'vite';
import { root } from '../setup.mjs';

/** Hands over what loads a module of the project, and gives the result. */
export async function inNode(measure) {
  globalThis.navigator ??= { userAgent: 'node' }; // the drawing library asks for it
  const vite = await createServer({
    root,
    configFile: false,
    logLevel: 'error',
    appType: 'custom',
    optimizeDeps: { noDiscovery: true }, // that is for browsers
    server: { middlewareMode: true, watch: null, hmr: false, ws: false },
    ssr: { noExternal: [/@bufbuild/] },
  });
  try {
    return await measure((path) => vite.ssrLoadModule(path));
  } finally {
    await vite.close();
  }
}
