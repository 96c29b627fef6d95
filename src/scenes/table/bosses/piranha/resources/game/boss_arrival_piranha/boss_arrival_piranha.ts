// Announces the big piranha: it rushes across the screen with its mouth open.
import { sineIn, sineOut } from '#engine/ease';
import { Node } from '#engine/node';
import { plainPrefab } from '#engine/prefab';
import { stage } from '#engine/stage';
import { FACE, FIELD, WORDS } from '#scenes/table/effects/bannerPlaces';
import { fishPortrait } from '#scenes/table/resources/game/table/fishArt';
import { fishName, fishWins } from '#scenes/table/sea/fishName';
import { moving, pill, rays, spin, text, wordsOf } from '#ui';
import { piranha } from '../../../species';

/** Seconds for which the announcement is shown. */
const STAYS = 2.5;

export default plainPrefab(() => {
  const light = moving(rays(330, 18, '#d0ffb0 #5ad04a #0a6a3a', 0.8), spin(14));
  const band = pill([stage.visibleWidth + 60, 170], { fill: 'rgba(6,60,40,.66)', line: '#b8ff7a', radius: 20 });
  const show = new Node().add(
    light.at(FACE, 0),
    fishPortrait(piranha.type, FIELD)!.at(FACE, 6),
    text(wordsOf('boss_coming', [fishName(piranha.type)]), 56, { style: 'banner', maxWidth: WORDS.width }).at(
      WORDS.x,
      28,
    ),
    text(fishWins(piranha.type), 28, { style: 'gold', maxWidth: WORDS.width }).at(WORDS.x, -44),
  );
  return moving(
    new Node().add(band.place({ name: 'band' }), show.place({ name: 'show' })),
    {
      band: {
        scaleY: [
          [0, 0],
          [0.25, 1, sineOut],
          [STAYS - 0.25, 1],
          [STAYS, 0, sineIn],
        ],
      },
      show: {
        x: [
          [0, 1100],
          [0.45, 20, sineOut],
          [STAYS - 0.45, -20],
          [STAYS, -1100, sineIn],
        ],
      },
    },
    { loop: false },
  );
});
