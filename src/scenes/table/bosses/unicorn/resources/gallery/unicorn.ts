// Shows the unicorn's badge in the gallery.

import { exhibit } from '#scenes/table/bosses/exhibit';
import { Badge } from '#scenes/table/effects/Badge';

export default exhibit(({ hub, seat }) =>
  hub.show('game/badges/usual', seat, { prepare: (node) => node.get(Badge)!.setSeal() }),
);
