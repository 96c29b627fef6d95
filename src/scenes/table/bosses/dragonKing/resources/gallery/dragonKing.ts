// Shows the dragon king's entrance in the gallery.
import { CENTRE } from '../../../../effects/heights';
import { exhibit } from '../../../exhibit';

export default exhibit(({ hub }) => hub.show('game/table/room1/fish17_appear', CENTRE));
