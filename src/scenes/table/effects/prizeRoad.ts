// The road of a boss's prize, from the catch to the coins. Whoever has caught it plays games that lead to what the server has
// already decided; the others at the table see that he plays, and each outcome when he is done.
//
//   start       the catch: `prizeRoad.start(fish)`, whether or not the fish is still on this screen
//   game        `after` so many seconds: the games of the boss's record, one after the other
//   settlement  the winner's client tells the others that he is done (`prize.settle()`, or at the end of the game)
//   coins       fly to the winner; as the last one lands, his balance shows what it has held back for this game
//
// It always comes to its end: a game that fails, lacks its art or takes too long is over, as is one whose player has left.
// Two great catches of one seat play one after the other. For its winner, a prize is one turn from the catch until it has been
// counted into his balance, and what he has earned before waits for it; for the others, both stand at the same place.

import { ConstantVals } from '../../../core/base/ConstantVals';
import { MyComponent } from '../../../core/base/MyComponent';
import { TableConfig } from '../../../core/fish/TableConfig';
import { tell } from '../../../core/net/requests';
import { GameUtil } from '../../../core/player/GameUtil';
import type { Amounts } from '../../../core/player/heldBack';
import { PopLayerManager } from '../../../core/popups/PopLayerManager';
import { turns } from '../../../core/popups/turns';
import { ClientCmd } from '../../../core/proto/ClientCmd';
import type { Component } from '../../../engine/component';
import { bus } from '../../../engine/events';
import { frame, guarded } from '../../../engine/frame';
import type { Point } from '../../../engine/geometry';
import { Node } from '../../../engine/node';
import type { PrizeGame } from '../bosses/Boss';
import { bossOf } from '../bosses/bosses';
import { type CaughtFish, isFeast, isOwn, madeOf } from '../sea/caught';
import { FishUtil } from '../sea/FishUtil';
import { Spotlight } from '../sea/Spotlight';
import { COUNTS } from '../seats/SeatPanel';
import { badgeAt } from './badges';
import { playBanner } from './banners';
import type { EffectLayer } from './EffectLayer';
import type { FlightLook } from './GoldEffect';
import { CENTRE, zIndexLevel0 } from './heights';

/** A boss without a game dies and pays like any other fish. */
const PLAIN: readonly PrizeGame[] = [{ after: 0.7, fromFish: true }];
const LONGEST = 60;
/** Seconds in which the others read what a seat has won, before its next game is shown in the same place. */
const BADGE_READ = 2.5;
/** Seconds after which a gain is shown that has not landed, and after which nothing waits for it any more. */
const [LONGEST_FLIGHT, LANDS] = [20, 6];
/** Seconds in which the winner sees his balance grow, and reads it. */
const COUNTED = COUNTS + 1.5;
/** Seconds that the others wait for a winner who looks at a window; he plays when he has closed it. */
const MOST_LATE = 20;
const LOOKS_AGAIN = 0.3;
const ABOVE_TRAY = 125;

/** The name of what is shown of the games of a seat. */
export const gamesAt = (seat: number) => `games${seat}`;

export class Prize {
  readonly isOwn: boolean;
  /** What the game in hand shows stands here, and goes with it. */
  stage = new Node();
  /** True when the winner is done with the game in hand, false when he has left before. */
  settled!: Promise<boolean>;
  private end?: (done: boolean) => void;
  /** Told games that the winner has finished, and that have begun here: his word may come first. */
  private finished = 0;
  private begun = 0;
  private hasLeft = false;
  /** The others have been told already that the next game is done. */
  private isToldEarly = false;

  constructor(
    readonly fish: CaughtFish,
    /** Where its games are shown. */
    readonly hub: EffectLayer,
  ) {
    this.isOwn = isOwn(fish.chairId);
  }

  begin(isUntold = false) {
    if (!isUntold) this.begun++;
    const { node, prizeNode } = this.hub;
    const name = gamesAt(FishUtil.getRelativeChairId(this.fish.chairId));
    this.stage = new Node().place({ name, z: this.isOwn ? zIndexLevel0 + 1 : zIndexLevel0 });
    (this.isOwn && prizeNode.live ? prizeNode : node).put(this.stage);
    this.settled = new Promise((settled) => {
      this.end = settled;
    });
    if (this.hasLeft || (!isUntold && this.finished >= this.begun)) this.end?.(!this.hasLeft);
  }

