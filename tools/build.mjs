// Builds what `npm start` serves: the client and the server, each only when something in it has changed.
import { existsSync, statSync } from 'node:fs';
import { newest, root, run } from './setup.mjs';

const SOURCES = ['src', 'resources', 'proto', 'server', 'index.html', 'vite.config.ts', 'package-lock.json'];

export function build() {
  const made = `${root}build/server/main.js`;
  if (existsSync(made) && statSync(made).mtimeMs > Math.max(...SOURCES.map((name) => newest(root + name)))) return;
  console.log('Building the game …');
  run('npx', 'vite', 'build', '--logLevel', 'warn');
  run('npx', 'vite', 'build', '--logLevel', 'warn', '--ssr', 'server/main.ts', '--outDir', 'build/server');
}
