// Shows the snake king's prize game in the gallery, as the other players could see it.
import { exhibit, smallGame } from '#scenes/table/bosses/exhibit';
import { SnakeKingRoller } from '../../SnakeKingRoller';

export default exhibit(async (prize) => {
  const game = await smallGame(prize, 'game/egypt_snake_roller/egypt_snake_roller', SnakeKingRoller);
  await game?.play(prize);
});
