// The sum of gold that the snowman pays.
import { bannerPrefab } from '#scenes/table/effects/bannerPieces';

export default bannerPrefab('bigWin_snowman');
