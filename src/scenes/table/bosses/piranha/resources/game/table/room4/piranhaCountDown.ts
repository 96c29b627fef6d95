// The bar that counts down how long the big piranha stays, and tells what he is worth by now.

import { countDownBar } from '#scenes/table/resources/game/bossBars/countDownBar';
import { text } from '#ui';
import { PiranhaCountDown, worthNow } from '../../../../PiranhaCountDown';
import { piranha } from '../../../../species';

/** Width of the room for what he is worth. */
const WORTH = 150;

export default countDownBar(PiranhaCountDown, piranha.type, () => text('piranha_countDown', 20, { style: 'white' }), {
  width: WORTH,
  build: (bar) => (bar.worth = text(worthNow(), 22, { style: 'gold', maxWidth: WORTH - 12 })),
});
