// Runs the server from the command line.
import { fileURLToPath } from 'node:url';
import { DamagedFile } from './core/accounts';
import { FileInUse } from './core/hold';
import { readOptions } from './core/options';
import { open } from './index';

const root = fileURLToPath(new URL('../..', import.meta.url));
const options = readOptions(process.argv.slice(2), `${root}data/accounts.json`);

try {
  const { port, close } = await open(options, `${root}build/client`);
  console.log(`\n  Deep Sea Gunners is open: http://localhost:${port}\n`);
  for (const signal of ['SIGINT', 'SIGTERM'] as const) {
    process.on(signal, () => close().finally(() => process.exit(0)));
  }
} catch (error) {
  if (error instanceof FileInUse || error instanceof DamagedFile) {
    console.error(error.message);
    process.exit(1);
  }
  const { code } = error as { code?: string };
  if (code !== 'EADDRINUSE') throw error;
  console.error(`Port ${options.port} is taken. Choose another one: npm start -- --port=8081`);
  process.exit(1);
}
