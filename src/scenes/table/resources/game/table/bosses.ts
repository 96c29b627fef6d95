// Registers the records of all bosses, from the bosses' folders. A boss without a record swims and dies like any other
// fish.

import { SCRIPTED } from '#core/fish/species';
import { refuseTwins } from '#engine/twins';
import type { Boss } from '#scenes/table/bosses/Boss';
import { meetBosses } from '#scenes/table/bosses/bosses';

const files = import.meta.glob('../../../bosses/*/*.ts', { eager: true }) as Record<string, { default?: Boss }>;

const found: { file: string; boss: Boss }[] = [];
for (const [file, { default: boss }] of Object.entries(files)) {
  if (boss) found.push({ file, boss });
}
refuseTwins(
  found.map(({ file, boss }) => [file, boss.type]),
  (type) => `tell of fish ${type}`,
);
meetBosses([...SCRIPTED.map(({ type }) => ({ type })), ...found.map(({ boss }) => boss)]);
