// The treasure bowl's digits at somebody else's seat.
import { exhibit, smallGame } from '../../../exhibit';
import { TreasureBowlRoller } from '../../TreasureBowlRoller';

export default exhibit(async (prize) => {
  const game = await smallGame(prize, 'game/excellent_roller/excellent_roller', TreasureBowlRoller);
  await game?.roll(prize);
});
