// Shows the small banners about world bosses in the gallery.
import { exhibit } from '#scenes/table/bosses/exhibit';
import { showCard, showEnd } from '../../boardShows';

export default exhibit(async ({ hub }) => {
  for (const boss of [0, 1]) await showCard(hub, boss);
  for (const kind of [0, 1, 2, 3]) await showEnd(hub, kind);
});