  /** Above the winner's cannon, where the table sees what he plays for. */
  get seat(): Readonly<Point> {
    return badgeAt(this.fish.chairId);
  }

  /** Where the others see what he plays; at the lower seats, the tray of skills would cover it. */
  get display(): Readonly<Point> {
    const seat = FishUtil.getRelativeChairId(this.fish.chairId);
    const { x, y } = TableConfig.GOODLUCK_OTHER_POS[seat]!;
    return { x, y: seat < 2 ? y + ABOVE_TRAY : y };
  }

  /** Puts what a path makes on the stage; nothing when there is no such thing, or when the game is over by then. */
  async put(path: string, { x, y }: Readonly<Point>) {
    const { hub, stage } = this;
    const node = await hub.create(path);
    if (stage.isValid) return node ? stage.put(node.at(x, y)) : undefined;
    node?.destroy();
    return undefined;
  }

  /** The same, and gives its component. */
  async open<C extends Component>(path: string, type: new () => C, place: Readonly<Point> = CENTRE) {
    return (await this.put(path, place))?.get(type);
  }

  /** Clears the stage for a banner with the sum, and goes on when that has gone. */
  celebrate(banner: string) {
    this.stage.clear();
    return playBanner(this.hub, banner, this.fish.fishScore, { madeOf: madeOf(this.fish) });
  }

  /** The game in hand is done. That counts once; that of the own seat is told to the whole table. */
  settle() {
    if (this.finished >= this.begun) return;
    this.finished = this.begun;
    this.end?.(true);
    if (this.isOwn && !this.isToldEarly) tellDone(this.fish);
    this.isToldEarly = false;
  }

  /** The own player is late. The others need not wait for his first game. */
  excuse() {
    if (this.begun || this.isToldEarly || this.hasLeft) return;
    this.isToldEarly = true;
    tellDone(this.fish);
  }

  /** The winner says that he is done with his next game. */
  hear() {
    this.finished++;
    if (this.finished >= this.begun) this.end?.(true);
  }

  leave() {
    this.hasLeft = true;
    this.stage.destroy();
    this.end?.(false);
  }
}

function tellDone({ chairId, fishId }: Pick<CaughtFish, 'chairId' | 'fishId'>) {
  const { userId } = GameUtil.instance.userInfo;
  tell(ClientCmd.SYNC_TREASURETHIEF_MUL, { userId, chairId, fishId });
}

/** The one of the table that is open. */
let road: PrizeRoad | undefined;

const gamesOf = (type: number) => bossOf(type)?.prize ?? PLAIN;

export const prizeRoad = {
  /** A boss has been caught, by whichever seat. Where no table is open, there is nothing to wait for. */
  start(fish: CaughtFish) {
    if (road) road.take(fish);
    else fish.hold?.release();
  },

  /**
   * What a seat has won beside its prizes begins when it has played for them all: at once where it plays for none, never when
   * its player leaves before.
   */
  afterGames(chairId: number, begin: () => void) {
    if (road) road.afterGames(chairId, begin);
    else begin();
  },

  /** The match is over: its result is shown alone. What has been won is in the balance. */
  stop() {
    turns.clear();
    road?.stop();
  },

  /** It was caught behind a hidden page: there is no game, but the others need not wait for one. */
  skip(fish: Pick<CaughtFish, 'chairId' | 'fishId' | 'fishType'>) {
    if (!isOwn(fish.chairId)) return;
    for (const { isUntold } of gamesOf(fish.fishType)) if (!isUntold) tellDone(fish);
  },
};

