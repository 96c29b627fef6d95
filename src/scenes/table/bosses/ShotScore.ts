// Counts what a drill, a hammer or a chain of lightning wins.

import { formatNum } from '#core/base/amounts';
import { MyComponent } from '#core/base/MyComponent';
import { isOwn } from '#core/player/GameUtil';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import type { Point } from '#engine/geometry';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { countUp, swell } from '#ui';
import { clearBesideBalance } from '../effects/GainNumbers';
import { zIndexLevel0 } from '../effects/heights';
import { preyIn, toldByGames } from '../sea/caught';
import { FishUtil } from '../sea/FishUtil';
import { countFor, keepApart, runningSums, sumAt } from '../seats/runningSums';
import { blastWritten, showBlast } from './blastSum';
import { whose } from './whose';

/** Seconds in which the number counts up to a new sum. */
const COUNTS = 1;
/** The same when what its end has brought flies into it. */
const COUNTS_BLAST = 0.5;
/** Seconds from the end of a shot until its winner has read what it has won in all. */
export const SUM_READ = 2.6;
/** Size of a neighbour's sum, as a part of the player's own. */
const BESIDE = 0.72;
/** From the middle of the sum to the winner's name, which touches its frame. */
const NAME_FROM_SUM = 49;

type Reply = Answer<ClientCmd.GAMESERVER_CATCH_FISH>;

export class ShotScore extends MyComponent {
  /** Is seen from the first gain on. */
  readonly counter!: Node;
  readonly label!: Label;
  /** Everything that this shot has won so far, but for what prize games tell. */
  total = 0;
  /** How many fish have paid that. */
  prey = 0;
  /** How much of it the shot has won at its end, when it burst with all the power that was left. */
  blast = 0;
  /** Told of gold that no fish has paid, until the next shot begins: the shot had more power than they needed. */
  paysUnused?: (gold: number) => void;
  /** Where the player's own has burst, and what it had won before. */
  private burstAt?: Readonly<Point>;
  private beforeBlast = 0;
  /** Tells what its end brings, until that has flown into the sum. */
  private blastSum?: Label;
  /** At another seat, if nothing else says whose shot it is. */
  private winner?: Node;
  /** What games tell. */
  private toldApart = 0;
  private chairId = -1;

  override onLoad() {
    super.onLoad();
    runningSums.add(this.node);
    this.regCmd(ClientCmd.GAMESERVER_CATCH_FISH, this.caught);
    this.regCmd(ClientCmd.GAMESERVER_CATCH_FISH_OTHER, this.caught);
  }

  override onDestroy() {
    runningSums.delete(this.node);
    this.blastSum?.destroy();
    super.onDestroy();
  }

  /** Places the number above a seat and starts at 0. The caller has to remove it. */
  standAt(parent: Node, chairId: number) {
    this.begin(chairId);
    parent.put(this.node.place({ z: zIndexLevel0 }));
    const { x, y } = sumAt(chairId);
    this.node.at(x, y, { scale: isOwn(chairId) ? 1 : BESIDE });
    keepApart(this.node, chairId);
    if (isOwn(chairId)) clearBesideBalance(parent);
  }

  /** Says whose shot it is, also before it has won anything. */
  tellWhose(words: string) {
    const { chairId } = this;
    const y = FishUtil.isAcross(chairId) ? -NAME_FROM_SUM : NAME_FROM_SUM;
    this.winner = this.node.put(whose(chairId, words).at(0, y, { scale: 1 / BESIDE })); // as large as it was on the weapon
  }

  /** The shot bursts there: what the player wins from now on is one number, which then flies into the sum. */
  bursts(at: Readonly<Point>) {
    if (!isOwn(this.chairId)) return;
    this.burstAt = at;
    this.beforeBlast = this.total;
  }

  /** Starts at 0 for a shot of that seat. */
  begin(chairId: number) {
    this.chairId = chairId;
    countFor(chairId, this.node, this.label);
    this.total = this.prey = this.blast = this.toldApart = 0;
    this.blastSum?.destroy();
    this.burstAt = this.blastSum = this.paysUnused = undefined;
    this.winner?.destroy();
    this.label.stop();
    this.label.place({ scale: 1 });
    this.label.text = 0;
    this.counter.active = false;
  }

  /** What the player has won before it is no news any more: two sums above his purse would pass for one. */
  private appear() {
    this.counter.active = true;
    if (isOwn(this.chairId)) clearBesideBalance(this.node.parent!);
  }

  private readonly caught = ({ chairId, drillKillScore, gameServerFishFishState: states }: Reply) => {
    const before = this.total + this.toldApart;
    if (chairId !== this.chairId || drillKillScore <= before) return;
    const unused = states.reduce((left, { fishScore }) => left - fishScore, drillKillScore - before);
    if (unused > 0) this.paysUnused?.(unused);
    this.toldApart += toldByGames(states);
    this.prey += preyIn(states);
    const total = drillKillScore - this.toldApart;
    if (total <= this.total) return;
    this.total = total;
    if (this.burstAt) this.tellBlast(this.burstAt);
    else this.count(COUNTS);
  };

  private tellBlast(at: Readonly<Point>) {
    const { blastSum } = this;
    const count = () => this.count(COUNTS_BLAST);
    this.blast = this.total - this.beforeBlast;
    if (!blastSum) this.blastSum = showBlast(this.blast, at, this.node, count);
    else if (blastSum.isValid) blastSum.text = blastWritten(this.blast);
    else count(); // it has landed already
  }

  private count(seconds: number) {
    if (!this.counter.active) this.appear();
    this.label.stop();
    this.label.run(countUp(this.total, seconds, formatNum));
    this.label.run(swell());
  }
}
