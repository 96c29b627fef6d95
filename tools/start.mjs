// npm start: everything from a fresh checkout to an open game.
import { prepare, root } from './setup.mjs';

prepare();
const { build } = await import('./build.mjs');
await build();
await import(`${root}build/server/main.js`);
