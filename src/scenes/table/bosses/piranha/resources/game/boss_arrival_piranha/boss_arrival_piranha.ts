// Announces the big piranha: it rushes across the screen with its mouth open.
import { sineIn, sineOut } from '#engine/ease';
import { Node } from '#engine/node';
import { plainPrefab } from '#engine/prefab';
import { stage } from '#engine/stage';
import { fishArt } from '#scenes/table/resources/game/table/fishArt';
import { moving, pill, rays, spin, text } from '#ui';

/** Seconds for which the announcement is shown. */
const STAYS = 2.5;

export default plainPrefab(() => {
  const light = moving(rays(330, 18, '#d0ffb0 #5ad04a #0a6a3a', 0.8), spin(14));
  const band = pill([stage.visibleWidth + 60, 170], { fill: 'rgba(6,60,40,.66)', line: '#b8ff7a', radius: 20 });
  const show = new Node().add(
    light.at(-240, 0),
    fishArt(3, 300)!.at(-240, 6),
    text('fish_3', 56, { style: 'banner', maxWidth: 520 }).at(150, 0),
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