export class PrizeRoad extends MyComponent {
  /** Those that have not been paid yet. */
  private readonly prizes = new Set<Prize>();
  /** By chair: settles when its games have room again. */
  private readonly rooms = new Map<number, Promise<unknown>>();
  /** By chair: what waits for the end of its games. */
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
    this.regCmd(ClientCmd.GAME_LEAVE_ROOM_OTHER, ({ chairid }) => {
      this.next.delete(chairid);
      for (const prize of this.of(chairid)) this.forget(prize);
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
    // a reply that comes twice is one catch
    if (this.of(fish.chairId).some((prize) => prize.fish.fishId === fish.fishId)) return fish.hold?.release();
    const prize = new Prize(fish, this.hub);
    this.prizes.add(prize);
    const games = gamesOf(fish.fishType);
    Spotlight.instance?.darken(games[0]!.after);
    if (!prize.isOwn || !games.some(({ play }) => play)) return void this.go(prize, games);
    const after = games[0]!.after;
    const longest = games.reduce((sum, game) => sum + game.after + (game.longest ?? LONGEST) + LANDS, COUNTED);
    if (!games[0]!.isUntold) frame.after(after + MOST_LATE, () => this.prizes.has(prize) && prize.excuse(), this);
    void turns.take(() => this.go(prize, games, true), { isLarge: true, isUrgent: true, after, longest });
  }

  afterGames(chairId: number, begin: () => void) {
    if (this.of(chairId).length) this.next.set(chairId, [...(this.next.get(chairId) ?? []), begin]);
    else begin();
  }

  /** Before the turn of the prize ends, so that nothing else comes between. */
  private goOn(chairId: number) {
    if (this.of(chairId).length) return;
    const next = this.next.get(chairId) ?? [];
    this.next.delete(chairId);
    for (const begin of next) guarded(begin);
  }

  /** One game after the other, each when the gain of the one before has landed. */
  private async go(prize: Prize, games: readonly PrizeGame[], isDue = false) {
    let landed: Promise<unknown> = Promise.resolve();
    for (const [i, game] of games.entries()) {
      if (i || !isDue) await this.hub.pause(game.after);
      await landed;
      // between two games, the player may have opened a window
      while (prize.isOwn && game.play && PopLayerManager.isAnyOpen()) await this.hub.pause(LOOKS_AGAIN);
      const leaveRoom = !prize.isOwn && game.watch ? await this.takeRoom(prize.fish.chairId) : undefined;
      if (!this.prizes.has(prize)) return leaveRoom?.();
      prize.begin(game.isUntold);
      await this.play(prize, game);
      if (leaveRoom) frame.after(BADGE_READ, leaveRoom);
      prize.stage.destroy();
      if (!this.isValid || !this.prizes.has(prize)) return;
      if (!game.isUntold) prize.settle();
      landed = Promise.race([this.pay(prize, game), this.hub.pause(LANDS)]);
    }
    await landed;
    if (prize.isOwn) await this.hub.pause(COUNTED);
    if (this.isValid && this.prizes.delete(prize)) this.goOn(prize.fish.chairId);
  }

  private async takeRoom(chairId: number) {
    const former = this.rooms.get(chairId);
    let leave!: () => void;
    this.rooms.set(chairId, new Promise<void>((left) => (leave = left)));
    await former;
    return leave;
  }

  private async play(prize: Prize, { play, watch, longest = LONGEST, isUntold }: PrizeGame) {
    const shown = attempt(prize.isOwn ? play : watch, prize);
    // the others see the outcome once he is done
    const over = prize.isOwn || isUntold ? shown : prize.settled.then(() => shown);
    await Promise.race([over, this.hub.pause(longest)]);
  }

  stop() {
    this.next.clear();
    for (const prize of [...this.prizes]) if (prize.isOwn) this.forget(prize);
  }

  /** The winner has left, and his coins with him. */
  private forget(prize: Prize) {
    this.prizes.delete(prize);
    this.rooms.delete(prize.fish.chairId);
    prize.leave();
    prize.fish.hold?.release();
  }

  /** The gain of this game flies home, and is in the balance when it lands; or, if it never does, a little later. */
  private pay(prize: Prize, { pays, pay, play, fromFish }: PrizeGame) {
    const { fish } = prize;
    const { hold } = fish;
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
      else flyCoins(fish, fromFish ? fish.fishPos : CENTRE, { release: landed }, !play);
    });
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

/** What no game has celebrated is celebrated now. */
export function flyCoins(fish: CaughtFish, from: Point, hold: FlightLook['hold'], isPlain = false) {
  const { chairId, fishScore, fishDeadMultiple, fishStateItem } = fish;
  const look: FlightLook = { multiple: fishDeadMultiple, hold, isGreat: isPlain && isFeast(fish) };
  bus.emit(ConstantVals.COLLECT_GOLD_TO_BATTERY, from, chairId, fishScore, look);
  if (isOwn(chairId)) return;
  const balance = TableConfig.PLAYERS_GOLD_POS[FishUtil.getRelativeChairId(chairId)]!;
  bus.emit(ConstantVals.SHOW_GOLD_NUMS, balance, fishScore + fishStateItem.addToDrawPool, false, true);
}
