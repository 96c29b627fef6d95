// The VIP ladder and its privileges. The money of a level or its points open it, whichever comes first; each yuan is a point.

import { ITEM } from '#core/items/ids';
import { privilege } from '#core/items/Vip';
import type { Player } from '../core/player';
import { CRYSTALS, type Items, itemText } from './amounts';
import { keyed } from './keyed';
import { SKINS } from './skins';

export interface VipRow {
  level: number;
  /** Yuan paid and points made in all, either of which opens the level. */
  money: number;
  points: number;
  /** The privileges as rich texts, separated by ",". */
  describe: string;
  /** Spins of the noble wheel a day. */
  lottery: number;
  /** Percent on the score of the big-award contest. */
  arena: number;
  /** Percent of gold on top of a recharge. */
  percent: number;
  /** Relief for the broke, where it is more than everybody's. */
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
  readonly texts?: readonly string[];
}

const PRIVILEGES: readonly Privileges[] = [
  {},
  { texts: ['每日登录抽奖奖励翻倍'] },
  { texts: ['可购买和使用核弹技能'] },
  { texts: ['可购买和使用狂暴技能'] },
  { texts: ['可使用神秘号角'] },
  { crystals: 5, topUp: 300_000, texts: ['锁定技能附带减速效果', '可购买神秘号角'] },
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
    `专属炮台“${SKINS[level]!.name}”`,
    luck && '提升捕获率',
    row.percent > percentBefore && `充值额外赠送${row.percent}%金币`,
    ...texts,
    row.arena && `大奖赛结算积分加成${row.arena}%`,
    `每日可抽贵族转盘${row.lottery}次`,
    crystals && `每日首次登录赠送四色晶石各${crystals}个`,
    topUp && `每日首次登录金币不足${topUp / 10_000}万时补足`,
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
  VIP_LEVELS.findLastIndex(({ money, points }) => saved.payAmountSum >= money || saved.payPointSum >= points) + 1;

/** What a player of that level has paid at least. */
export function moneyForVip(level: number) {
  const row = vipRow(level);
  return row ? Math.min(row.money, row.points) : 0;
}

/** Yuan still missing to the money of the next level, which points may open earlier; 0 at the top. */
export function moneyToNextVip(player: Paid) {
  const next = vipRow(vipLevelOf(player) + 1);
  return next ? next.money - player.saved.payAmountSum : 0;
}

/** What a VIP player gets at his first login of a day. */
export function dailyVipGift(level: number, gold: number): Items {
  const { crystals = 0, topUp = 0 } = PRIVILEGES[level]!;
  return [...(crystals ? crystalsOf(crystals) : []), ...(topUp > gold ? [[ITEM.gold, topUp - gold] as const] : [])];
}
