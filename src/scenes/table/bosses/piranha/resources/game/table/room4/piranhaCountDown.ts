// How long the big piranha will stay.

import { text } from '../../../../../../../../ui';
import { countDownBar } from '../../../../../../resources/game/bossBars/countDownBar';
import { PiranhaCountDown } from '../../../../PiranhaCountDown';

export default countDownBar(PiranhaCountDown, 3, () => text('piranha_countDown', 20, { style: 'white' }));
