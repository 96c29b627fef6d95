// Announces the thunder bear.
import { comingPrefab } from '#scenes/table/bosses/icePieces';

export default comingPrefab({
  type: 806,
  light: '140,200,255',
  band: 'rgba(16,38,120,.78)',
});
