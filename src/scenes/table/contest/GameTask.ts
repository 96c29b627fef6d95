// The name of the contest at the upper edge of the table. It disappears during the chef's bounty.

import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { room } from '#core/player/room';
import { delay, fadeTo, moveTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { contestHere } from '#features/arena/playedContest';
import { setWords } from '#ui';
import { heightOfBars } from '../effects/BossCountDownBar';

/** Seconds in which the name slides in at the start; after a bounty it waits as long for the panel to leave. */
const SLIDES = 0.5;
/** Seconds in which it then fades in again. */
const FADES = 1;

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

  /** Keeps the name and the bounty below the bars of bosses. */
  override lateUpdate() {
    this.node.parent!.y = -heightOfBars();
  }
}
