// The progress of a contest, on a small panel above the player's purse: his rank, his points, the shots that he has left, and how far
// the next prize is. In its place stands what his rank wins: for a moment after it has won more, and for as long as he leads. A match
// ends with its last bullet: the time is only told when the contest closes soon.

import { create } from '@bufbuild/protobuf';
import { getWan } from '#core/base/amounts';
import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { PackManager } from '#core/items/PackManager';
import type { ChairInfo } from '#core/player/account';
import { GameUtil } from '#core/player/GameUtil';
import { type Hold, heldBack } from '#core/player/heldBack';
import { PlayerData } from '#core/player/PlayerData';
import { turns } from '#core/popups/turns';
import { ClientCmd } from '#core/proto/ClientCmd';
import { Goals } from '#core/proto/enums';
import type { Answer } from '#core/proto/messages';
import { ToolItemSchema } from '#core/proto/schema';
import type { Animation } from '#engine/clips';
import { frame, pause } from '#engine/frame';
import { scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Picture } from '#engine/picture';
import type { Sprite } from '#engine/sprite';
import { stage } from '#engine/stage';
import type { Label } from '#engine/text/label';
import { bandOf, contestNow } from '#features/arena/bandAbove';
import { STEP, stepsIn } from '#features/arena/countingSteps';
import { CONTEST_RESULTS } from '#features/arena/enterContestRoom';
import { contestHere } from '#features/arena/playedContest';
import { prizeCount } from '#features/arena/prizeCount';
import { type ProgressBar, swell, wordsOf } from '#ui';
import { showFace, written } from '../effects/gainLook';
import { ArenaPlayer } from './ArenaPlayer';
import { GOAL_READ, type GoalArt, showGoalPrize } from './goalPrize';
import { nextPrize } from './nextPrize';
import { BulletsLeft, countToClosing } from './runningOut';
import { showRank } from './showRank';

type Begin = Answer<ClientCmd.GAME_ARENA_INTEGRAL_AWARD>;
type Taken = Answer<ClientCmd.GAME_ARENA_TAKE_INTEGRAL_AWARD>;
type Result = Partial<NonNullable<Answer<ClientCmd.GAME_ARENA_DJS_RESULT>['arenaResultInfo']>>;
type Items = Readonly<Record<string, number>>;

type Prize = Begin['award'];
type PrizeParts = Pick<ArenaShowProgress, 'prizeIcon' | 'prizeLabel'>;

/** The ranks of the contest, and the points of the player's that they count. */
interface Standings {
  readonly info: Answer<ClientCmd.QUERY_MATCH_INFO>;
  readonly points: number;
}

interface Won {
  readonly items: Items;
  /** Keeps it out of the balance until it has landed there. */
  readonly held: Hold;
  /** His points after the catch that has won them. */
  readonly points: number;
}

interface Reached extends Won {
  /** The points of the goal. */
  readonly goal: number;
}

/** By how much the counter of points grows in each step. */
const POINTS_A_STEP = 6;
/** Seconds after which the panel asks for the player's rank again. */
const RANKS_EVERY = 3;
/** How much the points swell with every gain: their name stands right before them. */
const SCORE_BEAT = 1.08;
/** Seconds for which the panel tells what the rank wins now, when that is more than before. */
const PRIZE_READ = 2.5;
/** Seconds in which he reads what he has won, after it has been counted: nobody tells him meanwhile that he falls. */
const GAIN_READ = 1.5;
/** Seconds until the end of the match is announced, which comes before everything that has waited. */
const END_COMES = 0.3;
/** Height of the words about a reached goal: below the last seconds, and lower still while the end of the match is announced. */
const GOAL_SAID = -30;
const BELOW_END = -100;

const { RESERVE_ITEM_SUB, REFRESH_PLAYER_TREASURE, GAME_NET_CUTDOWN } = ConstantVals;

