// One thing at a time: whatever the player has not asked for takes its turn. Announcements, sums, prize games, level-ups,
// offers and results wait for each other, and for every window that is open. Who can't wait any longer is not shown.

import { frame, guarded, pause } from '#engine/frame';
import type { Node } from '#engine/node';
import { stage } from '#engine/stage';
import { ConstantVals } from '../base/ConstantVals';
import { room } from '../player/room';
import { PopLayerManager } from './PopLayerManager';

/** Seconds that all others wait after a window has closed: it may lead to another one. */
const AFTER_WINDOW = 0.3;
/** Seconds in which the sum of a gun is read, and flies home. */
const AFTER_GUN = 2.5;
/** Who can't wait long overtakes others, but nobody who came more than so many seconds earlier. */
const OVERTAKEN = 4;
/** So many seconds before a waiting one would be dropped, the one that is shown gives way to it, if it can. */
const LAST_MOMENT = 0.3;
/** Seconds in which a boss swims in after its banner. */
const ARRIVAL = 4;

/**
 * Seconds for which offers, new levels and news of a task wait for calm at most, not counting those in which a boss has the stage. They
 * count anew when the player has seen what his gun has won. A window stops the game: he first enjoys what he has caught.
 */
const CALM = { window: 15, other: 5 };

/**
 * Seconds for which cards wait for a boss in sight to go, and windows for whoever leads the eye: longer than most stay. One may follow the
 * other.
 */
const WATCHED = 150;

/** Seconds after which the next one comes, unless the wish says otherwise. */
const LONGEST = 8;

/** The first rank: nobody overtakes these. */
const URGENT = 0;

interface Wish {
  /** It takes the whole screen, or the player's taps: it also waits for the guns that he has won. */
  readonly isLarge?: boolean;
  /** All others wait for it, also those that were there before. */
  readonly isUrgent?: boolean;
  /** Comes in its place while anybody leads the eye, or is about to: small, so that it covers nobody, and without stopping the cannon. */
  readonly small?: () => unknown;
  /** It stands on a free place of the sea: no panel has to make room for it. */
  readonly isAside?: boolean;
  /** It belongs to the boss who has the stage; for all others, there is room when he has left it. */
  readonly isOfStage?: boolean;
  /**
   * 'gold': it waits until the gold of a boss has been counted. 'calm': also while anybody plays for a prize, until a boss
   * who is announced has come, and if it is large, until he has gone.
   */
  readonly waitsFor?: 'gold' | 'calm';
  /** Ends it early for a gun, or for one that would come too late otherwise. Who gives way also waits for the guns. */
  readonly giveWay?: () => void;
  /** Seconds until it begins; its place is kept meanwhile, unless somebody comes who is more urgent. */
  readonly after?: number;
  /** Seconds that it may be late, not counting those in which a boss has the stage. Without them, it always comes. */
  readonly patience?: number;
  /** These seconds count, too: it tells of something that happens at a fixed time. */
  readonly isPunctual?: boolean;
  /** It has nothing to do with the table, whose end does not take its place away. */
  readonly outlasts?: boolean;
  /** Seconds after which the next one comes, whatever has become of this one. */
  readonly longest?: number;
}

interface Turn extends Wish {
  readonly show: () => unknown;
  readonly over: (shown: boolean) => void;
  readonly patience: number;
  readonly asked: number;
  readonly begins: number;
  /** Those who wait come in this order. */
  readonly rank: number;
  /** Seconds in which a boss had the stage while it waited. They don't make it late. */
  staged: number;
}

/** Whether it has waited too long by now, or will have in so many seconds. */
const isLate = ({ begins, patience, staged }: Turn, after = 0) => begins + patience + staged < frame.time + after;

class Turns {
  /** Whether a boss has the stage, as he comes or as he dies. The table sets this function. */
  isStaged = () => false;
  /** Whether that panel covers a boss who swims there, a badge, or a list of rooms. Set by the scene. */
  isInTheWay = (_panel: Node) => false;
  /** Who is in sight and leads the eye, if anybody: a boss, or a fish that brings a prize. The table sets this function. */
  leader = (): 'boss' | 'prize' | undefined => undefined;
  /** Whether the tour is telling a newcomer something. The guide sets this function. */
  isTeaching = () => false;
  /** In the order in which they come. */
  private waiting: Turn[] = [];
  private shown?: Turn;
  /** One for each `takeScreen` whose end has not come yet. */
  private guns = new Set<object>();
  private gunsReadAt = 0;
  private windowsGoneAt = 0;
  /** Until this time offers wait: a boss has just been announced, or somebody plays for his prize. */
  private calmAt = 0;
  /** Until this time the gold of a boss flies and is counted. */
  private countedAt = 0;
  /** Until this time a boss is expected, and announced: offers wait for him, however long they have waited already. */
  private bossAt = 0;
  /** Until this time somebody who leads the eye is expected. */
  private leaderAt = 0;
  private isLooking = false;
  private lookedAt = 0;

