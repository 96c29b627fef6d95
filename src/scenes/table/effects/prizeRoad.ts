// What happens between the catch of a boss and the payment of its prize. The winner plays games, whose results the
// server has already decided. The other players see that he plays, and each result when he has finished.
//
// 1. The catch: `prizeRoad.start(fish)`, whether or not the fish is still on this screen.
// 2. The games of the boss's record, one after the other, each `after` so many seconds.
// 3. The winner's client tells the others that a game is over (`prize.settle()`, or at the end of the game).
// 4. The coins fly to the winner. When the last one lands, his balance shows the gain of this game. If he plays on at once, all that he has
//    won flies after his last game.
//
// A prize always gets paid: a game ends even if it fails, lacks its pictures, takes too long, or its player leaves. Two
// prizes of one seat are played one after the other. For the winner, no other pop-up comes between the catch and the
// moment when his balance has been counted up.

import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { LOOKS } from '#core/fish/looks';
import { isOwn } from '#core/player/GameUtil';
import type { Amounts } from '#core/player/heldBack';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { turns } from '#core/popups/turns';
import { ClientCmd } from '#core/proto/ClientCmd';
import { bus } from '#engine/events';
import { frame, guarded } from '#engine/frame';
import type { Point } from '#engine/geometry';
import { delay, fadeOut, leave, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import { resources } from '#engine/resources';
import type { PrizeGame } from '../bosses/Boss';
import { bossOf } from '../bosses/bosses';
import { type CaughtWords, titleAtTable, wordsFor } from '../bosses/caughtTitle';
import { edgesOfFigure } from '../resources/game/table/fishArt';
import { type CaughtFish, isFeast, sumOf } from '../sea/caught';
import { FishUtil } from '../sea/FishUtil';
import { diesOnStage, GOLD_COUNTED, placeToDie, Spotlight } from '../sea/Spotlight';
import { COUNTS } from '../seats/SeatPanel';
import { clearBadge, hasBadgeAt } from './badges';
import type { EffectLayer } from './EffectLayer';
import { tellBesideBalance } from './GainNumbers';
import type { FlightLook } from './GoldEffect';
import { gamesAt, Prize, stageLayer, tellDone } from './Prize';
import { isBehindNews, isOwnSumIn } from './places';
import { stepAside } from './stepAside';

/** Used for bosses without a game: they die and pay like any other fish. */
const PLAIN: readonly PrizeGame[] = [{ after: 0.7 }];
/** A game ends after so many seconds, unless its record says otherwise. */
const LONGEST = 60;
/** Seconds for which the others see what a seat has won, before its next game starts at the same place. */
const BADGE_READ = 2.5;
/** Seconds for which the winner reads again whom he has caught if his game had to wait for another one. */
const TOLD_AGAIN = 1.8;
/** Seconds after which the balance shows a gain even if it never landed. */
const LONGEST_FLIGHT = 20;
/** Seconds after which the next step no longer waits for the gain to land. */
const LANDS = 6;
/** Seconds in which the winner sees his balance grow and reads it. */
const COUNTED = COUNTS + 1.5;
/** A winner may have a window open and play later. The other players wait for him only so many seconds. */
const MOST_LATE = 20;
/** Seconds between two checks whether something is still in the way. */
const LOOKS_AGAIN = 0.3;
/** Seconds that a game needs to darken the sea. The dusk of the boss's death lasts until then, so that no light flashes up. */
export const DUSK_FALLS = 0.6;

/** Seconds in which the light returns after the winner's game, or after a death whose game has to wait. */
const DAWN = 0.3;
/** Seconds in which the badge with his sum grows to its full size. */
const GROWS = 0.35;

/** Whether somebody plays for a prize at that seat, or reads what he has won; 0 to 3, as the seats are drawn on this screen. */
export const isWinningAt = (hub: EffectLayer, seat: number) => hasBadgeAt(hub, seat) || !!hub.node.find(gamesAt(seat));

/** The drawers, which open where the games of the neighbour at the upper right are shown. */
export const inFrontOfGames = new Set<Node>();
const UPPER_RIGHT = 3;
/** Size of the badge that says that a neighbour is playing. */
const [WIDE, HIGH] = [160, 130];

/** The prize road of the open table. */
let road: PrizeRoad | undefined;

const gamesOf = (type: number) => bossOf(type)?.prize ?? PLAIN;

export const prizeRoad = {
  /** Starts the prize of a boss that any seat has caught. Without a table, the gain is shown at once. */
  start(fish: CaughtFish) {
    if (road) road.take(fish);
    else fish.hold?.release();
  },

  /**
   * Calls `begin` when a seat has finished all its prize games: at once if there are none, and never if the player
   * leaves before that.
   */
  afterGames(chairId: number, begin: () => void) {
    if (road) road.afterGames(chairId, begin);
    else begin();
  },

  /** Whether that seat has won a prize that is not paid yet. */
  isWonBy: (chairId: number) => !!road?.of(chairId).length,

  /** The match is over, and only its result is to be shown. The balance includes all prizes already. */
  stop() {
    turns.clear();
    road?.stop();
  },

  /** The boss was caught while the page was hidden: there is no game, and the others are told not to wait for one. */
  skip(fish: Pick<CaughtFish, 'chairId' | 'fishId' | 'fishType'>) {
    if (!isOwn(fish.chairId)) return;
    for (const { othersDontWait } of gamesOf(fish.fishType)) if (!othersDontWait) tellDone(fish);
  },
};

export class PrizeRoad extends MyComponent {
  /** Prizes that have not been paid yet. */
  private readonly prizes = new Set<Prize>();
  /** By chair: resolves when the seat's place for games is free again. */
  private readonly rooms = new Map<number, Promise<unknown>>();
  /** By chair: what `afterGames` has to call at the end. */
  private readonly next = new Map<number, (() => void)[]>();

  constructor(private readonly hub: EffectLayer) {
    super();
  }

  override onLoad() {
    super.onLoad();
    road = this;
    turns.clear();
    this.regCmd(ClientCmd.SYNC_TREASURETHIEF_MUL, ({ chairId, fishId }) => {
      for (const prize of this.of(chairId)) if (!prize.isOwn && prize.fish.fishId === fishId) prize.hear();
    });
    this.regEvent('seatCleared', (chair) => {
      this.next.delete(chair);
      for (const prize of this.of(chair)) this.forget(prize);
    });
  }

  override onDestroy() {
    if (road === this) {
      road = undefined;
      turns.clear();
    }
    super.onDestroy();
  }

  /**
   * The sea stays dark until the winner's game is there. Offers wait until his prize has been paid. What neighbours are playing is
   * hidden while a boss has the stage, behind an open drawer and all news, and over a sum of the player's own; for a great fish it steps aside.
   */
  override update(dt: number) {
    stepAside(this.hub, dt);
    if (this.prizes.size) turns.keepCalm(LOOKS_AGAIN);
    const isDrawerOpen = [...inFrontOfGames].some(({ live, opacity }) => live && opacity);
    for (const { isOwn, isAwaited, hasNext, stage, seat, fish } of this.prizes) {
      if (isOwn && (isAwaited || hasNext)) Spotlight.instance?.darken(DUSK_FALLS);
      if (isOwn || !stage.isValid) continue;
      const isBehind = isDrawerOpen && FishUtil.getRelativeChairId(fish.chairId) === UPPER_RIGHT;
      const around = { x: seat.x + stage.x - WIDE / 2, y: seat.y + stage.y - HIGH / 2, width: WIDE, height: HIGH };
      const isOnOwnSum = isOwnSumIn(this.hub.node, around);
      const isHidden = isBehind || Spotlight.instance?.isOn || isOnOwnSum || isBehindNews(this.hub, stage);
      stage.opacity = isHidden ? 0 : 255;
    }
  }

  readonly of = (chairId: number) => [...this.prizes].filter(({ fish }) => fish.chairId === chairId);

  take(fish: CaughtFish) {
    // a reply may come twice
    if (this.of(fish.chairId).some((prize) => prize.fish.fishId === fish.fishId)) return fish.hold?.release();
    const prize = new Prize(fish, this.hub);
    this.prizes.add(prize);
    if (!prize.isOwn) clearBadge(this.hub, fish.chairId);
    const games = gamesOf(fish.fishType);
    const { after } = games[0]!;
    if (prize.isOwn) for (const { opens } of games) if (opens) void resources.load(opens);
    const isOnStage = games !== PLAIN && diesOnStage(fish.fishType, prize.isOwn);
    if (isOnStage) Spotlight.instance?.darken(after + DUSK_FALLS);
    if (!prize.isOwn || !games.some(({ play }) => play)) return void this.go(prize, games);
    stageLayer(this.hub, fish.chairId).put(prize.stage);
    if (!turns.isGunUp) prize.restCannon(); // the boss dies in the dark, where nobody sees what else is caught
    const words = wordsFor(fish);
    if (words) tellWinner(prize, words, after + DUSK_FALLS + DAWN, placeToDie(fish.fishPos, fish.fishType).x);
    const longest = games.reduce((sum, game) => sum + game.after + (game.longest ?? LONGEST) + LANDS + COUNTED, 0);
    if (!games[0]!.othersDontWait) frame.after(after + MOST_LATE, () => this.prizes.has(prize) && prize.excuse(), this);
    const due = frame.time + after;
    const begin = async () => {
      if (words && this.prizes.has(prize) && frame.time > due + DUSK_FALLS) await this.tellAgain(prize, words);
      await this.go(prize, games, true);
    };
    void turns.take(begin, { isLarge: true, isUrgent: true, after, longest: longest + TOLD_AGAIN });
  }

  /** The other game has covered the words, and no boss dies any more: nothing else says whose game begins. */
  private tellAgain(prize: Prize, words: CaughtWords) {
    Spotlight.instance?.darken(TOLD_AGAIN + DUSK_FALLS);
    tellWinner(prize, words, TOLD_AGAIN + DUSK_FALLS + DAWN);
    return this.hub.pause(TOLD_AGAIN);
  }

  afterGames(chairId: number, begin: () => void) {
    if (this.of(chairId).length) this.next.set(chairId, [...(this.next.get(chairId) ?? []), begin]);
    else begin();
  }

  /** Called before the turn of the prize ends, so that no pop-up comes between. */
  private goOn(chairId: number) {
    if (this.of(chairId).length) return;
    const next = this.next.get(chairId) ?? [];
    this.next.delete(chairId);
    for (const begin of next) guarded(begin);
  }

  /**
   * Plays one game after the other. Each waits until the gain of the last one has landed, and the winner has seen it counted, unless he goes
   * straight on to it.
   */
  private async go(prize: Prize, games: readonly PrizeGame[], isDue = false) {
    let landed: Promise<unknown> | undefined;
    const unpaid: PrizeGame[] = [];
    for (const [i, game] of games.entries()) {
      if (i || !isDue) await this.hub.pause(prize.isOwn ? game.after : (game.watchedAfter ?? game.after));
      await landed;
      if (prize.isOwn && game.play) await this.untilPlayerIsReady(!!landed);
      prize.hasNext = !!games[i + 1]?.comesNext?.(prize.fish);
      await this.perform(prize, game);
      if (!this.isValid || !this.prizes.has(prize)) return;
      if (!game.othersDontWait) prize.settle();
      unpaid.push(game);
      if (prize.isOwn && prize.hasNext) continue;
      landed = this.payAll(prize, unpaid.splice(0));
    }
    await landed;
    if (prize.isOwn) await this.untilCounted(prize);
    if (this.isValid && this.prizes.delete(prize)) this.goOn(prize.fish.chairId);
  }

  /** He sees his balance grow by what the last game has brought; between two games, he may also have opened a window. */
  private async untilPlayerIsReady(hasWon: boolean) {
    if (hasWon) await this.hub.pause(COUNTS);
    while (PopLayerManager.isAnyOpen()) await this.hub.pause(LOOKS_AGAIN);
  }

  /** He reads what his balance has become, unless he has caught another boss meanwhile: that prize has been promised to him. */
  private async untilCounted({ fish }: Prize) {
    const ends = frame.time + COUNTED;
    while (frame.time < ends && this.of(fish.chairId).length === 1) await this.hub.pause(LOOKS_AGAIN);
  }

  /** Plays a game on the stage. What neighbours watch has to wait until there is room for it. */
  private async perform(prize: Prize, game: PrizeGame) {
    const leaveRoom = !prize.isOwn && game.watch ? await this.takeRoom(prize.fish.chairId) : undefined;
    if (!this.prizes.has(prize)) return leaveRoom?.();
    prize.begin(game.othersDontWait);
    await this.play(prize, game);
    if (leaveRoom) frame.after(BADGE_READ, leaveRoom);
    // the neighbours' badge takes the place of what they have watched, which hides it until it has grown
    prize.stage.run(sequence(prize.isOwn ? fadeOut(DAWN) : delay(GROWS), leave()));
  }

  private async takeRoom(chairId: number) {
    const former = this.rooms.get(chairId);
    let leave!: () => void;
    this.rooms.set(chairId, new Promise<void>((left) => (leave = left)));
    await former;
    return leave;
  }

  private async play(prize: Prize, { play, watch, longest = LONGEST, othersDontWait }: PrizeGame) {
    const shown = attempt(prize.isOwn ? play : watch, prize);
    // the others see the result when the winner has finished
    const over = prize.isOwn || othersDontWait ? shown : prize.settled.then(() => shown);
    await Promise.race([over, this.hub.pause(longest)]);
  }

  stop() {
    this.next.clear();
    for (const prize of [...this.prizes]) if (prize.isOwn) this.forget(prize);
  }

  /** The winner has left, so his prize is not shown any more. */
  private forget(prize: Prize) {
    this.prizes.delete(prize);
    this.rooms.delete(prize.fish.chairId);
    prize.leave();
    prize.fish.hold?.release();
  }

  /** One gain after the other, in the order of the games: the gold comes first, and nothing beside it looks as great. */
  private async payAll(prize: Prize, games: readonly PrizeGame[]) {
    for (const game of games) {
      if (this.prizes.has(prize)) await Promise.race([this.pay(prize, game), this.hub.pause(LANDS)]);
    }
  }

  /**
   * The gain of one game flies to the winner. His balance shows it when it lands, or a little later if it never does.
   */
  private pay(prize: Prize, game: PrizeGame) {
    const { fish } = prize;
    const { hold } = fish;
    const { pays, pay } = game;
    return new Promise<void>((shown) => {
      let isShown = false;
      const landed = () => {
        if (isShown) return;
        isShown = true;
        hold?.release(pays && hold ? part(pays, (item) => hold.amount(item)) : undefined);
        shown();
      };
      frame.after(LONGEST_FLIGHT, landed);
      if (pay) guarded(() => pay(prize, landed));
      else flyCoins(fish, sourceOf(prize, game), { release: landed }, !game.play);
    });
  }
}

/**
 * Tells the winner whom he has caught, and what he gets for it, while the boss dies: his game may have to wait longer. Nobody's cannon
 * covers it.
 */
const tellWinner = ({ stage, hub }: Prize, words: CaughtWords, seconds: number, x?: number) =>
  void stage.add(titleAtTable(hub, words, seconds, x));

/**
 * Where the gold of a game comes from, if not from the dying boss. Afterwards nobody remembers where he has died, and the middle of the
 * sea belongs to who comes next: it rises at the winner's seat.
 */
function sourceOf({ isOwn, seat }: Prize, { play, othersDontWait }: PrizeGame) {
  const hasWatched = isOwn || !othersDontWait;
  return play && hasWatched ? seat : undefined;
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

/** Where a neighbour's coins lie while their boss still dies: his face stays free. */
function feetOf({ node, fishPos, fishType }: CaughtFish): Point {
  const { x, y } = node?.isValid ? node : fishPos;
  const [, , low] = edgesOfFigure(fishType);
  return { x, y: y + low * (LOOKS[fishType]?.size ?? 0) };
}

/**
 * Lets the coins fly: out of `from`, or else out of the fish that are dying. `isPlain` tells the sum here, and celebrates a large one,
 * because no game has done so. The sum of a game moves to the player's balance, and stands there until that has counted.
 */
export function flyCoins(
  fish: CaughtFish,
  from: Point | undefined,
  gold: NonNullable<FlightLook['hold']>,
  isPlain = false,
) {
  const { chairId, fishType, fishPos, fishDeadMultiple, chain } = fish;
  const sum = sumOf(fish);
  // the boss's own sum is shown although the stage may still be dark
  const told = { payer: fishType, isGreat: isPlain && isFeast(fish), isSilent: !isPlain };
  const dying = isOwn(chairId) || from ? undefined : (chain ?? [feetOf(fish)]);
  const look: FlightLook = { multiple: fishDeadMultiple, hold: gold, isStar: true, dying, ...told };
  if (isOwn(chairId)) turns.countGold(GOLD_COUNTED);
  if (isOwn(chairId) && !isPlain) tellBesideBalance(sum, fishType);
  bus.emit(ConstantVals.COLLECT_GOLD_TO_BATTERY, from ?? fishPos, chairId, sum, look);
}
