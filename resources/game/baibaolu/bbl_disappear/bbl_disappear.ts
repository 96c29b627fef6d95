// The treasure furnace has gone, and has kept its gold.
import { Node } from '../../../../src/engine/node';
import { plainPrefab } from '../../../../src/engine/prefab';
import { announcing } from '../../../../src/table/effects/passing';
import { fishName } from '../../../../src/table/sea/fishName';
import { dusk, text, wordsOf } from '../../../../src/ui';
import { fishArt } from '../../jdc/fishArt';

export default plainPrefab(() => {
  const words = text(wordsOf('boss_leave', [fishName(44)]), 46, { style: 'banner' });
  return announcing(new Node().add(dusk(900, 420), fishArt(44, 1, 190)!.at(0, 70), words.at(0, -70)), 2.4);
});
