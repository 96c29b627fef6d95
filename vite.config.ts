import { defineConfig } from 'vite';

export default defineConfig({
  build: {
    outDir: 'build/client',
    target: 'es2022',
    assetsInlineLimit: 0,
    chunkSizeWarningLimit: 1000,
  },
});
