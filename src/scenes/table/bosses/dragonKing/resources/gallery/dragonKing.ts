// Shows the dragon king's entrance in the gallery.

import { exhibit } from '#scenes/table/bosses/exhibit';
import { CENTRE } from '#scenes/table/effects/heights';

export default exhibit(({ hub }) => hub.show('game/table/room1/fish17_appear', CENTRE));