export class ArenaShowProgress extends MyComponent {
  readonly goldLabel!: Label;
  readonly bulletLabel!: Label;
  readonly bulletProgress!: ProgressBar;
  /** Label of the player's rank today. */
  readonly rankLabel!: Label;
  /** Stands before it after a change. */
  readonly rankArrow!: Sprite;
  readonly rankArrows!: readonly [down: Picture, up: Picture];
  /** Flashes when the player has climbed to a better prize, and swells. */
  readonly flash!: Node;
  readonly whole!: Node;
  /** What his rank wins: stands in the place of the next prize. */
  readonly rankPrize!: Node;
  readonly prizeIcon!: Sprite;
  readonly prizeLabel!: Label;
  /** Says when the contest closes. */
  readonly closing!: Node;
  /** What the last catches have won, in its place: the match has ended before their sums were read in the sea. */
  readonly lastGain!: Label;
  readonly timeLabel!: Label;
  /** The next prize: the points that it still takes, how near the player is, and what he gets. */
  readonly target!: Node;
  readonly progress!: Label;
  readonly targetBar!: ProgressBar;
  readonly awardNode!: Sprite;
  readonly awardLabel!: Label;
  /** Flashes with every gain. */
  readonly awardGlow!: Animation;
  /** Flashes when a prize is won, and then keeps glowing. */
  readonly light!: Animation;

  /** One of the last seconds. */
  readonly digit!: (seconds: number) => Node;
  /** Says that a goal has been reached, and what that wins. */
  readonly reached!: (points: number, prize: Picture, count: string) => GoalArt;

  private serverData!: Begin;
  private points = 0;
  /** What the counter tells of them: each catch counts when its sum has been read. */
  private landed = 0;
  /** When it has last told more of them. */
  private gainedAt = Number.NEGATIVE_INFINITY;
  /** The next prize, and the points that win it. */
  private next?: ReturnType<typeof nextPrize>;
  /** The player has just climbed to a better prize. */
  private isPrizeNew = false;
  /** The last ranks, while points that they count are still flying: they change with the points. */
  private standings: Standings[] = [];
  /** Prizes that fly when the counter has reached these points. */
  private won: Won[] = [];
  /** Those whose goal has been reached while something larger is shown. */
  private readonly unseen = new Set<Reached>();
  /** All that he has won here. */
  private readonly held: Hold[] = [];
  /** Lets the last of them fly to the balance, if it is still being read. */
  private sendHome = () => {};
  isOver = false;
  private readonly bullets = new BulletsLeft(this);
  private _waitAnimation = false;
  private stopClock = () => {};
  private readonly countStep = (elapsed: number) => this.count(elapsed);

  /** Called before the panel is on the screen. */
  begin(message: Begin) {
    this.serverData = { ...message };
  }

  override start() {
    const { myChairId } = GameUtil.instance;
    this.regEvent(`${REFRESH_PLAYER_TREASURE}${myChairId}`, (values: ChairInfo) => this.refresh(values));
    this.refresh(PlayerData.getUserInfoByChairId(myChairId) ?? {}, true);
    this.regCmd(ClientCmd.GAME_ARENA_TAKE_INTEGRAL_AWARD, (taken) => this.recvTake(taken));
    this.regEvent(GAME_NET_CUTDOWN, () => this.node.destroy());
    this.regEvent(RESERVE_ITEM_SUB, ({ integral, integralAdd }: Items) => {
      if (integral || integralAdd) this.refresh({ integral: this.points });
    });
    this.stopClock = countToClosing(this);
    this.schedule(this.askRank, RANKS_EVERY);
    void this.askRank();
    for (const cmd of CONTEST_RESULTS) this.regCmd(cmd, (result) => this.finish(result.arenaResultInfo));
  }

  override onDestroy() {
    this.bullets.stopAlarm();
    super.onDestroy();
    for (const prize of this.held) prize.release();
  }

  /** The counter stands still while the chef's sign flies to it. */
  waitAnimation() {
    this._waitAnimation = true;
  }

  continueAnimation() {
    this.playLight();
    this._waitAnimation = false;
    this.scheduleOnce(this.showPoints); // some may have landed meanwhile
  }

