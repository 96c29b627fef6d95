// Shows the sum of the big piranha in the gallery, with what it drops.
import { ITEM } from '#core/items/ids';
import { exhibit } from '#scenes/table/bosses/exhibit';
import { winWithWarheads } from '#scenes/table/bosses/winWithWarheads';

const WARHEADS = [{ id: ITEM.goldWarhead, count: 3 }];

export default exhibit((prize) => winWithWarheads(prize, WARHEADS, 'game/excellent/excellent2'));
