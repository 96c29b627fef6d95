// The tables of the game, handed out as JSON: six with every login, the others when a screen asks for them.
import { feature } from '../core/feature';
import type { Language } from '../core/refusal';
import { tablesAtLogin, written } from '../tables/atLogin';
import { CANNON_TABLE, SECONDARY_CANNON_TABLE } from '../tables/cannons';
import { HAND_TABLE } from '../tables/hands';
import { DRAW_TABLE } from '../tables/lottery';
import { ROOM_TABLE } from '../tables/rooms';
import { HALL_MALL_TABLE } from '../tables/shop';
import { SKIN_TABLE } from '../tables/skins';
import { BOMB_TABLE } from '../tables/warheads';

/**
 * Maps file names to table objects and answers two page requests with their text in the player's
 * language. Both pages go through `once`, which keeps each result in `texts` for as long as the
 * process runs. A table changed after its first request would therefore still go out in its old
 * form.
 */
const tables: Readonly<Record<string, object>> = {
  'hall_mall.csv': HALL_MALL_TABLE,
  'roombaseinfo.csv': ROOM_TABLE,
  'cannon_skin_list.csv': SKIN_TABLE,
  'cannon_list.csv': CANNON_TABLE,
  'secondary_cannon_conf.csv': SECONDARY_CANNON_TABLE,
  'draw.csv': DRAW_TABLE,
  'jinhua_conf.csv': HAND_TABLE,
  'bomb.csv': BOMB_TABLE,
};

/** Each text is written once, by language and name. */
const texts = new Map<string, unknown>();

/**
 * Runs `write` only on the first call for a language and name, and returns the stored result
 * afterwards. The cast holds only while one name is always used with one kind of result.
 */
function once<Text>(name: string, language: Language, write: () => Text): Text {
  const key = `${language}/${name}`;
  if (!texts.has(key)) texts.set(key, write());
  return texts.get(key) as Text;
}

export default feature({
  tables,
  pages: {
    2006: (_query, _world, _player, language) => ({
      list: once('', language, () => tablesAtLogin(language)),
    }),
    loadConfForVersion: (query, { tables }, _player, language) => {
      const name = query.get('name') ?? '';
      // Looks in the `tables` handed to the handler, not in the constant above. If nothing is
      // found, the answer is that undefined value, and `once` is not called, so nothing is stored
      // for the name.
      const table = tables[name];
      return table && { tableName: name, tableText: once(name, language, () => written(table, language)) };
    },
  },
});