  /**
   * Shows something as soon as there is room for it; until the promise that `show` gives settles, nothing else comes. True
   * when it has been shown, false when it would have come too late. Whether it is still wanted is for `show` to say.
   */
  take(show: () => unknown, wish: Wish = {}) {
    const { isUrgent, after = 0, patience = Number.POSITIVE_INFINITY } = wish;
    return new Promise<boolean>((over) => {
      const asked = frame.time;
      const begins = asked + after;
      const rank = isUrgent ? URGENT : begins + Math.min(patience, OVERTAKEN);
      const turn = { ...wish, show, over, patience, asked, begins, rank, staged: 0 };
      if (!this.waiting.length) this.lookedAt = frame.time;
      this.waiting = [...this.waiting, turn].sort((one, other) => one.rank - other.rank);
      this.look();
    });
  }

  /**
   * A window that has nothing to do with the table: there it takes its turn, and anywhere else it opens at once. It is for
   * this player alone: who has gone back to the Login scene meanwhile does not get it any more.
   */
  open(show: () => unknown) {
    const showPlayer = () => stage.sceneName !== ConstantVals.LOGINSCENENAME && show();
    if (room.checkInGame()) void this.take(showPlayer, { isLarge: true, outlasts: true });
    else show();
  }

  /**
   * The player has won a gun, or something else that he watches to its end: it begins at once. Call the result then; what follows
   * leaves him so many seconds to read what it has brought.
   */
  takeScreen(read = AFTER_GUN) {
    const { guns } = this;
    const gun = {};
    guns.add(gun);
    this.shown?.giveWay?.();
    return () => {
      const isSameTable = guns === this.guns;
      if (guns.delete(gun) && isSameTable) this.gunsReadAt = Math.max(this.gunsReadAt, frame.time + read);
    };
  }

  /** A boss takes the stage: what is being shown there ends, if it can end early. */
  clearStage() {
    if (!this.shown?.isOfStage) this.shown?.giveWay?.();
  }

  /** Who has the screen, or keeps it for what he is about to show: the first in line for whom there is room. Nobody passes a prize. */
  private get current() {
    return this.shown ?? this.waiting.find((turn) => turn.rank === URGENT || this.hasRoom(turn));
  }

  /** Something is being shown, or is about to be; windows don't count. */
  get isTaken() {
    return !!this.current || this.guns.size > 0;
  }

  /** Something is there, or about to be, that panels at the upper edge make room for. */
  get needsRoom() {
    return this.isCovered || !!(this.current && !this.current.isAside);
  }

  /** Something is read on a free place of the sea: who has come, or who has won how much. */
  get isReadAside() {
    return !!this.shown?.isAside;
  }

  /** Nothing is there, windows included. */
  get isFree() {
    return !this.isTaken && !this.isCovered;
  }

  /** The player has a gun, or watches something else to its end: his next prize game waits for that. */
  get isGunUp() {
    return this.guns.size > 0;
  }

  /** There is room for what can wait, and takes no turn. In a match of eight, which lasts a minute and a half, there is none. */
  get isIdle() {
    return !this.isCovered && !this.isStaged() && !room.checkEightArena();
  }

  /** Nor is a boss about to come, or his gold being counted: there is room for what invites the player to something else. */
  get isCalm() {
    return this.isIdle && !this.isCounting && frame.time >= this.bossAt;
  }

  /**
   * A boss is in sight, and cards that nobody has asked for wait until he has gone. But nothing waits for ever: not what
   * has waited since that time.
   */
  isWatched(since: number) {
    return this.leader() === 'boss' && frame.time < since + WATCHED;
  }

  /** A boss has just left the stage, and his gold is counted: everybody looks at who gets it. */
  get isCounting() {
    return frame.time < this.countedAt;
  }

  /** Somebody special has just come or been caught, or plays for his prize: what nobody waits for is told afterwards. */
  get isHushed() {
    return frame.time < Math.max(this.calmAt, this.countedAt, this.gunsReadAt);
  }

  /** A window or a game lies over the sea, or is about to. A prize that waits for a gun doesn't: the player aims meanwhile. */
  get isSeaHidden() {
    const hiding = this.shown ?? (this.isGunUp ? undefined : this.current);
    return PopLayerManager.isAnyOpen() || !!(hiding && this.asNow(hiding).isLarge);
  }

  /** The player's taps are meant for a window, a game or a gun. */
  get isCovered() {
    return this.isSeaHidden || this.guns.size > 0;
  }

