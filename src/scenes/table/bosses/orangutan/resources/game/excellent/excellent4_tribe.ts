// The sum that the orangutan pays.
import { bannerPrefab } from '#scenes/table/effects/bannerPieces';

export default bannerPrefab('bigWin_treasure');
