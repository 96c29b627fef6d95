// What each VIP level takes and brings. The server's own table replaces this one at each login.

export interface VipRow {
  level: number;
  /** Money paid in all; for show. */
  money: number;
  /** Points made in all, which open the level. */
  points: number;
  /** The privileges as rich texts, joined by ",". */
  describe: string;
}

/** What only nobles can do, and what pays them in every hour of play, has a colour of its own. */
const GREAT = /核弹|狂暴|号角|锁定|捕获率|充值/;

/** A privilege as its page shows it. */
export const privilege = (text: string) =>
  `<size=22><color=${GREAT.test(text) ? '#8200ff' : '#0a2c5c'}>${text}</color></size>`;

const spins = (count: number) => `每日可抽贵族转盘${count}次`;
const crystals = (count: number) => `每日首次登录赠送四色晶石各${count}个`;
const topUp = (gold: string) => `每日首次登录金币不足${gold}时补足`;

const contest = (percent: number) => `大奖赛结算积分加成${percent}%`;

const ladder: readonly [money: number, points: number, cannon: string, ...privileges: string[]][] = [
  [20, 10, '碧波炮', '每日登录抽奖奖励翻倍', spins(1)],
  [200, 100, '樱花炮', '可购买和使用核弹技能', spins(1)],
  [500, 300, '翡翠炮', '可购买和使用狂暴技能', spins(1)],
  [1000, 600, '幻翼炮', '充值额外赠送10%金币', '可使用神秘号角', spins(2)],
  [2000, 1000, '烈焰炮', '锁定技能附带减速效果', '可购买神秘号角', spins(2), crystals(5), topUp('30万')],
  [5000, 5000, '冰晶炮', '充值额外赠送20%金币', spins(2), crystals(20), topUp('100万')],
  [10_000, 10_000, '海神炮', '提升捕获率', contest(5), crystals(30), spins(3), topUp('200万')],
  [20_000, 50_000, '雷霆炮', '提升捕获率', contest(7), crystals(40), spins(3), topUp('350万')],
  [50_000, 100_000, '帝王炮', '提升捕获率', contest(10), crystals(50), spins(4), topUp('500万')],
];

export const TOP_LEVEL = ladder.length;

const rows = ladder.map(([money, points, cannon, ...privileges], i): VipRow => {
  const describe = [`专属炮台“${cannon}”`, ...privileges].map(privilege).join(',');
  return { level: i + 1, money, points, describe };
});

export const Vip = {
  /** By level, from 1. */
  data: Object.fromEntries(rows.map((row) => [row.level, row])) as Record<string, VipRow>,
};
