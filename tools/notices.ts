// The licences of the libraries, fonts and pictures in the game go with it: one file that the build writes from what it ships.
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import type { Plugin } from 'vite';

const FILE = 'notices.txt';

/** The texts for packages that come without one. */
const MISSING = 'tools/notices/';

/** The folder that a shipped file's licence lies in: its package's, or that of the fonts cut for the game. */
const HOME = /^.*\/node_modules\/(?:@[^/]+\/)?[^/]+|^.*src\/ui\/fonts(?=\/.*woff2$)/;

function licenceIn(folder: string) {
  const name = folder.split('/').pop();
  const own = readdirSync(folder).find((file) => /^(licen[cs]e|copying)/i.test(file));
  const file = own ? `${folder}/${own}` : `${MISSING}${name}.txt`;
  return existsSync(file) ? readFileSync(file, 'utf8').trim() : undefined;
}

export const notices = (): Plugin => ({
  name: 'notices',
  apply: (config, { command }) => command === 'build' && !config.build?.ssr,
  generateBundle(_, bundle) {
    const shipped = Object.values(bundle).flatMap((file) =>
      file.type === 'chunk' ? file.moduleIds : file.originalFileNames,
    );
    const homes = new Set(shipped.flatMap((file) => HOME.exec(file)?.[0] ?? []));
    const texts = [...homes].map((folder) => {
      const name = folder.replace(/^.*\/node_modules\//, '');
      const text = licenceIn(folder);
      if (!text) this.error(`${name} has no licence with it: look for the text, and put it into ${MISSING}`);
      return `${'='.repeat(80)}\n${name}\n${'='.repeat(80)}\n\n${text}\n`;
    });
    this.emitFile({ type: 'asset', fileName: FILE, source: texts.sort().join('\n\n') });
  },
  transformIndexHtml: () => [{ tag: 'link', attrs: { rel: 'license', href: `/${FILE}` } }],
});
