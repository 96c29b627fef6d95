// The sum that the unicorn pays.
import { bannerPrefab } from '#scenes/table/effects/bannerPieces';

export default bannerPrefab('bigWin_super');
