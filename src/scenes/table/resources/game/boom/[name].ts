// How fish burst: the greater, the wider. Those of the energy room and of the glacier do it in their own colours.
import { plainPrefab } from '../../../../../engine/prefab';
import { type BlastKind, blast } from '../../../../../ui/table';

const BLASTS: Readonly<Record<string, readonly [radius: number, kind: BlastKind]>> = {
  boom_n1: [46, 'water'],
  boom_n2: [78, 'gold'],
  boom_n3: [124, 'fire'],
  // full of tickets
  boom_phoneBill: [110, 'gold'],
  // a ball of lightning
  boom_electric: [230, 'dark'],
  // these follow a death that takes longer
  boom_slow1: [70, 'water'],
  boom_slow2: [100, 'fire'],
  // hit by a nuclear bomb
  boom_nuclear: [86, 'fire'],
  boom_n1_egypt: [46, 'dark'],
  boom_n2_egypt: [78, 'dark'],
  boom_n3_egypt: [124, 'gold'],
  boom_n1_ice: [46, 'ice'],
  boom_n2_ice: [78, 'ice'],
  boom_n3_ice: [124, 'ice'],
};

export default (name: string) => BLASTS[name] && plainPrefab(() => blast(...BLASTS[name]!));
