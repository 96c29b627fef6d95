// Shows the unicorn's badge in the gallery, with its name instead of an amount.

import { exhibit } from '#scenes/table/bosses/exhibit';
import { Badge } from '#scenes/table/effects/Badge';
import { fishName } from '#scenes/table/sea/fishName';
import { species } from '../../species';

export default exhibit(({ hub, seat }) =>
  hub.show(`game/badges/of${species.type}`, seat, {
    prepare: (node) => node.get(Badge)!.setLabelContent(fishName(species.type), null, true),
  }),
);
