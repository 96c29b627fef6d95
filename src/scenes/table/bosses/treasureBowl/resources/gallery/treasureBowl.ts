// Shows the treasure bowl's prize game in the gallery, as the other players could see it.
import { exhibit, smallGame } from '#scenes/table/bosses/exhibit';
import { TreasureBowlRoller } from '../../TreasureBowlRoller';

export default exhibit(async (prize) => {
  const game = await smallGame(prize, 'game/excellent_roller/excellent_roller', TreasureBowlRoller);
  await game?.play(prize);
});
