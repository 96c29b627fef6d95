// The sum that the mermaid pays.
import { bannerPrefab } from '#scenes/table/effects/bannerPieces';

export default bannerPrefab('bigWin_super');
