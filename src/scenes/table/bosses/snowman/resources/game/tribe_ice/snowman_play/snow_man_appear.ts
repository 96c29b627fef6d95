// Announces the snowman.
import { comingPrefab } from '#scenes/table/bosses/icePieces';

export default comingPrefab({
  type: 807,
  light: '210,245,255',
  band: 'rgba(10,92,150,.78)',
});
