// Bounties: now and then a pirate wants certain fish. Everybody at the table hunts them, and the first who has them all wins.
import { zIndexes } from '../../src/fish/fishOfRooms';
import { ClientCmd } from '../../src/proto/ClientCmd';
import { feature } from '../feature';
import type { Seat, Table } from '../rooms/table';
import { PLANS } from '../sea/plan';
import { itemList } from '../tables/ids';
import { BOUNTY, BOUNTY_PREY } from '../tables/tableTasks';
import { taskAwards, taskRow } from '../tables/tasks';
import type { World } from '../world';

const SECOND = 1000;
/** How long the hunt lasts, when the first one begins at a new table, and how long it is quiet after one. */
const LASTS = 180 * SECOND;
const FIRST = 150 * SECOND;
const QUIET = 420 * SECOND;

/** A fish that lives in the room and pays so much: any, or the one that is named. */
export function preyOf(room: number, [least, most]: readonly [number, number], world: World, only?: string) {
  const board = zIndexes[room] ?? {};
  const types = (PLANS[room]?.company ?? []).flatMap(({ comers }) => comers.map(({ type }) => type));
  const fits = [...new Set(types)].filter((type) => {
    const pays = Number.parseInt(board[type]?.[0] ?? '0', 10);
    return pays >= least && pays <= most && (!only || String(type) === only);
  });
  return fits.length ? world.pick(fits) : undefined;
}

interface Bounty {
  readonly fish: readonly { readonly fishType: number; readonly fishCount: number }[];
  readonly end: number;
  /** What each seat has caught of them, in their order. */
  readonly caught: Map<Seat, number[]>;
}

interface Hunt {
  bounty?: Bounty;
  /** When the next one begins. */
  next: number;
}
const hunts = new WeakMap<Table, Hunt>();

function begin(table: Table, hunt: Hunt, world: World) {
  const fish = BOUNTY_PREY.flatMap(({ number: fishCount, prey }) => {
    const fishType = preyOf(table.roomType, prey, world);
    return fishType ? [{ fishType, fishCount }] : [];
  });
  const end = world.now() + LASTS;
  hunt.next = end + QUIET;
  if (!fish.length) return;
  hunt.bounty = { fish, end, caught: new Map() };
  for (const seat of table.seats) tellBounty(seat, hunt.bounty);
}

const reward = () => taskAwards(taskRow(BOUNTY)!);

function tellBounty(seat: Seat, { fish, end }: Bounty) {
  const awards = itemList(reward());
  seat.session?.push(ClientCmd.GAME_OFFER_TASK_ACCEPT, { offerTaskFishItems: [...fish], time: end, awards });
}

function tellProgress(seat: Seat, { fish, caught }: Bounty) {
  const mine = caught.get(seat);
  const items = fish.map(({ fishType, fishCount }, i) => ({ fishType, count: mine?.[i] ?? 0, totalVal: fishCount }));
  seat.session?.push(ClientCmd.GAME_OFFER_TASK_STATUS, { OfferTaskStatusItem: items });
}

/** Who has caught anything, the best first. */
function tellRanks(table: Table, { caught }: Bounty) {
  const sum = (counts: readonly number[]) => counts.reduce((all, count) => all + count, 0);
  const places = [...caught].sort(([, a], [, b]) => sum(b) - sum(a));
  const offerTaskRankItems = places.map(([{ chairId }], i) => ({ chairId, rank: i + 1 }));
  table.tell(ClientCmd.GAME_OFFER_TASK_RANK, { offerTaskRankItems });
}

function win(table: Table, hunt: Hunt, seat: Seat, world: World) {
  hunt.bounty = undefined;
  hunt.next = world.now() + QUIET;
  // the news come first: the winner's screen holds the reward back until it has been celebrated
  table.tell(ClientCmd.GAME_OFFER_TASK_RECEIVE, { chairId: seat.chairId, addItem: itemList(reward()) });
  seat.player!.give(reward());
  seat.player!.did('finishedTask', { taskId: BOUNTY });
}

export default feature({
  on: {
    caught: (player, { fishType }, world) => {
      const { table, seat } = world.sessionOf(player)?.seat ?? {};
      const hunt = table && hunts.get(table);
      const bounty = hunt?.bounty;
      if (!table || !seat || !bounty || world.now() >= bounty.end) return;
      const place = bounty.fish.findIndex((fish) => fish.fishType === fishType);
      const mine = bounty.caught.get(seat) ?? bounty.fish.map(() => 0);
      if (place < 0 || mine[place]! >= bounty.fish[place]!.fishCount) return;
      mine[place]!++;
      bounty.caught.set(seat, mine);
      tellProgress(seat, bounty);
      tellRanks(table, bounty);
      if (bounty.fish.every(({ fishCount }, i) => mine[i]! >= fishCount)) win(table, hunt, seat, world);
    },
  },

  start: (world) =>
    world.every(SECOND, () => {
      const now = world.now();
      for (const table of world.rooms.tables) {
        if (table.contest) continue;
        const hunt = hunts.get(table) ?? { next: now + FIRST };
        hunts.set(table, hunt);
        if (hunt.bounty && now >= hunt.bounty.end) hunt.bounty = undefined;
        if (now >= hunt.next) begin(table, hunt, world);
      }
    }),

  // whoever comes later joins in
  seated: (seat, table) => {
    const bounty = hunts.get(table)?.bounty;
    if (!bounty || !seat.player) return;
    tellBounty(seat, bounty);
    tellProgress(seat, bounty);
  },

  left: (seat, table) => void hunts.get(table)?.bounty?.caught.delete(seat),
});
