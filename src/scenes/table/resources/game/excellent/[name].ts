// The banners for big wins: for chains of fish, the piranha, the dragon king, and the totem. Some show the boss that has
// paid.

import type { PictureName } from '../../../../../ui';
import { bannerPrefab } from '../../../effects/bannerPieces';

const BANNERS: Readonly<Record<string, readonly [title: string, payer?: PictureName]>> = {
  excellent: ['bigWin_excellent'],
  excellent2: ['bigWin_prize', 'greatPiranha'],
  excellent3: ['bigWin_rich'],
  excellent3_ice: ['bigWin_treasure', 'totem'],
};

export default (name: string) => BANNERS[name] && bannerPrefab(...BANNERS[name]);