  /** A table opens or closes: what has waited for the former one never comes, and nobody hears of it. */
  clear() {
    this.waiting = this.waiting.filter(({ outlasts }) => outlasts);
    this.shown = undefined;
    this.guns = new Set();
    this.gunsReadAt = 0;
    this.calmAt = this.countedAt = this.bossAt = this.leaderAt = 0;
  }

  /** The gold of a boss is counted for so many seconds. */
  countGold(seconds: number) {
    this.countedAt = Math.max(this.countedAt, frame.time + seconds);
  }

  /** Offers, new levels and news of a task wait for so many seconds. */
  keepCalm(seconds: number) {
    this.calmAt = Math.max(this.calmAt, frame.time + seconds);
  }

  /** Somebody who leads the eye comes in so many seconds: what can be small is small. */
  expectLeader(seconds: number) {
    this.leaderAt = Math.max(this.leaderAt, frame.time + seconds);
  }

  /** Somebody who leads the eye is about to come. */
  get isLeaderExpected() {
    return frame.time < this.leaderAt;
  }

  /** A boss comes in so many seconds. */
  expectBoss(seconds: number) {
    this.bossAt = Math.max(this.bossAt, frame.time + seconds);
  }

  /** There is no calm in a match of eight, and no time to wait for gold. */
  private isCalmFor({ waitsFor, isLarge, asked, staged }: Turn) {
    const isEight = room.checkEightArena();
    const mostCalm = isLarge ? CALM.window : CALM.other;
    const isPatient = frame.time < Math.max(asked + staged, this.gunsReadAt) + mostCalm;
    if (waitsFor === 'gold') return isEight || !isPatient || !this.isCounting;
    if (isEight || frame.time < this.bossAt) return false;
    if (isLarge && this.leader() && frame.time < asked + WATCHED) return false; // nor does it cover a fish with a prize
    return !isPatient || !this.isHushed;
  }

  /** What it is if it begins now. */
  private asNow(turn: Turn): Turn {
    return turn.small && (this.leader() || this.isLeaderExpected)
      ? { ...turn, show: turn.small, isLarge: false }
      : turn;
  }

  private hasRoom(turn: Turn) {
    const { isLarge, waitsFor, isOfStage, giveWay, rank, patience } = turn;
    // a window that opens between two scenes closes with the first, before anybody has read it
    if (stage.sceneName === 'Load') return false;
    // a banner would lie across the lesson, and a new level would end it; prizes come all the same
    if (this.isTeaching() && rank !== URGENT && (waitsFor === 'calm' || Number.isFinite(patience))) return false;
    if (waitsFor && !this.isCalmFor(this.asNow(turn))) return false;
    if (!isOfStage && rank !== URGENT && this.isStaged()) return false;
    const isInWayOfGuns = isLarge || giveWay;
    return !isInWayOfGuns || !this.guns.size;
  }

  private isDue(turn: Turn) {
    const { begins, isLarge } = this.asNow(turn);
    return frame.time >= Math.max(begins, this.windowsGoneAt, isLarge ? this.gunsReadAt : 0);
  }

  private readonly look = () => {
    const staged = this.isStaged() ? frame.time - this.lookedAt : 0;
    for (const turn of this.waiting) if (!turn.isPunctual) turn.staged += staged;
    this.lookedAt = frame.time;
    if (PopLayerManager.isAnyOpen()) this.windowsGoneAt = frame.time + AFTER_WINDOW;
    for (const turn of this.waiting.filter((turn) => isLate(turn))) this.drop(turn);
    if (this.waiting.some((turn) => isLate(turn, LAST_MOMENT))) this.shown?.giveWay?.();
    const { current } = this;
    if (current && current !== this.shown && this.hasRoom(current) && this.isDue(current)) void this.begin(current);
    this.lookAgain();
  };

  /** In every frame in which something waits. */
  private lookAgain() {
    if (this.isLooking || !this.waiting.length) return;
    this.isLooking = true;
    frame.after(0, () => {
      this.isLooking = false;
      this.look();
    });
  }

  private drop(turn: Turn) {
    this.waiting.splice(this.waiting.indexOf(turn), 1);
    turn.over(false);
  }

  private async begin(first: Turn) {
    this.waiting.splice(this.waiting.indexOf(first), 1);
    const turn = { ...this.asNow(first), small: undefined }; // who has begun stays as he is
    this.shown = turn;
    let shown: unknown;
    guarded(() => (shown = turn.show()));
    const tooLong = pause(turn.longest ?? LONGEST);
    await Promise.race([Promise.resolve(shown).catch(console.error), tooLong]);
    if (this.shown === turn) this.shown = undefined;
    else if (!turn.outlasts) return; // the table has gone
    if (!turn.isLarge) this.keepCalm(ARRIVAL);
    turn.over(true);
    this.look();
  }
}

export const turns = new Turns();
