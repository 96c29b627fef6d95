// The bar that counts down how long the big piranha stays.

import { text } from '../../../../../../../../ui';
import { countDownBar } from '../../../../../../resources/game/bossBars/countDownBar';
import { PiranhaCountDown } from '../../../../PiranhaCountDown';

export default countDownBar(PiranhaCountDown, 3, () => text('piranha_countDown', 20, { style: 'white' }));
