// The banner of the energy room for a boss that nobody has caught.

import { I18nRichText } from '#core/i18n/localized';
import { Node } from '#engine/node';
import { plainPrefab } from '#engine/prefab';
import { group, type PictureName, pill, text } from '#ui';
import { character } from '#ui/table';
import { announcing } from '../effects/passing';
import { fishName } from '../sea/fishName';

/** Size of the band behind the words. */
const BAND = [620, 84] as const;

/** Says that the boss has gone without being caught. */
export const leaveBannerPrefab = (boss: PictureName, type: number) =>
  plainPrefab(() => {
    const words = text('', 34, { style: 'banner', maxWidth: 420 }).at(50, 0);
    words.addComponent(new I18nRichText('boss_leave', [fishName(type)]));
    const band = group(BAND, pill(BAND, { fill: 'rgba(12,40,110,.82)', line: '#bfeeff', radius: 36 }));
    return announcing(new Node().add(band, character(boss, 124).at(-246, 12), words), 3);
  });
