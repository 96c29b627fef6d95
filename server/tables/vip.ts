// The VIP ladder and its privileges. The points of a level open it, as all windows say; each yuan is a point.

import { ITEM } from '#core/items/ids';
import { privilege } from '#core/items/Vip';
import type { Player } from '../core/player';
import { inChinese, type Words } from '../core/translate';
import { CRYSTALS, type Items, itemText } from './amounts';
import { keyed } from './keyed';
import { SKINS } from './skins';

export interface VipRow {
  level: number;
  /** Yuan paid in all; for show. */
  money: number;
  /** Points made in all, which open the level. */
  points: number;
  /** The privileges as rich texts, separated by ",". */
  describe: string;
  /** Spins of the noble wheel a day. */
  lottery: number;
  /** Percent on the score of the big-award contest. */
  arena: number;
  /** Percent of gold on top of a recharge. */
  percent: number;
  /** What a relief fills up to, where it is more than everybody's. */
  alms: number;
  material: string;
  turret: string;
  sign: number;
  pic: string;
}

interface Privileges {
  /** Of each crystal, at the first login of a day. */
  readonly crystals?: number;
  /** Gold is topped up to this at the first login of a day. */
  readonly topUp?: number;
  /** Percent on the chance of a catch. */
  readonly luck?: number;
  readonly texts?: readonly Words[];
}

const PRIVILEGES: readonly Privileges[] = [
  {},
  { texts: [['每日登录抽奖奖励翻倍', '每日登入抽獎獎勵加倍', 'Double prizes on the Check-in Wheel']] },
  { texts: [['可购买和使用核弹技能', '可購買和使用核彈技能', 'Buy and use the Nuke']] },
  { texts: [['可购买和使用狂暴技能', '可購買和使用狂暴技能', 'Buy and use Rage']] },
  { texts: [['可使用神秘号角', '可使用神秘號角', 'Use the Mystic Horn']] },
  {
    crystals: 5,
    topUp: 300_000,
    texts: [
      ['锁定技能附带减速效果', '鎖定技能附帶減速效果', 'Lock-on also slows the fish down'],
      ['可购买神秘号角', '可購買神秘號角', 'Buy the Mystic Horn'],
    ],
  },
  { crystals: 20, topUp: 1_000_000 },
  { crystals: 30, topUp: 2_000_000, luck: 1 },
  { crystals: 40, topUp: 3_500_000, luck: 2 },
  { crystals: 50, topUp: 5_000_000, luck: 3 },
];

/** The level from which the fish that is locked on swims more slowly. */
export const SLOWING_LOCK = 5;
export const vipLuck = (level: number) => PRIVILEGES[level]?.luck ?? 0;

/** The privileges in words. The bonus on recharges is named only on levels where it grows. */
function describe(level: number, row: Pick<VipRow, 'lottery' | 'arena' | 'percent'>, percentBefore: number) {
  const { crystals, topUp, luck, texts = [] } = PRIVILEGES[level]!;
  return [
    inChinese(['专属炮台“{0}”', '專屬砲台「{0}」', 'Exclusive {0} Cannon'], SKINS[level]!.name),
    luck && inChinese(['提升捕获率', '提升捕獲率', 'A better catch rate']),
    row.percent > percentBefore &&
      inChinese(['充值额外赠送{0}%金币', '儲值額外贈送{0}%金幣', '{0}% more when you buy Gold'], row.percent),
    ...texts.map((text) => inChinese(text)),
    row.arena &&
      inChinese(['大奖赛结算积分加成{0}%', '大獎賽結算積分加成{0}%', '{0}% more points in the Grand Prix'], row.arena),
    inChinese(['每日可抽贵族转盘{0}次', '每日可抽貴族轉盤{0}次', '{0} VIP Wheel spin(s) a day'], row.lottery),
    crystals &&
      inChinese(
        ['每日首次登录赠送四色晶石各{0}个', '每日首次登入贈送四色晶石各{0}個', '{0} crystals of each color every day'],
        crystals,
      ),
    topUp &&
      inChinese(
        ['每日首次登录金币不足{0}时补足', '每日首次登入金幣不足{0}時補足', 'Gold topped up to {0} every day'],
        topUp,
      ),
  ]
    .filter((text) => !!text)
    .map((text) => privilege(String(text)))
    .join(',');
}

const crystalsOf = (count: number): Items => CRYSTALS.map((id) => [id, count]);

/** Level by level, as in `VipRow`; `crystals` are those of each colour in the noble's pack. */
const LADDER = [
  { money: 20, points: 10, lottery: 1, arena: 0, percent: 0, alms: 0, crystals: 0 },
  { money: 200, points: 100, lottery: 1, arena: 0, percent: 0, alms: 0, crystals: 0 },
  { money: 500, points: 300, lottery: 1, arena: 0, percent: 0, alms: 0, crystals: 0 },
  { money: 1000, points: 600, lottery: 2, arena: 0, percent: 10, alms: 0, crystals: 0 },
  { money: 2000, points: 1000, lottery: 2, arena: 0, percent: 10, alms: 0, crystals: 0 },
  { money: 5000, points: 5000, lottery: 2, arena: 0, percent: 20, alms: 0, crystals: 0 },
  { money: 10_000, points: 10_000, lottery: 3, arena: 5, percent: 20, alms: 500_000, crystals: 5 },
  { money: 20_000, points: 50_000, lottery: 3, arena: 7, percent: 20, alms: 1_000_000, crystals: 10 },
  { money: 50_000, points: 100_000, lottery: 4, arena: 10, percent: 20, alms: 2_000_000, crystals: 15 },
];

export const VIP_LEVELS = LADDER.map(({ crystals, ...row }, i): VipRow => {
  const level = i + 1;
  return {
    ...row,
    level,
    describe: describe(level, row, LADDER[i - 1]?.percent ?? 0),
    material: crystals ? itemText(crystalsOf(crystals)) : '0',
    turret: String(level),
    sign: 2,
    pic: '0',
  };
});

/** `vip_config.csv` */
export const VIP_TABLE = keyed(VIP_LEVELS, 'level');

/** Nothing for a player without a VIP level. */
export const vipRow = (level: number): VipRow | undefined => VIP_TABLE[level];

type Paid = { readonly saved: Pick<Player['saved'], 'payAmountSum' | 'payPointSum'> };

export const vipLevelOf = ({ saved }: Paid) =>
  VIP_LEVELS.findLastIndex(({ points }) => saved.payPointSum >= points) + 1;

/** The fewest with which a player has that level. */
export const pointsForVip = (level: number) => vipRow(level)?.points ?? 0;

/** Yuan still missing to the money of the next level, which its points may open earlier or later; 0 at the top. */
export function moneyToNextVip(player: Paid) {
  const next = vipRow(vipLevelOf(player) + 1);
  return next ? next.money - player.saved.payAmountSum : 0;
}

/** What a VIP player gets at his first login of a day. */
export function dailyVipGift(level: number, gold: number): Items {
  const { crystals = 0, topUp = 0 } = PRIVILEGES[level]!;
  return [...(crystals ? crystalsOf(crystals) : []), ...(topUp > gold ? [[ITEM.gold, topUp - gold] as const] : [])];
}
