// The bar that counts down how long the big piranha stays.

import { countDownBar } from '#scenes/table/resources/game/bossBars/countDownBar';
import { PiranhaCountDown } from '../../../../PiranhaCountDown';
import { piranha } from '../../../../species';

export default countDownBar(PiranhaCountDown, piranha.type, 'piranha_countDown');
