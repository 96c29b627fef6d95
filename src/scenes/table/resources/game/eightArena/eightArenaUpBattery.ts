// The banner for a higher multiple in an eight-player match. `powerUp.ts` moves its text to the cannon.
import { Node } from '#engine/node';
import { plainPrefab } from '#engine/prefab';
import { glow, moving, popIn, rays, spin, text } from '#ui';
import { cannon } from '#ui/table';

export default plainPrefab(() => {
  const light = moving(rays(240, 16, '#fff2a0 #ffc23d #ff7a3a', 0.8), spin(12));
  const banner = moving(new Node().add(cannon('emperor', 1.6).at(0, -60)), popIn(0.4), { loop: false });
  const word = text('arena_powerUp', 44, { style: 'banner' }).place({ name: 'qm_u3_powerup' });
  return new Node().add(glow(280, '255,190,60', 0.8), light, banner, word.at(0, -110));
});
