// Tells clients which pack to offer: each, until the player has its cannon.
import { feature } from '../../core/feature';
import { keyed } from '../../tables/keyed';
import { goods } from './goods';

export const CANNON_GIFT_TABLE = keyed(
  goods.map(({ id, gives, cannon: [cannonLevel] }) => ({
    cannonLevel,
    jFD_ID: id,
    awardList: Object.fromEntries(gives),
  })),
  'cannonLevel',
);

export default feature({ tables: { 'recharge_cannongift.csv': CANNON_GIFT_TABLE } });
