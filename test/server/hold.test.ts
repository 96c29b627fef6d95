// Whose save file it is: one server's at a time, and nobody's once that has died.
import { mkdtempSync, readFileSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { FileInUse, holdFile } from '../../server/core/hold';

test('a save file can be opened after its server has died, even if another process has the same id now', () => {
  const file = join(mkdtempSync(join(tmpdir(), 'gunners-')), 'accounts.json');
  const lock = `${file}.lock`;
  const another = process.ppid; // it lives, and is not this one
  holdFile(file);
  expect(() => holdFile(file)).toThrow(FileInUse);

  const [, began] = readFileSync(lock, 'utf8').split('\n');
  expect(began).toBeTruthy();
  writeFileSync(lock, `${another}\nlong ago`);
  holdFile(file)();

  writeFileSync(lock, String(another)); // by an older version: nobody can say whose it is
  expect(() => holdFile(file)).toThrow(FileInUse);
});
