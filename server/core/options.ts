// What the server can be told when it starts. Tests set the same options in code.
import { parseArgs } from 'node:util';
import { ITEM } from '#core/items/ids';

export interface Faults {
  /** Milliseconds that each packet is late, at least and at most. */
  delay: readonly [number, number];
  /** Chance that a packet gets lost. */
  drop: number;
  /** Chance that the line is cut after a packet. */
  cut: number;
}

export interface Options {
  port: number;
  /** Where accounts are kept; without it, everything is forgotten at the end. */
  save?: string;
  /** The same seed gives the same random numbers. */
  seed?: number;
  /** 1: every hit catches; 0: none does. Without it, the tables decide. */
  luck?: number;
  /** What new players start with, by item id. */
  balances: Readonly<Record<number, number>>;
  /** The largest cannon that new players have. */
  cannon?: number;
  /** New players have paid as much as this VIP level takes. */
  vip?: number;
  /** The level that new players have reached. */
  level?: number;
  /** New players were here so many days ago, and now come back. */
  away?: number;
  /** The only room that is open. */
  room?: number;
  /** A type of fish that comes again and again, to every table of the rooms that know it. */
  boss?: number;
  /** Contests begin when the server starts, and last so many seconds. Matches of eight last as long, and are open at any hour. */
  contest?: number;
  /** The notice that players without a verified name get: one of `RealNameNotice`. */
  realName?: number;
  /** The address that phones can install the game from: the hall shows it as a code. */
  install?: string;
  /** The key by which another site signs who its players are. Without it, nobody can log in from there. */
  pageKey?: string;
  faults: Faults;
  /** New players have the tour behind them. */
  toured?: boolean;
  /** False: no robots play. */
  robots?: boolean;
}

export const NO_FAULTS: Faults = { delay: [0, 0], drop: 0, cut: 0 };

/**
 * Reads `--port=8080 --seed=1 --luck=1 --delay=20-200 --drop=0.01 --cut=0.001 --robots=0 --fresh`, and for new players
 * `--gold=500 --diamond=9 --items=100023:5000,100015:70 --cannon=1000 --vip=3 --level=30 --away=30 --toured`.
 * `--room=14 --boss=807` opens one room only, and calls up a boss there. `--contest=60` begins all contests at once, for so
 * many seconds, up to the next full minute. `--realname=2` asks everybody for his real name. `--install=https://…` shows
 * players a code to install the game with. A secret does not belong on the command line: `PAGE_KEY` is read from the
 * environment.
 */
export function readOptions(args: readonly string[], save: string): Options {
  const given = valuesIn(args);
  const read = (name: keyof typeof given, text: string | boolean, most = Number.POSITIVE_INFINITY) => {
    const value = Number(text);
    if (!(value >= 0 && value <= most)) throw new WrongOption(`--${name} can't be ${given[name]}.`);
    return value;
  };
  const number = (name: keyof typeof given, most?: number) => {
    const text = given[name];
    return text === undefined ? undefined : read(name, text, most);
  };
  const [low = 0, high = low] = given.delay?.split('-').map((text) => read('delay', text)) ?? [];
  const balances: Record<number, number> = {};
  for (const item of given.items?.split(',') ?? []) {
    const [id = 0, count = 0] = item.split(':').map((text) => read('items', text));
    if (id) balances[id] = count;
  }
  if (given.gold) balances[ITEM.gold] = number('gold')!;
  if (given.diamond) balances[ITEM.diamond] = number('diamond')!;
  return {
    port: number('port', 65_535) ?? 8080,
    save: given.fresh ? undefined : (given.save ?? save),
    seed: number('seed'),
    luck: number('luck'),
    balances,
    cannon: number('cannon'),
    vip: number('vip'),
    level: number('level'),
    away: number('away'),
    room: number('room'),
    boss: number('boss'),
    contest: number('contest'),
    realName: number('realname'),
    install: given.install,
    pageKey: process.env.PAGE_KEY,
    toured: given.toured,
    robots: given.robots !== '0',
    faults: { delay: [low, high], drop: number('drop') ?? 0, cut: number('cut') ?? 0 },
  };
}

/** The server doesn't know that option, or lacks its value. */
export class WrongOption extends Error {}

const VALUE = { type: 'string' } as const;
const FLAG = { type: 'boolean' } as const;
const NAMES = {
  fresh: FLAG,
  toured: FLAG,
  port: VALUE,
  save: VALUE,
  seed: VALUE,
  luck: VALUE,
  robots: VALUE,
  install: VALUE,
  realname: VALUE,
  gold: VALUE,
  diamond: VALUE,
  items: VALUE,
  cannon: VALUE,
  vip: VALUE,
  level: VALUE,
  away: VALUE,
  room: VALUE,
  boss: VALUE,
  contest: VALUE,
  delay: VALUE,
  drop: VALUE,
  cut: VALUE,
};

function valuesIn(args: readonly string[]) {
  try {
    const { values } = parseArgs({ args: [...args], options: NAMES });
    const given = Object.entries(values).filter(([, value]) => value !== ''); // `--save=` is like none
    return Object.fromEntries(given) as typeof values;
  } catch (error) {
    const [reason] = (error as Error).message.split(/\. |\.?\n/); // what follows is advice for programmers
    throw new WrongOption(`${reason}. The server knows --${Object.keys(NAMES).join(', --')}.`);
  }
}
