// Banners for the bosses of the energy room: a player has caught one, or it has gone.

import { I18nRichText } from '#core/i18n/localized';
import { Node } from '#engine/node';
import { plainPrefab } from '#engine/prefab';
import { glow, group, type PictureName, pill, text } from '#ui';
import { character } from '#ui/table';
import { announcing } from '../effects/passing';
import { fishName } from '../sea/fishName';

/** Size of the band behind the words. */
const BAND = [620, 84] as const;

/** Says who has caught that boss. The caller fills in the name. */
export const killBannerPrefab = (boss: PictureName) =>
  plainPrefab(() => {
    const band = group(BAND, pill(BAND, { fill: 'rgba(104,0,56,.82)', line: '#ffd764', radius: 36 }));
    const words = text('', 27, { style: 'gold', maxWidth: 440 }).at(44, 0, { name: 'wordNode_name' });
    return announcing(
      new Node().add(glow(210, '255,180,60', 0.5), band, character(boss, 124).at(-246, 12), words),
      3.6,
    );
  });

/** Says that the boss has gone without being caught. */
export const leaveBannerPrefab = (boss: PictureName, type: number) =>
  plainPrefab(() => {
    const words = text('', 34, { style: 'banner', maxWidth: 420 }).at(50, 0);
    words.addComponent(new I18nRichText('boss_leave', [fishName(type)]));
    const band = group(BAND, pill(BAND, { fill: 'rgba(12,40,110,.82)', line: '#bfeeff', radius: 36 }));
    return announcing(new Node().add(band, character(boss, 124).at(-246, 12), words), 3);
  });
