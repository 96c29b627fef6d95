// Every day anew: a free gift three times, and packs that give more the more days in a row they are bought.
import { dayOf, MINUTE } from '#core/base/days';
import { ClientCmd } from '#core/proto/ClientCmd';
import { DayGiftKind, StateIdEnum } from '#core/proto/enums';
import { RedPointID } from '#core/proto/RedPointID';
import { feature } from '../../core/feature';
import { isFirstDay } from '../../core/notices';
import type { Player } from '../../core/player';
import { Refusal } from '../../core/refusal';
import type { World } from '../../core/world';
import { itemList } from '../../tables/amounts';
import { vipLevelOf } from '../../tables/vip';
import { DAY_GIFT_TABLE, FREE_GIFT_TASK, freeGift } from './dayGiftTable';
import { DAILY_PACKS } from './goods';

const { RP_DAYGIFT_FREE, RP_DAYGIFT_UPLEVEL } = RedPointID;

/** Days of a row that differ; all later ones are like the last of them. */
const LONGEST_ROW = 3;

// ── packs ──

/** The last day on which a pack was bought, and how many days of its row came before that one. */
interface Row {
  day: number;
  count: number;
}

const rowsOf = (player: Player) => player.keep<Record<string, Row>>('dailyPacks', () => ({}));

/** Days bought in a row until yesterday or today; a missed day ends a row. */
function packOf(player: Player, id: string, now: number) {
  const today = dayOf(now);
  const row = rowsOf(player)[id];
  const isBought = row?.day === today;
  const days = row && row.day >= today - 1 ? row.count + 1 : 0;
  return { isBought, days };
}

/** Today's day of the row, from 0. */
function dayOfRow(player: Player, id: string, now: number) {
  const { isBought, days } = packOf(player, id, now);
  return isBought ? days - 1 : days;
}

/** As the window shows it: once the third day has been reached, each further day is like the third. */
function packTask(player: Player, { id, task }: (typeof DAILY_PACKS)[number], now: number) {
  const { isBought, days } = packOf(player, id, now);
  const level = Math.min(days, isBought ? LONGEST_ROW : LONGEST_ROW - 1);
  return { id: task, type: DayGiftKind.paid, leftTime: isBought ? 0 : 1, level };
}

/** Whether he has begun a row that ends if he buys nothing today. */
const isRowAtStake = (player: Player, { now }: World) =>
  DAILY_PACKS.some((pack) => {
    const { leftTime, level } = packTask(player, pack, now());
    return leftTime > 0 && level > 0;
  });

// ── the free gift ──

export const FREE_GIFTS_A_DAY = 3;
const FREE_GIFT_PAUSE = 10 * MINUTE;

const freeOf = (player: Player) => player.today('freeGift', () => ({ taken: 0, next: 0 }));

const isFreeReady = (player: Player, { now }: World) => {
  const { taken, next } = freeOf(player);
  return taken < FREE_GIFTS_A_DAY && now() >= next;
};

const isWorthAGreeting = (player: Player, world: World) => !isFirstDay(player, world) && !freeOf(player).taken;

export default feature({
  on: {
    bought: (player, { product }, { now }) => {
      if (DAILY_PACKS.some(({ id }) => id === product))
        rowsOf(player)[product] = { day: dayOf(now()), count: dayOfRow(player, product, now()) };
    },
  },
  commands: {
    [ClientCmd.CHARGE_DAYGIFT_INFO_REQ]: ({ player, world }) => {
      const { taken, next } = freeOf(player);
      return {
        tasks: [
          { id: FREE_GIFT_TASK, type: DayGiftKind.free, leftTime: FREE_GIFTS_A_DAY - taken, freeTime: next },
          ...DAILY_PACKS.map((pack) => packTask(player, pack, world.now())),
        ],
      };
    },

    [ClientCmd.CHARGE_DAYGIFT_FREEAWARD_GET]: ({ player, world }) => {
      const free = freeOf(player);
      if (free.taken >= FREE_GIFTS_A_DAY) throw new Refusal('dailyGift_limit');
      if (!isFreeReady(player, world)) throw new Refusal('dailyGift_early');
      free.taken++;
      free.next = world.now() + FREE_GIFT_PAUSE;
      const awards = freeGift(vipLevelOf(player));
      const tr = player.give(awards);
      player.did('tookFreeGift', {});
      return { awards: itemList(awards), tr };
    },
  },
  offers: Object.fromEntries(
    DAILY_PACKS.map(({ id }) => [id, (player: Player, { now }: World) => !packOf(player, id, now()).isBought]),
  ),
  brings: Object.fromEntries(
    DAILY_PACKS.map(({ id, days }) => [
      id,
      (player: Player, { now }: World) => days[Math.min(dayOfRow(player, id, now()), LONGEST_ROW - 1)]!,
    ]),
  ),
  tables: { 'recharge_daygift.csv': DAY_GIFT_TABLE },
  notices: {
    marks: { [RP_DAYGIFT_FREE]: isFreeReady, [RP_DAYGIFT_UPLEVEL]: isRowAtStake },
    greetings: { [StateIdEnum.State_DailyGift]: isWorthAGreeting },
  },
});
