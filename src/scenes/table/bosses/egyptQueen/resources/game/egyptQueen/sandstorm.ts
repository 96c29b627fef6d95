// A sandstorm that crosses the screen. While it is thickest, the background changes behind it: the sea is still sensed there.
import { sineInOut } from '#engine/ease';
import { plainPrefab } from '#engine/prefab';
import { HEIGHT, stage } from '#engine/stage';
import { face } from '#ui';
import { once, painted, verticalGradient, wash } from '#ui/paint';
import { BLOWS, blowing, THICKEST } from '../../../sand';

/** The sand in the air: light falls into it from above. */
const hazeFace = once(() =>
  painted(16, 256, 0, (ctx) => {
    const colours = ['rgba(255,206,120,.5)', 'rgba(236,156,76,.36)', 'rgba(170,88,56,.4)', 'rgba(84,38,56,.6)'];
    wash(ctx, [0, 0, 16, 256], verticalGradient(ctx, 0, 256, ...colours));
  }),
);

export default plainPrefab(() => {
  const haze = face(hazeFace(), [stage.visibleWidth + 40, Math.max(HEIGHT, stage.visibleHeight) + 40]);
  const sheet = {
    clouds: 15,
    wisps: 9,
    grains: 8,
    depths: [
      { size: 1.5, seconds: 2, opacity: 130 },
      { size: 2, seconds: 1.6, opacity: 150 },
      { size: 2.6, seconds: 1.2, opacity: 170 },
    ],
    seed: 8,
  };
  return blowing(sheet, haze, {
    opacity: [
      [0, 0],
      [THICKEST - 0.3, 1, sineInOut],
      [THICKEST + 0.2, 1],
      [BLOWS, 0, sineInOut],
    ],
  });
});
