// Every module can be loaded first. Only modules that import each other in a ring could fail, if one has a class that extends
// one of another. So each of these is tried alone.
import { posix } from 'node:path';
import { expect, test, vi } from 'vitest';

const modules = import.meta.glob(['../src/**/*.ts', '!../src/{ahead,main}.ts', '!../src/**/*.d.ts']);
const sources = import.meta.glob(['../src/**/*.ts', '!../src/{ahead,main}.ts', '!../src/**/*.d.ts'], {
  query: '?raw',
  import: 'default',
  eager: true,
}) as Record<string, string>;

const imports = Object.fromEntries(
  Object.entries(sources).map(([file, code]) => {
    const names = [...code.matchAll(/^(?:import|export)(?! type\b)[^;]*?'(\.[^']+)'/gm)].map(([, name]) => name!);
    const paths = names.map((name) => posix.join(posix.dirname(file), name));
    return [file, paths.flatMap((path) => [`${path}.ts`, `${path}/index.ts`]).filter((path) => path in sources)];
  }),
);

function inRing(file: string) {
  const seen = new Set<string>();
  const open = [...imports[file]!];
  for (let next = open.pop(); next; next = open.pop()) {
    if (next === file) return true;
    if (!seen.has(next)) open.push(...imports[next]!);
    seen.add(next);
  }
  return false;
}

test('each module loads alone', async () => {
  const failures: string[] = [];
  const load = (file: string) => modules[file]!().catch((error) => failures.push(`${file}: ${error}`));
  await Promise.all(Object.keys(modules).map(load));
  for (const file of Object.keys(modules).filter(inRing)) {
    vi.resetModules();
    await load(file);
  }
  expect(failures).toEqual([]);
});
