// Somebody draws the snowman's gems; and the bar of the snowman that begins to count when he appears.

import { exhibit, lateBar } from '../../../exhibit';
import { otherPlayerDrawLottery } from '../../snowManPrize';
import { species } from '../../species';

export default exhibit((prize) => Promise.all([otherPlayerDrawLottery(prize), lateBar(prize, species.type)]));
