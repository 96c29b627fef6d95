// One server a save file: two would each wipe what the other has written.
import { readFileSync, rmSync, writeFileSync } from 'node:fs';

/** Somebody else uses the file. */
export class FileInUse extends Error {}

const isAlive = (process: number) => {
  try {
    globalThis.process.kill(process, 0);
    return true;
  } catch (error) {
    return (error as { code?: string }).code === 'EPERM';
  }
};

/** What this process holds itself: in a container, the server that was killed may have had the same number. */
const own = new Set<string>();

const isHeld = (mark: string, holder: number) => (holder === process.pid ? own.has(mark) : !!holder && isAlive(holder));

/** Keeps other servers from the file until the result is called. Whoever was killed no longer holds it. */
export function holdFile(file: string) {
  const mark = `${file}.lock`;
  try {
    writeFileSync(mark, String(process.pid), { flag: 'wx' });
  } catch (error) {
    if ((error as { code?: string }).code !== 'EEXIST') throw error;
    const holder = Number(readFileSync(mark, 'utf8'));
    if (isHeld(mark, holder)) {
      throw new FileInUse(
        `${file} is in use by another server (process ${holder}). Stop that one, or start with --save=… or --fresh.`,
      );
    }
    writeFileSync(mark, String(process.pid));
  }
  own.add(mark);
  return () => {
    own.delete(mark);
    rmSync(mark, { force: true });
  };
}
