// What the server or the game wants to tell a player at his table, and for how long he has not seen it. The time in which he has
// a window open, or plays for a prize, doesn't count.

import type { Asker } from '#core/popups/asking';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Node } from '#engine/node';
import words from '#resources/lang/zh';
import type { Game } from './fourGames';
import type { Thing } from './overlaps';

/**
 * Seconds in which a player sees whatever he is told, not counting those in which a boss has the stage or he watches
 * what a gun wins for him.
 */
const SOON = 10;
/** Seconds after which he has seen it in any case. */
const LATEST = 40;
/** Bounties of which so many milliseconds are left are announced. */
const GREETED = 80_000;
/** Kinds of news that run at a table. */
const TABLE_NEWS = [1, 3, 4];
/** Letters of a text that tell it from others. */
const START = 60;
/** Seconds after a game for a prize in which its gold lands and is counted. */
const PAYS = 8;
/** Seconds for which a boss may keep cards away. */
const WATCHED = 150;
/** Seconds that a player has to unlock a cannon himself. */
const HIS_TIME = 10;

const said = (word: string) => words[word]!;

const LEVEL = 'LevelExpLayer';
/** The same while a boss is in sight. */
const LEVEL_NOTE = 'levelNote';
/** What a player has won from a boss, in the middle of the sea. */
const GREAT_SUM = 'excellentNode';
/** Seconds in which an invitation is seen. It waits until a player has read what he has won. */
const INVITED = 20;
const DRAW = 'that a draw is ready';

type Sees = (things: readonly Thing[]) => boolean;

const reads =
  (...words: readonly string[]): Sees =>
  (things) =>
    things.some(({ box, name }) => box && words.some((one) => name.includes(one)));

/** How much of it can be seen, with all that it is part of; 0 when some of that is hidden. */
const opacityOf = (node: Node): number =>
  node.active ? (node.opacity / 255) * (node.parent ? opacityOf(node.parent) : 1) : 0;
/** A button that is see-through before a fish is seen, too. */
const canBeSeen = (node: Node | null | undefined) => !!node && opacityOf(node) > 0.4;

/** What waits for a player at his table, by the class of its component or the name of its node. */
interface Waiting {
  readonly NextCannon?: { readonly isCountingDown: boolean };
  readonly LotteryDrawer?: { readonly enoughLottery: boolean; readonly lotteryLabel: Node };
  readonly RoomInvitation?: { readonly isDue: boolean; readonly button: Node };
  readonly GrowthTasksGame?: { readonly touchNode: Node };
  readonly BtnPanel?: { readonly batteryGiftNode: Node };
}

function waitingAt(table: Node): Waiting {
  const found: Record<string, unknown> = {};
  table.walk(({ components }) => {
    for (const one of components) found[one.constructor.name] = one;
  });
  return found;
}

/** What is there until the player uses it: whether he has to wait for it. */
const HIDDEN: Readonly<Record<string, (it: Waiting) => boolean>> = {
  'the gift for a cannon': ({ BtnPanel: it }) => !!it?.batteryGiftNode.active && !canBeSeen(it.batteryGiftNode),
  'the banner of finished tasks': ({ GrowthTasksGame: it }) => !!it && !canBeSeen(it.touchNode),
};

export class Promises {
  /** By what was promised: seconds for which it has been awaited. */
  private readonly awaited = new Map<string, { waits: number; all: number; sees: Sees }>();
  private readonly hidden = new Map<string, number>();
  private lookedAt = Date.now();
  /** He may have had a draw, and seen it, before this began. */
  private canDraw = true;
  private paidAt = 0;
  /** Seconds for which a boss has been in sight. */
  private led = 0;

