// A table with four chairs: who sits there, and how all of them are told the same.

import { ErrorCode } from '../../src/core/proto/ErrorCode';
import type { AnswerFields, Command } from '../../src/core/proto/messages';
import type { Player } from './player';
import { type Language, Refusal } from './refusal';

export const CHAIRS = 4;

/** A table where points count and shots are numbered. Nobody sits there by chance, and no robots do. */
export interface Contest {
  /** What each player may fire, one at a time. */
  readonly bullets: number;
  /** Shots cost gold, too. */
  readonly costsGold: boolean;
  readonly admits: (player: Player) => boolean;
  /** When it is over, whoever still has bullets. */
  readonly ends?: number;
  /** What he has to go on with, when he comes back; without it, everybody who sits down begins anew. */
  readonly scoreOf?: (player: Player) => Score | undefined;
}

/** In a contest: the bullets that are left, and the points won with the others. */
export interface Score {
  bullets: number;
  points: number;
  /** It has been counted: what still flies wins no more points. */
  isOver?: true;
  /** Uses of crazy fire that cost nothing. */
  freeRage?: number;
}

/** How somebody who sits there is told what goes on. */
export interface Line {
  readonly language: Language;
  push<C extends Command>(cmd: C, fields?: AnswerFields<C>): void;
}

export interface Seat {
  readonly chairId: number;
  /** Robots have neither. */
  readonly player?: Player;
  /** None while the player's line is cut. */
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

  /** Seats that a person can take: robots make room. */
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

/** Where the asker sits: nobody shoots from the door. */
export function placeOf(session?: { readonly seat?: Place }) {
  if (!session?.seat) throw new Refusal('room_unknown', [], ErrorCode.ROOM_NOT_FOUNT);
  return session.seat;
}
