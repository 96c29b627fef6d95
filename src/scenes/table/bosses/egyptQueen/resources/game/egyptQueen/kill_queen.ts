// Says who has won against the queen of the desert.
import { killBannerPrefab } from '../../../../energyBanners';

export default killBannerPrefab('egyptQueen');
