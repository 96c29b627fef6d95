import type { Plugin } from 'vite';
import { defineConfig } from 'vitest/config';
import { notices } from './tools/notices.ts';
import { scriptOf } from './tools/scripts.ts';

/** While developing, the game server answers on the same port as the page. */
const gameServer = (): Plugin => ({
  name: 'game-server',
  apply: 'serve',
  async configureServer(vite) {
    if (!vite.httpServer) return; // tests start servers of their own
    const server = (await vite.ssrLoadModule('/server/index.ts')) as typeof import('./server');
    const { world, close } = server.attach(vite.httpServer as import('node:http').Server, { save: 'data/dev.json' });
    vite.httpServer.once('close', close);
    vite.middlewares.use((request, response, next) => {
      server.handleWeb(world, request, response).then((done) => done || next(), next);
    });
  },
});

/** What the first screen needs is fetched with the start, and not only when its code asks for it. */
const firstScreen = (): Plugin => ({
  name: 'first-screen',
  apply: 'build',
  transformIndexHtml: {
    order: 'post',
    handler: (html, { bundle = {} }) => {
      const files = Object.values(bundle);
      const fonts = files.filter(({ fileName }) => /\/(text|title|lilita-one-latin-400)-.*woff2$/.test(fileName));
      const login = files.find((file) => file.type === 'chunk' && file.facadeModuleId?.endsWith('/scenes/Login.ts'));
      const scripts =
        login?.type === 'chunk' ? [login.fileName, ...login.imports].filter((name) => !html.includes(name)) : [];
      const link = (href: string, attrs: Record<string, string | boolean>) => ({
        tag: 'link',
        attrs: { href: `/${href}`, crossorigin: true, ...attrs },
      });
      return [
        ...fonts.map(({ fileName }) => link(fileName, { rel: 'preload', as: 'font', type: 'font/woff2' })),
        ...scripts.map((fileName) => link(fileName, { rel: 'modulepreload' })),
      ];
    },
  },
});

export default defineConfig({
  plugins: [gameServer(), firstScreen(), notices()],
  server: { port: 8080, watch: { ignored: ['**/data/**', '**/build/**', '**/test/**'] } },
  build: {
    outDir: 'build/client',
    target: ['es2022', 'safari16.1'],
    assetsInlineLimit: 0,
    chunkSizeWarningLimit: 1000,
    rolldownOptions: {
      output: {
        keepNames: true, // nodes are called after their classes
        strictExecutionOrder: true, // chunks by folder need each other
        codeSplitting: { includeDependenciesRecursively: false, groups: [{ debugName: 'scripts', name: scriptOf }] },
      },
    },
  },
  ssr: { noExternal: [/@bufbuild/] },
  test: {
    include: ['test/**/*.test.ts'],
    setupFiles: ['test/setup.ts'],
    testTimeout: 20_000,
    pool: 'threads',
    silent: 'passed-only', // what the game logs is read only where a test fails
    // What has not changed is not compiled again. Files with `import.meta.glob(` are, since others may have come or gone; with
    // `import.meta.glob<` they would not be recognised.
    experimental: { fsModuleCache: true },
  },
});
