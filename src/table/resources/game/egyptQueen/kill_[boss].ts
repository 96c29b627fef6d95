// Says who has won against a boss of the energy room.

import type { CharacterName } from '../../../../ui/table';
import { killBannerPrefab } from '../../../bosses/energyBanners';

const BOSSES: Readonly<Record<string, CharacterName>> = { queen: 'queen', '3snakes': 'snakeKing' };

export default (boss: string) => BOSSES[boss] && killBannerPrefab(BOSSES[boss]);
