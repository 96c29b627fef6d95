// A feature is a table of commands: each handler gets one player's request and gives the answer's fields.
import type { AnswerFields, Asks, Command, Gets, Request, Requests } from '#core/proto/messages';
import type { Items } from '../tables/amounts';
import type { Caught } from './caught';
import type { Notices } from './notices';
import type { Deed, Deeds, Player, Treasure } from './player';
import type { Language } from './refusal';
import type { Admitted, Session } from './session';
import type { Seat, Table } from './table';
import type { ProgressOf } from './taskCounts';
import type { World } from './world';

export interface Ask<C extends Command> {
  readonly world: World;
  /** Who asks; taken from the connection, never from the packet. */
  readonly player: Player;
  readonly body: Request<C>;
  /** The player's open socket, if he has one. */
  readonly session?: Session;
  /** The player's language. */
  readonly language: Language;
  /** The machine that a web request comes from. */
  readonly address?: string;
}

type Result<C extends Command> = AnswerFields<C> | undefined;

/** Throwing a `Refusal` answers with its words; no result answers with an empty message. */
export type Handler<C extends Command> = (ask: Ask<C>) => Result<C> | Promise<Result<C>>;

export type Handlers = { readonly [C in Command]?: Handler<C> };

/** Answers a request by name. It has to check the fields itself. */
type OwnHandler<Fields, Gets> = (
  ask: Omit<Ask<Command>, 'body'> & { readonly body: { readonly [Field in keyof Fields]?: unknown } },
) => Gets & { readonly tr?: Treasure };

export type OwnHandlers = { readonly [Name in keyof Requests]?: OwnHandler<Asks<Name>, Gets<Name>> };

/** JSON under a name of the web root: tables, versions, announcements; in the language of whoever asks. */
export type Page = (query: URLSearchParams, world: World, player: Player | undefined, language: Language) => unknown;

/** Answers a form with JSON. Forms come from other services, so nobody is logged in. */
export type Form = (fields: URLSearchParams, world: World) => unknown;

/** Listeners hear of what has happened. They cannot refuse it. */
type Listeners = { readonly [D in Deed]?: (player: Player, detail: Deeds[D], world: World) => void };

/** The default export of a file in `features/`, where it is found by its place. */
export interface Feature {
  /** Its file, for error messages; filled in when it is found. */
  readonly file?: string;
  readonly on?: Listeners;
  readonly commands?: Handlers;
  readonly requests?: OwnHandlers;
  readonly pages?: { readonly [name: string]: Page };
  /** Tables that the client loads by name, such as 'giftmall.csv'. */
  readonly tables?: { readonly [name: string]: object };
  /** By their path. */
  readonly forms?: { readonly [path: string]: Form };
  readonly notices?: Notices;
  /** Lists of tasks of its own, by the first two letters of their ids; the tasks stand in its `tasks.ts`. */
  readonly taskLists?: { readonly [letters: string]: ProgressOf };
  /** Products that are not for everybody at all times, by purchase id: whether a player may buy one now. */
  readonly offers?: { readonly [product: string]: (player: Player, world: World) => boolean };
  /** Products that don't always bring the same, by purchase id: what one brings when it is bought now. */
  readonly brings?: { readonly [product: string]: (player: Player, world: World) => Items };
  /** Runs once, when the server starts. */
  readonly start?: (world: World) => void;
  /** Runs whenever a player's socket has logged in: the place to tell him what he has not asked for. */
  readonly welcome?: (session: Admitted, world: World) => void;
  /** A request of his is answered, but for those that come several times a second. What he is told now follows the answer. */
  readonly answered?: (session: Admitted, world: World) => void;
  /** Somebody sits down at a table, or gets up. */
  readonly seated?: (seat: Seat, table: Table, world: World) => void;
  /** His game shows the table: what needs a screen can be told now. */
  readonly shown?: (seat: Seat, table: Table, world: World) => void;
  readonly left?: (seat: Seat, table: Table, world: World) => void;
  /** Somebody at a table, a player or a robot, has caught something. */
  readonly landed?: (seat: Seat, table: Table, caught: readonly Caught[], world: World) => void;
  /** In a minute, a boss comes that all tables of a room hunt together. */
  readonly bossComes?: (room: number, fishType: number, world: World) => void;
  readonly goodbye?: (session: Admitted, world: World) => void;
}

export const feature = (parts: Feature): Feature => parts;
