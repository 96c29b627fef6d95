// Shows the snowman's bar in the gallery.

import { exhibit, lateBar } from '#scenes/table/bosses/exhibit';
import { species } from '../../species';

export default exhibit((prize) => lateBar(prize, species.type));
