// The mermaid's prize game: the mermaid above four rolling digits.

import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { nightfall } from '#scenes/table/bosses/curtain';
import { fishArt } from '#scenes/table/resources/game/table/fishArt';
import { bubbleStream, floating, moving, popIn, rays, ribbonTitle, spin } from '#ui';
import { cabinet, rollers } from '#ui/table';
import { MermaidRoller } from '../../../../MermaidRoller';
import { species } from '../../../../species';

export default prefab(MermaidRoller, () => {
  const digits = rollers(4, 108);
  const light = moving(rays(680, 18, '#ffffff #7fe8ff #c58bff #f0429a', 0.7), spin(16));
  const mermaid = moving(new Node().add(fishArt(species.type, 250)!), floating(12, 2.4));
  const body = new Node().add(
    new Node().add(mermaid).at(0, 128),
    cabinet([390, 176], 'sea', digits).at(0, -116),
    ribbonTitle('mermaid_multiplier').at(0, -20),
  );
  const machine = new Node().add(
    light.at(0, 60),
    ...[-200, 200].map((x) => bubbleStream().at(x, -120)),
    new Node().add(moving(body, popIn(), { loop: false })).place({ scale: 1.16 }),
  );
  return { node: new Node().add(nightfall(), machine), machine, digits };
});
