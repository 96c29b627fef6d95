// Twelve people play all contests for an hour, like real ones: they come and go, lose their connection, tap twice and change
// their minds. In the end, everybody's balance is exactly what the pages, results and mails have told him.

import { afterEach, expect, test, vi } from 'vitest';
import { ClientCmd } from '#core/proto/ClientCmd';
import { CONTESTS } from '#features/arena/contestKinds';
import type { Caught } from '#server/core/caught';
import { boxOf } from '#server/core/mailBox';
import type { World } from '#server/core/world';
import { EIGHT } from '#server/features/arena/eightRules';
import { itemList } from '#server/tables/amounts';
import { HANDS } from '#server/tables/hands';
import { Guest, openWorld } from './helpers/gameServer';

const GOLD = 100001;
const DIAMOND = 100002;
const STONE = 100023;
const HOUR = 3600_000;
const DAY = 86400_000;
const MINUTE = 60_000;
const TRIBAL_WAR = 15;
/** The state of a player who has nothing to do with a match of eight. */
const OUTSIDE = 1;
/** The state of one who waits for it. */
const WAITS = 2;

afterEach(() => void vi.useRealTimers());

type Items = readonly { id: number; count: number }[];

/** A player who writes down what he should own. */
class Visitor extends Guest {
  readonly book: Record<number, number> = this.has();
  /** What he has paid for a match of eight, until he knows its result or has got the fee back. */
  stake?: Items;
  private heardResults = 0;

  add(items: Items, sign = 1) {
    for (const { id, count } of items) this.book[id] = (this.book[id] ?? 0) + sign * count;
  }

  /** Plays a match of one of the other contests, some with an interruption in the middle. */
  playContest(matchType: number, breaks: boolean, points: number) {
    const { type, award } = this.ask(ClientCmd.QUERY_MATCH_INFO, { type: matchType });
    if (this.refused(ClientCmd.GAME_SING_UP, { matchType })) return;
    if (type === 3) this.add(award, -1);
    const enter = () => {
      // signing up again costs nothing while the match runs
      this.session.serverId = this.ask(ClientCmd.GAME_SING_UP, { matchType }).serverId;
      this.ask(ClientCmd.GAME_SIT_DOWN, {});
    };
    enter();
    if (breaks) {
      this.ask(ClientCmd.GAME_LEAVE_ROOM, null);
      enter();
    }
    Object.assign(this.seat.score!, { bullets: 0, points });
    this.ask(ClientCmd.GAME_ARENA_RESULT, null);
    this.ask(ClientCmd.GAME_LEAVE_ROOM, null);
  }

  signUpForEight() {
    const { freeCount, signUpItem } = this.ask(ClientCmd.GAME_MATCH_INFO_LIST, null).pkMatchInfo!;
    if (this.refused(ClientCmd.GAME_MATCH_SINGUP, {})) return;
    this.ask(ClientCmd.GAME_MATCH_SINGUP, {});
    this.stake = freeCount ? [] : [signUpItem!];
    this.add(this.stake, -1);
  }

  /** Notes that he has got his fee back, if the match did not take place. */
  refundIfOutside() {
    if (!this.stake || this.ask(ClientCmd.GAME_MATCH_INFO_LIST, null).pkMatchInfo!.type !== OUTSIDE) return 0;
    this.add(this.stake);
    this.stake = undefined;
    return 1;
  }

  /** Lets everybody leave the game. Those who wait for a match get their fees back; those in a match find its result later. */
  leaveAll(world: World) {
    this.readResult(false);
    for (const feature of world.features) feature.goodbye?.(this.session, world);
    this.refundIfOutside();
  }

  /** Plays a hand of cards in the tribal war, which counts for its ranking of the day. */
  catchCards(world: World) {
    this.session.serverId = TRIBAL_WAR * 100 + 1;
    this.ask(ClientCmd.GAME_SIT_DOWN, {});
    const caught = [{ cardId: world.pick(HANDS).id, state: {}, loot: [] } as never as Caught];
    for (const feature of world.features) feature.landed?.(this.seat, this.table, caught, world);
    this.ask(ClientCmd.GAME_LEAVE_ROOM, null);
  }

