// The banners for big wins: for chains of fish, the piranha, the dragon king, the totem, the treasure bowl and the
// octopus captain. Some show the boss that has paid.

import type { PictureName } from '../../../../../ui';
import { bannerPrefab } from '../../../effects/bannerPieces';

const BANNERS: Readonly<Record<string, readonly [title: string, payer?: PictureName]>> = {
  excellent: ['bigWin_excellent'],
  excellentBowl: ['bigWin_excellent', 'treasureBowl'],
  excellentCaptain: ['bigWin_excellent', 'octopusCaptain'],
  excellent2: ['bigWin_prize', 'greatPiranha'],
  excellent3: ['bigWin_rich'],
  excellent3_ice: ['bigWin_treasure', 'totem'],
};

export default (name: string) => BANNERS[name] && bannerPrefab(...BANNERS[name]);
