// The tables that the game always needs, in the player's language: the server hands them out at each login, and the game brings
// the same ones along for as long as the server's are not there.
import type { Language } from '../core/refusal';
import { say } from '../core/translate';
import { ITEM_TABLE } from './items';
import { LEVEL_TABLE } from './levels';
import { ROOM_PRESENTS, ROOM_TIPS } from './roomTexts';
import { TASK_TABLE } from './tasks';
import { VIP_TABLE } from './vip';

const AT_LOGIN: Readonly<Record<string, object>> = {
  'itembase.csv': ITEM_TABLE,
  'vip_config.csv': VIP_TABLE,
  'experience.csv': LEVEL_TABLE,
  'room_present_conf.csv': ROOM_PRESENTS,
  'taskSys_conf.csv': TASK_TABLE,
  'room_tips.csv': ROOM_TIPS,
};

/** As JSON, with every text said in that language. */
export const written = (table: object, language: Language) =>
  JSON.stringify(table, (_, value: unknown) => (typeof value === 'string' ? say(value, language) : value));

export const tablesAtLogin = (language: Language) =>
  Object.entries(AT_LOGIN).map(([tableName, table]) => ({ tableName, tableText: written(table, language) }));
