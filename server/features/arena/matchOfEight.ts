// The match of eight, as clients ask for it and hear of it.
import { ClientCmd } from '#core/proto/ClientCmd';
import { EightState } from '#core/proto/enums';
import { feature } from '../../core/feature';
import type { Player } from '../../core/player';
import type { World } from '../../core/world';
import { itemList } from '../../tables/amounts';
import { EightMatches, freeTriesOf, type Match, standings } from './eightMatches';
import { EIGHT } from './eightRules';

/** Milliseconds. */
const TICK = 100;
/** `result` of a request that has been carried out. */
const DONE = 1;

const started = new WeakMap<World, EightMatches>();
const matchesOf = (world: World) => started.get(world)!;

function stateIn(match: Match | undefined) {
  if (!match) return EightState.notSignedUp;
  return match.ends ? EightState.plays : EightState.waits;
}

/** What a player reads before he signs up, and finds at the table. */
export function matchInfoOf(player: Player, world: World) {
  const matches = matchesOf(world);
  const own = matches.matchOf(player);
  const [id, count] = EIGHT.fee;
  return {
    type: stateIn(own),
    serverId: own?.serverId ?? 0,
    bulletCount: EIGHT.bullets,
    ...matches.hours,
    manCount: matches.waiting,
    freeCount: freeTriesOf(player),
    signUpItem: { id, count },
    gameMatchRankAwardInfos: EIGHT.prizes.map((prize) => ({ awards: itemList([prize]) })),
  };
}

export default feature({
  start: (world) => {
    const matches = new EightMatches(world);
    started.set(world, matches);
    world.every(TICK, () => matches.tick());
  },

  welcome: ({ player }, world) => matchesOf(world).settle(player),

  // who disconnects no longer waits for a match
  goodbye: ({ player }, world) => void matchesOf(world).cancel(player),

  seated: ({ player, session }, { serverId }, world) => {
    const matches = matchesOf(world);
    const match = player && matches.matchOf(player);
    if (match?.serverId !== serverId) return;
    session?.push(ClientCmd.GAME_MATCH_ENTER_INFO, { matchId: match.id, endTime: match.ends });
    session?.push(ClientCmd.GAME_MATCH_CHANGE_RANK, { pKMatchIntegralRankItems: standings(match) });
  },

  // a seat that comes late is none that he still wants: only who plays elsewhere no longer waits
  shown: ({ player }, { serverId }, world) => {
    const matches = matchesOf(world);
    if (player && matches.matchOf(player)?.serverId !== serverId) matches.cancel(player);
  },

  left: ({ player }, _table, world) => player && matchesOf(world).settle(player),

  commands: {
    [ClientCmd.GAME_MATCH_SINGUP]: ({ world, player, session }) => {
      const matches = matchesOf(world);
      const tr = matches.signUp(player);
      session?.push(ClientCmd.GAME_MATCH_INFO, matchInfoOf(player, world));
      return { result: DONE, serverId: matches.matchOf(player)?.serverId, tr };
    },

    [ClientCmd.GAME_MATCH_CANCEL]: ({ world, player }) => ({ result: matchesOf(world).cancel(player) ? DONE : 0 }),

    [ClientCmd.GAME_MATCH_TAKE_AWARD]: ({ world, player, body }) => ({
      tr: matchesOf(world).claim(player, body.matchId),
    }),
  },
});
