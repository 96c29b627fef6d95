// Tables that the server hands out by name. Each is fetched when it is first needed, and then kept.

import { senders } from '../net/requests';
import { type E_language, Language } from './Language';

interface ConfigTableAnswer {
  /** The name, followed by ".csv". */
  tableName?: string;
  /** The whole table as JSON. */
  tableText?: string;
}

const tables = new Map<string, object>();
const underWay = new Map<string, Promise<object | null>>();

/** The server writes them in the player's language. */
const keyOf = (name: string, language = Language.code()) => `${language}/${name}`;

/** A table by the keys of its rows, or null when it cannot be had. With `reload`, the one that is kept does not count. */
export async function getJsonByFileName<Table extends object>(name: string, reload = false): Promise<Table | null> {
  const key = keyOf(name);
  if (reload) tables.delete(key);
  const known = cachedTable<Table>(name);
  if (known) return known;
  let table = reload ? undefined : underWay.get(key);
  if (!table) {
    table = fetchTable(name);
    underWay.set(key, table);
    table.then(() => underWay.delete(key));
  }
  return (await table) as Table | null;
}

const fetchTable = (name: string) =>
  new Promise<object | null>((resolve) => {
    const language = Language.code(); // it may change on the way
    const take = (answer: ConfigTableAnswer) => {
      keep(answer, language);
      resolve(tables.get(keyOf(name, language)) ?? null);
    };
    senders.json('loadConfForVersion', { name: `${name}.csv`, version: '' }, take, () => resolve(null));
  });

/** A table that is already there. */
export const cachedTable = <Table extends object>(name: string) => tables.get(keyOf(name)) as Table | undefined;

/** The answer says which table it is. */
function keep({ tableName, tableText }: ConfigTableAnswer, language: E_language) {
  try {
    tables.set(keyOf(tableName!.split('.')[0]!, language), JSON.parse(tableText!));
  } catch {
    console.warn('拉取json表失败', tableName);
  }
}