  refresh({ integral, bulletCount }: ChairInfo = {}, initial = false) {
    if (integral !== undefined) {
      const hasGained = integral > this.points && !initial && !this.isOver;
      this.points = integral;
      if (hasGained) void this.askRank(); // the answer is there before the points have landed
      if (this._waitAnimation) return;
      if (initial) this.goldLabel.text = this.landed = integral;
      else this.scheduleOnce(this.showPoints); // a catch holds its points back right after they are announced
    }
    if (bulletCount !== undefined && !this.isOver) this.bullets.show(bulletCount); // what was left is void, but no news
    this.showStanding();
  }

  /** The player sees what he has just won. */
  private get isGaining() {
    return this.points > this.landed || frame.time < this.gainedAt + GAIN_READ;
  }

  /**
   * Rank, its prize and the next one: all three tell of the points that the counter shows. The others win points meanwhile; who has passed
   * the player is told when he has read his own.
   */
  private showStanding() {
    const known = this.standings.findLastIndex(({ points }) => points <= this.landed);
    const info = this.standings[known]?.info;
    const { isGaining } = this;
    const falls = !!info && info.rank > (rankNow() ?? info.rank);
    if (info && !(falls && isGaining)) {
      PlayerData.setMatchData(info);
      this.standings = this.standings.slice(known + 1);
    }
    const winsMore = showRank(this, rankNow(), isGaining);
    showPrize(this, bandOf(rankNow())?.award);
    if (winsMore) this.tellRankPrize();
    this.showNext();
  }

  // ── points ──

  private readonly showPoints = () => {
    const before = this.landed;
    const flying = (points: string) => (this.isOver ? 0 : heldBack.amount(GameUtil.instance.myChairId, points));
    const landed = this.points - flying('integral') - flying('integralAdd');
    if (landed <= before) return;
    this.landed = landed;
    this.gainedAt = frame.time;
    this.showStanding();
    this.awardGlow.play();
    this.goldLabel.stop();
    this.goldLabel.text = before; // it counts up from there
    this.goldLabel.run(sequence(scaleTo(0.2, SCORE_BEAT), scaleTo(0.2, 1)));
    this.schedule(this.countStep, STEP);
  };

  private count(elapsed: number) {
    if (this._waitAnimation) return;
    const next = Number(this.goldLabel.text) + POINTS_A_STEP * stepsIn(elapsed);
    if (next >= this.landed) this.unschedule(this.countStep);
    this.goldLabel.text = Math.min(next, this.landed);
    this.approach();
    this.givePrizes();
  }

  // ── what the rank wins, and the next prize ──

  private tellRankPrize() {
    this.isPrizeNew = true;
    this.scheduleOnce(this.prizeRead, PRIZE_READ);
  }

  private readonly prizeRead = () => {
    this.isPrizeNew = false;
    this.showNext();
  };

  private showNext() {
    const next = nextPrize(this.serverData, rankNow());
    this.next = next;
    this.rankPrize.active = this.prizeIcon.active && (this.isPrizeNew || this.isOver || !next);
    this.target.active = !!next && !this.rankPrize.active;
    if (!next) return;
    showPrize({ prizeIcon: this.awardNode, prizeLabel: this.awardLabel }, next.award, next.isGoal ? '+' : '');
    this.approach();
  }

  /** Tells the way from the points that the counter shows right now. */
  private approach() {
    if (!this.next) return;
    const { points } = this.next;
    const shown = Number(this.goldLabel.text);
    this.targetBar.progress = shown / points;
    this.progress.text = wordsOf('contest_next', [Math.max(1, points - shown)]);
  }

  /** The others play on, too: their points change the player's rank. */
  private readonly askRank = async () => {
    const type = contestHere()?.type;
    const { points } = this;
    const info = type && (await this.ask(ClientCmd.QUERY_MATCH_INFO, { type }, { quiet: true }));
    if (!info || this.isOver) return; // the next contest may have begun
    this.standings.push({ info, points: this.points });
    this.showStanding();
    if (this.points > points) void this.askRank(); // it may not count them yet
  };

