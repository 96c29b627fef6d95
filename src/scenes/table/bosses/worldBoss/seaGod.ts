// The sea god, the world boss of the abyss. He arrives between bolts of lightning. When he is beaten, he turns into light.
import { BossWarning } from '#core/fish/FishConfig';
import { GameTypeId } from '#core/player/room';
import { AudioManager } from '#core/sound/AudioManager';
import type { Track } from '#engine/clips';
import { quadOut, sineIn, sineInOut } from '#engine/ease';
import { bubbleStream, glow, moving, rays, spin } from '#ui';
import { explosion, strike } from '#ui/table';
import type { Finale } from '../../sea/finales';
import { BossWarnings, GOES_DOWN } from './BossWarnings';
import { seaGod } from './species';
import { WorldBoss, worldBoss } from './WorldBoss';

const sound = (clip: string) => AudioManager.instance.playEffect(clip);

/** Lightning from above on both sides of the god. */
const bolts = () =>
  [
    [-190, 130, 72],
    [190, 130, 108],
    [-90, 210, 84],
    [90, 210, 96],
  ].map(([x, y, angle]) => strike('255,225,140').at(x!, y!, { angle: angle!, scale: 1.25 }));

/** How high he rises as a beam of light: so far that he is still seen when the news of his end comes. */
const RISES = 60;

/** For the light behind the god while he dies. */
const dawning: Track = {
  scale: [
    [0, 0.1],
    [1.4, 1.2, sineInOut],
    [GOES_DOWN, 0],
  ],
};

const TURNING_TO_LIGHT: Finale = {
  body: {
    angle: [
      [0, 0],
      [0.16, 14, quadOut],
      [0.5, -8, sineInOut],
      [0.9, 0, sineInOut],
    ],
    y: [
      [0, 0],
      [0.16, -30, quadOut],
      [1.2, 20, sineInOut],
      [GOES_DOWN, RISES, sineIn],
    ],
    scaleX: [
      [1.2, 1],
      [1.5, 1.12, quadOut],
      [GOES_DOWN, 0.12, sineIn],
    ],
    scaleY: [
      [1.2, 1],
      [1.5, 0.9, quadOut],
      [GOES_DOWN, 1.5, sineIn],
    ],
    opacity: [
      [GOES_DOWN - 0.25, 1],
      [GOES_DOWN, 0],
    ],
  },
  behind: () => [
    moving(glow(420, '255,214,110', 1), dawning, { loop: false }),
    moving(moving(rays(460, 20, '#ffffff #fff0b0 #ffc040', 0.9), spin(9)), dawning, { loop: false }),
    ...bolts(),
    ...[-110, 110].map((x) => bubbleStream().at(x, -80, { scale: 2 })),
  ],
  bursts: [[1.45, 240, 'gold']],
};

class SeaGod extends WorldBoss {
  protected override readonly finale = TURNING_TO_LIGHT;

  protected override comesUp() {
    for (const bolt of bolts()) this.node.put(bolt).zIndex = -1;
    this.node.put(explosion(240, 'gold')).at(0, -120, { z: -1 });
  }
}

export default worldBoss({
  type: seaGod.type,
  Fish: SeaGod,
  room: GameTypeId.abyss,
  index: 0,
  music: AudioManager.bgm_worldBoss,
  arrive: (sea) => {
    if (BossWarnings.warnType !== BossWarning.arriving) return;
    sound(AudioManager.worldBoss_appears);
    sea.scheduleOnce(() => sound(AudioManager.worldBoss_speaks), 5);
  },
});
