// A sandstorm that crosses the screen. It stays thick to its end, since the background changes late behind it.
import { sineIn, sineInOut, sineOut } from '#engine/ease';
import { Node } from '#engine/node';
import { plainPrefab } from '#engine/prefab';
import { HEIGHT, stage } from '#engine/stage';
import { face, moving } from '#ui';
import { fillEllipse, once, painted, radialGradient, seededRandom, wash } from '#ui/paint';

const SECONDS = 3.6;
const CLOUDS = 16;
const STREAKS = 26;

const cloudFace = once((colour: string) =>
  painted(
    240,
    240,
    0,
    (ctx) => {
      const thick = [`rgba(${colour},.95)`, `rgba(${colour},.7)`, `rgba(${colour},.25)`, `rgba(${colour},0)`];
      wash(ctx, [0, 0, 240, 240], radialGradient(ctx, 120, 120, 0, 120, ...thick));
    },
    0.5,
  ),
);
const streakFace = once(() => painted(160, 6, 1, (ctx) => fillEllipse(ctx, 80, 3, 80, 2.4, 'rgba(255,240,196,.8)')));

export default plainPrefab(() => {
  const random = seededRandom(8);
  const half = stage.visibleWidth / 2;
  const height = Math.max(HEIGHT, stage.visibleHeight);
  const tracks: Record<string, object> = {
    haze: {
      opacity: [
        [0, 0],
        [1.1, 1, sineInOut],
        [SECONDS - 0.3, 1],
        [SECONDS, 0, sineInOut],
      ],
    },
  };
  const haze = face(cloudFace('226,176,96')).place({ name: 'haze' });
  haze.setSize(half * 5, height * 3.2);
  const node = new Node().add(haze);
  /** Lets a node cross the screen to the left. It waits so far beyond the right edge. */
  const cross = (name: string, begins: number, seconds: number, beyond: number) => {
    tracks[name] = {
      x: [
        [begins, 0],
        [begins + seconds / 2, -half - beyond, sineOut],
        [begins + seconds, -2 * (half + beyond), sineIn],
      ],
    };
  };
  for (let i = 0; i < CLOUDS; i++) {
    const size = 360 + random() * 420;
    const cloud = face(cloudFace(i % 3 ? '222,166,84' : '176,112,48'), [size * 1.5, size]);
    node.put(cloud).at(half + size, (random() - 0.5) * height, { name: `cloud${i}`, opacity: 215 });
    cross(`cloud${i}`, random() * 1.4, 1.8 + random() * 0.4, size);
  }
  for (let i = 0; i < STREAKS; i++) {
    node.put(face(streakFace(), [200 + random() * 260, 4 + random() * 5])).at(half + 400, (random() - 0.5) * height, {
      name: `streak${i}`,
    });
    cross(`streak${i}`, random() * 2.7, 0.6 + random() * 0.3, 400);
  }
  return moving(node, tracks, { loop: false, length: SECONDS });
});
