// Somebody else tries his luck for the prize of this boss.
import { tryLuckPrefab } from '../../../src/table/bosses/energyBanners';

export default tryLuckPrefab('snakeKing', 'green');
