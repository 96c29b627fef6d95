// The road of a boss's prize, from the catch to the coins. Whoever has caught it plays a game that leads to what the server
// has already decided; the others at the table see that he plays, and the outcome when he is done.
//
//   start       the catch: `prizeRoad.start(fish)`, whether or not the fish is still on this screen
//   game        `after` so many seconds, when it has been seen dying: the boss's row of `PRIZE_GAMES`
//   settlement  the winner's client tells the others that he is done (`prize.settle()`, or at the end of the game)
//   coins       fly to the winner; as the last one lands, his balance shows what it has held back for this fish
//
// It always comes to its end: a game that fails, lacks its art or takes too long is over, as is one whose player has left.

import { ConstantVals } from '../../base/ConstantVals';
import { MyCommonpent } from '../../base/MyCommonpent';
import { bus } from '../../engine/events';
import type { Point } from '../../engine/geometry';
import { JDCConfig } from '../../fish/JDCConfig';
import { tell } from '../../net/requests';
import { ClientCmd } from '../../proto/ClientCmd';
import { GameUtil } from '../../session/GameUtil';
import { type CaughtFish, isFeast, isOwn } from '../sea/caught';
import { FishUtil } from '../sea/FishUtil';
import type { EffectLayer } from './EffectLayer';
import type { FlightLook } from './GoldEffect';
import { CENTRE } from './heights';
import { PRIZE_GAMES } from './prizeGames';

export interface PrizeGame {
  /** Seconds from the catch to the game. */
  readonly after: number;
  /** Seconds that it may take: one that waits for its player goes on by itself some time before. */
  readonly longest?: number;
  /** What the winner plays. He is paid when it is over. */
  readonly play?: (prize: Prize) => Promise<unknown>;
  /** What the others see at his seat: it waits for `prize.settled`, then it shows the outcome. */
  readonly watch?: (prize: Prize) => Promise<unknown>;
  /** The coins come from where the fish was, and not from the middle of the sea. */
  readonly fromFish?: boolean;
}

/** A boss without a game dies and pays like any other fish. */
const PLAIN: PrizeGame = { after: 0.7, fromFish: true };
const LONGEST = 60;

export class Prize {
  readonly isOwn: boolean;
  /** True when the winner is done, false when he has left before. */
  readonly settled: Promise<boolean>;
  private end!: (done: boolean) => void;
  private hasEnded = false;

  constructor(
    readonly fish: CaughtFish,
    /** Where its game is shown. */
    readonly hub: EffectLayer,
  ) {
    this.isOwn = isOwn(fish.chairId);
    this.settled = new Promise((settled) => {
      this.end = settled;
    });
  }

  /** Counts once. That of the own seat is told to the whole table. */
  settle(done = true) {
    if (this.hasEnded) return;
    this.hasEnded = true;
    this.end(done);
    if (!this.isOwn) return;
    const { userId } = GameUtil.instance.userInfo;
    const { chairId, fishId } = this.fish;
    tell(ClientCmd.SYNC_TREASURETHIEF_MUL, { userId, chairId, fishId });
  }
}

/** The one of the table that is open. */
let road: PrizeRoad | undefined;

export const prizeRoad = {
  /** A boss has been caught, by whichever seat. Where no table is open, there is nothing to wait for. */
  start(fish: CaughtFish) {
    if (road) void road.go(fish);
    else fish.hold?.release();
  },
};

export class PrizeRoad extends MyCommonpent {
  /** Those that have not been paid yet. */
  private readonly prizes = new Set<Prize>();

  constructor(private readonly hub: EffectLayer) {
    super();
  }

  override onLoad() {
    super.onLoad();
    road = this;
    this.regCmd(ClientCmd.SYNC_TREASURETHIEF_MUL, ({ chairId, fishId }) => {
      for (const prize of this.of(chairId)) if (prize.fish.fishId === fishId) prize.settle();
    });
    this.regCmd(ClientCmd.GAME_LEAVE_ROOM_OTHER, ({ chairid }) => {
      for (const prize of this.of(chairid)) this.forget(prize);
    });
  }

  override onDestroy() {
    if (road === this) road = undefined;
    super.onDestroy();
  }

  private of = (chairId: number) => [...this.prizes].filter(({ fish }) => fish.chairId === chairId);

  async go(fish: CaughtFish) {
    const { after, longest = LONGEST, play, watch, fromFish } = PRIZE_GAMES[fish.fishType] ?? PLAIN;
    const { hub, prizes } = this;
    const prize = new Prize(fish, hub);
    prizes.add(prize);
    await hub.pause(after);
    if (!prizes.has(prize)) return;
    const shown = attempt(prize.isOwn ? play : watch, prize);
    await Promise.race([prize.isOwn ? shown : prize.settled, hub.pause(longest)]);
    if (!this.isValid || !prizes.delete(prize)) return;
    prize.settle();
    pay(fish, fromFish ? fish.fishPos : CENTRE, !play);
  }

  /** The winner has left, and his coins with him. */
  private forget(prize: Prize) {
    this.prizes.delete(prize);
    prize.settle(false);
    prize.fish.hold?.release();
  }
}

async function attempt(game: PrizeGame['play'], prize: Prize) {
  try {
    await game?.(prize);
  } catch (error) {
    console.error('A prize game has failed', error);
  }
}

/** What no game has celebrated is celebrated now. */
function pay(fish: CaughtFish, from: Point, isPlain: boolean) {
  const { chairId, fishScore, fishDeadMultiple, fishStateItem, hold } = fish;
  const look: FlightLook = { multiple: fishDeadMultiple, hold, isGreat: isPlain && isFeast(fish) };
  bus.emit(ConstantVals.COLLECT_GOLD_TO_BATTERY, from, chairId, fishScore, look);
  if (isOwn(chairId)) return;
  const balance = JDCConfig.PLAYERS_GOLD_POS[FishUtil.getReleativeChairId(chairId)];
  bus.emit(ConstantVals.SHOW_GOLD_NUMS, balance, fishScore + fishStateItem.addToDrawPool, false);
}
