// Brings the bosses into the game: every record that lies in a boss's folder.
import type { Boss } from '../../../bosses/Boss';
import { meetBosses } from '../../../bosses/bosses';

const files = import.meta.glob('../../../bosses/*/*.ts', { eager: true }) as Record<string, { default?: Boss }>;

meetBosses(Object.values(files).flatMap(({ default: boss }) => (boss ? [boss] : [])));
