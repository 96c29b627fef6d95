// The card of a world boss that comes, and the board that says how it went.
import { exhibit } from '../../../exhibit';
import { showCard, showEnd } from '../../boardShows';

export default exhibit(async ({ hub }) => {
  for (const boss of [0, 1]) await showCard(hub, boss);
  for (const kind of [0, 1, 2, 3]) await showEnd(hub, kind);
});
