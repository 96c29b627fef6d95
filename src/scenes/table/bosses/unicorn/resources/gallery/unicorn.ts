// A badge with the unicorn and its name, in place of an amount.
import { Badge } from '../../../../effects/Badge';
import { fishName } from '../../../../sea/fishName';
import { exhibit } from '../../../exhibit';
import { species } from '../../species';

export default exhibit(({ hub, seat }) =>
  hub.show(`game/badges/of${species.type}`, seat, {
    prepare: (node) => node.get(Badge)!.setLabelContent(fishName(species.type), null, true),
  }),
);
