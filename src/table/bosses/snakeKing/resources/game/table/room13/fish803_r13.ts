// The snake king with the two skins that he wears over his own.
import { Node } from '../../../../../../../engine/node';
import { plainPrefab } from '../../../../../../../engine/prefab';
import { LOOKS } from '../../../../../../../fish/looks';
import { fish, moving, pulse } from '../../../../../../../ui';
import type { Dye } from '../../../../../../../ui/dyes';
import { targetRing } from '../../../../../../../ui/table';
import { skinOf } from '../../../../../../resources/game/table/skins';
import { FishSnakeKing } from '../../../../FishSnakeKing';

/** Sapphire, embers, and the king himself. */
const SKINS: readonly (readonly [dye: Dye, glow: string])[] = [
  [{ hue: 62, saturation: 1.15, brightness: 0.9 }, '90,170,255'],
  [{ hue: 250, saturation: 1.5, brightness: 1.05 }, '255,90,60'],
  [{ brightness: 1.12 }, '255,214,90'],
];

export default plainPrefab(() => {
  const { size, pace } = LOOKS[803]!;
  const skins = SKINS.map(([dye, glow]) => fish(skinOf('snakeKing', dye), size, { glow, pace }));
  const body = new Node().add(...skins).place({ name: 'fish' });
  body.setSize(size, size);
  const reticle = moving(targetRing(150), pulse(1.12, 0.8)).place({ name: 'lock_reticle_1', active: false });
  const node = new Node().add(body, reticle).place({ name: 'fish803_r13' });
  node.setSize(size, size);
  node.addComponent(Object.assign(new FishSnakeKing(), { skins }));
  return node;
});
