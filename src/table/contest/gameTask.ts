// The name of the contest hangs from the upper edge of its table, and makes room for the chef's bounty.
import { ConstantVals } from '../../base/ConstantVals';
import { MyCommonpent } from '../../base/MyCommonpent';
import { delay, fadeTo, moveTo, sequence } from '../../engine/motion';
import type { Node } from '../../engine/node';
import type { Label } from '../../engine/text/label';
import { LoginManger } from '../../player/LoginManger';
import { setWords } from '../../ui';
import { heightOfBars } from '../effects/MRYCountDown';

/** It comes down as the match begins, and fades in when the chef's panel has gone up. */
const [SLIDES, FADES] = [0.5, 1];

export class gameTask extends MyCommonpent {
  readonly titleNode!: Node;
  readonly titleLabel!: Label;

  override start() {
    const { titleNode } = this;
    const isForAll = LoginManger.checkAllPeopleArena();
    setWords(
      this.titleLabel,
      isForAll ? 'arena_allTitle' : LoginManger.checkEightArena() ? 'arena_eightTitle' : 'arena_title',
    );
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
