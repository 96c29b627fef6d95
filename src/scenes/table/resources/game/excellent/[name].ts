// The banners for big wins: for chains of fish, the piranha, the dragon king, and the totem.

import { tribalWinPrefab } from '#scenes/table/bosses/tribalPieces';
import { bannerPrefab } from '#scenes/table/effects/bannerPieces';
import { character } from '#ui/table';

const BANNERS = {
  excellent: bannerPrefab(),
  excellent2: tribalWinPrefab(() => character('greatPiranha', 300)),
  excellent3: bannerPrefab(),
  excellent3_ice: tribalWinPrefab(() => character('totem', 236)),
};

export default (name: keyof typeof BANNERS) => BANNERS[name];
