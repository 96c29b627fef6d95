// On a phone, a language can be updated by itself. Its newer words then replace those of the game.
import { platform } from '#engine/platform';
import { resources } from '#engine/resources';

type Table = Record<string, string>;

const builtIn = import.meta.glob<{ default: Table }>(['/resources/lang/zh_tw.ts', '/resources/lang/en.ts']);

export function mountLanguagePacks() {
  const tables = Object.entries(builtIn).map(([file, load]) => {
    const name = /(\w+)\.ts$/.exec(file)![1];
    return [
      file,
      async () => ({ default: { ...(await load()).default, ...(await packed(`lang${name}/words.json`)) } }),
    ];
  });
  resources.mount(Object.fromEntries(tables));
}

async function packed(path: string): Promise<Table> {
  try {
    return JSON.parse(new TextDecoder().decode(await platform.host!.files.read(path)));
  } catch {
    return {}; // the game has its own words
  }
}
