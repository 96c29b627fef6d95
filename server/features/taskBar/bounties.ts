// Bounties: now and then a pirate wants certain fish. Everybody at the table hunts them, and the first who has them all wins.
import { SECOND } from '#core/base/days';
import { ClientCmd } from '#core/proto/ClientCmd';
import { feature } from '../../core/feature';
import type { Player } from '../../core/player';
import type { Seat, Table } from '../../core/table';
import { isThroughLessons } from '../../core/tour';
import type { World } from '../../core/world';
import { preyOf } from '../../sea/preyOf';
import { itemList } from '../../tables/amounts';
import { BOUNTY, BOUNTY_PREY } from '../../tables/tableTasks';
import { taskAwards, taskRow } from '../../tables/tasks';

/** How long a hunt lasts. */
const LASTS = 180 * SECOND;
/** When the first one begins at a new table. */
const FIRST = 150 * SECOND;
/** How long it is quiet after one. */
const QUIET = 420 * SECOND;
/** A table of newcomers hears of none until the last lesson lies so far behind one of them. */
const AFTER_LESSONS = 30 * SECOND;

interface Bounty {
  readonly fish: readonly { readonly fishType: number; readonly fishCount: number }[];
  readonly end: number;
  /** Who hunts, and what he has caught of them, in their order. Whoever loses his line goes on when he is back. */
  readonly caught: Map<Player, number[]>;
}

interface Hunt {
  bounty?: Bounty;
  /** When the next one begins. */
  next: number;
}
const hunts = new WeakMap<Table, Hunt>();
/** When the next one begins where a player sits: he takes the pause along to a new table. */
const pauses = new WeakMap<Player, number>();

/** The lessons hold a newcomer's screen: until they are over, no pirate asks him for anything. */
const canHunt = ({ player }: Seat, world: World) => !!player && isThroughLessons(player, world);

/** Those who are here. */
const huntersOf = ({ seats }: Table, { caught }: Bounty) =>
  seats.filter(({ player }) => !!player && caught.has(player));

function begin(table: Table, hunt: Hunt, world: World) {
  const fish = BOUNTY_PREY.flatMap(({ number: fishCount, prey }) => {
    const fishType = preyOf(table.roomType, prey, world);
    return fishType ? [{ fishType, fishCount }] : [];
  });
  const end = world.now() + LASTS;
  hunt.next = end + QUIET;
  if (fish.length) hunt.bounty = { fish, end, caught: new Map() };
}

/** Tells him of the hunt, and how far he is. */
function join(seat: Seat, bounty: Bounty) {
  const { caught, fish } = bounty;
  if (!caught.has(seat.player!)) caught.set(seat.player!, Array(fish.length).fill(0));
  tellBounty(seat, bounty);
  tellProgress(seat, bounty);
}

const reward = () => taskAwards(taskRow(BOUNTY)!);

function tellBounty(seat: Seat, { fish, end }: Bounty) {
  const awards = itemList(reward());
  seat.session?.push(ClientCmd.GAME_OFFER_TASK_ACCEPT, { offerTaskFishItems: [...fish], time: end, awards });
}

function tellProgress({ player, session }: Seat, { fish, caught }: Bounty) {
  const mine = caught.get(player!);
  const items = fish.map(({ fishType, fishCount }, i) => ({ fishType, count: mine?.[i] ?? 0, totalVal: fishCount }));
  session?.push(ClientCmd.GAME_OFFER_TASK_STATUS, { OfferTaskStatusItem: items });
}

/** Who has caught anything, the best first. */
function tellRanks(table: Table, bounty: Bounty) {
  const hunters = huntersOf(table, bounty);
  const sumOf = ({ player }: Seat) => bounty.caught.get(player!)!.reduce((all, count) => all + count, 0);
  const places = hunters.filter(sumOf).sort((a, b) => sumOf(b) - sumOf(a));
  const offerTaskRankItems = places.map(({ chairId }, i) => ({ chairId, rank: i + 1 }));
  for (const { session } of hunters) session?.push(ClientCmd.GAME_OFFER_TASK_RANK, { offerTaskRankItems });
}

function win(table: Table, hunt: Hunt, bounty: Bounty, seat: Seat, world: World) {
  hunt.bounty = undefined;
  hunt.next = world.now() + QUIET;
  // the news come first: the winner's screen holds the reward back until it has been celebrated
  const news = { chairId: seat.chairId, addItem: itemList(reward()) };
  for (const { session } of huntersOf(table, bounty)) session?.push(ClientCmd.GAME_OFFER_TASK_RECEIVE, news);
  seat.player!.give(reward());
  seat.player!.did('finishedTask', { taskId: BOUNTY });
}

export default feature({
  on: {
    caught: (player, { fishType }, world) => {
      const { table, seat } = world.sessionOf(player)?.place ?? {};
      const hunt = table && hunts.get(table);
      const bounty = hunt?.bounty;
      if (!table || !seat || !bounty || world.now() >= bounty.end) return;
      const place = bounty.fish.findIndex((fish) => fish.fishType === fishType);
      const mine = bounty.caught.get(player);
      if (!mine || place < 0 || mine[place]! >= bounty.fish[place]!.fishCount) return;
      mine[place]!++;
      tellProgress(seat, bounty);
      tellRanks(table, bounty);
      if (bounty.fish.every(({ fishCount }, i) => mine[i]! >= fishCount)) win(table, hunt, bounty, seat, world);
    },
  },

  start: (world) =>
    world.every(SECOND, () => {
      const now = world.now();
      for (const table of world.rooms.tables) {
        if (table.contest) continue;
        const players = table.seats.flatMap(({ player }) => player ?? []);
        const hunt = hunts.get(table) ?? { next: Math.max(now + FIRST, ...players.map((one) => pauses.get(one) ?? 0)) };
        hunts.set(table, hunt);
        if (hunt.bounty && now >= hunt.bounty.end) hunt.bounty = undefined;
        const hunters = table.seats.filter((seat) => canHunt(seat, world));
        if (!hunters.length) hunt.next = Math.max(hunt.next, now + AFTER_LESSONS);
        if (now >= hunt.next) begin(table, hunt, world);
        for (const player of players) pauses.set(player, hunt.next);
        const { bounty } = hunt;
        if (bounty) for (const seat of hunters) if (!bounty.caught.has(seat.player!)) join(seat, bounty);
      }
    }),

  // whoever comes later joins in, or goes on
  seated: (seat, table, world) => {
    const bounty = hunts.get(table)?.bounty;
    if (!bounty || !canHunt(seat, world)) return;
    join(seat, bounty);
    tellRanks(table, bounty);
  },
});
