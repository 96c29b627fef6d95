// The contests that everybody can play, by their rows in `contestKinds.ts`: their pages, signing up, playing, ranks and prizes.
import { dayBegins, MINUTE, SECOND } from '#core/base/days';
import { ClientCmd } from '#core/proto/ClientCmd';
import { ContestEntry } from '#core/proto/enums';
import { CONTESTS, type ContestKind } from '#features/arena/contestKinds';
import { feature } from '../../core/feature';
import type { Player } from '../../core/player';
import { type Language, Refusal, wordsIn } from '../../core/refusal';
import { placeOf, type Seat, type Table } from '../../core/table';
import type { World } from '../../core/world';
import { nameOf } from '../../sea/names';
import { itemList } from '../../tables/amounts';
import { tellRooms } from '../seats/seating';
import type { Place } from './board';
import { bandOf, roomOf } from './contestRules';
import { countCatch, endMatch, entryOf, feeOf, goalsLeft, greet, matchOf, rankItem, signUp } from './matches';
import { matchInfoOf } from './matchOfEight';
import { claim, honoursOf, waitingOf } from './prizes';
import { Contests } from './records';

const started = new WeakMap<World, { contests: Contests; doors: Map<ContestKind, number> }>();

const contestsOf = (world: World) => started.get(world)!.contests;

const kindOf = (type: number, key: 'type' | 'listType' = 'type') =>
  CONTESTS.find((kind) => kind[key] === type) ?? refuse();

/** The contest that is played at a table. */
const kindAt = ({ serverId }: Table, world: World) =>
  CONTESTS.find((kind) => started.get(world)!.doors.get(kind) === serverId);

function refuse(): never {
  throw new Refusal('common_serverError');
}

function stateOf(player: Player, kind: ContestKind, contests: Contests) {
  const entry = entryOf(player, kind, contests.boardOf(kind));
  const fee = feeOf(kind, entry);
  if (entry.match) return { type: ContestEntry.goesOn, award: [] };
  return fee ? { type: ContestEntry.forFee, award: itemList([fee]) } : { type: ContestEntry.free, award: [] };
}

/** Minutes after midnight. */
function hoursOf(kind: ContestKind, contests: Contests) {
  const { opens, closes } = contests.boardOf(kind);
  const midnight = dayBegins(opens);
  const minutes = (time: number) => (time - midnight) / MINUTE;
  return { startTime: Math.floor(minutes(opens)), endTime: Math.ceil(minutes(closes)) };
}

/** The bands of ranks. One that many share shows the score that is needed for it, in place of a name. */
function bandsOf(kind: ContestKind, places: readonly Place[], world: World) {
  return kind.bands.map((band) => {
    const last = places[band.maxRank - 1];
    return {
      name: last && band.minRank === band.maxRank ? nameOf(last.uid, world) : '',
      integral: last?.score ?? 0,
      rankItem: rankItem(band),
    };
  });
}

function pageOf(world: World, player: Player, kind: ContestKind, language: Language) {
  const contests = contestsOf(world);
  const places = contests.placesOf(kind);
  const mine = places.find(({ uid }) => uid === player.id);
  const leader = contests.leaderOf(kind);
  const [id, count] = kind.champion;
  return {
    matchType: kind.type,
    ...stateOf(player, kind, contests),
    rank: mine?.rank ?? -1,
    integral: mine?.score ?? 0,
    bulletCount: kind.bullets,
    ...hoursOf(kind, contests),
    tip:
      wordsIn(language, contests.isOpen(kind) ? 'arena_isOpen' : 'arena_isClosed') +
      wordsIn(language, kind.costsGold ? 'arena_costsGold' : 'arena_costsNothing', [kind.bullets]),
    weekRankItem: {
      name: leader ? nameOf(leader.uid, world) : '',
      integral: leader?.score ?? 0,
      rankItem: { minRank: 1, maxRank: 1, award: { id, count } },
    },
    matchRank: { userRankItems: bandsOf(kind, places, world) },
  };
}

const rowOf = (kind: ContestKind, { uid, vip, score, rank }: Place, world: World) => {
  const prize = bandOf(kind, rank)?.prize;
  return { uid, name: nameOf(uid, world), vip, integral: score, rank, award: prize ? itemList([prize]) : [] };
};

/** Ends the match that is played in that seat. */
function endHere({ player, score }: Seat, table: Table, world: World) {
  const kind = kindAt(table, world);
  if (!kind || !player || !score || matchOf(player, kind) !== score) return;
  endMatch(player, kind, contestsOf(world).boardOf(kind), world);
}

