// The mermaid's digits at somebody else's seat.
import { exhibit, smallGame } from '../../../exhibit';
import { RenYuRoller } from '../../RenYuRoller';

export default exhibit(async (prize) => {
  const game = await smallGame(prize, 'game/renyu/renyu_roller/renyu_roller', RenYuRoller);
  await game?.roll(prize);
  await game?.shrink(prize);
});
