// Shows the sum of the big piranha in the gallery, with what it drops.
import { ITEM } from '#core/items/ids';
import { exhibit } from '#scenes/table/bosses/exhibit';
import { sumWith } from '#scenes/table/bosses/GreatWin';
import { winWithWarheads } from '#scenes/table/bosses/winWithWarheads';
import { piranha } from '../../species';

const WARHEADS = [{ id: ITEM.goldWarhead, count: 3 }];

export default exhibit((prize) => winWithWarheads(prize, WARHEADS, sumWith(piranha.type)));
