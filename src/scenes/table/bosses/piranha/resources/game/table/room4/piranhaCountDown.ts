// The bar that counts down how long the big piranha stays.

import { countDownBar } from '#scenes/table/resources/game/bossBars/countDownBar';
import { text } from '#ui';
import { PiranhaCountDown } from '../../../../PiranhaCountDown';

export default countDownBar(PiranhaCountDown, 3, () => text('piranha_countDown', 20, { style: 'white' }));
