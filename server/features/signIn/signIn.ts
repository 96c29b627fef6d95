// Signing in: seven days with a reward each, chests for the days of a month, gold for nobles, and for newcomers a spin that
// multiplies the next day's reward. A missed day loses nothing: the row waits.
import { dayOf, monthOf } from '#core/base/days';
import { Status } from '#core/base/status';
import { ITEM } from '#core/items/ids';
import { ClientCmd } from '#core/proto/ClientCmd';
import { StateIdEnum } from '#core/proto/enums';
import { RedPointID } from '#core/proto/RedPointID';
import { MULTIPLIED } from '#features/signIn/signIn';
import { feature } from '../../core/feature';
import { sendUnclaimed } from '../../core/mailBox';
import { isFirstDay } from '../../core/notices';
import type { Player } from '../../core/player';
import { Refusal } from '../../core/refusal';
import { inChinese } from '../../core/translate';
import type { World } from '../../core/world';
import { type Items, itemList, merged } from '../../tables/amounts';
import { draw } from '../../tables/draw';
import { vipLevelOf } from '../../tables/vip';
import { SIGN_CHESTS, SIGN_DAYS, SIGN_MULTIPLIERS, vipSignGold } from './gifts';

const WEEK = SIGN_DAYS.length;
/** What claims call the chests; the days are called by their number. */
const FIRST_CHEST = 101;
/** In place of an id: he claims nothing of that kind. */
const NOTHING = -1;
/** The VIP level whose gold is shown to players without one. */
const HIGHEST = 7;

/** `days` counts since the beginning; `times` multiplies the reward of the day with the number `timesFor`. */
const lifeOf = (player: Player) => player.keep('signIn', () => ({ days: 0, last: 0, times: 1, timesFor: 0 }));

const todayOf = (player: Player) => player.today('signIn', () => ({ tookVipGold: false }));

/** What letters call it. */
const MONTH = inChinese(['每月签到', '每月簽到', 'Monthly Check-in']);

/** A month that is over sends the chests that he has reached and not opened. */
const monthlyOf = (player: Player, world: World) =>
  player.during(
    'signInMonth',
    monthOf(world.now()),
    () => ({ days: 0, opened: [] as number[] }),
    (former) => {
      const left = SIGN_CHESTS.filter(({ days }, i) => former.days >= days && !former.opened.includes(i));
      sendUnclaimed(
        player,
        world,
        MONTH,
        left.map(({ rewards }) => rewards),
      );
    },
  );

/** Also if he has done so for tomorrow already, by a clock that was ahead. */
const hasSigned = (player: Player, now: number) => [0, 1].includes(lifeOf(player).last - dayOf(now));

/** Today's number, counted since the beginning. */
const numberOf = (player: Player, now: number) => lifeOf(player).days + (hasSigned(player, now) ? 0 : 1);

function rewardOf(player: Player, number: number): Items {
  const { times, timesFor } = lifeOf(player);
  const { reward } = SIGN_DAYS[(number - 1) % WEEK]!;
  return number === timesFor ? reward.map(([item, count]) => [item, count * times]) : reward;
}

function dayStatus(player: Player, number: number, today: number) {
  const { days, timesFor } = lifeOf(player);
  if (number <= days) return Status.claimed;
  if (number <= today) return Status.ready;
  return number === timesFor ? MULTIPLIED : Status.ahead;
}

/** The seven days around today. */
function daysOf(player: Player, now: number) {
  const today = numberOf(player, now);
  const first = today - ((today - 1) % WEEK);
  return SIGN_DAYS.map(({ vipDouble }, i) => {
    const number = first + i;
    const status = dayStatus(player, number, today);
    return { Id: i + 1, day: i + 1, status, noble: vipDouble ? 1 : 0, rewards: itemList(rewardOf(player, number)) };
  });
}

function chestsOf(player: Player, world: World) {
  const { days: signed, opened } = monthlyOf(player, world);
  return SIGN_CHESTS.map(({ days, rewards }, i) => {
    const reached = signed >= days ? Status.ready : Status.ahead;
    return {
      Id: FIRST_CHEST + i,
      day: days,
      status: opened.includes(i) ? Status.claimed : reached,
      rewards: itemList(rewards),
    };
  });
}

