// How long the big piranha will stay.
import { PiranhaCountDown } from '../../../../src/table/bosses/piranha/PiranhaCountDown';
import { text } from '../../../../src/ui';
import { countDownBar } from '../../renyu/countDownBar';

export default countDownBar(PiranhaCountDown, 3, () => text('piranha_countDown', 17, { maxWidth: 150 }));
