import type { Server } from 'node:http';
import type { Plugin, ViteDevServer } from 'vite';
import { defineConfig } from 'vitest/config';
import { notices } from './tools/notices.ts';
import { packs } from './tools/packs.ts';
import { scriptOf } from './tools/scripts.ts';

type GameServer = typeof import('./server');

/** While developing, the game server answers on the same port as the page. It starts anew when its code has changed. */
const gameServer = (): Plugin => {
  let code: GameServer;
  let running: ReturnType<GameServer['attach']> | undefined;
  const start = async (vite: ViteDevServer) => {
    code = (await vite.ssrLoadModule('/server/index.ts')) as GameServer;
    running?.close(); // not before: a slip in the code ends nothing
    running = code.attach(vite.httpServer as Server, { save: 'data/dev.json' });
  };
  return {
    name: 'game-server',
    apply: 'serve',
    async configureServer(vite) {
      if (!vite.httpServer) return; // tests start servers of their own
      await start(vite);
      vite.httpServer.once('close', () => running?.close());
      vite.middlewares.use((request, response, next) => {
        code.handleWeb(running!.world, request, response).then((done) => done || next(), next);
      });
    },
    hotUpdate: {
      order: 'post', // only then do the modules include those that find a new file by its place
      async handler({ modules, server }) {
        if (!running || this.environment.name !== 'ssr' || !modules.length) return;
        this.environment.moduleGraph.invalidateAll();
        await start(server).catch((error) => server.config.logger.error(error.message));
      },
    },
  };
};

/** A folder below `public/` opens its page, as it does in the built game; otherwise the game itself would come in its place. */
const publicPages = (): Plugin => ({
  name: 'public-pages',
  apply: 'serve',
  configureServer({ middlewares }) {
    middlewares.use((request, _, next) => {
      if (request.url === '/submitform-fishing/') request.url += 'index.html';
      next();
    });
  },
});

/** Whatever the start asks for by and by: the game, the words of most players, and the browser's side of PixiJS. */
const AT_ONCE = /\/src\/main\.ts$|\/resources\/lang\/zh\.ts$|\/pixi\.js\/lib\/environment-browser\//;

/** They are fetched with the start, and not only when its code asks for them. Fonts and pictures would only hold it up. */
const firstScreen = (): Plugin => ({
  name: 'first-screen',
  apply: 'build',
  transformIndexHtml: {
    order: 'post',
    handler: (html, { bundle = {} }) => {
      const chunks = Object.values(bundle).filter((file) => file.type === 'chunk');
      const wanted = chunks.filter(({ moduleIds }) => moduleIds.some((id) => AT_ONCE.test(id)));
      const files = new Set(wanted.flatMap(({ fileName, imports }) => [fileName, ...imports]));
      return [...files]
        .filter((file) => !html.includes(file))
        .map((file) => ({ tag: 'link', attrs: { href: `/${file}`, crossorigin: true, rel: 'modulepreload' } }));
    },
  },
});

export default defineConfig(({ isSsrBuild }) => ({
  plugins: [gameServer(), publicPages(), packs(), firstScreen(), notices()],
  server: { port: 8080, watch: { ignored: ['**/data/**', '**/build/**', '**/test/**'] } },
  build: {
    outDir: 'build/client',
    target: ['es2022', 'safari16.1'],
    assetsInlineLimit: 0,
    chunkSizeWarningLimit: 1000,
    rolldownOptions: {
      experimental: { chunkOptimization: { avoidRedundantChunkLoads: false } }, // `scriptOf` sees to that
      // the server stays readable
      output: isSsrBuild
        ? {}
        : {
            minify: { mangle: { keepNames: { class: true, function: false } } }, // nodes are called after their classes
            codeSplitting: {
              includeDependenciesRecursively: false,
              groups: [{ debugName: 'scripts', name: scriptOf }],
            },
          },
    },
  },
  resolve: { preserveSymlinks: true }, // `npm test` may come by a link
  ssr: { noExternal: [/@bufbuild/] },
  test: {
    include: ['test/**/*.test.ts'],
    setupFiles: ['test/helpers/setup.ts'],
    // These end only what hangs. Whole tables play for hours of their own time, and software draws what a browser shows: what takes
    // a minute takes many where the machine is busy with other things.
    testTimeout: 900_000,
    hookTimeout: 900_000,
    expect: { poll: { timeout: 180_000 } },
    pool: 'threads',
    silent: 'passed-only', // what the game logs is read only where a test fails
    // What has not changed is not compiled again. Files with `import.meta.glob(` are, since others may have come or gone; with
    // `import.meta.glob<` they would not be recognised.
    experimental: { fsModuleCache: true },
  },
}));
