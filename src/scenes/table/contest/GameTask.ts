// The name of the contest hangs from the upper edge of its table, and makes room for the chef's bounty.

import { ConstantVals } from '../../../core/base/ConstantVals';
import { MyComponent } from '../../../core/base/MyComponent';
import { room } from '../../../core/player/room';
import { delay, fadeTo, moveTo, sequence } from '../../../engine/motion';
import type { Node } from '../../../engine/node';
import type { Label } from '../../../engine/text/label';
import { contestHere } from '../../../features/arena/playedContest';
import { setWords } from '../../../ui';
import { heightOfBars } from '../effects/BossCountDownBar';

/** It comes down as the match begins, and fades in when the chef's panel has gone up. */
const [SLIDES, FADES] = [0.5, 1];

export class GameTask extends MyComponent {
  readonly titleNode!: Node;
  readonly titleLabel!: Label;

  override start() {
    const { titleNode } = this;
    const title = room.checkEightArena() ? 'arena_eightTitle' : contestHere()?.title;
    setWords(this.titleLabel, title ?? 'arena_title');
    titleNode.run(moveTo(SLIDES, titleNode.x, titleNode.y - titleNode.height));
    this.regEvent(ConstantVals.START_CHEF_TASK, () => {
      titleNode.active = false;
    });
    this.regEvent(ConstantVals.STOP_CHEF_TASK, () =>
      titleNode.place({ active: true, opacity: 0 }).run(sequence(delay(SLIDES), fadeTo(FADES, 255))),
    );
  }

  /** Both hang below the bars of bosses. */
  override lateUpdate() {
    this.node.parent!.y = -heightOfBars();
  }
}
