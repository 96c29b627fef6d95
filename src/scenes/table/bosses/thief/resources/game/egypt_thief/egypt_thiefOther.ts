// Somebody else tries his luck for the prize of this boss.
import { tryLuckPrefab } from '../../../../energyBanners';

export default tryLuckPrefab('thief', 'violet');
