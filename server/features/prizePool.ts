// The prize pool that each player fills with what he catches.
import { ClientCmd } from '../../src/proto/ClientCmd';
import { feature } from '../feature';
import { BONUS_FISH } from '../tables/lottery';

interface Pool {
  value: number;
  killBonusFish: number;
}

export default feature({
  commands: {
    [ClientCmd.DRAW_INFO]: ({ player }) => ({
      ...player.keep<Pool>('pool', () => ({ value: 0, killBonusFish: 0 })),
      fishCount: BONUS_FISH,
    }),
  },
});
