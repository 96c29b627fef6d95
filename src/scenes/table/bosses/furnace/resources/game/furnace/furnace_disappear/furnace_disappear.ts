// Says that the treasure furnace has gone.
import { Node } from '#engine/node';
import { plainPrefab } from '#engine/prefab';
import { announcing } from '#scenes/table/effects/passing';
import { fishArt } from '#scenes/table/resources/game/table/fishArt';
import { fishName } from '#scenes/table/sea/fishName';
import { dusk, text, wordsOf } from '#ui';
import { species } from '../../../../species';

export default plainPrefab(() => {
  const words = text(wordsOf('boss_leave', [fishName(species.type)]), 46, { style: 'banner' });
  return announcing(new Node().add(dusk(900, 420), fishArt(species.type, 190)!.at(0, 70), words.at(0, -70)), 2.4);
});
