// Banners for the bosses of the energy room: a player plays for the prize, has won, or the boss has gone.

import type { BadgeColour } from '../../../core/fish/species';
import { I18nRichText } from '../../../core/i18n/localized';
import { sineInOut } from '../../../engine/ease';
import { Node } from '../../../engine/node';
import { plainPrefab } from '../../../engine/prefab';
import { face, floating, glow, group, moving, type PictureName, pill, rays, spin, text } from '../../../ui';
import { character, headOf } from '../../../ui/table';
import { discFace } from '../effects/badgePieces';
import { announcing } from '../effects/passing';
import { fishName } from '../sea/fishName';

const WORDS = [136, 34] as const;

/** The boss on a turning disc, with "try your luck" below. */
export const tryLuckPrefab = (boss: PictureName, colour: BadgeColour) =>
  plainPrefab(() => {
    const light = moving(rays(116, 14, '#fff2a0 #ffc23d #f0429a', 0.85), spin(7));
    const disc = moving(face(discFace(colour)), spin(3));
    const figure = moving(headOf(boss, 100).at(0, 6), {
      ...floating(5, 1.6),
      angle: [
        [0, -6],
        [0.8, 6, sineInOut],
        [1.6, -6, sineInOut],
      ],
    });
    const words = group(WORDS, pill(WORDS, { fill: 'rgba(60,10,70,.9)', line: '#ffd764' }));
    words.add(text('boss_tryLuck', 18, { style: 'gold', maxWidth: WORDS[0] - 22 }));
    return new Node().add(light, disc, figure, words.at(0, -62));
  });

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
