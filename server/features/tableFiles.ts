// The tables of the game, handed out as JSON: six with every login, the others when a screen asks for them.
import { feature } from '../feature';
import type { Language } from '../refusal';
import { CANNON_TABLE, SECONDARY_CANNON_TABLE } from '../tables/cannons';
import { GIFT_MALL_TABLE } from '../tables/giftmall';
import { HAND_TABLE } from '../tables/hands';
import { ITEM_TABLE } from '../tables/items';
import { LEVEL_TABLE } from '../tables/levels';
import { DRAW_TABLE } from '../tables/lottery';
import { ROOM_TABLE } from '../tables/rooms';
import { ROOM_PRESENTS, ROOM_TIPS } from '../tables/roomTexts';
import { CANNON_GIFT_TABLE, DAY_GIFT_TABLE, HALL_MALL_TABLE } from '../tables/shop';
import { SKIN_TABLE } from '../tables/skins';
import { TASK_TABLE } from '../tables/tasks';
import { VIP_TABLE } from '../tables/vip';
import { BOMB_TABLE } from '../tables/warheads';
import { say } from '../translate';

type Tables = Readonly<Record<string, object>>;

const atLogin: Tables = {
  'itembase.csv': ITEM_TABLE,
  'vip_config.csv': VIP_TABLE,
  'experience.csv': LEVEL_TABLE,
  'room_present_conf.csv': ROOM_PRESENTS,
  'taskSys_conf.csv': TASK_TABLE,
  'room_tips.csv': ROOM_TIPS,
};

const byName: Tables = {
  'hall_mall.csv': HALL_MALL_TABLE,
  'roombaseinfo.csv': ROOM_TABLE,
  'giftmall.csv': GIFT_MALL_TABLE,
  'recharge_daygift.csv': DAY_GIFT_TABLE,
  'recharge_cannongift.csv': CANNON_GIFT_TABLE,
  'cannon_skin_list.csv': SKIN_TABLE,
  'cannon_list.csv': CANNON_TABLE,
  'secondary_cannon_conf.csv': SECONDARY_CANNON_TABLE,
  'draw.csv': DRAW_TABLE,
  'jinhua_conf.csv': HAND_TABLE,
  'bomb.csv': BOMB_TABLE,
};

/** What has been written once, by language and name. */
const written = new Map<string, string>();

function answer(tables: Tables, tableName: string, language: Language) {
  const key = `${language}/${tableName}`;
  const speak = (_: string, value: unknown) => (typeof value === 'string' ? say(value, language) : value);
  const tableText = written.get(key) ?? JSON.stringify(tables[tableName], speak);
  written.set(key, tableText);
  return { tableName, tableText };
}

export default feature({
  pages: {
    2006: (_query, _world, _player, language) => ({
      list: Object.keys(atLogin).map((name) => answer(atLogin, name, language)),
    }),
    loadConfForVersion: (query, _world, _player, language) => {
      const name = query.get('name') ?? '';
      return Object.hasOwn(byName, name) ? answer(byName, name, language) : undefined;
    },
  },
});
