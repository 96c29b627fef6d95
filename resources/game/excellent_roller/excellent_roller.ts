// The treasure bowl and its three digits.
import { Node } from '../../../src/engine/node';
import { prefab } from '../../../src/engine/prefab';
import { JuBaoPenRoller } from '../../../src/table/bosses/treasureBowl/JuBaoPenRoller';
import { dusk, moving, popIn, rays, spin } from '../../../src/ui';
import { cabinet, rollers, shower } from '../../../src/ui/table';
import { fishArt } from '../jdc/fishArt';

export default prefab(JuBaoPenRoller, () => {
  const light = moving(rays(270, 20, '#fff2a0 #ffc23d #ff7a3a', 0.85), spin(14));
  const gold = shower({ what: 'coins', rate: 40, fountain: true, size: [0.4, 0.9] });
  gold.emitting = false;
  const reels = rollers(3, 104);
  const bowl = fishArt(25, 1, 230)!;
  const node = new Node().add(
    dusk(820, 620),
    light.at(0, 70),
    gold.at(0, 90),
    bowl.at(0, 96),
    cabinet([300, 172], 'red', reels).at(0, -78),
  );
  return { node: moving(node, popIn(), { loop: false }), reels, bowl, gold };
});
