// The player's own horn, which calls the piranha: it grows in the middle of the sea, and waves spread from it.
import type { Track } from '#engine/clips';
import { quadOut } from '#engine/ease';
import { Node } from '#engine/node';
import { plainPrefab } from '#engine/prefab';
import { glow, icon, moving, popIn, wobble } from '#ui';
import { landingRing } from '#ui/table';

/** Seconds until the horn has gone. */
const LENGTH = 2.6;
/** Seconds at which the waves start. */
const WAVES = [0.3, 0.7, 1.1, 1.5];

const wave = (at: number): Track => ({
  scale: [
    [at, 0.15],
    [at + 1, 1.5, quadOut],
  ],
  opacity: [
    [at, 0],
    [at + 0.05, 1],
    [at + 1, 0],
  ],
});

const fades = {
  opacity: [
    [LENGTH - 0.4, 1],
    [LENGTH, 0],
  ],
} as const;

export default plainPrefab(() => {
  const rings = WAVES.map((_, i) => landingRing(620, '255,214,120').place({ name: `wave${i}` }));
  const blown = new Node().add(icon('hornClose', 230).place({ name: 'horn' })).place({ name: 'blown' });
  const waves = Object.fromEntries(WAVES.map((at, i) => [`wave${i}`, wave(at)]));
  const tracks = { ...waves, light: fades, blown: { ...popIn(0.4), ...fades }, 'blown/horn': wobble(12, 2.2) };
  return moving(new Node().add(glow(300, '255,170,60', 0.8).place({ name: 'light' }), ...rings, blown), tracks, {
    loop: false,
  });
});
