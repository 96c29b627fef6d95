// The dragon king makes his entrance in the first room.
import { CENTRE } from '../../../../effects/heights';
import { exhibit } from '../../../exhibit';

export default exhibit(({ hub }) => hub.show('game/table/room1/fish17_appear', CENTRE));
