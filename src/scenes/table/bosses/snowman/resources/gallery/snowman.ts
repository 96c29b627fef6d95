// Shows two things in the gallery: the sign above the seat of a player who draws the snowman's gems, and the snowman's
// bar.

import { exhibit, lateBar } from '../../../exhibit';
import { otherPlayerDrawLottery } from '../../snowManPrize';
import { species } from '../../species';

export default exhibit((prize) => Promise.all([otherPlayerDrawLottery(prize), lateBar(prize, species.type)]));
