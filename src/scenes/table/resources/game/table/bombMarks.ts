// The bombs that are ready at a seat, and the button that puts the player's own bomb away.
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { BombMarks } from '#scenes/table/seats/BombMarks';
import { NuclearMark } from '#scenes/table/seats/NuclearMark';
import { WarheadMark } from '#scenes/table/seats/WarheadMark';
import { button, glow, icon, moving, popIn, pulse, rays } from '#ui';
import { uprightWarhead } from '#ui/table';

const normalBullet = prefab(WarheadMark, () => {
  const rotateNode = rays(84, 9, '#fff2a0 #ffb92e #ff7a1c', 0.95);
  const warhead = uprightWarhead(74);
  const node = moving(new Node().add(rotateNode, warhead), { warhead: popIn(0.4) }, { loop: false });
  return { node, rotateNode, warhead };
});

const boomEffect = prefab(NuclearMark, () => {
  const light = moving(glow(110, '255,70,30', 0.9), pulse(1.2, 0.7));
  const bomb = icon('nuclear', 124).place({ name: 'bomb' });
  const rise = {
    bomb: {
      y: [
        [0, -90],
        [0.35, 0],
      ],
    } as const,
  };
  return { node: moving(new Node().add(light, bomb), rise, { loop: false }), bomb };
});

export default prefab(BombMarks, (it) => {
  const cancelNode = button('red', 'skill_cancel', () => it.cancelNodeListener(), [84, 38, 18]).node;
  return {
    node: new Node().add(cancelNode.at(96, 84, { active: false, z: 1 })),
    cancelNode,
    boomEffect,
    normalBullet,
  };
});
