// The mermaid's digits at somebody else's seat.
import { exhibit, smallGame } from '../../../exhibit';
import { MermaidRoller } from '../../MermaidRoller';

export default exhibit(async (prize) => {
  const game = await smallGame(prize, 'game/mermaid/mermaid_roller/mermaid_roller', MermaidRoller);
  await game?.roll(prize);
  await game?.shrink(prize);
});
