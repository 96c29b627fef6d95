// The banners of big wins: many fish at once, the piranha with all its small ones, the dragon king, the totem, the snowman.
import { bannerPrefab } from '../../../src/table/effects/bannerPieces';

const TITLES: Readonly<Record<string, string>> = {
  excellent: 'bigWin_excellent',
  excellent2: 'bigWin_prize',
  excellent3: 'bigWin_rich',
  excellent3_ice: 'bigWin_treasure',
  excellent3_ice2: 'bigWin_snowman',
};

export default (name: string) => TITLES[name] && bannerPrefab(TITLES[name]);
