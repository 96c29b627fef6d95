// Save files: only one server can have one open.
import { mkdtempSync, readFileSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { FileInUse, holdFile } from '#server/core/hold';

test('a save file can be opened after its server has died, even if another process has the same id now', () => {
  const file = join(mkdtempSync(join(tmpdir(), 'gunners-')), 'accounts.json');
  const lock = `${file}.lock`;
  const another = process.ppid; // the id of a process that exists
  holdFile(file);
  expect(() => holdFile(file)).toThrow(FileInUse);

  const [, began] = readFileSync(lock, 'utf8').split('\n');
  expect(began).toBeTruthy();
  writeFileSync(lock, `${another}\nlong ago`);
  holdFile(file)();

  writeFileSync(lock, String(another)); // a lock without a name, as an older version has written it
  expect(() => holdFile(file)).toThrow(FileInUse);
});
