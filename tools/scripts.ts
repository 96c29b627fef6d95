// Which script of the build each module comes in: a phone waits longer for many small ones than for a few.
import { fileURLToPath } from 'node:url';

const ROOT = fileURLToPath(new URL('..', import.meta.url)).replaceAll('\\', '/');

/**
 * One script for each scene on the way into the game: what `main.ts` loads by path for it, with all that this imports and no
 * earlier one has. Bosses bring their own things later.
 */
const WAY = {
  login:
    /^(src\/scenes\/login\/resources\/scenes\/Login|resources\/common\/(toast|greyBGPrefab|TipsLayer_1|loading2|reswait))\.ts/,
  hall: /^src\/scenes\/(login\/resources\/scenes\/Load|hall\/resources\/scenes\/Hall)\.ts/,
  table:
    /^src\/(scenes\/table\/resources\/scenes\/Game\.ts|(?!scenes\/table\/bosses\/).*resources\/game\/|.*resources\/game\/table\/)/,
  sounds: /^resources\/sound\//,
};

/** They change seldom: who comes back after an update has them already. They import nothing of the game, or they would change with it. */
const LASTING = {
  pictures: /\.webp$/, // their addresses
  helpers: /^\0vite\/|\/src\/engine\/packs\.ts$/, // all that `ahead.ts` needs, which runs before the others are there
  libraries: /^\0|\/node_modules\/|\/src\/core\/proto\/gen\//,
};

type Modules = {
  getModuleInfo: (id: string) => { importedIds: readonly string[]; dynamicallyImportedIds: readonly string[] } | null;
};

/** The names of the scripts by module, found out once for each build. */
let scripts: Map<string, string> | undefined;

/** All else comes a feature at a time: its prefabs travel together, with its first view. Empty for what lies in no feature's folder. */
function featureOf(id: string) {
  const [, scene, folder] = /\/resources\/(hall|game|common|login)\/(\w+)\//.exec(id) ?? [];
  return folder ? `${scene}-${folder}` : '';
}

function findScripts(modules: Modules) {
  const found = new Map<string, string>();
  const importsOf = (id: string) => modules.getModuleInfo(id)?.importedIds ?? [];
  const follow = (id: string, script: string) => {
    if (found.has(id)) return;
    const lasting = Object.entries(LASTING).find(([, isOne]) => isOne.test(id));
    found.set(id, lasting?.[0] ?? script);
    for (const next of importsOf(id)) follow(next, script);
  };
  const main = `${ROOT}src/main.ts`;
  for (const id of [main, `${ROOT}src/core/i18n/merged.ts`]) follow(id, 'login'); // the words of every language need that one
  const loaded = modules.getModuleInfo(main)?.dynamicallyImportedIds ?? [];
  for (const [script, isStart] of Object.entries(WAY)) {
    for (const id of loaded) if (isStart.test(id.slice(ROOT.length))) follow(id, script);
  }
  // what only one feature needs goes with it: scripts that need each other would have to be wrapped, module by module;
  // what several need, or something outside of all features, gets a script of its own
  const users = new Map<string, Set<string>>();
  const use = (id: string, feature: string) => {
    const known = users.get(id) ?? new Set();
    if (found.has(id) || known.has(feature)) return;
    users.set(id, known.add(feature));
    for (const next of importsOf(id)) use(next, feature);
  };
  for (const id of loaded) use(id, featureOf(id));
  for (const [id, [feature, ...others]] of users) {
    const script = featureOf(id) || (others.length ? '' : feature);
    if (script) found.set(id, script);
  }
  return found;
}

export function scriptOf(id: string, modules: Modules) {
  scripts ??= findScripts(modules);
  return scripts.get(id) ?? null;
}
