// What happens between the catch of a boss and the payment of its prize. The winner plays games, whose results the
// server has already decided. The other players see that he plays, and each result when he has finished.
//
// 1. The catch: `prizeRoad.start(fish)`, whether or not the fish is still on this screen.
// 2. The games of the boss's record, one after the other, each `after` so many seconds.
// 3. The winner's client tells the others that a game is over (`prize.settle()`, or at the end of the game).
// 4. The coins fly to the winner. When the last one lands, his balance shows the gain of this game.
//
// A prize always gets paid: a game ends even if it fails, lacks its pictures, takes too long, or its player leaves. Two
// prizes of one seat are played one after the other.

import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { TableConfig } from '#core/fish/TableConfig';
import type { Amounts } from '#core/player/heldBack';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { turns } from '#core/popups/turns';
import { ClientCmd } from '#core/proto/ClientCmd';
import { bus } from '#engine/events';
import { frame, guarded } from '#engine/frame';
import type { Point } from '#engine/geometry';
import { fadeOut, leave, sequence } from '#engine/motion';
import { resources } from '#engine/resources';
import type { PrizeGame } from '../bosses/Boss';
import { bossOf } from '../bosses/bosses';
import { type CaughtFish, isOwn } from '../sea/caught';
import { FishUtil } from '../sea/FishUtil';
import type { EffectLayer } from './EffectLayer';
import type { FlightLook } from './GoldEffect';
import { CENTRE } from './heights';
import { Prize, tellDone } from './Prize';

/** A game ends after so many seconds, unless its record says otherwise. */
const LONGEST = 60;
/** Seconds after which the balance shows a gain even if it never landed. */
const LONGEST_FLIGHT = 20;
/** Seconds between two checks whether a window is still in the way. */
const LOOKS_AGAIN = 0.3;
/** Seconds in which a game fades when it is over. */
const FADES = 0.3;

/** The prize road of the open table. */
let road: PrizeRoad | undefined;

const gamesOf = (type: number) => bossOf(type)?.prize ?? [];

export const prizeRoad = {
  /** Starts the prize of a boss that any seat has caught. Without a table, the gain is shown at once. */
  start(fish: CaughtFish) {
    if (road) road.take(fish);
    else fish.hold?.release();
  },

  /**
   * Calls `begin` when a seat has finished all its prize games, which would cover what it has to aim: at once if there are
   * none, and never if the player leaves before that.
   */
  afterGames(chairId: number, begin: () => void) {
    if (road) road.afterGames(chairId, begin);
    else begin();
  },

  /** The match is over, and only its result is to be shown. The balance includes all prizes already. */
  stop() {
    turns.clear();
    road?.stop();
  },

  /** The boss was caught while the page was hidden: there is no game, and the others are told not to wait for one. */
  skip(fish: Pick<CaughtFish, 'chairId' | 'fishId' | 'fishType'>) {
    if (!isOwn(fish.chairId)) return;
    for (const { isUntold } of gamesOf(fish.fishType)) if (!isUntold) tellDone(fish);
  },
};

export class PrizeRoad extends MyComponent {
  /** Prizes that have not been paid yet. */
  private readonly prizes = new Set<Prize>();
  /** By chair: what `afterGames` has to call at the end. */
  private readonly next = new Map<number, (() => void)[]>();
  /** By chair of a neighbour: resolves when all his prizes so far have been shown. */
  private readonly shown = new Map<number, Promise<void>>();

  constructor(private readonly hub: EffectLayer) {
    super();
  }

  override onLoad() {
    super.onLoad();
    road = this;
    this.regCmd(ClientCmd.SYNC_TREASURETHIEF_MUL, ({ chairId, fishId }) => {
      for (const prize of this.of(chairId)) if (!prize.isOwn && prize.fish.fishId === fishId) prize.hear();
    });
    this.regEvent('seatCleared', (chair) => {
      this.next.delete(chair);
      this.shown.delete(chair);
      for (const prize of this.of(chair)) this.forget(prize);
    });
    // what neighbours have won strikes meanwhile
    this.regEvent(ConstantVals.GAME_EVENT_HIDE, () => {
      for (const chair of this.next.keys()) if (!isOwn(chair)) this.next.delete(chair);
    });
  }

  override onDestroy() {
    if (road === this) {
      road = undefined;
      turns.clear();
    }
    super.onDestroy();
  }

  private of = (chairId: number) => [...this.prizes].filter(({ fish }) => fish.chairId === chairId);

