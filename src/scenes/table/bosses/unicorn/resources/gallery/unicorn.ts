// A badge with the unicorn and its name, in place of an amount.
import { Turntable1 } from '../../../../effects/Turntable1';
import { fishName } from '../../../../sea/fishName';
import { exhibit } from '../../../exhibit';
import { species } from '../../species';

export default exhibit(({ hub, seat }) =>
  hub.show(`game/turntable_inside_game/turntable_of${species.type}`, seat, {
    prepare: (node) => node.get(Turntable1)!.setLabelContent(fishName(species.type), null, true),
  }),
);
