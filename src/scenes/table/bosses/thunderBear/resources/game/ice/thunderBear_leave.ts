import { leaveBanner } from '#scenes/table/bosses/leaveBanner';
import { species } from '../../../species';

export default leaveBanner(species.type);
