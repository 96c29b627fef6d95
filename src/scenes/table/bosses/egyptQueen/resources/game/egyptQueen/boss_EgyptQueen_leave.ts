// Says that the Egyptian queen has gone.
import { leaveBannerPrefab } from '#scenes/table/bosses/energyBanners';
import { species } from '../../../species';

export default leaveBannerPrefab('egyptQueen', species.type);
