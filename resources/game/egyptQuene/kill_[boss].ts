// Says who has won against a boss of the energy room.
import { killBannerPrefab } from '../../../src/table/bosses/energyBanners';
import type { CharacterName } from '../../../src/ui/table';

const BOSSES: Readonly<Record<string, CharacterName>> = { queen: 'queen', '3snakes': 'snakeKing' };

export default (boss: string) => BOSSES[boss] && killBannerPrefab(BOSSES[boss]);