  /** The match is over: the panel counts at once what its result will tell. */
  private finish({ nowIntegral = this.points, myRankItem }: Result = {}) {
    this.isOver = true;
    this._waitAnimation = false;
    this.unschedule(this.askRank);
    this.stopClock();
    this.bullets.stopAlarm();
    this.closing.active = false;
    this.sendHome();
    this.scheduleOnce(() => this.unseen.forEach((prize) => this.announce(prize)), END_COMES);
    const contest = this.standings.at(-1)?.info ?? contestNow();
    this.standings = [];
    if (contest) PlayerData.setMatchData(myRankItem ? { ...contest, rank: myRankItem.minRank } : contest);
    if (nowIntegral > this.landed) this.tellLastGain(nowIntegral - this.landed);
    this.refresh({ integral: nowIntegral });
  }

  /** It stays for as long as the panel. */
  private tellLastGain(points: number) {
    const { lastGain } = this;
    lastGain.text = written(points);
    showFace(lastGain, 'trophy');
    lastGain.place({ opacity: 255 }).run(swell());
  }

  // ── the prize ──

  private recvTake(taken: Taken) {
    const { chairId, addItems, treasureUpdate } = taken;
    if (chairId !== GameUtil.instance.myChairId) return;
    const items = Object.fromEntries(addItems.map(({ id, count }) => [id, count]));
    const held = heldBack.hold(chairId, items);
    this.held.push(held);
    if (treasureUpdate) PlayerData.decode({ ...treasureUpdate, isSelf: 1 });
    this.won.push({ items, held, points: this.points }); // the catch has been told right before
    this.givePrizes();
  }

  /** A prize is shown when the player sees that he has reached its goal. */
  private givePrizes() {
    const shown = Number(this.goldLabel.text);
    const isReached = ({ points }: Won) => points <= shown;
    const reached = this.won.filter(isReached);
    this.won = this.won.filter((prize) => !isReached(prize));
    for (const prize of reached) this.winPrize(prize);
  }

  private winPrize(won: Won) {
    const prize = { ...won, goal: this.serverData.integral };
    this.aimHigher();
    this.refresh();
    this.playLight();
    if (this.isOver) return this.announce(prize);
    this.unseen.add(prize);
    const show = () => {
      if (!this.isValid || !this.unseen.has(prize)) return undefined;
      this.announce(prize);
      return pause(GOAL_READ);
    };
    void turns.take(show); // a boss may just have been caught: his sum covers the sea
  }

  private announce(prize: Reached) {
    const { items, held, goal } = prize;
    this.unseen.delete(prize);
    this.sendHome();
    const [[id, count] = [0, 0]] = Object.entries(items);
    const art = this.reached(goal, PackManager.loadPropSpriteFrame(Number(id)), prizeCount(count));
    art.node.at(0, this.isOver ? BELOW_END : GOAL_SAID);
    const home = () => ownPurse()?.iconOf(Number(id));
    this.sendHome = showGoalPrize(art, this.node.parent!, home, () => held.release(), this.isOver);
  }

  /** The contest's next goal, or the next rank behind the last one. */
  private aimHigher() {
    const next = contestHere()?.goals.find(({ points }) => points > this.serverData.integral);
    if (!next) {
      this.serverData.isAward = Goals.allReached;
      return;
    }
    const [id, count] = next.prize;
    this.serverData = { ...this.serverData, integral: next.points, award: create(ToolItemSchema, { id, count }) };
  }

  private playLight() {
    this.light.play('arenaShowProgressClip1');
    this.light.once('finished', () => this.light.play('arenaShowProgressClip'));
  }
}

function showPrize({ prizeIcon, prizeLabel }: PrizeParts, prize?: Prize, sign = '') {
  prizeIcon.active = !!prize;
  prizeLabel.text = prize ? sign + getWan(prize.count) : '--';
  if (prize) prizeIcon.picture = PackManager.loadPropSpriteFrame(prize.id);
}

const ownPurse = () => stage.scene?.findBelow(`chairId${GameUtil.instance.myChairId}`)?.get(ArenaPlayer);

/** The player's rank in today's contest, if he has any points. */
function rankNow() {
  const { rank = 0 } = contestNow() ?? {};
  return rank > 0 ? rank : undefined;
}
