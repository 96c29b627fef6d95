// Shows the mermaid's prize game in the gallery, as the other players could see it.
import { exhibit, smallGame } from '#scenes/table/bosses/exhibit';
import { MermaidRoller } from '../../MermaidRoller';

export default exhibit(async (prize) => {
  const game = await smallGame(prize, 'game/mermaid/mermaid_roller/mermaid_roller', MermaidRoller);
  await game?.play(prize);
});
