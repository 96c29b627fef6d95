// The bar that counts down how long the big piranha stays.

import { countDownBar } from '#scenes/table/resources/game/bossBars/countDownBar';
import { text } from '#ui';
import { PiranhaCountDown } from '../../../../PiranhaCountDown';
import { piranha } from '../../../../species';

export default countDownBar(PiranhaCountDown, piranha.type, () => text('piranha_countDown', 20, { style: 'white' }));