  constructor(
    private readonly game: Game,
    private readonly faults: Set<string>,
  ) {
    const { GAME_OFFER_TASK_ACCEPT, GAME_OFFER_TASK_RECEIVE, GAME_ARENA_TAKE_OFFER_TASK_REWARD } = ClientCmd;
    game.hears(GAME_OFFER_TASK_ACCEPT, ({ time }) => {
      if (game.isInContest())
        this.expect('what the chef wants', () => canBeSeen(game.table()?.findBelow('task')?.findBelow('panel')));
      else if (time - Date.now() > GREETED) this.expect(said('goldTask_title'));
    });
    game.hears(GAME_OFFER_TASK_RECEIVE, () => {
      this.awaited.delete(said('goldTask_title')); // a hunt that has been won is not announced any more
      this.expect(said('goldTask_won'));
    });
    game.hears(GAME_ARENA_TAKE_OFFER_TASK_REWARD, ({ chairId }) => {
      if (chairId === game.chair()) this.expect(said('chefTask_done'));
    });
    game.hears(ClientCmd.GAME_SERVER_LEVEL_UP, ({ userid, awards }) => {
      if (userid === game.player().id && awards.length) this.expect(LEVEL, reads(LEVEL, LEVEL_NOTE));
    });
    game.hears(ClientCmd.COORDINATIONSERVER_SERVER_MESSAGE, ({ message, messagetype }) => {
      if (TABLE_NEWS.includes(messagetype)) this.expect(message.slice(0, START));
    });
  }

  private expect(what: string, sees = reads(what)) {
    if (this.game.table()) this.awaited.set(what, { waits: 0, all: 0, sees });
  }

  /** The player has left the table. */
  forget() {
    this.awaited.clear();
    this.hidden.clear();
  }

  /** After each frame. */
  look(table: Node, things: readonly Thing[]) {
    const seconds = (Date.now() - this.lookedAt) / 1000;
    this.lookedAt = Date.now();
    for (const [what, { sees }] of this.awaited) if (sees(things)) this.awaited.delete(what);
    const waiting = waitingAt(table);
    const { enoughLottery = false, lotteryLabel } = waiting.LotteryDrawer ?? {};
    if (enoughLottery && !this.canDraw) this.expect(DRAW, () => canBeSeen(lotteryLabel));
    this.canDraw = enoughLottery;
    if (this.game.views().length || this.playsForPrize(things)) return;
    const isAsked = Object.values(waiting).some((one: Partial<Asker>) => one.isAsking?.()); // one thing at a time
    const isWatched = this.game.isLed(); // cards, drawers and windows wait for a boss in sight, too, but only for so long
    const isFree = !this.game.hasGun() && !this.game.isStaged() && !isAsked;
    for (const [what, one] of isWatched ? [] : this.awaited) {
      one.all += seconds;
      if (isFree) one.waits += seconds;
      if (one.waits > SOON || one.all > LATEST) this.faults.add(`${what} is not seen`);
    }
    this.led = isWatched ? this.led + seconds : 0;
    if (!isFree || this.game.isCounting() || (isWatched && this.led < WATCHED)) return;
    for (const [what, isHidden] of Object.entries(HIDDEN)) this.count(what, isHidden(waiting), seconds);
    const { RoomInvitation: invitation } = waiting;
    const isInvited = !!invitation?.isDue && !canBeSeen(invitation.button);
    this.count('the invitation to another room', isInvited, seconds, INVITED);
    this.count('a cannon that could be unlocked', !!waiting.NextCannon?.isCountingDown, seconds, SOON + HIS_TIME);
  }

  /** It may wait for his taps, and nothing else comes until its gold has been counted. */
  private playsForPrize(things: readonly Thing[]) {
    const own = [`games${this.game.seat()} `, GREAT_SUM];
    if (things.some(({ kind, name }) => kind === 'game' && own.some((start) => name.startsWith(start))))
      this.paidAt = Date.now() + PAYS * 1000;
    return Date.now() < this.paidAt;
  }

  private count(what: string, isAwaited: boolean, seconds: number, longest = SOON) {
    const waits = isAwaited ? (this.hidden.get(what) ?? 0) + seconds : 0;
    this.hidden.set(what, waits);
    if (waits > longest) this.faults.add(`${what} is not seen`);
  }
}
