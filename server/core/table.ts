// A table with four chairs: who sits there, and how all of them are told the same.

import { ErrorCode } from '#core/proto/ErrorCode';
import type { AnswerFields, Command } from '#core/proto/messages';
import type { Player } from './player';
import { type Language, Refusal } from './refusal';

export const CHAIRS = 4;

/** What is special about a contest's table: players have so many bullets, and win points. */
export interface Contest {
  /** How many each player has. */
  readonly bullets: number;
  /** Shots cost gold, too. */
  readonly costsGold: boolean;
  readonly admits: (player: Player) => boolean;
  /** When it ends, whether or not players have bullets left. */
  readonly ends?: number;
  /** The same where players come and go all day: when the day's contest closes. */
  readonly closes?: () => number;
  /** Bullets and points of a player who comes back to his match. Without this, everybody who sits down begins anew. */
  readonly scoreOf?: (player: Player) => Score | undefined;
}

/** In a contest: the bullets that are left, and the points won with the others. */
export interface Score {
  bullets: number;
  points: number;
  /** The match has ended: bullets that are still in the air win nothing. */
  isOver?: true;
  /** Uses of crazy fire that cost nothing. */
  freeRage?: number;
}

/** The connection of somebody who sits there. */
export interface Line {
  readonly language: Language;
  push<C extends Command>(cmd: C, fields?: AnswerFields<C>): void;
}

export interface Seat {
  readonly chairId: number;
  /** Robots have neither this nor a session. */
  readonly player?: Player;
  /** None while the player's connection is lost. */
  session?: Line;
  /** What a robot pretends to be. */
  readonly robot?: { userId: number; nickName: string; userScore: number; vipLevel: number; level: { level: number } };
  /** What one shot costs, in gold. */
  multiple: number;
  readonly score?: Score;
}

export interface Place {
  readonly table: Table;
  readonly seat: Seat;
}

export class Table {
  readonly chairs: (Seat | undefined)[] = Array(CHAIRS).fill(undefined);

  constructor(
    readonly roomType: number,
    readonly serverId: number,
    readonly id: number,
    readonly contest?: Contest,
  ) {}

  get seats() {
    return this.chairs.filter((seat) => !!seat);
  }

  /** How many seats a person can take, those of robots included, since they make room. */
  get free() {
    return this.chairs.filter((seat) => !seat?.player).length;
  }

  seatOf(player: Player) {
    return this.chairs.find((seat) => seat?.player === player);
  }

  /** Tells all at the table, the one named last excepted. */
  tell<C extends Command>(cmd: C, fields: AnswerFields<C>, except?: Seat) {
    for (const seat of this.seats) if (seat !== except) seat.session?.push(cmd, fields);
  }
}

/** Where the player sits. Refuses who sits nowhere. */
export function placeOf(session?: { readonly place?: Place }) {
  if (!session?.place) throw new Refusal('room_unknown', [], ErrorCode.ROOM_NOT_FOUNT);
  return session.place;
}
