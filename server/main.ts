// Runs the server from the command line.
import { constants } from 'node:os';
import { setTimeout } from 'node:timers/promises';
import { fileURLToPath } from 'node:url';
import { UnreadableFile } from './core/accounts';
import { FileInUse } from './core/hold';
import { readOptions, WrongOption } from './core/options';
import { open } from './index';

/** Whether a disk has no room, or none for this user: for the latter, Node has no name. */
const isFull = ({ code, errno = 0 }: NodeJS.ErrnoException) => code === 'ENOSPC' || -errno === constants.errno.EDQUOT;

/** Ends the server when all is saved. A full disk is waited for, since somebody may make room. */
async function end(close: () => Promise<void>) {
  for (let isTold = false; ; isTold = true) {
    try {
      await close();
      process.exit(0);
    } catch (error) {
      const waits = isFull(error as Error);
      const rest = waits ? '. The server ends as soon as there is room.' : '';
      if (!isTold || !waits) console.error(`The accounts cannot be saved: ${(error as Error).message}${rest}`);
      if (!waits) process.exit(1);
      await setTimeout(1000);
    }
  }
}

/** What keeps the server from starting, in a sentence; none for a fault of the program, which is shown whole. */
function reasonOf(error: unknown) {
  const { code, errno, port, message } = error as NodeJS.ErrnoException & { port?: number };
  if (port)
    return `Port ${port} is ${code === 'EACCES' ? 'not allowed' : 'taken'}. Choose another one: npm start -- --port=8081`;
  if (errno) return `The server cannot start: ${message}`;
  return [FileInUse, UnreadableFile, WrongOption].some((kind) => error instanceof kind) ? message : undefined;
}

// the window may be closed in which it writes
for (const out of [process.stdout, process.stderr]) out.on('error', () => {});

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
  for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'] as const) process.on(signal, () => void end(close));
} catch (error) {
  const reason = reasonOf(error);
  if (!reason) throw error;
  console.error(reason);
  process.exit(1);
}
