// Shows the unicorn's badge in the gallery, with its name instead of an amount.
import { Badge } from '../../../../effects/Badge';
import { fishName } from '../../../../sea/fishName';
import { exhibit } from '../../../exhibit';
import { species } from '../../species';

export default exhibit(({ hub, seat }) =>
  hub.show(`game/badges/of${species.type}`, seat, {
    prepare: (node) => node.get(Badge)!.setLabelContent(fishName(species.type), null, true),
  }),
);
