// Says that the unicorn has gone: it gallops away.
import { Node } from '#engine/node';
import { plainPrefab } from '#engine/prefab';
import { announcing } from '#scenes/table/effects/passing';
import { fishArt } from '#scenes/table/resources/game/table/fishArt';
import { fishName } from '#scenes/table/sea/fishName';
import { bounce, moving, rays, spin, text, wordsOf } from '#ui';
import { species } from '../../../../species';

export default plainPrefab(() => {
  const light = moving(rays(300, 16, '#ffffff #ff9ae8 #b06bff', 0.8), spin(10));
  const horse = moving(new Node().add(fishArt(species.type, 240)!), bounce(40, 0.65));
  const words = text(wordsOf('boss_leave', [fishName(species.type)]), 46, { style: 'banner' }).at(0, -150);
  return announcing(new Node().add(light, horse, words), 2.6);
});
