// The banners for big wins: for chains of fish, the piranha, the dragon king, and the totem.

import { bannerPrefab } from '#scenes/table/effects/bannerPieces';

const BANNERS = {
  excellent: bannerPrefab('bigWin_excellent'),
  excellent2: bannerPrefab('bigWin_prize'),
  excellent3: bannerPrefab('bigWin_rich'),
  excellent3_ice: bannerPrefab('bigWin_treasure'),
};

export default (name: keyof typeof BANNERS) => BANNERS[name];
