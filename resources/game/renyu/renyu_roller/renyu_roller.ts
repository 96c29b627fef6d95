// The mermaid and her four digits.
import { Node } from '../../../../src/engine/node';
import { prefab } from '../../../../src/engine/prefab';
import { RenYuRoller } from '../../../../src/table/bosses/mermaid/RenYuRoller';
import { bubbleStream, dusk, floating, moving, popIn, rays, spin } from '../../../../src/ui';
import { cabinet, rollers } from '../../../../src/ui/table';
import { fishArt } from '../../jdc/fishArt';

export default prefab(RenYuRoller, () => {
  // The same four rollers are built into the cabinet below and returned to RenYuRoller, so what it
  // does to `digits` shows in the cabinet.
  const digits = rollers(4, 108);
  const light = moving(rays(330, 16, '#ffffff #7fe8ff #c58bff', 0.8), spin(16));
  // The floating motion works on this inner node. A second node around it holds the place at 118,
  // so the motion and the place do not get in each other's way.
  const mermaid = moving(new Node().add(fishArt(14, 1, 250)!), floating(12, 2.4));
  const node = new Node().add(
    dusk(980, 700),
    light.at(0, 90),
    ...[-200, 200].map((x) => bubbleStream().at(x, -120)),
    new Node().add(mermaid).at(0, 118),
    cabinet([390, 176], 'sea', digits).at(0, -92),
  );
  // popIn plays once because of `loop: false`; otherwise the whole scene would keep popping in.
  return { node: moving(node, popIn(), { loop: false }), digits };
});
