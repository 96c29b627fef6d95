// Says that a boss has gone without being caught: small and quiet, since he has paid nothing.
import { Node } from '#engine/node';
import { plainPrefab } from '#engine/prefab';
import { passing } from '#scenes/table/effects/passing';
import { fishName } from '#scenes/table/sea/fishName';
import { group, pill, text, wordsOf } from '#ui';
import { fishPortrait } from '../table/fishArt';

const BAND = [384, 64] as const;
/** The room for his picture, which stands out above and below. */
const PICTURE = [90, 86] as const;
/** Seconds for which it is shown. */
const READ = 2.4;

export default (name: string) => {
  const type = Number(name);
  return plainPrefab(() => {
    const words = text(wordsOf('boss_leave', [fishName(type)]), 26, { style: 'banner', maxWidth: 276 }).at(37, 0);
    const ground = pill(BAND, { fill: 'rgba(14,52,120,.88)', line: '#bfeaff', radius: 30 });
    const band = group(BAND, ground, fishPortrait(type, PICTURE)!.at(-150, 0), words);
    return passing(new Node().add(band), READ);
  });
};
