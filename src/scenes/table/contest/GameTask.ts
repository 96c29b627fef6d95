// The name of the contest at the upper edge of the table, and what its best player wins. It goes when it has been read, or when the
// chef's bounty comes.

import { getWan } from '#core/base/amounts';
import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { PackManager } from '#core/items/PackManager';
import { PlayerData } from '#core/player/PlayerData';
import { room } from '#core/player/room';
import { ClientCmd } from '#core/proto/ClientCmd';
import { bus } from '#engine/events';
import { call, delay, moveBy, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import type { ContestPrize } from '#features/arena/contestKinds';
import { eightPrize } from '#features/arena/eightPrizes';
import { contestHere } from '#features/arena/playedContest';
import { setWords, wordsOf } from '#ui';
import { heightOfBars } from '../effects/BossCountDownBar';

/** Seconds in which the name slides in, and out again. */
const SLIDES = 0.5;
/** Seconds for which it is read. */
const READ = 5;

export class GameTask extends MyComponent {
  readonly titleNode!: Node;
  readonly titleLabel!: Label;
  /** Says what can be won. */
  readonly prizeLabel!: Label;
  /** What hangs below the name, and follows it up. */
  below?: Node;

  override start() {
    const { titleNode, titleLabel, prizeLabel } = this;
    const title = room.checkEightArena() ? 'arena_eightTitle' : contestHere()?.title;
    setWords(titleLabel, title ?? 'arena_title');
    const [item, count] = firstPrize();
    prizeLabel.text = count ? wordsOf('contest_wins', [getWan(count), PackManager.getItemName(item)]) : '';
    const { height } = titleNode;
    titleNode.run(sequence(moveBy(SLIDES, 0, -height), delay(READ), call(this.end)));
    this.regEvent(ConstantVals.START_CHEF_TASK, this.end);
  }

  private readonly end = () => {
    const { titleNode, below } = this;
    bus.offTarget(this); // once
    titleNode.stop();
    for (const one of [titleNode, below]) one?.run(moveBy(SLIDES, 0, titleNode.height));
  };

  /** Keeps the name and the bounty below the bars of bosses. */
  override lateUpdate() {
    this.node.parent!.y = -heightOfBars();
  }
}

/** What the best of this contest wins. */
function firstPrize(): ContestPrize {
  if (!room.checkEightArena()) return contestHere()?.bands[0]?.prize ?? [0, 0];
  const { id = 0, count = 0 } = eightPrize(PlayerData.getDataByCmd(ClientCmd.GAME_MATCH_INFO), 1) ?? {};
  return [id, count];
}
