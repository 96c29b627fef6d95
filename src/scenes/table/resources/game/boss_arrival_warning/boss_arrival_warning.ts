// The alarm of a world boss: a flashing red band with the boss's figure.
import { sineOut } from '#engine/ease';
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { stage } from '#engine/stage';
import { BossScreen } from '#scenes/table/effects/BossScreen';
import { FACE, FIELD, WORDS } from '#scenes/table/effects/bannerPlaces';
import { moving, pill, pulse, text } from '#ui';
import { fishPortrait } from '../table/fishArt';

/** Seconds for which the alarm is shown. */
const SECONDS = 3;

export default prefab(BossScreen, () => {
  const band = pill([stage.visibleWidth + 60, 170], { fill: 'rgba(150,10,20,.82)', line: '#ffd764', radius: 16 });
  const bossImg = new Node().at(FACE, 8);
  const title = moving(
    text('boss_warning', 42, { style: 'banner', maxWidth: WORDS.width }).at(WORDS.x, 44),
    pulse(1.06, 0.5),
  );
  const wordLabel = text('', 30, { style: 'gold', maxWidth: WORDS.width }).at(WORDS.x, -10);
  const rewardLabel = text('', 26, { style: 'white', maxWidth: WORDS.width }).at(WORDS.x, -52);
  const flashes = Array.from({ length: 5 }, (_, i) => [0.3 + i * 0.5, i % 2 ? 0.7 : 1] as const);
  const node = moving(
    new Node().add(band, bossImg, title, wordLabel, rewardLabel),
    {
      scaleY: [
        [0, 0],
        [0.25, 1, sineOut],
        [SECONDS - 0.2, 1],
        [SECONDS, 0],
      ],
      opacity: [[0, 1], ...flashes],
    },
    { loop: false, length: SECONDS },
  );
  return { node, bossImg, wordLabel, rewardLabel, figure: (type) => fishPortrait(type, FIELD) };
});
