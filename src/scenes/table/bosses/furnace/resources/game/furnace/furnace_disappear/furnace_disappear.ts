// Says that the treasure furnace has gone.
import { Node } from '../../../../../../../../engine/node';
import { plainPrefab } from '../../../../../../../../engine/prefab';
import { dusk, text, wordsOf } from '../../../../../../../../ui';
import { announcing } from '../../../../../../effects/passing';
import { fishArt } from '../../../../../../resources/game/table/fishArt';
import { fishName } from '../../../../../../sea/fishName';

export default plainPrefab(() => {
  const words = text(wordsOf('boss_leave', [fishName(44)]), 46, { style: 'banner' });
  return announcing(new Node().add(dusk(900, 420), fishArt(44, 190)!.at(0, 70), words.at(0, -70)), 2.4);
});
