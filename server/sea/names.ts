// What those who only play along are called, and which VIP level they have.
import type { World } from '../core/world';

const CHINESE =
  `阿海 老船长 小虾米 浪里白条 鱼多多 海边的风 大白鲨 钓鱼翁 珊瑚海 星星鱼 欧皇驾到 摸鱼达人 蓝色港湾 渔歌 一网情深
  海绵先生 捕鱼小王子 潮起潮落 夜航 贝壳里的海 Sunny 豆豆 小橘子 四季平安 阿福 Leo 老陈 爱吃鱼的猫 晴天 海阔天空`.split(
    /\s+/,
  );
const ENGLISH =
  `SaltyPete OldCaptain Shrimpy WaveRider BigTuna SeaBreeze Jaws88 HookedAgain CoralReef Starfish LuckyLou GoFish BlueHarbor
  Marlin NetGain Spongy TinyWhale HighTide NightSail Shelly Sunny Peanut Tangerine Barnacle Finn Leo OldJoe FishyCat
  ClearSkies DeepBlue`.split(/\s+/);

/** As players choose them in the language of whoever came last: hardly anybody can read the names of the others otherwise. */
export const namesIn = ({ sessions }: World) => ([...sessions.values()].at(-1)?.language === 'en' ? ENGLISH : CHINESE);

/** What somebody on a board is called now: a player may have taken another name, a rival gets his when it is read. */
export function nameOf(uid: number, world: World) {
  const player = world.accounts.get(uid);
  if (player) return player.name;
  const names = namesIn(world);
  const name = names[uid % names.length]!;
  return Math.floor(uid / names.length) % 2 ? `${name}${10 + ((uid * 37) % 90)}` : name;
}

const HIGHEST_VIP = 6;

/** Most have a low one, as among people. */
export const inventedVip = (random: () => number) => Math.floor(random() ** 3 * (HIGHEST_VIP + 1));
