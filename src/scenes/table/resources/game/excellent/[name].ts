// The banners for big wins: for chains of fish, the piranha, the dragon king and the totem, and by their type for all fish that
// bring a weapon.

import { character } from '../../../../../ui/table';
import { tribalWinPrefab } from '../../../bosses/tribalPieces';
import { bannerPrefab } from '../../../effects/bannerPieces';
import { fishBust } from '../table/fishArt';

const BANNERS = {
  excellent: bannerPrefab('bigWin_excellent'),
  excellent2: tribalWinPrefab('bigWin_prize', () => character('greatPiranha', 300)),
  excellent3: bannerPrefab('bigWin_rich'),
  excellent3_ice: tribalWinPrefab('bigWin_treasure', () => character('totem', 236)),
};

export default (name: string) =>
  BANNERS[name as keyof typeof BANNERS] ?? tribalWinPrefab('bigWin_super', () => fishBust(Number(name), 300)!);
