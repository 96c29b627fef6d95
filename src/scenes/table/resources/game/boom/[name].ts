// Explosions of fish, from small to large. The energy room and the glacier room have colours of their own.
import { plainPrefab } from '#engine/prefab';
import { type BlastKind, blast } from '#ui/table';

const BLASTS: Readonly<Record<string, readonly [radius: number, kind: BlastKind]>> = {
  boom_n1: [46, 'water'],
  boom_n2: [78, 'gold'],
  boom_n3: [124, 'fire'],
  // a ticket fish
  boom_phoneBill: [110, 'gold'],
  // an eel, with its ball of lightning
  boom_electric: [230, 'dark'],
  // second explosions, after a slow death
  boom_slow1: [70, 'water'],
  boom_slow2: [100, 'fire'],
  // a fish that a nuclear bomb has hit
  boom_nuclear: [86, 'fire'],
  boom_n1_egypt: [46, 'dark'],
  boom_n2_egypt: [78, 'dark'],
  boom_n3_egypt: [124, 'gold'],
  boom_n1_ice: [46, 'ice'],
  boom_n2_ice: [78, 'ice'],
  boom_n3_ice: [124, 'ice'],
};

export default (name: string) => BLASTS[name] && plainPrefab(() => blast(...BLASTS[name]!));