  /** Reads the result of a match, and claims the prize or leaves it to be sent by mail. */
  readResult(claims: boolean) {
    const results = this.heardOf(ClientCmd.GAME_MATCH_RESULT);
    if (results.length === this.heardResults) return;
    this.heardResults = results.length;
    this.stake = undefined;
    const { matchId } = this.heardOf(ClientCmd.GAME_MATCH_ENTER_INFO).at(-1)!;
    const { rank } = results.at(-1)!.pKMatchIntegralRankItems.find(({ uid }) => uid === this.player.id)!;
    const prize = EIGHT.prizes[rank - 1];
    if (prize) this.add([{ id: prize[0], count: prize[1] }]);
    if (claims && prize) this.ask(ClientCmd.GAME_MATCH_TAKE_AWARD, { matchId });
    if (claims) expect(this.refused(ClientCmd.GAME_MATCH_TAKE_AWARD, { matchId })).toBe('arena_prizeTaken');
    this.ask(ClientCmd.GAME_LEAVE_ROOM, null);
  }

  /** Takes all prizes that wait on the pages of the contests or in mails. */
  collect() {
    for (const { listType: type } of CONTESTS)
      for (const { id, award } of this.ask(ClientCmd.GAME_ARENA_SELF_RANK_REWARD, { type }).matchRewardRankInfos) {
        this.ask(ClientCmd.GAME_ARENA_TAKE_RANK_REWARD, { id });
        this.add(award);
      }
    for (const letter of boxOf(this.player).mails) {
      const { words, items = [], taken } = letter;
      if (taken || !/matchOfEight|tribalWar/.test(words)) continue;
      letter.taken = true;
      this.player.give(items);
      if (words.includes('tribalWar')) this.add(itemList(items)); // the other prizes have been written down already
    }
  }

  has() {
    return Object.fromEntries([GOLD, DIAMOND, STONE].map((item) => [item, this.player.count(item)]));
  }
}

test('after an hour of contests, every fee and every prize has been counted once in the balances', () => {
  vi.useFakeTimers({ toFake: ['setInterval', 'setTimeout'] });
  const { world, clock } = openWorld({ balances: { [GOLD]: 1000, [DIAMOND]: 300 } });
  clock.now += 5 * HOUR; // one o'clock in the afternoon in China, when all contests are open
  const people = Array.from({ length: 12 }, (_, i) => new Visitor(world, `player${i}`));
  const happens = (chance: number) => world.random() < chance;
  const done = { seated: 0, refunded: 0 };

  const act = (one: Visitor) => {
    one.readResult(happens(0.6));
    if (!one.stake) {
      if (happens(0.01)) one.signUpForEight();
      else if (happens(0.004)) one.playContest(world.dice(1, 2), happens(0.4), world.dice(1, 150));
      else if (happens(0.001)) one.catchCards(world);
      return;
    }
    const { type, serverId } = one.ask(ClientCmd.GAME_MATCH_INFO_LIST, null).pkMatchInfo!;
    const score = one.session.place?.seat.score;
    if (type === WAITS && happens(0.01)) {
      if (happens(0.5)) one.ask(ClientCmd.GAME_MATCH_CANCEL, {});
      else for (const feature of world.features) feature.goodbye?.(one.session, world);
    }
    if (type === OUTSIDE || !one.ask(ClientCmd.GAME_MATCH_INFO_LIST, null).pkMatchInfo!.serverId) {
      done.refunded += one.refundIfOutside();
    } else if (!score) {
      one.session.serverId = serverId;
      one.ask(ClientCmd.GAME_SIT_DOWN, {});
      done.seated++;
    } else {
      score.points += world.dice(0, 5);
      const { endTime } = one.heardOf(ClientCmd.GAME_MATCH_ENTER_INFO).at(-1)!;
      // he leaves the table, and comes back
      if (endTime - clock.now > 5000 && happens(0.01)) one.ask(ClientCmd.GAME_LEAVE_ROOM, null);
    }
  };
  for (let second = 0; second < 3600; second++) {
    clock.now += 1000;
    vi.advanceTimersByTime(100); // runs the server's timers once, though they are due several times a second
    for (const one of people) act(one);
  }
  expect(done.seated).toBeGreaterThan(40);
  expect(done.refunded).toBeGreaterThan(5);

  // the day ends, and then the week
  for (const days of [1, 8]) {
    clock.now += days * DAY;
    vi.advanceTimersByTime(MINUTE);
    for (const one of people) {
      one.leaveAll(world);
      one.collect();
    }
  }
  expect(people.map((one) => one.has())).toEqual(people.map(({ book }) => book));
  world.close();
});
