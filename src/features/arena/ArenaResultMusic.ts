// What is heard while the result of a match builds itself up; the clip of the view calls it.

import { AudioManager } from '#core/sound/AudioManager';
import { Component } from '#engine/component';

const SCORE_AFTER = 0.5;

export class ArenaResultMusic extends Component {
  readonly scoreClip = AudioManager.ARENA_SCROLL;
  readonly moveActClip = AudioManager.ARENA_RANKUP;
  readonly sealactClip = AudioManager.ARENA_START_TWO;

  override start() {
    this.scheduleOnce(() => this.startScoreClip(), SCORE_AFTER);
  }

  startScoreClip() {
    AudioManager.instance.playEffect(this.scoreClip);
  }

  moveAct() {
    AudioManager.instance.playEffect(this.moveActClip);
  }

  sealact() {
    AudioManager.instance.playEffect(this.sealactClip);
  }
}
