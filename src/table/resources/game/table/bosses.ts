// Brings the bosses into the game: every record that lies in a boss's folder. Who has none is met as any fish.
import { SPECIES } from '../../../../fish/species';
import type { Boss } from '../../../bosses/Boss';
import { meetBosses } from '../../../bosses/bosses';

const files = import.meta.glob('../../../bosses/*/*.ts', { eager: true }) as Record<string, { default?: Boss }>;

meetBosses([
  ...SPECIES.map(({ type }) => ({ type })),
  ...Object.values(files).flatMap(({ default: boss }) => (boss ? [boss] : [])),
]);
