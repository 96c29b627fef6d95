// The snake king in the sea. He wears two skins over his own. Each time one breaks, it drifts away, and a brighter skin
// appears.

import { AudioManager } from '../../../../core/sound/AudioManager';
import { audio } from '../../../../engine/audio';
import { sineInOut, sineOut } from '../../../../engine/ease';
import {
  delay,
  fadeOut,
  leave,
  moveBy,
  parallel,
  repeat,
  rotateBy,
  scaleTo,
  sequence,
} from '../../../../engine/motion';
import type { Serpent } from '../../../../ui/table';
import { end, toAndFro } from '../../sea/deaths';
import { Fish } from '../../sea/Fish';

export class FishSnakeKing extends Fish {
  /** From the outermost skin to his own. */
  skins: readonly Serpent[] = [];
  private loop = -1;

  override subStart() {
    this.loop = audio.playEffect(AudioManager.SNAKEKING_LOOP, { loop: true });
    for (const skin of this.skins) skin.wake(); // loads the inner skins, so that they are ready when they appear
    this.wear(this.skins.length - 1 - this.fishData.curShield);
  }

  override onDestroy() {
    audio.stopEffect(this.loop);
    super.onDestroy();
  }

  private wear(skin: number) {
    this.skins.forEach((node, i) => void (node.active = i === Math.max(0, skin)));
  }

  override loseLayer(left: number) {
    AudioManager.instance.playEffect(AudioManager.SMALLSNAKE_DIE);
    const old = this.skins.find(({ active }) => active);
    this.wear(this.skins.length - 1 - left);
    const own = this.skins.find(({ active }) => active);
    if (!old || !own || old === own) return;
    own.takesAfter(old);
    own.stop();
    own.scale = 0.8;
    own.run(sequence(scaleTo(0.18, 1.16, 1.16, sineOut), scaleTo(0.25, 1, 1, sineInOut)));
    this.drift(old);
  }

  /** The old skin sinks in the water. */
  private drift(old: Serpent) {
    const sea = this.node.parent;
    if (!sea) return;
    sea.adopt(old);
    old.place({ active: true, opacity: 190 });
    old.writhe();
    const sinks = parallel(moveBy(1.6, 30, -150, sineInOut), rotateBy(1.6, 34), sequence(delay(0.5), fadeOut(1.1)));
    old.run(sequence(sinks, leave()));
  }

  override die() {
    AudioManager.instance.playEffect(AudioManager.SNAKEKING_DIE);
    const writhe = toAndFro(0.09, 14);
    end(this, repeat(4, writhe), parallel(moveBy(0.5, 0, -60), scaleTo(0.5, 0.3), fadeOut(0.5)));
  }

  override leave() {
    AudioManager.instance.playEffect(AudioManager.SNAKEKING_LEAVE);
    end(this, fadeOut(0.8));
  }
}
