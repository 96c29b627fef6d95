// npm start: everything from a fresh checkout to an open game.
import { prepare } from './setup.mjs';

prepare();
const { build } = await import('./build.mjs');
await build();
await import(new URL('../build/server/main.js', import.meta.url));
