// Brings the bosses into the game: every record that lies in a boss's folder. Who has none is met as any fish.

import { SCRIPTED } from '../../../../../core/fish/species';
import { refuseTwins } from '../../../../../engine/twins';
import type { Boss } from '../../../bosses/Boss';
import { meetBosses } from '../../../bosses/bosses';

const files = import.meta.glob('../../../bosses/*/*.ts', { eager: true }) as Record<string, { default?: Boss }>;

const found = Object.entries(files).flatMap(([file, { default: boss }]) => (boss ? [{ file, boss }] : []));
refuseTwins(
  found.map(({ file, boss }) => [file, boss.type]),
  (type) => `tell of fish ${type}`,
);
meetBosses([...SCRIPTED.map(({ type }) => ({ type })), ...found.map(({ boss }) => boss)]);
