// The two-headed dragon in the sea. Caught, it tosses and sinks; when its time is over, it rises and dives away.
import { Animation } from '#engine/clips';
import { sineIn, sineOut } from '#engine/ease';
import { delay, fadeOut, moveBy, parallel, repeat, scaleTo, sequence } from '#engine/motion';
import { clip } from '#ui';
import { end, toAndFro } from '../../sea/deaths';
import { Fish } from '../../sea/Fish';
import { FishTrack } from '../../sea/FishTrack';
import { FishUtil } from '../../sea/FishUtil';
import { lightBehind } from '../../sea/fireworks';

/** Seconds from the catch until it has sunk. */
const DIES = 2.5;
/** Seconds at the end of them in which it sinks. */
const SINKS = 0.9;
/** Seconds at the end of those in which it fades. */
const FADES = 0.5;
/** How far it sinks: it stays above the buttons. */
const DEPTH = 60;
/** Its scale at the end, as a part of its own, since it sinks away from the player. */
const SHRINKS_TO = 0.3;
/** How often it tosses to both sides before it sinks. */
const TOSSES = 4;

const DIVES = clip({
  y: [
    [0, 0],
    [0.55, 90, sineOut],
    [1.6, -620, sineIn],
  ],
  opacity: [
    [1.2, 1],
    [1.6, 0],
  ],
});

export class TwoHeadedDragonFish extends Fish {
  override die() {
    lightBehind(this, 400, DIES, 'red');
    const writhes = DIES - SINKS;
    const { scaleX, scaleY } = this.node;
    const sinks = parallel(
      moveBy(SINKS, 0, -DEPTH, sineIn),
      scaleTo(SINKS, scaleX * SHRINKS_TO, scaleY * SHRINKS_TO, sineIn),
    );
    const tosses = repeat(TOSSES, toAndFro(writhes / TOSSES / 4, 5));
    end(this, tosses, parallel(sinks, sequence(delay(SINKS - FADES), fadeOut(FADES))));
  }

  override leave() {
    this.node.get(FishTrack)?.pause();
    const motion = this.fishNode.addComponent(new Animation({ fishdisappear802: DIVES }));
    motion.once('finished', () => FishUtil.removeFish(this.node));
    motion.play('fishdisappear802');
  }
}
