// Runs the server from the command line.
import { fileURLToPath } from 'node:url';
import { UnreadableFile } from './core/accounts';
import { FileInUse } from './core/hold';
import { readOptions, WrongOption } from './core/options';
import { open } from './index';

const root = fileURLToPath(new URL('../..', import.meta.url));
try {
  const options = readOptions(process.argv.slice(2), `${root}data/accounts.json`);
  const { port, close } = await open(options, `${root}build/client`);
  // from here on, what is written is a log, whose lines say when
  for (const kind of ['info', 'warn', 'error'] as const) {
    const write = console[kind];
    console[kind] = (...words) => write(new Date().toISOString(), ...words);
  }
  console.log(`\n  Deep Sea Gunners is open: http://localhost:${port}\n`);
  for (const signal of ['SIGINT', 'SIGTERM'] as const) {
    process.on(signal, () => close().finally(() => process.exit(0)));
  }
} catch (error) {
  if (error instanceof FileInUse || error instanceof UnreadableFile || error instanceof WrongOption) {
    console.error(error.message);
    process.exit(1);
  }
  const { code, port } = error as { code?: string; port?: number };
  if (!port) throw error;
  console.error(
    `Port ${port} is ${code === 'EACCES' ? 'not allowed' : 'taken'}. Choose another one: npm start -- --port=8081`,
  );
  process.exit(1);
}
