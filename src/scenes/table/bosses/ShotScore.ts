// Counts what a drill, a hammer or a chain of lightning wins.

import { MyComponent } from '#core/base/MyComponent';
import { ClientCmd } from '#core/proto/ClientCmd';
import { call, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { countUp, swell } from '#ui';
import { badgeAt } from '../effects/badges';
import { zIndexLevel0 } from '../effects/heights';

/** Seconds in which the number counts up to a new sum. */
const COUNTS = 1;

export class ShotScore extends MyComponent {
  readonly label!: Label;
  /** Everything that this shot has won so far. */
  total = 0;
  private chairId = -1;
  private write: (sum: number) => string = String;

  override onLoad() {
    super.onLoad();
    this.regCmd(ClientCmd.GAMESERVER_CATCH_FISH, this.caught);
    this.regCmd(ClientCmd.GAMESERVER_CATCH_FISH_OTHER, this.caught);
  }

  /** Places the number above a seat and starts at 0. The caller has to remove it. */
  standAt(parent: Node, chairId: number) {
    const { x, y } = badgeAt(chairId);
    parent.put(this.node.at(x, y, { z: zIndexLevel0 }));
    this.begin(chairId);
  }

  /** Starts at 0 for a shot of that seat. `write` says how the number is written. */
  begin(chairId: number, write = this.write) {
    this.chairId = chairId;
    this.write = write;
    this.total = 0;
    this.label.stop();
    this.label.place({ scale: 1 });
    this.label.text = 0;
  }

  private readonly caught = ({ chairId, drillKillScore }: { chairId: number; drillKillScore: number }) => {
    if (chairId !== this.chairId || drillKillScore <= this.total) return;
    this.total = drillKillScore;
    this.label.stop();
    this.label.run(
      sequence(
        countUp(drillKillScore, COUNTS, this.write),
        call(() => (this.label.text = this.write(drillKillScore))),
      ),
    );
    this.label.run(swell());
  };
}
