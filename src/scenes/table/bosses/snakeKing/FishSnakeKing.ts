// The snake king in the sea. He wears two skins over his own. Each time one breaks, it drifts away, and a brighter skin
// appears.

import { AudioManager } from '#core/sound/AudioManager';
import { audio } from '#engine/audio';
import { backOut, sineInOut, sineOut } from '#engine/ease';
import { bus } from '#engine/events';
import { delay, fadeOut, leave, moveBy, parallel, repeat, rotateBy, scaleTo, sequence } from '#engine/motion';
import type { Serpent } from '#ui/table';
import { end, toAndFro } from '../../sea/deaths';
import { Fish } from '../../sea/Fish';
import { FishTrack } from '../../sea/FishTrack';
import { lightBehind } from '../../sea/fireworks';

/** Seconds in which he shoots up as he appears. */
const APPEARS = 0.7;
/** Seconds from the catch until he has gone. */
export const DIES = 2.2;
/** Seconds at the end of them in which he fades. */
const VANISHES = 0.3;
/** How often he tosses to both sides before that. */
const TOSSES = 5;

export class FishSnakeKing extends Fish {
  /** Those that he still has, from the outermost one to his own. */
  skins: readonly Serpent[] = [];
  private loop = -1;
  private isHere = false;

  override subStart() {
    bus.emit('showSnakeAppear', this.getFishId());
    this.loop = audio.playEffect(AudioManager.SNAKEKING_LOOP, { loop: true });
    for (const skin of this.skins) skin.wake(); // loads the inner skins, so that they are ready when they appear
    this.wear(this.skins.length - 1 - this.fishData.curShield);
  }

  /** Runs after his track in the same frame, or he would be large for a moment before he shoots up. */
  override lateUpdate() {
    if (this.isHere || !this.node.get(FishTrack)?.isAct) return;
    this.isHere = true;
    this.node.place({ scale: 0.15 }).run(scaleTo(APPEARS, 1, 1, backOut));
  }

  override onDestroy() {
    audio.stopEffect(this.loop);
    super.onDestroy();
  }

  private wear(skin: number) {
    this.skins.forEach((node, i) => void (node.active = i === Math.max(0, skin)));
  }

  override loseLayer(left: number) {
    const old = this.skins.find(({ active }) => active);
    this.wear(this.skins.length - 1 - left);
    const next = this.skins.find(({ active }) => active);
    if (!old || !next || old === next) return;
    next.takesAfter(old);
    next.stop();
    next.scale = 0.8;
    next.run(sequence(scaleTo(0.18, 1.16, 1.16, sineOut), scaleTo(0.25, 1, 1, sineInOut)));
    this.drift(old);
  }

  /** The old skin sinks in the water. */
  private drift(old: Serpent) {
    this.skins = this.skins.filter((it) => it !== old);
    this.winding = this.winding.filter((it) => it !== old); // nobody can hit it any more
    const sea = this.node.parent;
    if (!sea) return;
    sea.adopt(old);
    old.place({ active: true, opacity: 190 });
    old.writhe();
    const sinks = parallel(moveBy(1.6, 30, -150, sineInOut), rotateBy(1.6, 34), sequence(delay(0.5), fadeOut(1.1)));
    old.run(sequence(sinks, leave()));
  }

  override die() {
    lightBehind(this, 380, DIES);
    const goes = parallel(scaleTo(VANISHES, 1.5, 1.5, sineOut), fadeOut(VANISHES));
    end(this, repeat(TOSSES, toAndFro((DIES - VANISHES) / TOSSES / 4, 12)), goes);
  }

  override leave() {
    bus.emit('showSnakeLeave');
    end(this, fadeOut(0.8));
  }
}
