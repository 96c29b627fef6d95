// Keeps a second server from a save file that is in use: each would overwrite what the other has saved.
import { execFileSync } from 'node:child_process';
import { readFileSync, rmSync, writeFileSync } from 'node:fs';

/** Another server uses the file. */
export class FileInUse extends Error {}

const isAlive = (id: number) => {
  try {
    process.kill(id, 0); // sends nothing, but fails when there is no such process
    return true;
  } catch (error) {
    return (error as { code?: string }).code === 'EPERM';
  }
};

/** Where the system's line about a process tells when it began, counted from the field after its name. */
const BEGIN = 19;

/**
 * When a process began. Its number alone is not enough: that may belong to another program by now. Empty when the system doesn't
 * tell.
 */
function beginOf(id: number) {
  try {
    if (process.platform === 'linux') {
      const boot = readFileSync('/proc/sys/kernel/random/boot_id', 'utf8').trim();
      const state = readFileSync(`/proc/${id}/stat`, 'utf8');
      const [, ...fields] = state.slice(state.lastIndexOf(')')).split(' '); // the name before that bracket may contain spaces
      return `${boot}/${fields[BEGIN]}`;
    }
    const env = { ...process.env, LC_ALL: 'C', TZ: 'UTC' };
    const asked = ['-o', 'lstart=', '-p', String(id)];
    return execFileSync('ps', asked, { encoding: 'utf8', env, stdio: ['ignore', 'pipe', 'ignore'] }).trim();
  } catch {
    return '';
  }
}

/** Files that this process holds. In a container, a server that was killed may have had the same process number. */
const own = new Set<string>();

/** Without a time of beginning, the process with that number counts as the owner: two servers at one file would be worse. */
function isHeld(mark: string, holder: number, begin: string) {
  if (holder === process.pid) return own.has(mark);
  if (!holder || !isAlive(holder)) return false;
  const beganAt = beginOf(holder);
  return !begin || !beganAt || beganAt === begin;
}

/** Reserves the file until the function that it returns is called. A server that was killed no longer holds it. */
export function holdFile(file: string) {
  const mark = `${file}.lock`;
  const owner = `${process.pid}\n${beginOf(process.pid)}`;
  try {
    writeFileSync(mark, owner, { flag: 'wx' });
  } catch (error) {
    if ((error as { code?: string }).code !== 'EEXIST') throw error;
    const [holder, begin = ''] = readFileSync(mark, 'utf8').split('\n');
    if (isHeld(mark, Number(holder), begin)) {
      throw new FileInUse(
        `${file} is in use by another server (process ${holder}). Stop that one, or start with --save=… or --fresh. If that process is no server, delete ${mark}.`,
      );
    }
    writeFileSync(mark, owner);
  }
  own.add(mark);
  return () => {
    own.delete(mark);
    rmSync(mark, { force: true });
  };
}
