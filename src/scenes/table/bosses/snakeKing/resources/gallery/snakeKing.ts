// The snake king's wheels at somebody else's seat.
import { exhibit, smallGame } from '../../../exhibit';
import { SnakeKingRoller } from '../../SnakeKingRoller';

export default exhibit(async (prize) => {
  const game = await smallGame(prize, 'game/egypt_snake_roller/egypt_snake_roller', SnakeKingRoller);
  await game?.play(200, 1.8, 360);
});