function vipStatus(player: Player) {
  if (!vipLevelOf(player)) return Status.ahead;
  return todayOf(player).tookVipGold ? Status.claimed : Status.ready;
}

const isNew = (player: Player, now: number) => numberOf(player, now) <= WEEK;

const isReady = ({ status }: { status: Status }) => status === Status.ready;

const hasReady = (player: Player, world: World) =>
  [...daysOf(player, world.now()), ...chestsOf(player, world)].some(isReady) || vipStatus(player) === Status.ready;

// ── claims: each looks whether it is due, and gives what to book once all is clear ──

type Claim = readonly [items: Items, book: () => void];

function claimDay(player: Player, id: number, world: World): Claim {
  const now = world.now();
  const number = numberOf(player, now);
  const { vipDouble } = SIGN_DAYS[id - 1]!;
  const reward = rewardOf(player, number);
  const book = () => {
    const life = lifeOf(player);
    life.days = number;
    life.last = dayOf(now);
    monthlyOf(player, world).days++;
    player.did('signedIn', { day: id });
  };
  return [vipDouble && vipLevelOf(player) ? [...reward, ...reward] : reward, book];
}

function claimChest(player: Player, id: number, world: World): Claim {
  const place = id - FIRST_CHEST;
  return [SIGN_CHESTS[place]!.rewards, () => monthlyOf(player, world).opened.push(place)];
}

function claimById(player: Player, id: number, world: World) {
  const due = [...daysOf(player, world.now()), ...chestsOf(player, world)].find(({ Id }) => Id === id);
  if (due?.status === Status.claimed) throw new Refusal('activity_claimed');
  if (due?.status !== Status.ready) throw new Refusal('activity_ahead');
  return id < FIRST_CHEST ? claimDay(player, id, world) : claimChest(player, id, world);
}

function claimVipGold(player: Player): Claim {
  if (vipStatus(player) === Status.claimed) throw new Refusal('activity_claimed');
  if (vipStatus(player) !== Status.ready) throw new Refusal('activity_ahead');
  const book = () => void (todayOf(player).tookVipGold = true);
  return [[[ITEM.gold, vipSignGold(vipLevelOf(player))]], book];
}

export default feature({
  commands: {
    [ClientCmd.SEVEN_SIGN_SHOW]: ({ player, world }) => {
      const now = world.now();
      return {
        sevenSign: daysOf(player, now),
        monthSign: chestsOf(player, world),
        curDay: ((numberOf(player, now) - 1) % WEEK) + 1,
        totalDay: monthlyOf(player, world).days,
        isNew: isNew(player, now),
        wealStatus: vipStatus(player),
        rewards: itemList([[ITEM.gold, vipSignGold(vipLevelOf(player) || HIGHEST)]]),
      };
    },

    [ClientCmd.SEVEN_SIGN_RECV]: ({ player, world, body: { id, extId } }) => {
      const claims = [
        ...(id === NOTHING ? [] : [claimById(player, id, world)]),
        ...(extId === NOTHING ? [] : [claimVipGold(player)]),
      ];
      if (!claims.length) throw new Refusal('activity_ahead');
      for (const [, book] of claims) book();
      const rewards = merged(claims.flatMap(([items]) => items));
      const tr = player.give(rewards);
      return { rewards: itemList(rewards), tr };
    },

    [ClientCmd.SIGN_NEW_PLAYER]: ({ player, world, body: { id } }) => {
      const now = world.now();
      const tomorrow = lifeOf(player).days + 1;
      const isOffered = hasSigned(player, now) && tomorrow <= WEEK && id === tomorrow;
      if (!isOffered) throw new Refusal('activity_ahead');
      if (lifeOf(player).timesFor === tomorrow) throw new Refusal('activity_claimed');
      const { by } = draw(SIGN_MULTIPLIERS, world.random());
      Object.assign(lifeOf(player), { times: by, timesFor: tomorrow });
      return { multiple: by, rewards: itemList(rewardOf(player, tomorrow)) };
    },
  },

  notices: {
    marks: { [RedPointID.RP_SEVEN_SIGN]: hasReady },
    greetings: {
      [StateIdEnum.State_SevenDay_SignUp]: (player, world) =>
        !isFirstDay(player, world) && !hasSigned(player, world.now()),
    },
  },
});
