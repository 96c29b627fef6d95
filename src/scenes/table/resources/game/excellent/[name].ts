// The banners for big wins: for chains of fish, the piranha, the dragon king, and the totem.

import { tribalWinPrefab } from '#scenes/table/bosses/tribalPieces';
import { bannerPrefab } from '#scenes/table/effects/bannerPieces';
import { character } from '#ui/table';

const BANNERS = {
  excellent: bannerPrefab('bigWin_excellent'),
  excellent2: tribalWinPrefab('bigWin_prize', () => character('greatPiranha', 300)),
  excellent3: bannerPrefab('bigWin_rich'),
  excellent3_ice: tribalWinPrefab('bigWin_treasure', () => character('totem', 236)),
};

export default (name: keyof typeof BANNERS) => BANNERS[name];
