// The extra parts of a cannon while it is a free gun: glow, count-down and casings.

import { PIVOT } from '#core/fish/seats';
import { Animation } from '#engine/clips';
import { quadOut, sineIn } from '#engine/ease';
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { Gatling } from '#scenes/table/seats/Gatling';
import { amount, clip, face, glow, later, moving, pill, pulse, rays, spin, styled, text } from '#ui';
import { casingFace, landingRing } from '#ui/table';

/** Size of the digits. */
const FONT = 26;
/** Their look in the last seconds. */
const LAST_SECONDS = {
  ...styled('gold', FONT),
  fill: ['#ffffff', '#ffb0a0', '#ff3a24'],
  strokes: [['#6a0808', 5]],
  digits: 'alarm',
} as const;

/** The glow around the cannon, with a ring of fire. */
const halo = () =>
  new Node()
    .add(
      glow(104, '255,150,40', 0.75),
      moving(rays(112, 16, '#fff6c8 #ffc23d #ff5a24', 0.75), spin(5)),
      moving(landingRing(150, '255,190,70'), pulse(1.06, 0.5)),
    )
    .at(0, PIVOT, { active: false });

/** So many casings are in the air, and leap again and again. */
const CASINGS = 5;
/** Seconds between two of them. */
const FOLLOWS = 0.1;
/** Seconds for which each one falls. */
const FALL = 0.5;

/** Casings that leap out of the gun one after the other, turn over and fall. */
function shells(landed: () => void) {
  const casings = Array.from({ length: CASINGS }, (_, i) => face(casingFace()).place({ name: `casing${i}` }));
  const node = new Node().add(...casings).at(30, PIVOT + 20, { active: false });
  const leap = (i: number) =>
    later(i * FOLLOWS, {
      x: [
        [0, 0],
        [FALL, 74 + (i % 3) * 14],
      ],
      y: [
        [0, 0],
        [FALL * 0.4, 34 + (i % 2) * 12, quadOut],
        [FALL, -44, sineIn],
      ],
      angle: [
        [0, 60],
        [FALL, -420],
      ],
      opacity: [
        [0, 0],
        [0.01, 1],
        [FALL - 0.08, 1],
        [FALL, 0],
      ],
    });
  const tracks = Object.fromEntries(casings.map((_, i) => [`casing${i}`, leap(i)]));
  const falling = node.addComponent(new Animation({ falling: clip(tracks, { loop: true }) }));
  falling.autoplay = true;
  falling.on('looped', landed);
  return node;
}

export default prefab(Gatling, (it) => {
  const countDownLabel = amount('0.0', FONT).at(-9, 1);
  const unit = text('common_second', 17, { style: 'white' }).at(34, 0);
  const field = pill([112, 36], { fill: '#5a0c14', line: '#ffd764' });
  const bulletShell = shells(() => it.shellsDown());
  const gatling_countDown = new Node().add(field, countDownLabel, unit).at(0, 18, { active: false });
  return {
    node: new Node().add(bulletShell, gatling_countDown),
    gatling_unlimitedFire: halo(),
    gatling_countDown,
    countDownLabel,
    gatlingFonts: [styled('gold', FONT), LAST_SECONDS] as const,
    bulletShell,
  };
});
