// The banners for big wins: for chains of fish, the piranha, the dragon king, and the totem.

import { character } from '../../../../../ui/table';
import { tribalWinPrefab } from '../../../bosses/tribalPieces';
import { bannerPrefab } from '../../../effects/bannerPieces';

const BANNERS = {
  excellent: bannerPrefab('bigWin_excellent'),
  excellent2: tribalWinPrefab('bigWin_prize', () => character('greatPiranha', 300)),
  excellent3: bannerPrefab('bigWin_rich'),
  excellent3_ice: tribalWinPrefab('bigWin_treasure', () => character('totem', 236)),
};

export default (name: keyof typeof BANNERS) => BANNERS[name];
