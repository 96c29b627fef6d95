// The stand-in phone is built by itself, so that the game's own page knows nothing of it.
import { fileURLToPath } from 'node:url';
import { defineConfig } from 'vite';

const here = fileURLToPath(new URL('.', import.meta.url));

export default defineConfig({
  root: here,
  base: './',
  envDir: `${here}../..`, // the same settings as the game's
  build: {
    outDir: `${here}../../build/client/phone`,
    emptyOutDir: true,
    target: 'es2022',
    rolldownOptions: {
      input: [`${here}index.html`, `${here}worker.ts`],
      output: { entryFileNames: '[name].js', chunkFileNames: '[name].js' },
    },
  },
});