  take(fish: CaughtFish) {
    // a reply may come twice
    if (this.of(fish.chairId).some((prize) => prize.fish.fishId === fish.fishId)) return fish.hold?.release();
    const prize = new Prize(fish, this.hub);
    this.prizes.add(prize);
    const games = gamesOf(fish.fishType);
    if (!prize.isOwn) {
      const before = this.shown.get(fish.chairId) ?? Promise.resolve();
      return void this.shown.set(
        fish.chairId,
        before.then(() => this.go(prize, games)),
      );
    }
    const [first] = games;
    if (first?.opens) void resources.load(first.opens);
    void turns.take(() => this.go(prize, games), true);
  }

  afterGames(chairId: number, begin: () => void) {
    if (this.of(chairId).length) this.next.set(chairId, [...(this.next.get(chairId) ?? []), begin]);
    else begin();
  }

  private goOn(chairId: number) {
    if (this.of(chairId).length) return;
    const next = this.next.get(chairId) ?? [];
    this.next.delete(chairId);
    for (const begin of next) guarded(begin);
  }

  /** Plays one game after the other. */
  private async go(prize: Prize, games: readonly PrizeGame[]) {
    for (const game of games) {
      await this.hub.pause(game.after);
      // the player may have opened a window meanwhile
      while (prize.isOwn && game.play && PopLayerManager.isAnyOpen()) await this.hub.pause(LOOKS_AGAIN);
      if (!this.prizes.has(prize)) return;
      prize.begin(game.isUntold);
      await this.play(prize, game);
      prize.stage.run(sequence(fadeOut(FADES), leave()));
      if (!this.isValid || !this.prizes.has(prize)) return;
      if (!game.isUntold) prize.settle();
      this.pay(prize, game);
    }
    this.prizes.delete(prize);
    this.goOn(prize.fish.chairId);
  }

  private async play(prize: Prize, { play, watch, longest = LONGEST, isUntold }: PrizeGame) {
    const shown = attempt(prize.isOwn ? play : watch, prize);
    // the others see the result when the winner has finished
    const over = prize.isOwn || isUntold ? shown : prize.settled.then(() => shown);
    await Promise.race([over, this.hub.pause(longest)]);
  }

  stop() {
    this.next.clear();
    for (const prize of [...this.prizes]) if (prize.isOwn) this.forget(prize);
  }

  /** The winner has left, so his prize is not shown any more. */
  private forget(prize: Prize) {
    this.prizes.delete(prize);
    prize.leave();
    prize.fish.hold?.release();
  }

  /**
   * The gain of one game flies to the winner. His balance shows it when it lands, or a little later if it never does.
   */
  private pay(prize: Prize, { pays, pay }: PrizeGame) {
    const { fish, isOwn } = prize;
    const { hold } = fish;
    let isShown = false;
    const landed = () => {
      if (isShown) return;
      isShown = true;
      hold?.release(pays && hold ? part(pays, (item) => hold.amount(item)) : undefined);
    };
    frame.after(LONGEST_FLIGHT, landed);
    if (pay) guarded(() => pay(prize, landed));
    else payClassic(fish, isOwn ? CENTRE : fish.fishPos, { release: landed });
  }
}

const part = (items: readonly number[], amountOf: (item: number) => number): Amounts =>
  Object.fromEntries(items.map((item) => [item, amountOf(item)]));

async function attempt(game: PrizeGame['play'], prize: Prize) {
  try {
    await game?.(prize);
  } catch (error) {
    console.error('A prize game has failed', error);
  }
}

/** Lets the coins fly to the winner. */
export function flyCoins(fish: CaughtFish, from: Point, hold: FlightLook['hold'], multiple = fish.fishDeadMultiple) {
  const { chairId, fishScore, fishStateItem } = fish;
  const addToDrawPool = isOwn(chairId) ? 0 : fishStateItem.addToDrawPool;
  bus.emit(ConstantVals.COLLECT_GOLD_TO_BATTERY, from, chairId, fishScore, { addToDrawPool, multiple, hold });
}

/** The same for the bosses of the classic rooms. At another seat, its balance also tells the whole gain. */
export function payClassic(...[fish, from, hold, multiple]: Parameters<typeof flyCoins>) {
  const { chairId, fishScore, fishStateItem } = fish;
  flyCoins(fish, from, hold, multiple);
  if (isOwn(chairId)) return;
  const balance = TableConfig.PLAYERS_GOLD_POS[FishUtil.getRelativeChairId(chairId)]!;
  bus.emit(ConstantVals.SHOW_GOLD_NUMS, balance, fishScore + fishStateItem.addToDrawPool, false);
}
