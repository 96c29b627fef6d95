// The day's ranking of the tribal war: the best hand of cards that each player has caught counts, and letters bring the prizes.
import { DAY, dayBegins, MINUTE } from '#core/base/days';
import { ITEM } from '#core/items/ids';
import { GameTypeId } from '#core/player/room';
import { ClientCmd } from '#core/proto/ClientCmd';
import { seededRandom } from '#engine/seededRandom';
import { feature } from '../core/feature';
import { FROM, sendMail } from '../core/mailBox';
import type { Player } from '../core/player';
import type { World } from '../core/world';
import { nameOf } from '../sea/names';
import { type Items, itemList } from '../tables/amounts';
import { HANDS, handWorth } from '../tables/hands';
import { vipLevelOf } from '../tables/vip';
import { addResult, ENOUGH, type Runner, ranking } from './arena/board';

/** The user id of the first rival; the others follow. */
const FIRST_RIVAL = 3_000_000;

interface Band {
  readonly minRank: number;
  readonly maxRank: number;
  readonly prizes: Items;
}

const band = (minRank: number, maxRank: number, gold: number, stones: number): Band => ({
  minRank,
  maxRank,
  prizes: [
    [ITEM.gold, gold],
    [ITEM.magicStone, stones],
  ],
});

const BANDS = [
  band(1, 1, 500_000, 200),
  band(2, 2, 300_000, 120),
  band(3, 3, 200_000, 80),
  band(4, 10, 80_000, 30),
  band(11, 50, 20_000, 10),
];

const bandOf = (rank: number) => BANDS.find(({ minRank, maxRank }) => rank >= minRank && rank <= maxRank);

/** Company for the ranking: some hand each, caught at some time of the day, and seldom a good one. */
function rivalsOn(midnight: number): Runner[] {
  const random = seededRandom(midnight);
  return Array.from({ length: ENOUGH }, (_, i) => {
    const { id } = HANDS[Math.floor(random() ** 3 * HANDS.length)]!;
    const at = Math.floor(midnight + random() * DAY);
    return { uid: FIRST_RIVAL + i, vip: 0, isRival: true, results: [[at, handWorth(id)!.points]] };
  });
}

interface Day {
  readonly begins: number;
  /** People. */
  readonly runners: Runner[];
}

const everybody = ({ begins, runners }: Day, { options }: World) =>
  options.robots === false ? runners : [...runners, ...rivalsOn(begins)];

/** Today's ranking. The prizes of a day that is over are sent before. */
const boardOf = (world: World) =>
  world.shared.today<Day>(
    'tribalWar',
    () => ({ begins: dayBegins(world.now()), runners: [] }),
    (yesterday) => {
      for (const { uid, rank } of ranking(everybody(yesterday, world), yesterday.begins + DAY)) {
        const player = world.accounts.get(uid);
        const items = bandOf(rank)?.prizes;
        if (player && items)
          sendMail(player, world, { words: 'mail_tribalWar', params: [rank], items, from: FROM.event });
      }
    },
  );

const bestOf = (player: Player) => player.today('tribalWarHand', () => ({ cardId: 0, points: 0 }));

function pageOf(player: Player, world: World) {
  const places = ranking(everybody(boardOf(world), world), world.now());
  const mine = places.find(({ uid }) => uid === player.id);
  const { cardId, points } = bestOf(player);
  const isNameList = !!mine && !!bandOf(mine.rank);
  const userRankItems = BANDS.map(({ minRank, maxRank, prizes }) => {
    // a band that many share is known by what it takes to be among them
    const last = places[maxRank - 1];
    const rankItem = { minRank, maxRank, ToolItem: itemList(prizes) };
    return { name: last && minRank === maxRank ? nameOf(last.uid, world) : '', integral: last?.score ?? 0, rankItem };
  });
  return {
    integral: points,
    isNameList,
    rank: isNameList ? mine.rank : 0,
    cardType: cardId ? String(cardId) : '',
    matchRank: { userRankItems },
  };
}

export default feature({
  // the prizes come at midnight, whether or not anybody looks
  start: (world) => world.every(MINUTE, () => boardOf(world)),

  landed: ({ player, session }, { roomType }, caught, world) => {
    if (!player || roomType !== GameTypeId.tribalWar) return;
    const best = bestOf(player);
    const before = best.points;
    for (const { cardId = 0 } of caught) {
      const points = handWorth(cardId)?.points ?? 0;
      if (points > best.points) Object.assign(best, { cardId, points });
    }
    if (best.points === before) return;
    const runner = { uid: player.id, vip: vipLevelOf(player) };
    addResult(boardOf(world), runner, world.now(), best.points);
    session?.push(ClientCmd.GAME_TRIBAL_WAR_RANK, pageOf(player, world));
  },

  commands: {
    [ClientCmd.GAME_TRIBAL_WAR_RANK]: ({ player, world }) => pageOf(player, world),
  },
});