export default feature({
  start: (world) => {
    const contests = new Contests(world, (kind, board) => {
      for (const player of world.accounts.all) {
        if (!matchOf(player, kind)) continue;
        endMatch(player, kind, board, world);
        world.after(0, () => tellRooms(player, world)); // it asks for other contests, which may close just now, too
      }
    });
    const doors = CONTESTS.map((kind): [ContestKind, number] => {
      const { bullets, costsGold } = kind;
      const scoreOf = (player: Player) => matchOf(player, kind);
      const admits = (player: Player) => contests.isOpen(kind) && !!scoreOf(player); // one that has closed just now ends his match
      const closes = () => contests.boardOf(kind).closes;
      return [kind, world.rooms.openContest(roomOf(kind), { bullets, costsGold, admits, scoreOf, closes })];
    });
    started.set(world, { contests, doors: new Map(doors) });
    const { contest } = world.options;
    if (contest) for (const kind of CONTESTS) contests.beginNow(kind, contest);
    world.every(SECOND, () => {
      for (const kind of CONTESTS) contests.catchUp(kind);
    });
  },

  // a match that a lost connection has ended after the last bullet is counted now, so that the page offers the next one
  welcome: ({ player }, world) => {
    for (const kind of CONTESTS) {
      if (matchOf(player, kind)?.bullets === 0) endMatch(player, kind, contestsOf(world).boardOf(kind), world);
    }
  },

  seated: (seat, table, world) => {
    const kind = kindAt(table, world);
    if (kind && seat.player) greet(seat, kind, contestsOf(world).boardOf(kind));
  },

  landed: (seat, table, _caught, world) => {
    const kind = kindAt(table, world);
    if (kind) countCatch(seat, kind, contestsOf(world).boardOf(kind), world);
  },

  // a match with bullets left can be continued later
  left: (seat, table, world) => {
    if (!seat.score?.bullets) endHere(seat, table, world);
  },

  notices: {
    marks: Object.fromEntries(
      CONTESTS.flatMap(({ mark, listType }) =>
        mark ? [[mark, (player: Player) => waitingOf(player, listType).length > 0]] : [],
      ),
    ),
  },

  commands: {
    [ClientCmd.QUERY_MATCH_INFO]: ({ world, player, body, language }) =>
      pageOf(world, player, kindOf(body.type), language),

    [ClientCmd.GAME_MATCH_INFO_LIST]: ({ world, player }) => {
      const contests = contestsOf(world);
      const matchInfos = CONTESTS.map((kind) => ({
        matchType: kind.type,
        ...hoursOf(kind, contests),
        ...stateOf(player, kind, contests),
      }));
      return { matchInfos, pkMatchInfo: matchInfoOf(player, world) };
    },

    [ClientCmd.GAME_SING_UP]: ({ world, player, body }) => {
      const kind = kindOf(body.matchType);
      const tr = signUp(player, kind, contestsOf(world).boardOf(kind), world);
      return { serverId: started.get(world)!.doors.get(kind)!, tr };
    },

    // asked when the last bullet has landed; who still has some is not done
    [ClientCmd.GAME_ARENA_RESULT]: ({ world, session }) => {
      const { table, seat } = placeOf(session);
      if (!seat.score?.bullets) endHere(seat, table, world);
      return undefined;
    },
    [ClientCmd.GAME_ARENA_TAKE_GIVE_UP]: ({ world, session }) => {
      const { table, seat } = placeOf(session);
      endHere(seat, table, world);
      return undefined;
    },

    [ClientCmd.GAME_ARENA_SELF_RANK_REWARD]: ({ world, player, body: { type } }) => {
      contestsOf(world).catchUp(kindOf(type, 'listType')); // it may have ended just now
      const waiting = waitingOf(player, type);
      return { matchRewardRankInfos: waiting.map(({ prize, ...won }) => ({ ...won, award: itemList([prize]) })) };
    },
    [ClientCmd.GAME_ARENA_TAKE_RANK_REWARD]: ({ player, body }) => claim(player, body.id),

    [ClientCmd.GAME_ARENA_TASK]: ({ world, player, body }) => {
      const kind = kindOf(body.matchType, 'listType');
      const entry = entryOf(player, kind, contestsOf(world).boardOf(kind));
      const task = goalsLeft(kind, entry).map(({ points, prize }) => ({ totalVal: points, awards: itemList([prize]) }));
      return { task };
    },
    [ClientCmd.GAME_ARENA_CHAMPION_RANK]: ({ world, body }) => {
      const kind = kindOf(body.matchType, 'listType');
      const contests = contestsOf(world);
      contests.catchUp(kind); // today's champion may have been found just now
      const { champions } = contests.recordOf(kind);
      return {
        dayKemp: champions.map(({ uid, name, score, date }) => ({
          name: uid ? nameOf(uid, world) : name,
          integral: score,
          date,
        })),
      };
    },
    [ClientCmd.GAME_ARENA_DAY_MATCH_RANK]: ({ world, body }) => {
      const kind = kindOf(body.matchType, 'listType');
      const days = contestsOf(world).daysOf(kind);
      return {
        dayRank: days.map(({ date, places }) => ({
          date,
          dayRankInfo: places.map((place) => rowOf(kind, place, world)),
        })),
      };
    },
    [ClientCmd.GAME_ARENA_MY_HONOR]: ({ player, body }) => {
      const { id: uid, name } = player;
      const rows = honoursOf(player, body.matchType).map(({ rankTime, rank, score, prize }) => ({
        date: rankTime,
        dayRankInfo: [{ uid, name, integral: score, rank, award: itemList([prize]) }],
      }));
      return { dayRank: rows };
    },
  },
});
