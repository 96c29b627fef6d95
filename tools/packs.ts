// Pictures of the way into the game travel together: `pictures:login`, `pictures:hall` and `pictures:table` give what a newcomer
// sees there, as data by the address of each file.
import { readFileSync } from 'node:fs';
import type { Plugin } from 'vite';

const NAME = /^pictures:(\w+)$/;

export const packs = (): Plugin => ({
  name: 'packs',
  resolveId: (id) => (NAME.test(id) ? id : null),
  load(id) {
    const [, scene] = NAME.exec(id) ?? [];
    if (!scene) return null;
    const { pictures } = JSON.parse(readFileSync(new URL('way.json', import.meta.url), 'utf8'));
    const files: string[] = pictures[scene];
    const imports = files.map((file, i) => `import url${i} from '${file}';\nimport data${i} from '${file}?inline';\n`);
    return `${imports.join('')}export default { ${files.map((_, i) => `[url${i}]: data${i}`).join(', ')} };`;
  },
});
