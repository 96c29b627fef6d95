// Registers the records of all bosses, from the bosses' folders. A boss without a record swims and dies like any other
// fish.

import { SCRIPTED } from '../../../../../core/fish/species';
import { refuseTwins } from '../../../../../engine/twins';
import type { Boss } from '../../../bosses/Boss';
import { meetBosses } from '../../../bosses/bosses';
import { kings } from '../../../bosses/kings';

const files = import.meta.glob('../../../bosses/*/*.ts', { eager: true }) as Record<string, { default?: Boss }>;

const found = Object.entries(files).flatMap(([file, { default: boss }]) => (boss ? [{ file, boss }] : []));
refuseTwins(
  found.map(({ file, boss }) => [file, boss.type]),
  (type) => `tell of fish ${type}`,
);
meetBosses([...kings, ...SCRIPTED.map(({ type }) => ({ type })), ...found.map(({ boss }) => boss)]);
