// Who plays along in a match of eight when too few people come. At a table with people, rivals take the free chairs, and aim and
// shoot like everybody else. The others sit where nobody sees them: there, only their pace and their luck count.

import type { Score, Seat, Table } from '../../core/table';
import type { World } from '../../core/world';
import { inventedVip, namesIn } from '../../sea/names';
import { seatRobot, takeTurn } from '../../sea/robots';
import { landUnseen } from '../../sea/tidings';
import { multiplesOf, paybackOf, roomRow } from '../../tables/rooms';
import { EIGHT } from './eightRules';

export interface Rival {
  readonly uid: number;
  readonly name: string;
  readonly vip: number;
  readonly score: Score;
  seat?: Seat;
  /** Where nobody sees him: when he shoots next, and the milliseconds between his shots. */
  next: number;
  readonly pace: number;
}

const FIRST_ID = 4_000_000;
/** Milliseconds between the shots of an unseen rival. */
const PACE = [180, 280] as const;
/** The same at a table, where they also aim. */
const RHYTHM = { between: [150, 250], pause: [100, 300] } as const;
/** What the fish pay that an unseen rival meets. */
const FISH = [2, 3, 5, 10, 25, 60, 150];
/** So much gold that nobody wonders how long he can stay. */
const PURSE = [20_000, 900_000] as const;

export function newRival(taken: readonly string[], world: World): Rival {
  return {
    uid: world.dice(FIRST_ID, FIRST_ID + 999_999),
    name: world.pick(namesIn(world).filter((name) => !taken.includes(name))),
    vip: inventedVip(world.random),
    score: { bullets: EIGHT.bullets, points: 0 },
    next: 0,
    pace: world.dice(...PACE),
  };
}

/** Lets the rivals sit down and shoot, several times a second; `tables` are those of the match. */
export function playRivals(rivals: readonly Rival[], tables: readonly Table[], world: World) {
  for (const rival of rivals) {
    const table = tables.find(({ chairs }) => rival.seat && chairs.includes(rival.seat));
    if (table) {
      if (rival.score.bullets > 0) takeTurn(table, rival.seat!, world);
      landUnseen(world, table, rival.seat!);
      continue;
    }
    rival.seat = undefined; // somebody may have needed his chair
    const free = tables.find(({ chairs }) => chairs.includes(undefined));
    if (free) sit(rival, free, world);
    else shootUnseen(rival, world);
  }
}

function sit(rival: Rival, table: Table, world: World) {
  const { uid: userId, name: nickName, vip: vipLevel, score } = rival;
  const robot = { userId, nickName, vipLevel, userScore: world.dice(...PURSE), level: { level: world.dice(3, 40) } };
  const multiple = world.pick(multiplesOf(roomRow(EIGHT.room)!));
  rival.seat = { chairId: table.chairs.indexOf(undefined), robot, multiple, score };
  seatRobot(table, rival.seat, world, RHYTHM);
}

function shootUnseen(rival: Rival, world: World) {
  const { score, pace } = rival;
  const now = world.now();
  for (rival.next ||= now; rival.next <= now && score.bullets > 0; rival.next += pace) {
    score.bullets--;
    const pays = world.pick(FISH);
    if (world.random() < paybackOf(EIGHT.room) / pays) score.points += pays;
  }
}
